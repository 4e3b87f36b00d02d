/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_CROSSWAVE 5700 /* the simulation */
#define ID_WAVES 5701
#define ID_DIAGRAM 5702

#define ID_WAVELENGTH 5703
#define ID_RATIO 5704
#define ID_PHASE 5705
#define INT_BOX_WIDTH 5706
#define INT_WAVELENGTH 5707
#define FORMAT_RATIO 5708
#define FORMAT_PHASE 5709

#define TEXT_WAVES_X 5711
#define TEXT_WAVES_Y 5712
#define TEXT_WAVES_Z 5713
#define TEXT_DIAGRAM_X 5714
#define TEXT_DIAGRAM_Y 5715
