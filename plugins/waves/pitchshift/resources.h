/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_PITCHSHIFT 1000 /* the simulation */
#define ID_FIELD 1001
#define ID_RUN 1006
#define ID_INIT 1033

#define ID_HEARD_BOX 1002
#define FORMAT_HEARD 1038
#define ID_SHIFT_BOX 1035
#define FORMAT_SHIFT 1037
#define ID_AIR_BOX 1003
#define TEXT_AIR 1004

#define ID_LISTENER_SPEED 1007
#define ID_SOURCE_SPEED 1008
#define ID_FREQUENCY 1009
#define FORMAT_LISTENER_SPEED 1012
#define FORMAT_SOURCE_SPEED 1013
#define FORMAT_FREQUENCY 1014

#define SPEED_STEP 1010
#define FREQUENCY_STEP 1011
#define MAX_LISTENER_SPEED 1015
#define FIRST_LISTENER_SPEED 1016
#define MAX_SOURCE_SPEED 1017
#define FIRST_SOURCE_SPEED 1018
#define MAX_FREQUENCY 1019
#define MIN_FREQUENCY 1020
#define SOUND_SPEED 1021
#define FIRST_FREQUENCY 1036

#define PICTURE_WALK_RIGHT 1023 /* four frames from here on */
#define PICTURE_WALK_LEFT 1027
#define PICTURE_SOURCE 1031 /* two frames */
#define SPEED_ARROW 1034
#define TEXT_SOURCE_SPEED 1039
#define TEXT_LISTENER_SPEED 1040
