/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_PENDULUM 3787 /* the simulations */
#define ID_SPRING 3788

#define ID_PENDULUM_PICTURE 3751
#define ID_BODY_PICTURE 3759

#define ID_RUN 3755
#define ID_STOP 3756
#define ID_INIT 3757
#define PLACE_BODY_RUN 3752
#define PLACE_BODY_INIT 3754

#define ID_PENDULUM_FRICTION 3760 /* the pendulum's bands stand in the places of the body's */
#define ID_FRICTION 3761
#define ID_ANGLE 3762
#define ID_DISPLACEMENT 3763
#define ID_LENGTH 3764
#define ID_MASS 3765
#define ID_RIGIDITY 3766
#define FORMAT_FRICTION 3768
#define FORMAT_START_ANGLE 3769
#define FORMAT_START 3770
#define FORMAT_LENGTH 3771
#define FORMAT_MASS 3772
#define FORMAT_RIGIDITY 3773

#define ID_GRAPH 3775
#define ID_SHOW_X 3776
#define ID_SHOW_ANGLE 3777
#define ID_SHOW_V 3778
#define TEXT_SHOW_X 3779
#define TEXT_SHOW_ANGLE 3780
#define TEXT_SHOW_V 3781
#define TEXT_AXIS_T 3782
#define TEXT_AXIS_ANGLE 3783
#define TEXT_AXIS_X 3784
#define ID_MARKER_X 3785
#define ID_MARKER_V 3786

#define ID_ENERGIES 3789 /* the panel, and the window in it */
#define TEXT_POTENTIAL 3790
#define TEXT_KINETIC 3791

#define ID_VALUES_PANEL 3792
#define ID_VALUES 3793
#define FORMAT_DECAY_TIME 3794
#define TEXT_NO_DECAY 3795
#define FORMAT_V 3796
#define FORMAT_X 3797
#define FORMAT_ANGLE 3798
#define FORMAT_PERIOD 3799
#define FORMAT_TIME 3800
#define ID_OUTPUT_DECAY_TIME 3808
#define ID_OUTPUT_PERIOD 3809
#define ID_OUTPUT_DISPLACEMENT 3810
#define ID_OUTPUT_V 3811

#define TEXT_FRICTION_LAW 3774
#define TEXT_START_ANGLE 3801
#define TEXT_START 3802
#define TEXT_GRAVITY 3803
#define TEXT_TENSION 3804
#define TEXT_FORCE 3805
#define TEXT_ZERO 3806
#define TEXT_MASS 3807
