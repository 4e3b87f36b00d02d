/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_PHOTO_EFFECT 200 /* the simulation */
#define ID_AREA 201
#define ID_SLIDER 201
#define ID_APPARATUS 202
#define ID_GRAPH 203
#define ID_VALUES 204

#define ID_WAVELENGTH 205 /* each band has the width of its box as an INT */
#define ID_POWER 206
#define ID_VOLTAGE 207
#define FORMAT_POWER 208
#define FORMAT_VOLTAGE 209
#define FORMAT_CURRENT 210
#define FORMAT_ENERGY 212

#define TEXT_AXIS_U 213
#define TEXT_AXIS_I 214

#define ID_SLIDER_CLICK 215
#define ID_SOURCE_CLICK 216
#define ID_MARKER 220
#define TEXT_AMMETER 221
#define TEXT_VOLTMETER 222
