/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_RINGS 5300 /* the simulation */
#define ID_SCHEME 5301
#define ID_DISPLAY 5302

#define ID_WAVELENGTH 5303
#define INT_WAVELENGTH_BOX 5304
#define INT_WAVELENGTH 5305

#define ID_RADIUS 5306
#define INT_RADIUS_BOX 5307
#define FLOAT_RADIUS 5308
#define FLOAT_MIN_RADIUS 5309
#define FLOAT_MAX_RADIUS 5310
#define FLOAT_RADIUS_STEP 5311
#define FORMAT_RADIUS 5312
#define INT_PIXELS_PER_STEP 5313

#define FLOAT_LENS_SCALE 5314
#define ID_LENS 5315
#define POINT_REFLECTED 5316

#define ID_VALUES 5317
#define FORMAT_VALUES 5318
#define FLOAT_RING_SCALE 5319
#define TEXT_FIRST_RING 5320
