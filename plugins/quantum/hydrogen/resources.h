/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_HYDROGEN 5450 /* the simulation */
#define ID_PICTURE 5451

#define ID_N 5452
#define FORMAT_N 5453
#define ID_L 5454
#define FORMAT_L 5455
#define ID_M 5456
#define FORMAT_M 5457

#define ID_KIND 5458 /* its caption and items have the next numbers */
#define TEXT_KIND 5459
#define TEXT_KIND_DENSITY 5460
#define TEXT_KIND_SHELL 5461

#define ID_SHOW_GRAPH 5462
#define TEXT_SHOW_GRAPH 5463
#define ID_SHOW_CLOUD 5464
#define TEXT_SHOW_CLOUD 5465

#define TEXT_FIRST_NAME 5466 /* ten, in the order of the radial functions */
#define TEXT_AXIS_R 5476
#define TEXT_GRAPH_DENSITY 5477
#define TEXT_GRAPH_SHELL 5478
#define TEXT_CLOUD_DENSITY 5479
#define TEXT_CLOUD_SHELL 5480

#define ID_OUTPUT 5481
#define TEXT_BOHR_RADIUS 5482
#define TEXT_PRODUCT 5483
#define TEXT_FIRST_RADIAL 5484  /* ten */
#define TEXT_FIRST_ANGULAR 5494 /* ten */

#define ID_PANEL 5504
