/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_TELESCOPE 5000 /* the simulation */
#define ID_AREA 5001
#define ID_VALUES 5002
#define ID_OBJECTIVE_FOCUS 5003
#define FORMAT_OBJECTIVE_FOCUS 5004
#define ID_EYEPIECE_FOCUS 5005
#define FORMAT_EYEPIECE_FOCUS 5006
#define ID_OBJECTIVE 5007
#define ID_EYEPIECE 5008
#define ID_ANGLE 5009
#define FORMAT_ANGLE 5010

#define FORMAT_OUT_ANGLE 5020
#define FORMAT_MAGNIFICATION 5021
#define TEXT_IN_ANGLE 5022
#define TEXT_OUT_ANGLE 5023

/* Three rays before the objective, three in the tube, three behind the eyepiece */
#define ID_RAY1 5024
#define ID_RAY2 5025
#define ID_RAY3 5026
#define ID_RAY4 5027
#define ID_RAY5 5028
#define ID_RAY6 5029
#define ID_RAY7 5030
#define ID_RAY8 5031
#define ID_RAY9 5032
