/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_VECTORS 700 /* the simulation */
#define ID_FIELD 701
#define ID_AX 702 /* the bands of the components */
#define ID_AY 703
#define ID_BX 704
#define ID_BY 705
#define ID_DRAG_A 706
#define ID_DRAG_B 707
#define ID_VALUES 708

#define ID_OPERATION 710 /* its caption and items have the next numbers */
#define TEXT_OPERATION 711
#define TEXT_SUM 712
#define TEXT_DIFFERENCE 713

#define TEXT_AXIS_X 761
#define TEXT_AXIS_Y 762
#define TEXT_A 763
#define TEXT_B 764
#define TEXT_C 766
#define TEXT_ANGLE 780

#define FORMAT_AX 770
#define FORMAT_AY 771
#define FORMAT_BX 772
#define FORMAT_BY 773

#define ID_OUTPUT_CX 774 /* each is a format and a switch that hides the value */
#define ID_OUTPUT_CY 775
#define ID_OUTPUT_A 776
#define ID_OUTPUT_B 777
#define ID_OUTPUT_C 778
#define ID_OUTPUT_ANGLE 779
#define ID_RESULT_VECTOR 781
