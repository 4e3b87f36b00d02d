/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_SHELL_ATOM 5600 /* the simulation */
#define ID_ATOM_WINDOW 5601
#define ID_ATOM 5602
#define ID_FIRST_ORBIT 5603 /* six: radius and angular speed */

#define ID_LEVELS_WINDOW 5620
#define ID_LEVELS 5621
#define ID_FIRST_LEVEL 5622 /* six: row and text, and the place of an arrow */

#define ID_SPECTRUM_WINDOW 5629
#define ID_SPECTRUM 5630
#define ID_FIRST_LINE 5631 /* fifteen: column and label */
#define ID_LINE_LABEL 5646

#define ID_ORBITS 5650 /* its caption and items have the next numbers */
#define TEXT_ORBITS 5651
#define ID_FIRST_ORBIT_ITEM 5652

#define ID_ORBIT_CLICK 5660
#define ID_PHOTON 5661
#define ID_CLEAR 5662
