/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_ZONEPLATE 5200 /* the simulation */
#define ID_SIDE_VIEW 5202
#define ID_FACE_VIEW 5203
#define ID_WAVELENGTH 5204
#define ID_VALUES 5205

#define ID_ZONE_1 5206
#define ID_ZONE_2 5207
#define ID_ZONE_3 5208
#define ID_ZONE_4 5209
#define ID_ZONE_5 5210
#define ID_ZONE_6 5211
#define ID_REST 5212

#define ID_PHOTOGRAPH 5217
#define INT_BOX_WIDTH 5218
#define INT_WAVELENGTH 5219

#define TEXT_DISTANCE_VALUE 5221
#define TEXT_RADII 5222
#define TEXT_NUMBERS 5223
#define TEXT_INTENSITY 5224
#define FORMAT_INTENSITY 5225

#define TEXT_CLOSED_ZONES 5230
#define ID_PANEL 5231
#define ID_GROUP 5232
#define ID_PLATE 5233
#define TEXT_ZONE_1 5234
#define TEXT_ZONE_2 5235
#define TEXT_ZONE_3 5236
#define TEXT_ZONE_4 5237
#define TEXT_ZONE_5 5238
#define TEXT_ZONE_6 5239
#define TEXT_REST 5240

#define TEXT_DISTANCE 5241
#define TEXT_FREE_WAVE 5242
