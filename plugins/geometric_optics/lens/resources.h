/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_THIN_LENS 4150 /* the simulation */
#define ID_AREA 4151
#define ID_OBJECT_CLICK 4152
#define ID_VALUES 4153
#define ID_POWER 4154
#define FORMAT_POWER 4155
#define ID_DISTANCE 4156
#define FORMAT_DISTANCE 4157
#define ID_LENS 4158
#define ID_BENCH_DRAG 4159
#define ID_ROOT 4160

#define FORMAT_IMAGE 4180 /* the six texts of the value box, in its order */
#define FORMAT_MAGNIFICATION 4181
#define TEXT_NO_IMAGE 4182
#define TEXT_NO_MAGNIFICATION 4183
#define FORMAT_FOCUS 4184
#define TEXT_NO_FOCUS 4185

#define ID_RAY1 4186
#define ID_RAY2 4187
#define ID_RAY3 4188
#define ID_RAY4 4189
#define ID_RAY5 4190
#define ID_OBJECT 4191
#define ID_IMAGE 4192
