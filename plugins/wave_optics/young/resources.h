/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_YOUNG 3950 /* the simulation */
#define ID_PICTURE 3951
#define ID_GRAPH 3952
#define ID_VALUES 3953

#define ID_WAVELENGTH 3954
#define ID_SLIT_DISTANCE 3956
#define FORMAT_SLIT_DISTANCE 3957

#define TEXT_INTENSITY 3958
#define TEXT_SCREEN_DISTANCE 3959
#define TEXT_SLIT_DISTANCE 3960
#define FORMAT_SPACING 3961
#define TEXT_UNIT 3962
#define TEXT_SPACING 3963
#define TEXT_ANGLE 3964
#define FORMAT_ANGLE 3965
