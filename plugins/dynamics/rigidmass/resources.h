/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_RIGIDMASS 100 /* the simulation */

#define ID_PANEL 109
#define ID_PLOT 110
#define TEXT_AXIS_F 111
#define TEXT_AXIS_V 112
#define ID_CURVE 113
#define ID_MARKER 114

#define ID_SCHEME 120
#define TEXT_ANGLE 122
#define ID_BODY 123
#define TEXT_WEIGHT 124
#define TEXT_NORMAL 125
#define TEXT_EXTERNAL 126
#define TEXT_FRICTION 127

#define ID_VALUES 130
#define FORMAT_TILT_LINE 132
#define FORMAT_MASS_LINE 133
#define FORMAT_NORMAL_LINE 135
#define FORMAT_LIMIT_LINE 136
#define FORMAT_FRICTION_LINE 137
#define FORMAT_RESULTANT_LINE 138
#define FORMAT_ACCELERATION_LINE 139

#define ID_FORCE 140 /* the format of each band has the next number */
#define FORMAT_FORCE 141
#define ID_MASS 142
#define FORMAT_MASS 143
#define ID_FRICTION 144
#define FORMAT_FRICTION 145
#define ID_ANGLE 146
#define FORMAT_ANGLE 147

#define ID_FIXED 148
#define TEXT_FIXED 149
#define ID_RUN 150
#define ID_STOP 151
#define ID_INIT 152
