/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines.
   Those that both experiments on relativity have follow TRelativityId. */
#define ID_CONTRACTION 4800 /* the simulation */
#define ID_EXPERIMENT 4801
#define ID_MOVING_FRAME 4803
#define TEXT_MOVING_LENGTH 4807
#define TEXT_REST_LENGTH 4808

#define ID_GAMMA 4810
#define FORMAT_GAMMA 4811
#define ID_RUN 4814
#define ID_STOP 4815
#define ID_CHOOSE 4816
#define FORMAT_DIAL 4817

#define ID_VALUES 4818
#define TEXT_REST_LENGTH_VALUE 4819
#define TEXT_DIVISION 4820
#define FORMAT_LENGTH 4821

#define ID_AREA_AT_REST 4822
#define ID_MOVING_AREA 4823

#define ID_CLOCKS_INITIALLY 4824
#define ID_RESTING_SOURCE 4825
#define ID_RESTING_MIRROR 4826
#define ID_EARTH_UNDER_SOURCE 4827
#define ID_EARTH_UNDER_MIRROR 4828
#define ID_MOVING_SOURCE 4829
#define ID_MOVING_MIRROR 4830
#define ID_EARTH_AT_FLASH 4831
#define ID_EARTH_AT_FRONT 4832
#define ID_EARTH_AT_REFLECTION 4833
#define ID_EARTH_AT_RETURN 4834
