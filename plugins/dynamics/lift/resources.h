/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_LIFT 4350 /* the simulation */

#define ID_ACCELERATION 4351
#define FORMAT_ACCELERATION 4353
#define ID_START_SPEED 4354
#define FORMAT_START_SPEED 4355
#define ID_VALUES 4364
#define FORMAT_VALUES 4367

#define ID_RUN 4368
#define ID_STOP 4369
#define ID_INIT 4370

#define ID_GRAPH 4371
#define TEXT_AXIS_T 4372
#define TEXT_AXIS_V 4373

#define ID_SHAFT 4383
#define ID_CABIN 4384
#define ID_BOY 4385
#define MASK_BOY 4386

#define ID_VIEW 4390
#define TEXT_WEIGHT 4391
#define TEXT_VELOCITY 4392
#define TEXT_ACCELERATION 4393
#define TEXT_NORMAL 4394
