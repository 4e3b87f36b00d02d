/* Numbers that the library's code and its resource script share. Only #define lines. */
#ifndef QLMSMLIB_RESOURCES_H
#define QLMSMLIB_RESOURCES_H

#define DLG_CUSTOMIZE 1000
#define IDC_SPEED 100
#define IDC_SPEEDTEXT 101
#define IDC_RUNICONIC 102
#define IDC_HELPBUTTON 103

#define DLG_ABOUTSIMULATION 2000
#define IDC_SIMID 101
#define IDC_SIMSIZE 102
#define IDC_SIMTITLE 103
#define IDC_SIMCOPYRIGHT 104
#define IDC_PROPERTIES 105
#define IDC_SIMFILE 106

#define DLG_PROPERTIES 2001
#define IDC_PROPERTYLIST 100

#define CM_SELECT 100 /* of the list boxes: the row was chosen */

#endif
