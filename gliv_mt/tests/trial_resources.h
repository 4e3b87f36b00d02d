/* The numbers of the trial plug-in. Only #define lines. */
#define ID_TYPING_TRIAL 100 /* the simulations: with the second form of the instruments that have one */
#define ID_PLAIN_TRIAL 101
#define ID_BARE_TRIAL 102

/* A sketch has the numbers from its window's on. */
#define ID_UPPER_WINDOW 110
#define ID_LOWER_WINDOW 120
#define OF_SKETCH 1
#define OF_ERASE_LAST 2
#define OF_ERASE_ALL 3
#define OF_SAFE_CLOSING 4

#define ID_REPLICA 130
#define ID_TRACE 131
#define TEXT_TRACE 132
#define ID_POINTER 133
#define ID_ESC 134
