/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_DIFFUSE 2800 /* the simulation */
#define ID_RUN 2803
#define ID_STOP 2804
#define ID_GAS_WINDOW 2805
#define ID_WIDTH 2808
#define FORMAT_WIDTH 2809
#define ID_VESSELS 2810
#define ID_DIAGRAM 2811 /* its formats have the next numbers */
#define FORMAT_RED 2812
#define FORMAT_GREEN 2813
#define ID_WIDTH_PICK 2814
#define FORMAT_TIME 2815
#define ID_TIME 2817
