/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_WAVES 6000 /* the simulation */

#define ID_SPECTRUM_WINDOW 6001
#define ID_SPECTRUM 6002
#define AXIS_A 6003
#define AXIS_LAMBDA 6004
#define TEXT_DELTA_LAMBDA 6005

#define ID_PACKET_WINDOW 6011
#define ID_PACKET 6012
#define AXIS_PSI 6013
#define AXIS_X 6014
#define TEXT_DELTA_X 6015

#define ID_LAMBDA 6021
#define FORMAT_LAMBDA 6022
#define ID_DELTA_LAMBDA 6023
#define FORMAT_DELTA_LAMBDA 6024

#define ID_OUTPUT 6025
#define TEXT_RELATION 6026
#define FORMAT_DELTA_X 6027
#define TEXT_DELTA_P 6028
