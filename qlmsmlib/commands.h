/* The manager's commands and the topics of its help. Only #define lines: resource scripts may read this too.
 */
#ifndef QLMSMLIB_COMMANDS_H
#define QLMSMLIB_COMMANDS_H

#define CM_PAUSE 2001
#define CM_CONTINUE 2002
#define CM_DOSTEP 2003
#define CM_RESTORETIMER 2004
#define CM_RUNALL 2011
#define CM_RUNACTIVE 2012
#define CM_CUSTOMIZESIMULATIONS 2021
#define CM_HELPONSIMULATIONS 2032
#define CM_ABOUTSIMULATION 2033

#define HELP_CUSTOMIZE 100
#define HELP_SIMULATIONS 101

#endif
