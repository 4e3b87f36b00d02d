/* Commands of simulation windows and their panels. They travel as system-menu commands too, whose low four
 * bits are cut: only #define lines, the resource compiler reads this too. */
#ifndef QLMISLIB_POPUP_COMMANDS_H
#define QLMISLIB_POPUP_COMMANDS_H

#define CM_NEXTPOPUP 496
#define CM_PREVPOPUP 752
#define CM_RESETPOPUPS 1008

#define POPUP_ACCELERATORS 26200 /* Ctrl+Tab, Ctrl+Shift+Tab */

#define IDS_NEXTPOPUP 26200
#define IDS_PREVPOPUP 26201
#define IDS_RESETPOPUPS 26202
#define IDS_POPUPNAME 26210
#define IDS_NOUSERCONTROL 26220

#endif
