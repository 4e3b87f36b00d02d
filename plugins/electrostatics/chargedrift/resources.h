/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_CHARGEDRIFT 3600 /* the simulation */
#define ID_AREA 3601
#define ID_CAPACITOR 3602
#define ID_FIELD 3603
#define ID_VX 3604
#define ID_VY 3605
#define ID_PARTICLE_BOX 3606
#define ID_STATE_BOX 3607
#define ID_RUN 3608
#define ID_STOP 3609
#define ID_INIT 3610
#define ID_PANEL 3611
#define ID_GRAPH 3612

#define PIXELS_PER_METRE 3630
#define PARTICLE_MASS 3631
#define PARTICLE_CHARGE 3632
#define ARROW_SCALE 3633
#define TIME_STEP 3634
#define FLIGHT_LIMIT 3635
#define PLATE_THICKNESS 3636
#define PARTICLE_RADIUS 3637
#define LINE_DENSITY 3638

#define TEXT_E 3639
#define TEXT_PLUS 3640
#define TEXT_MINUS 3641
#define TEXT_V 3642
#define TEXT_VX 3643
#define TEXT_VY 3644

#define FORMAT_FIELD 3650
#define FIELD_MIN 3651
#define FIELD_MAX 3652
#define FIELD_START 3653
#define FIELD_STEP 3654
#define FORMAT_VX 3655
#define VX_MIN 3656
#define VX_MAX 3657
#define VX_START 3658
#define VX_STEP 3659
#define FORMAT_VY 3660
#define VY_MIN 3661
#define VY_MAX 3662
#define VY_START 3663
#define VY_STEP 3664

#define TEXT_AXIS_X 3670
#define TEXT_AXIS_Y 3671

#define LINE_Q 3672
#define LINE_M 3673
#define LINE_X 3674
#define LINE_Y 3675
#define LINE_VX 3676
#define LINE_VY 3677
#define LINE_T 3678

#define TEXT_GRAPH_U 3679
#define TEXT_GRAPH_Y 3680
#define PIXELS_PER_VOLT 3681
#define BAND_BOX_WIDTH 3690
