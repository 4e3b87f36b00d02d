/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_ROTATE 2950 /* the simulation */
#define ID_PICTURE 2951
#define ID_GRAPH 2952

#define ID_RUN 2953
#define ID_INIT 2954
#define ID_VECTORS 2955

#define ID_FORCE 2956 /* its caption and items have the next numbers */
#define TEXT_FORCE 2957
#define TEXT_COUNTERCLOCKWISE 2958
#define TEXT_CLOCKWISE 2959
#define TEXT_NO_FORCE 2960

#define ID_SHOW_X 2961
#define TEXT_SHOW_X 2962
#define ID_SHOW_Y 2963
#define TEXT_SHOW_Y 2964
#define ID_SHOW_VX 2965
#define TEXT_SHOW_VX 2966
#define ID_SHOW_VY 2967
#define TEXT_SHOW_VY 2968

#define ID_MARKER_X 2969
#define ID_MARKER_Y 2970
#define ID_MARKER_VX 2971
#define ID_MARKER_VY 2972

#define TEXT_V 2973
#define TEXT_LEGEND_X 2974
#define TEXT_LEGEND_Y 2975
#define TEXT_LEGEND_VX 2976
#define TEXT_LEGEND_VY 2977

#define ID_SPEED_BOX 2978
#define ID_ACCELERATION_BOX 2979
#define FORMAT_AN 2980
#define FORMAT_AT 2981
#define FORMAT_V 2982
#define FORMAT_R 2983

#define TEXT_AXIS_X 2984
#define TEXT_AXIS_Y 2985
#define TEXT_AXIS_T 2986
#define TEXT_AN 2988
#define TEXT_AT 2989
#define TEXT_A 2990
