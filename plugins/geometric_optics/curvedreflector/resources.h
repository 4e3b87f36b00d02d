/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_SPHERICAL 11100 /* the simulations */
#define ID_CONVEX 11120
#define ID_CONCAVE 11121

#define ID_AREA 11101 /* and the mirror in it */
#define ID_OBJECT_CLICK 11102
#define ID_VALUES 11103
#define ID_CURVATURE 11104
#define FORMAT_CURVATURE 11105
#define ID_DISTANCE 11106
#define FORMAT_DISTANCE 11107

#define FORMAT_IMAGE 11130 /* the six texts of the value box, in its order */
#define FORMAT_MAGNIFICATION 11131
#define TEXT_NO_IMAGE 11132
#define TEXT_NO_MAGNIFICATION 11133
#define FORMAT_FOCUS 11134
#define TEXT_NO_FOCUS 11135

#define ID_RAY1 11136
#define ID_RAY2 11137
#define ID_RAY3 11138
#define ID_RAY4 11139
#define ID_RAY5 11140
#define ID_RAY6 11141
#define ID_OBJECT 11142
#define ID_IMAGE 11143
