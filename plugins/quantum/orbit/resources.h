/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_ORBIT 4700 /* the simulation */
#define ID_PICTURE 4701
#define PLACE_CENTRE 4702

#define ID_RADIUS 4704
#define FORMAT_RADIUS 4705

#define FIRST_DIAMETER 4707
#define ID_PHYSICS 4708
#define ID_WAVE 4709

#define ID_MODE 4711 /* its caption and items have the next numbers */
#define TEXT_MODE 4712
#define TEXT_BY_RADIUS 4713
#define TEXT_BY_STATE 4714

#define ID_STATE 4715 /* likewise */
#define TEXT_STATE 4716
#define TEXT_STATE_2 4717
#define TEXT_STATE_3 4718
#define TEXT_STATE_4 4719

#define ID_PROTON 4720
#define PROTON_MASK 4721
