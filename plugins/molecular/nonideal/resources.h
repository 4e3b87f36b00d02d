/* The numbers of objects, texts and places, for the code and the resource script. Only #define lines. */
#define ID_NONIDEAL 1800 /* the simulation; all others count from it, see compression_ids.h */
