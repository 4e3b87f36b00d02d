/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_TWO_LENSES 4950 /* the simulation */
#define ID_AREA 4951
#define ID_VALUES 4953
#define ID_POWER1 4954
#define FORMAT_POWER1 4955
#define ID_POWER2 4956
#define FORMAT_POWER2 4957
#define ID_POSITION1 4958
#define FORMAT_POSITION1 4959
#define ID_LENS1 4960
#define ID_LENS2 4961
#define ID_DRAG1 4962
#define ID_DRAG2 4963
#define ID_POSITION2 4964
#define FORMAT_POSITION2 4965

#define TEXT_NO_D2 4973
#define TEXT_NO_F1 4974
#define TEXT_NO_F2 4975
#define TEXT_NO_G1 4976
#define TEXT_NO_G2 4977
#define TEXT_NO_G 4978
#define FORMAT_D1 4979
#define FORMAT_D2 4980
#define FORMAT_F1 4981
#define FORMAT_F2 4982
#define FORMAT_G1 4983
#define FORMAT_G2 4984
#define FORMAT_G 4985
#define TEXT_X1 4986
#define TEXT_X2 4987

/* In pairs, the upper ray first */
#define ID_RAY1 4988
#define ID_RAY2 4989
#define ID_RAY3 4990
#define ID_RAY4 4991
#define ID_RAY5 4992
#define ID_RAY6 4993
#define ID_RAY7 4994
#define ID_RAY8 4995
#define ID_RAY9 4996
#define ID_RAY10 4997
