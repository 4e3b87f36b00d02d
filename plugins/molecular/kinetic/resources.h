/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_KINETIC 1700 /* the simulation */
#define ID_VESSEL 1701
#define ID_CLEAR 1702
#define ID_THERMOMETER 1703
#define ID_VALUES 1704
#define ID_GAS_WINDOW 1705
#define ID_GRAPH 1706
#define FORMAT_T 1707
#define FORMAT_COUNT 1708
#define FORMAT_SPEED 1709
