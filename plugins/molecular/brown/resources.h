/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_BROWN 300 /* the simulation */
#define ID_NEW_PARTICLE 301
#define ID_CLEAR 302
#define ID_GAS 305 /* the window and the square in it */
#define ID_PARTICLE 306
#define ID_MICROSCOPE 307
#define TEXT_QUESTION 308
#define ID_VALUES 309
#define FORMAT_VALUES 310
