/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_BARRIER 4650 /* the simulation */
#define ID_GRAPH 4651

#define ID_WIDTH 4652
#define ID_HEIGHT 4653
#define ID_ENERGY 4654
#define FORMAT_WIDTH 4655
#define FORMAT_HEIGHT 4656
#define FORMAT_ENERGY 4657

#define ID_PROFILE 4658
#define ID_DEMON 4659

#define TEXT_AXIS_X 4660
#define TEXT_AXIS_PSI 4661
#define TEXT_ENERGY 4662
#define TEXT_HEIGHT 4663

#define PLACE_OUTPUT 4664
#define FORMAT_SMALL_T 4664
#define ID_OUTPUT 4665
#define FORMAT_T 4666

#define TEXT_AMPLITUDE 4667
#define TEXT_AXIS_ENERGY 4668
