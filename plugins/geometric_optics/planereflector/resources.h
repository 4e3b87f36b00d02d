/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_FLAT_MIRROR 4100 /* the simulation */
#define ID_AREA 4101
#define ID_SOURCE_CLICK 4102
#define ID_VALUES 4103
#define FORMAT_IMAGE_X 4104
#define FORMAT_IMAGE_Y 4105
#define ID_X 4106
#define ID_Y 4107
#define FORMAT_X 4108
#define FORMAT_Y 4109
#define TEXT_AXIS 4110

/* Three falling rays, three reflected ones, and their three continuations */
#define ID_RAY1 4111
#define ID_RAY2 4112
#define ID_RAY3 4113
#define ID_RAY4 4114
#define ID_RAY5 4115
#define ID_RAY6 4116
#define ID_RAY7 4117
#define ID_RAY8 4118
#define ID_RAY9 4119
