/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_SPEEDSPREAD 1500 /* the simulation */
#define ID_VESSEL 1501
#define ID_RUN 1502
#define ID_CHOICE 1503
#define ID_VALUES 1504
#define ID_GAS_WINDOW 1505
#define ID_GRAPH 1506
#define ID_THERMOMETER 1507
#define FORMAT_T 1508
#define ID_SPEED 1509
#define FORMAT_SPEED 1510
#define INT_FIRST_SPEED 1511
#define TEXT_AXIS_V 1512
#define TEXT_AXIS_N 1513
#define ID_SPEED_PICK 1514
#define FORMAT_RMS 1515
#define FORMAT_PROBABLE 1516
#define TEXT_RMS 1517
#define FORMAT_INTERVAL 1518
