/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */

/* Sources of waves: picture, its hot point, and the left end of the medium. The paddle stands as the piston does. */
#define SOURCE_HAND 1201
#define SOURCE_PISTON 1202
#define SOURCE_PADDLE 1203
#define SOURCE_HAMMER 1204
#define TEXT_V 1205

#define ID_WAVES 1210 /* the first simulation */
#define ID_ROPE_PULSE 1211
#define ID_ROPE_HARMONIC 1212
#define ID_GAS_PULSE 1213
#define ID_GAS_HARMONIC 1214
#define ID_WATER_PULSE 1215
#define ID_WATER_HARMONIC 1216
#define ID_AMPLITUDE 1217
#define ID_FREQUENCY 1218
#define ID_WAVES_MEDIUM 1220 /* its caption and items have the next numbers */
#define TEXT_WAVES_MEDIUM 1221
#define TEXT_WAVES_ROPE 1222
#define TEXT_WAVES_GAS 1223
#define TEXT_WAVES_WATER 1224
#define ID_WAVES_RUN 1225
#define ID_WAVES_INIT 1226
#define TEXT_PULSE 1230
#define TEXT_HARMONIC 1231
#define WAVES_FIRST_MEDIUM 1240
#define WAVES_BOX_WIDTH 1250
#define ID_PULSE_WINDOW 1251
#define ID_HARMONIC_WINDOW 1252
#define FORMAT_AMPLITUDE 1261
#define FORMAT_FREQUENCY 1262

#define ID_SPEEDS 1300 /* the second simulation */
#define ID_ROPE 1301
#define ID_SOLID 1302
#define ID_GAS 1303
#define ID_TENSION 1304
#define ID_ROPE_DENSITY 1305
#define ID_YOUNG_MODULUS 1306
#define ID_SOLID_DENSITY 1307
#define ID_BULK_MODULUS 1308
#define ID_GAS_DENSITY 1309
#define ID_SPEEDS_MEDIUM 1310 /* its caption and items have the next numbers */
#define TEXT_SPEEDS_MEDIUM 1311
#define TEXT_SPEEDS_ROPE 1312
#define TEXT_SPEEDS_SOLID 1313
#define TEXT_SPEEDS_GAS 1314
#define ID_SPEEDS_RUN 1315
#define ID_SPEEDS_INIT 1316
#define ID_ROPE_GRAPH 1317
#define ID_SOLID_GRAPH 1318
#define ID_GAS_GRAPH 1319
#define SPEEDS_FIRST_MEDIUM 1330
#define SPEEDS_BOX_WIDTH 1340
#define ID_WAVE_WINDOW 1341
#define ID_GRAPH_WINDOW 1342
#define PLACE_NUMERATOR 1343
#define PLACE_DENOMINATOR 1344
#define FORMAT_TENSION 1351
#define FORMAT_ROPE_DENSITY 1352
#define FORMAT_YOUNG_MODULUS 1353
#define FORMAT_SOLID_DENSITY 1354
#define FORMAT_BULK_MODULUS 1355
#define FORMAT_GAS_DENSITY 1356
#define TEXT_ROPE_ROOT 1360
#define TEXT_SOLID_ROOT 1361
#define TEXT_GAS_ROOT 1362
#define TEXT_ROPE_SPEED 1363
#define TEXT_SOLID_SPEED 1364
#define TEXT_GAS_SPEED 1365
