/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_CARTS 2050 /* the simulation */
#define ID_VALUES 2051
#define ID_TRACK 2052
#define ID_RUN 2053
#define ID_RESET 2054
#define ID_PANEL 2055
#define ID_STOP 2056

#define ID_KIND 2057 /* its caption and items have the next numbers */
#define TEXT_KIND 2058
#define TEXT_ELASTIC 2059
#define TEXT_INELASTIC 2060

#define ID_VELOCITY_1 2064 /* the format of each band has the next number */
#define FORMAT_VELOCITY_1 2065
#define ID_VELOCITY_2 2066
#define FORMAT_VELOCITY_2 2067
#define ID_MASS_1 2068
#define FORMAT_MASS_1 2069
#define ID_MASS_2 2070
#define FORMAT_MASS_2 2071

#define ID_CART_1 2072 /* the handle of each cart has the next number */
#define ID_HANDLE_1 2073
#define ID_CART_2 2074
#define ID_HANDLE_2 2075

#define FORMAT_V1 2076 /* four lines in a row for each cart */
#define FORMAT_M1 2077
#define FORMAT_P1 2078
#define FORMAT_E1 2079
#define FORMAT_V2 2080
#define FORMAT_M2 2081
#define FORMAT_P2 2082
#define FORMAT_E2 2083
#define FORMAT_ENERGY_CHANGE 2084
