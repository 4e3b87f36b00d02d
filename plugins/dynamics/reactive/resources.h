/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_REACTIVE 1500 /* the simulation */
#define ID_FIELD 1501

#define ID_GRAPH 1510
#define INT_LAST_TIME 1511
#define INT_TIME_STEP 1512
#define INT_TOP_SPEED 1513
#define INT_SPEED_STEP 1514

#define ID_FUEL 1520
#define INT_FUEL_STEP 1521
#define INT_MOST_FUEL 1522
#define INT_LEAST_FUEL 1523
#define INT_FIRST_FUEL 1524
#define FORMAT_FUEL 1525

#define ID_VALUES 1530
#define ID_START 1540
#define ID_CHOICE 1541

#define ID_FLAME 1550
#define MASK_FLAME 1551
#define ID_ROCKET 1552
#define MASK_ROCKET 1553
#define ID_TOWER 1554
#define MASK_TOWER 1555
#define COLOR_SPEED 1556

#define TEXT_AXIS_T 1558
#define TEXT_AXIS_V 1559
#define FORMAT_SPEED 1560
#define FORMAT_EXHAUST 1561
#define FORMAT_DRY_MASS 1562
#define FORMAT_MASS 1563
#define TEXT_SPEED 1564
#define TEXT_EXHAUST 1565
