#define ID_THROW 100
#define ID_SHORT_THROW 101 /* ends after five frames */
#define ID_FIELD 102
#define ID_STEPS 103
#define ID_RESET 104
#define ID_RUN 105
#define ID_STOP 106
