/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines.
   What belongs to the second wave has the number after that of the first. */
#define ID_BEATS 900 /* the simulation */
#define ID_WAVES 910
#define ID_SUM 911
#define COLOR_SUM_GROUND 914
#define COLOR_SUM 990

#define ID_DIAGRAM 912
#define TEXT_AXIS_F 917
#define TEXT_AXIS_A 918
#define ID_HANDLE_1 975
#define ID_HANDLE_2 976

#define ID_PANEL 913
#define ID_BEAT_BOX 974
#define FORMAT_BEAT_PERIOD 915
#define FORMAT_BEAT_FREQUENCY 916
#define TEXT_NO_BEATS 919
#define TEXT_BEAT_PERIOD 937
#define TEXT_BEAT_FREQUENCY 938

#define ID_FREQUENCY_1 939
#define ID_FREQUENCY_2 940
#define FORMAT_FREQUENCY_1 942
#define FORMAT_FREQUENCY_2 943
#define MAX_FREQUENCY 945
#define MIN_FREQUENCY 946
#define FREQUENCY_STEP 947
#define FREQUENCY_BOX_WIDTH 948

#define AMPLITUDE_BOX_WIDTH 950
#define ID_AMPLITUDE_1 951
#define ID_AMPLITUDE_2 952
#define FORMAT_AMPLITUDE_1 959
#define FORMAT_AMPLITUDE_2 960
#define MAX_AMPLITUDE 962
#define MIN_AMPLITUDE 963

#define ID_PERIOD_1 969
#define ID_PERIOD_2 970
#define FORMAT_PERIOD_1 979
#define FORMAT_PERIOD_2 980
