/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_STANDINGCORD 800 /* the simulation */
#define ID_MASS 801
#define FORMAT_MASS 802
#define ID_TENSION 803
#define FORMAT_TENSION 804
#define ID_FREQUENCY 805
#define FORMAT_FREQUENCY 806
#define ID_CLEAR 808

#define FORMAT_LENGTH 811
#define ID_SCENE 815
#define ID_WEIGHT 816
#define TEXT_TENSION 817
#define ID_COIL 818
#define PLACE_LEFT_END 819
#define PLACE_RIGHT_END 820

#define ID_GRAPH 812
#define TEXT_AXIS_F 813
#define TEXT_AXIS_N 814
#define ID_HANDLE 825
#define FORMAT_RESONANCE 827
