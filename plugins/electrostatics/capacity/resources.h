/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_CAPACITY 3175 /* the simulation */
#define ID_PICTURE 3176
#define ID_DENSITY 3177
#define FORMAT_DENSITY 3178
#define ID_PROBE_CHARGE 3179
#define FORMAT_PROBE_CHARGE 3180
#define ID_BACKGROUND 3181

#define ID_PROBE 3182
#define TEXT_PROBE 3183
#define ID_PROBE_DRAG 3184
#define TEXT_FORCE 3185
#define TEXT_UPPER_PLATE 3186
#define TEXT_LOWER_PLATE 3187
#define TEXT_PLUS 3188
#define TEXT_MINUS 3189

#define ID_FORCE_BOX 3190
#define FORMAT_FORCE 3191
#define ID_FORCE_LINES 3192
#define TEXT_FORCE_LINES 3193
#define ID_EQUIPOTENTIALS 3194
#define TEXT_EQUIPOTENTIALS 3195
