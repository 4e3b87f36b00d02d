/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_CHARGES 3134 /* the simulation */
#define ID_PICTURE 3135

#define ID_BAND_1 3136 /* the format of a band has the next number */
#define FORMAT_Q1 3137
#define ID_BAND_2 3138
#define FORMAT_Q2 3139
#define ID_BAND_3 3140
#define FORMAT_Q3 3141

#define ID_CHARGE_1 3142 /* label and handle of a charge have the next numbers */
#define TEXT_Q1 3143
#define ID_DRAG_1 3144
#define ID_CHARGE_2 3145
#define TEXT_Q2 3146
#define ID_DRAG_2 3147
#define ID_CHARGE_3 3148
#define TEXT_Q3 3149
#define ID_DRAG_3 3150

#define ID_VALUES 3151
#define FORMAT_R12 3155
#define FORMAT_R23 3156
#define FORMAT_R31 3157
#define FORMAT_F12 3158
#define FORMAT_F23 3159
#define FORMAT_F31 3160

/* Settings that show and hide */
#define ID_LINE_12 3162
#define ID_LINE_23 3163
#define ID_LINE_31 3164
#define ID_ROWS 3165
#define ID_COLUMNS 3166
#define ID_ARROW_12 3168 /* the force on the first charge from the second */
#define ID_ARROW_13 3169
#define ID_ARROW_21 3170
#define ID_ARROW_23 3171
#define ID_ARROW_31 3172
#define ID_ARROW_32 3173

#define ID_SCALE 3174
