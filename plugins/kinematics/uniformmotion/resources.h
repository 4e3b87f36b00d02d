/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_UNIFORMMOTION 3400 /* the simulation */
#define ID_PICTURE 3401
#define ID_PLACE_GRAPH 3402
#define ID_VELOCITY_GRAPH 3403

#define ID_RUN 3404
#define ID_STOP 3405
#define ID_INIT 3406

#define ID_VELOCITY 3407
#define FORMAT_VELOCITY 3408
#define ID_ACCELERATION 3409
#define FORMAT_ACCELERATION 3410

#define TEXT_PLACE_GRAPH_T 3412
#define TEXT_PLACE_GRAPH_X 3413
#define TEXT_VELOCITY_GRAPH_T 3414
#define TEXT_VELOCITY_GRAPH_V 3415
#define TEXT_AXIS_X 3416

#define ID_MARKER_X 3417
#define ID_MARKER_S 3418
#define ID_MARKER_V 3419

#define ID_VALUES 3411
#define FORMAT_T 3420
#define FORMAT_V 3421
#define FORMAT_X 3422
#define FORMAT_S 3423

#define TEXT_V 3424
#define TEXT_A 3425
#define ID_MAN_RIGHT 3426
#define MASK_MAN_RIGHT 3427
#define ID_MAN_LEFT 3430
#define MASK_MAN_LEFT 3431

#define ID_VELOCITY_HANDLE 3434
#define ID_ACCELERATION_HANDLE 3435

/* The films: the man starts from standing, and then repeats one stride. */
#define MAN_FRAMES 15
#define FIRST_STRIDE_FRAME 8
