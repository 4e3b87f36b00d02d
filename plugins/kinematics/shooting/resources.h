/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_SHOOTING 100 /* the simulation, and its panel of values too */
#define ID_FIELD 101
#define ID_RUN 102
#define ID_CLEAR 103

#define ID_SPEED 104
#define ID_ANGLE 105
#define ID_HEIGHT 106
#define FORMAT_SPEED 114
#define FORMAT_ANGLE 115
#define FORMAT_HEIGHT 116

#define ID_TRACE 107
#define ID_STROBOSCOPE 108
#define TEXT_TRACE 119
#define TEXT_STROBOSCOPE 120

#define ID_BODY 111
#define ID_HEIGHT_CLICK 112
#define ID_SPEED_HANDLE 113
#define TEXT_AXIS_X 117
#define TEXT_AXIS_Y 118
#define TEXT_ANGLE 121

#define ID_INITIAL_VALUES 109
#define TEXT_X0 122
#define FORMAT_Y0 123
#define FORMAT_V0X 124
#define FORMAT_V0Y 125

#define ID_CURRENT_VALUES 110
#define FORMAT_X 126
#define FORMAT_Y 127
#define FORMAT_VX 128
#define FORMAT_VY 129
#define FORMAT_TIME 130

#define ID_BANDS_PANEL 131
#define PLACE_VALUES_PANEL 132
