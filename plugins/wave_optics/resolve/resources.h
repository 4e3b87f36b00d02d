/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_RESOLVE 4400 /* the simulation */
#define ID_PICTURE 4401
#define ID_VALUES 4403

#define ID_WAVELENGTH 4404
#define ID_APERTURE 4406
#define FORMAT_APERTURE 4407
#define ID_ANGLE 4408
#define FORMAT_ANGLE 4409

#define ID_LENS 4410
#define TEXT_THETA 4414
#define TEXT_F 4415
#define TEXT_FOCAL_LENGTH 4416
#define TEXT_D 4418
#define TEXT_AXIS 4419
