/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_POLARIZATION 4300 /* the simulation */
#define ID_SCHEME 4301
#define ID_POLARISER 4303
#define ID_ANALYSER 4304
#define RECT_POLAROID 4305
#define ID_ANALYSER_HANDLE 4306
#define ID_POLARISER_HANDLE 4307
#define TEXT_DIFFERENCE 4308
#define ID_LAMP 4309
#define BITMAP_LAMP_MASK 4310
#define ID_SCREEN 4311

#define ID_POLARISER_BAND 4312
#define ID_ANALYSER_BAND 4313
#define ID_VALUES 4314
#define FORMAT_POLARISER 4315
#define FORMAT_ANALYSER 4316
#define FORMAT_DIFFERENCE 4317
#define FORMAT_INTENSITY 4318

#define TEXT_I0 4319
#define TEXT_FIRST 4320
#define TEXT_SECOND 4321
#define TEXT_I 4322
