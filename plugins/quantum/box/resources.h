/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_BOX 4500 /* the simulation */
#define ID_WELL_WINDOW 4501
#define ID_LEVELS_WINDOW 4502

#define ID_WELL 4505
#define AXIS_L 4506

#define ID_GRAPH_TYPE 4507 /* its caption and items have the next numbers */
#define TEXT_GRAPH_TYPE 4508
#define TEXT_PSI 4509
#define TEXT_PSI_SQUARED 4510

#define ID_WIDTH 4511
#define FORMAT_WIDTH 4512
#define ID_MASS 4513
#define FORMAT_MASS 4514

#define ID_OUTPUT 4515
#define ID_LEVELS 4516
#define TEXT_FIRST_LEVEL 4517 /* five */
#define AXIS_E 4524

#define TEXT_FIRST_FORMULA 4525
#define TEXT_LEVELS_FORMULA 4526
#define FORMAT_FIRST_LEVEL 4527

#define ID_DEMON 4528
#define LEVELS_SCALE 4529
#define TEXT_N 4530 /* the five numbers follow */
