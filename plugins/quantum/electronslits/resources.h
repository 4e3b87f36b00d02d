/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_ELECTRONSLITS 4850 /* the simulation */
#define ID_PICTURE 4851
#define ID_PERIOD 4852
#define ID_SPEED 4853
#define ID_OUTPUT 4854
#define ID_RUN 4855
#define ID_STOP 4856
#define ID_RESET 4857

#define PLACE_PICTURE 4860
#define PLACE_PERIOD 4861
#define PLACE_SPEED 4862
#define PLACE_OUTPUT 4863
#define PLACE_RUN 4864
#define PLACE_RESET 4865

#define SCREEN_METRES 4871
#define FIRST_PERIOD 4872
#define FIRST_SPEED 4873
#define SPAWN_FACTOR 4874
#define GRATING_X 4875
#define SCREEN_PIXELS 4876
#define MOTION_FACTOR 4877

#define FORMAT_PERIOD 4880
#define FORMAT_SPEED 4881
#define TEXT_AXIS_I 4882
#define TEXT_AXIS_X 4883
#define TEXT_DISTANCE 4884
#define FORMAT_OUTPUT 4886

#define ID_OUTPUT_TEXT 4888 /* a second show/hide item of the box, without a name */
