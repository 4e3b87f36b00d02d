/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines.
   Those that both experiments on relativity have follow TRelativityId. */
#define ID_TIME_DILATION 4600 /* the simulation */
#define ID_EXPERIMENT 4601
#define TEXT_FLASH 4604
#define TEXT_RETURN 4605
#define TEXT_DISTANCE 4606

#define ID_GAMMA 4610
#define FORMAT_GAMMA 4611
#define ID_RUN 4614
#define ID_STOP 4615
#define ID_CHOOSE 4616
#define FORMAT_DIAL 4617

#define ID_VALUES 4618
#define TEXT_DISTANCE_VALUE 4619
#define TEXT_DIVISION 4620
#define FORMAT_PERIOD 4621

#define ID_AREA_AT_REST 4622
#define ID_MOVING_AREA 4623

#define ID_CLOCKS_INITIALLY 4624
#define ID_RESTING_LIGHT 4625
#define ID_RESTING_EARTH 4626
#define ID_MOVING_LIGHT 4627
#define ID_MOVING_LIGHT_AT_END 4628
#define ID_EARTH_AT_START 4629
#define ID_EARTH_IN_MIDDLE 4630
#define ID_EARTH_AT_END 4631
