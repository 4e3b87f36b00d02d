/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_DIFFRACTION 5750 /* the simulation */
#define ID_PICTURE 5751
#define ID_RADIUS 5752
#define ID_WIDTH 5753
#define ID_WAVELENGTH 5754
#define ID_VALUES 5755

#define ID_OBSTACLE 5760 /* its caption and items have the next numbers */
#define TEXT_OBSTACLE 5761
#define TEXT_BALL 5762
#define TEXT_HOLE 5763
#define TEXT_SLIT 5764
#define TEXT_NEEDLE 5765

#define FORMAT_RADIUS 5770
#define FORMAT_WIDTH 5771
#define FORMAT_ROUND_ZONES 5772
#define FORMAT_STRAIGHT_ZONES 5773
#define TEXT_DISTANCE 5774
#define TEXT_UNIT 5775

#define RECT_PICTURE 5780
#define RECT_SIZE 5781
#define RECT_WAVELENGTH 5782
#define RECT_OBSTACLE 5783
#define RECT_VALUES 5784

#define INT_WAVELENGTH 5790
#define FLOAT_SIZE 5791
