/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_PLANETPATH 2100 /* the simulation */
#define ID_FIELD 2101
#define ID_START 2102
#define ID_STOP 2103
#define ID_EARTH 2104

#define ID_LAW 2114 /* its items have the numbers from the next but one on */
#define TEXT_LAW_1 2116
#define TEXT_LAW_2 2117
#define TEXT_LAW_3 2118

#define ID_TIME 2126
#define FORMAT_TIME 2131

/* The first satellite. The places in its panel serve both. */
#define ID_BODY_1 2119
#define ID_SPEED_HANDLE_1 2120
#define ID_DISTANCE_HANDLE_1 2109
#define ID_PANEL_1 2113
#define ID_DISTANCE_1 2111
#define FORMAT_DISTANCE_1 2112
#define ID_SPEED_1 2105
#define FORMAT_SPEED_1 2106
#define ID_VALUES_1 2107
#define FORMAT_A_1 2127
#define FORMAT_B_1 2128
#define FORMAT_E_1 2129
#define FORMAT_T_1 2130

/* The second one */
#define ID_BODY_2 2121
#define ID_SPEED_HANDLE_2 2122
#define ID_DISTANCE_HANDLE_2 2110
#define ID_PANEL_2 2125
#define ID_DISTANCE_2 2123
#define FORMAT_DISTANCE_2 2133
#define ID_SPEED_2 2108
#define FORMAT_SPEED_2 2132
#define ID_VALUES_2 2124
#define FORMAT_A_2 2134
#define FORMAT_B_2 2135
#define FORMAT_E_2 2136
#define FORMAT_T_2 2137
