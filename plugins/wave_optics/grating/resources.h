/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_GRATING 3900 /* the simulation */
#define ID_PICTURE 3901
#define ID_ORDER 3902
#define ID_VALUES 3903

#define ID_WAVELENGTH 3904
#define ID_PERIOD 3906
#define FORMAT_PERIOD 3907
#define ID_LENS 3908

#define TEXT_THETA 3914
#define TEXT_F 3915
#define FORMAT_ORDER 3916
#define TEXT_EQUATION 3917
#define TEXT_AXIS 3918
#define TEXT_FOCAL_LENGTH 3919
#define FORMAT_POSITION 3920
