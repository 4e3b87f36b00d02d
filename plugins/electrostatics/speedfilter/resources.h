/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_SPEEDFILTER 3450 /* the simulation */
#define ID_AREA 3451
#define ID_COLLIMATOR 3452
#define ID_CAPACITOR 3453
#define ID_SPEED 3454
#define ID_FIELD 3455
#define ID_INDUCTION 3456
#define ID_PARTICLE_BOX 3457
#define ID_RUN 3458
#define ID_PARAMETERS 3459

#define ID_KIND 3460 /* its caption and items have the next numbers */
#define TEXT_KIND 3461
#define TEXT_ELECTRON 3462
#define TEXT_PROTON 3463
#define TEXT_HELIUM 3464
#define TEXT_URANIUM_235 3465
#define TEXT_URANIUM_238 3466

#define PIXELS_PER_METRE 3470

/* Of the first kind of particle; the other kinds have the next numbers. */
#define KIND_MASS 3480
#define KIND_CHARGE 3490
#define KIND_TIME_STEP 3500
#define KIND_ARROW_SCALE 3505
#define KIND_EXPONENT 3510

#define SLIT 3520
#define ORIGIN_X 3521
#define FLIGHT_LIMIT 3522
#define CAPACITOR_X 3523
#define PLATE_THICKNESS 3524
#define COLLIMATOR_GAP 3525
#define PARTICLE_RADIUS 3526
#define CROSS_DENSITY 3527
#define LINE_DENSITY 3528

#define TEXT_E 3529
#define TEXT_B 3530
#define TEXT_PLUS 3531
#define TEXT_MINUS 3532
#define TEXT_V 3533

#define FORMAT_SPEED 3534
#define SPEED_MIN 3535
#define SPEED_MAX 3536
#define SPEED_START 3537
#define SPEED_STEP 3538
#define FORMAT_FIELD 3539
#define FIELD_MIN 3540
#define FIELD_MAX 3541
#define FIELD_START 3542
#define FIELD_STEP 3543
#define FORMAT_INDUCTION 3544
#define INDUCTION_MIN 3545
#define INDUCTION_MAX 3546
#define INDUCTION_START 3547
#define INDUCTION_STEP 3548

#define KIND_COUNT 3549
#define KIND_START 3550
#define LINE_Q 3551
#define LINE_M 3552
#define CROSS_HALF_SIZE 3553
#define BAND_BOX_WIDTH 3554
