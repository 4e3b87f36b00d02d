/* The numbers that the code and the resource script share. Only #define lines. */
#define BITMAP_PLAY 30000 /* each button: up, down, disabled */
#define BITMAP_REVERSE 30003
#define BITMAP_STOP 30006
#define BITMAP_PREVIOUS 30009
#define BITMAP_NEXT 30012

#define ID_RECORD_BAND 30100
#define NAME_PLAY 30101
#define NAME_REVERSE 30102
#define NAME_NEXT 30103
#define NAME_PREVIOUS 30104
#define NAME_STOP 30105
#define NAME_END 30106
