/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_MEMBRANE 2900 /* the simulation */
#define ID_RUN 2903
#define ID_STOP 2904
#define ID_GAS_WINDOW 2905

#define ID_PERMEABLE 2906 /* its caption and items have the next numbers */
#define TEXT_PERMEABLE 2907
#define TEXT_RED 2908
#define TEXT_GREEN 2909

#define ID_VESSEL 2910
#define ID_DIAGRAM 2911 /* its formats have the next numbers */
#define FORMAT_RED 2912
#define FORMAT_GREEN 2913
