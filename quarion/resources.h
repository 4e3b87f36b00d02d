/* Numbers that the program's code and its resource script share. Only #define lines. */
#ifndef QUARION_RESOURCES_H
#define QUARION_RESOURCES_H

#define MENU_MAIN 100

#define DLG_ABOUT 100
#define DLG_SPLASH 101
#define DLG_AUTHORS 1051

#define ICON_MAIN 100
#define ICON_CONTENTS 101
#define ICON_EXPANDED 31001
#define ICON_COLLAPSED 31002
#define ICON_SIMULATION 31003
#define ICON_SECTION 31004
#define ICON_MOVIE 31005
#define ICON_EXPLANATION 31006
#define ICON_EXERCISE 31007
#define ICON_SOUND 31008

#define BITMAP_SPLASH 10000
#define BITMAP_PLAINSPLASH 10002 /* none is drawn */

/* Commands; those of running simulations stand in qlmsmlib/commands.h. A command's number is also that of its
 * button's BITMAP and of its hint among the texts. */
#define CM_MAKELIST 1002
#define CM_SOUND 1003
#define CM_EXPLAIN 1004
#define CM_PROBLEM 1005
#define CM_CONTENTS 1020
#define CM_SEARCHHELPON 1021
#define CM_AUTHORS 1023
#define CM_CALCULATOR 1024
#define CM_NOTEPAD 1025
#define CM_KILLSOUND 1027
#define CM_ABOUT 1050

#define TEXT_TITLE 1030
#define TEXT_CONTENTS 1031
#define TEXT_ABOUTSIMULATION 1032
#define TEXT_CLOSINGSOUND 1040

#define TEXT_EXPLANATION 31100
#define TEXT_EXERCISE 31101
#define TEXT_SOUND 31102
#define TEXT_SECTION 31103
#define TEXT_ERROR 31104
#define TEXT_NODATAFILES 31105
#define TEXT_NODATAFILE 31106
#define TEXT_NOSIMULATION 31107
#define TEXT_NOHIERARCHY 31108
#define TEXT_NOMOVIE 31109
#define TEXT_NOPLAYER 31110
#define TEXT_PLAYERFAILS 31111
#define TEXT_NODECODER 31112

#endif
