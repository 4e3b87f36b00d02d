/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines.
   What belongs to the three sections stands in a row, from left to right. */
#define ID_PIPEFLOW 2650 /* the simulation */

#define ID_TUBE_1 2651
#define ID_TUBE_2 2652
#define ID_TUBE_3 2653
#define ID_HANDLE_1 2654
#define ID_HANDLE_2 2655
#define ID_HANDLE_3 2656
#define ID_BAND_1 2657
#define ID_BAND_2 2658
#define ID_BAND_3 2659
#define ID_CONNECTOR_1 2660
#define ID_CONNECTOR_2 2661
#define FLOAT_DIAMETER_1 2662
#define FLOAT_DIAMETER_2 2663
#define FLOAT_DIAMETER_3 2664

#define ID_TUBES 2665
#define ID_PANEL 2666
#define RECT_HANDLE 2670
#define ID_VALUES 2671
#define FORMAT_HEIGHTS 2672
#define FORMAT_DIAMETER_LABEL 2673
#define FORMAT_HEIGHT_LABEL 2674
#define FORMAT_BAND_1 2675
#define FORMAT_BAND_2 2676
#define FORMAT_BAND_3 2677
