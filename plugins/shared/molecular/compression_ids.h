/* The numbers of a compression's objects, texts and places, counted from the simulation's own. Only #define
   lines. */
#define AT_VESSEL 1
#define AT_RUN 2
#define AT_STOP 3
#define AT_VALUES 4
#define AT_GAS_WINDOW 5
#define AT_GRAPH 6 /* and its marker */
#define AT_THERMOMETER 7
#define AT_THERMOMETER_FORMAT 8
#define AT_PISTON 9
#define AT_JACKET 10
#define AT_CHOICE 11
#define AT_AXIS_V 12
#define AT_AXIS_P 13
#define AT_TWO_PHASES 14
#define AT_FORMAT_P 15
#define AT_FORMAT_V 16
#define AT_CHART 17

#define AT_HEAT_IN_LEFT 20 /* red arrows, each followed by its mask */
#define AT_HEAT_IN_RIGHT 22
#define AT_HEAT_OUT_LEFT 24
#define AT_HEAT_OUT_RIGHT 26

#define AT_PRESSURE_ARROW 26
#define AT_FORMAT_T 27
#define AT_PANEL 28
#define AT_CAPTION 29
