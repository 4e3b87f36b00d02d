/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_MICROSCOPE 5050 /* the simulation */
#define ID_AREA 5051
#define ID_VALUES 5052
#define ID_OBJECTIVE_FOCUS 5053
#define FORMAT_OBJECTIVE_FOCUS 5054
#define ID_EYEPIECE_FOCUS 5055
#define FORMAT_EYEPIECE_FOCUS 5056
#define ID_OBJECTIVE 5057
#define ID_EYEPIECE 5058
#define FORMAT_MAGNIFICATION 5071

/* Three rays before the objective, three in the tube, three behind the eyepiece, and their continuations */
#define ID_RAY1 5074
#define ID_RAY2 5075
#define ID_RAY3 5076
#define ID_RAY4 5077
#define ID_RAY5 5078
#define ID_RAY6 5079
#define ID_RAY7 5080
#define ID_RAY8 5081
#define ID_RAY9 5082
#define ID_RAY10 5083
#define ID_RAY11 5084
#define ID_RAY12 5085

#define ID_OBJECT 5086
#define ID_OBJECTIVE_IMAGE 5087
#define ID_EYEPIECE_IMAGE 5088
