/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_IMPACTLAB 2150 /* the simulation */

#define ID_RED_MASS 2151
#define FORMAT_RED_MASS 2152
#define ID_BLUE_MASS 2153
#define FORMAT_BLUE_MASS 2154
#define ID_SPEED 2155
#define FORMAT_SPEED 2156
#define ID_IMPACT 2157
#define FORMAT_IMPACT 2158

#define ID_RUN 2159
#define ID_PAUSE 2160
#define ID_RESET 2161

#define ID_FIELD 2162
#define ID_VALUES_PANEL 2163
#define ID_VALUES 2164
#define ID_DIAGRAM_PANEL 2165
#define ID_DIAGRAM 2166
#define TEXT_P0 2167
#define TEXT_P1 2168
#define TEXT_P2 2169

#define ID_IMPACT_HANDLE 2170
#define ID_SPEED_HANDLE 2171
#define ID_RED_BALL 2173
#define MASK_RED_BALL 2174
#define ID_BLUE_BALL 2175
#define MASK_BLUE_BALL 2176

#define TEXT_HEADER 2180
#define FORMAT_ANGLES 2181
#define FORMAT_SPEEDS 2182
#define FORMAT_ENERGIES 2183
#define FORMAT_MOMENTA_X 2184
#define FORMAT_MOMENTA_Y 2185

#define TEXT_D 2191
#define TEXT_RED_ANGLE 2192
#define TEXT_BLUE_ANGLE 2193
