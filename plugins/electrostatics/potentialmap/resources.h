/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_POTENTIALMAP 1600 /* the simulation */
#define ID_PICTURE 1601

#define ID_DISTANCE 1610
#define DISTANCE_STEP 1611
#define DISTANCE_MAX 1612
#define DISTANCE_MIN 1613
#define DISTANCE_START 1614
#define FORMAT_DISTANCE 1615

#define ID_Q1 1616
#define Q1_STEP 1617
#define Q1_MAX 1618
#define Q1_MIN 1619
#define Q1_START 1620
#define FORMAT_Q1 1621

#define ID_Q2 1622
#define Q2_STEP 1623
#define Q2_MAX 1624
#define Q2_MIN 1625
#define Q2_START 1626
#define FORMAT_Q2 1627

#define ID_FIELD_BOX 1630
#define FORMAT_FIELD 1631
#define ID_POTENTIAL_BOX 1632
#define FORMAT_POTENTIAL 1633

#define ID_CONFIGURATION 1640 /* its caption and items have the next numbers */
#define TEXT_CONFIGURATION 1641
#define TEXT_ONE_CHARGE 1642
#define TEXT_TWO_CHARGES 1643

#define ID_SHOW_FORCE_LINES 1650
#define TEXT_FORCE_LINES 1651
#define ID_SHOW_EQUIPOTENTIALS 1660
#define TEXT_EQUIPOTENTIALS 1661

/* Bitmaps; the mask of each has the next number. */
#define ID_SINGLE_MINUS 1668
#define ID_SINGLE_PLUS 1670
#define ID_FIRST_MINUS 1672
#define ID_FIRST_PLUS 1674
#define ID_SECOND_MINUS 1676
#define ID_SECOND_PLUS 1678
#define ID_SINGLE_BALL 1680
#define ID_FIRST_BALL 1682
#define ID_SECOND_BALL 1684

#define ID_PROBE 1686
#define ID_FORCE_LINES 1687
#define ID_EQUIPOTENTIALS 1688

#define TEXT_DISTANCE 1690
#define TEXT_FIRST 1691
#define TEXT_SECOND 1692
#define TEXT_SINGLE 1693

#define ID_FIRST_SIGN 1697
#define ID_SECOND_SIGN 1698
#define ID_SINGLE_SIGN 1699
