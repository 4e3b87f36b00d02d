/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_EYE 4950 /* the simulation */
#define ID_AREA 4951
#define ID_SOURCE_CLICK 4952
#define ID_INDICATOR 4953
#define ID_POWER 4954
#define FORMAT_POWER 4955
#define ID_DISTANCE 4956
#define FORMAT_DISTANCE 4957
#define ID_GLASSES_LENS 4958
#define ID_EYE_LENS 4959
#define ID_EYEBALL 4961
#define MASK_EYEBALL 4962

#define ID_GLASSES 4963
#define TEXT_GLASSES 4964

#define ID_EYE_TYPE 4965 /* its caption and items have the next numbers */
#define TEXT_EYE_TYPE 4966
#define TEXT_MYOPIC 4967
#define TEXT_NORMAL_EYE 4968
#define TEXT_HYPEROPIC 4969

#define ID_ACCOMMODATION 4970 /* likewise */
#define TEXT_ACCOMMODATION 4971
#define TEXT_NORMAL 4972
#define TEXT_FAR 4973
#define TEXT_AUTOMATIC 4974

#define ID_INFINITY 4975
#define TEXT_INFINITY 4976
#define TEXT_FOCUSED 4980

/* In pairs, the upper ray first */
#define ID_RAY1 4981
#define ID_RAY2 4982
#define ID_RAY3 4983
#define ID_RAY4 4984
#define ID_RAY5 4985
#define ID_RAY6 4986
