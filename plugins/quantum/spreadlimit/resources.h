/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_SPREADLIMIT 5800 /* the simulation */
#define ID_PICTURE 5801
#define ID_WIDTH 5802
#define ID_OUTPUT 5803
#define ID_RUN 5804
#define ID_STOP 5805
#define ID_RESET 5806

#define ID_SLITS 5810 /* its caption and items have the next numbers */
#define TEXT_SLITS 5811
#define TEXT_ONE_SLIT 5812
#define TEXT_TWO_SLITS 5813

#define PLACE_PICTURE 5820
#define PLACE_WIDTH 5821
#define PLACE_SLITS 5822
#define PLACE_OUTPUT 5823
#define PLACE_RUN 5824
#define PLACE_RESET 5825

#define FIRST_WIDTH 5830

#define FORMAT_WIDTH 5840
#define FORMAT_ONE_SLIT 5841
#define TEXT_AXIS_I 5842
#define TEXT_AXIS_Y 5843
#define TEXT_ANGLE 5844
#define TEXT_DISTANCE 5845
#define TEXT_WIDTH 5846
#define TEXT_RELATION 5847
#define TEXT_MOMENTUM 5848
#define TEXT_SPREAD 5849
#define FORMAT_TWO_SLITS 5850
#define TEXT_SEPARATION 5851
