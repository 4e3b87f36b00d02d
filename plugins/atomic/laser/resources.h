/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_LASER 5100 /* the simulation */
#define ID_SCHEME 5102
#define ID_FIRST_ATOM 5103 /* twenty of each */
#define ID_FIRST_WAVE 5123

#define ID_PROCESS 5143 /* its caption and items have the next numbers */
#define TEXT_PROCESS 5144
#define TEXT_ABSORPTION 5145
#define TEXT_SPONTANEOUS 5146
#define TEXT_STIMULATED 5147
#define TEXT_AMPLIFIER 5148

#define ID_LEVELS 5148
#define ID_LEVELS_WINDOW 5149
#define FORMAT_UPPER 5150 /* these texts have a place each */
#define FORMAT_LOWER 5151

#define ID_PUMPING 5152
#define FORMAT_PUMPING 5153
#define ID_RUN 5154
#define ID_STOP 5155
#define ID_INIT 5156
#define ID_RESET 5165

#define ID_VALUES 5164
#define TEXT_ABOUT_IN 5157 /* these texts have a place each */
#define TEXT_ABOUT_OUT 5158
#define TEXT_ABOUT_PUMPING 5159
#define FORMAT_IN 5160
#define FORMAT_OUT 5161
