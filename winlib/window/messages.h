#pragma once

#include "winlib/rc.h"
#include "winlib/values/geometry.h"
#include "winlib/values/types.h"

// Messages, notifications and the records that travel with them.

inline constexpr uint WM_DESTROY = 0x0002;
inline constexpr uint WM_MOVE = 0x0003;
inline constexpr uint WM_SIZE = 0x0005;
inline constexpr uint WM_SETFOCUS = 0x0007;
inline constexpr uint WM_KILLFOCUS = 0x0008;
inline constexpr uint WM_ENABLE = 0x000A;
inline constexpr uint WM_SETREDRAW = 0x000B;
inline constexpr uint WM_SETTEXT = 0x000C;
inline constexpr uint WM_PAINT = 0x000F;
inline constexpr uint WM_CLOSE = 0x0010;
inline constexpr uint WM_SYSCOLORCHANGE = 0x0015;
inline constexpr uint WM_SHOWWINDOW = 0x0018;
inline constexpr uint WM_CTLCOLOR = 0x0019;
inline constexpr uint WM_ACTIVATEAPP = 0x001C;
inline constexpr uint WM_FONTCHANGE = 0x001D;
inline constexpr uint WM_MOUSEACTIVATE = 0x0021;
inline constexpr uint WM_GETMINMAXINFO = 0x0024;
inline constexpr uint WM_SETFONT = 0x0030;
// To DefWindowProc, from Create, before the window has a surface: frames settle the wishes in Attr (default
// places, the client's size).
inline constexpr uint WM_NCCREATE = 0x0081;
inline constexpr uint WM_NCCALCSIZE =
    0x0083; // LPARAM: TRect*, the window in its own coordinates → its client area
inline constexpr uint WM_NCHITTEST = 0x0084; // LPARAM: screen point; answers an HT… code
inline constexpr uint WM_NCPAINT = 0x0085;
inline constexpr uint WM_NCACTIVATE = 0x0086;
inline constexpr uint WM_GETDLGCODE = 0x0087;
inline constexpr uint WM_NCMOUSEMOVE = 0x00A0;
inline constexpr uint WM_NCLBUTTONDOWN = 0x00A1;
inline constexpr uint WM_NCLBUTTONUP = 0x00A2;
inline constexpr uint WM_NCLBUTTONDBLCLK = 0x00A3;
inline constexpr uint WM_NCRBUTTONDOWN = 0x00A4;
inline constexpr uint WM_KEYDOWN = 0x0100;
inline constexpr uint WM_KEYUP = 0x0101;
inline constexpr uint WM_CHAR = 0x0102; // WPARAM: a code point
inline constexpr uint WM_COMMAND = 0x0111;
inline constexpr uint WM_SYSCOMMAND = 0x0112;
inline constexpr uint WM_TIMER = 0x0113;
inline constexpr uint WM_HSCROLL = 0x0114;
inline constexpr uint WM_VSCROLL = 0x0115;
inline constexpr uint WM_MOUSEMOVE = 0x0200;
inline constexpr uint WM_LBUTTONDOWN = 0x0201;
inline constexpr uint WM_LBUTTONUP = 0x0202;
inline constexpr uint WM_LBUTTONDBLCLK = 0x0203;
inline constexpr uint WM_RBUTTONDOWN = 0x0204;
inline constexpr uint WM_RBUTTONUP = 0x0205;
inline constexpr uint WM_RBUTTONDBLCLK = 0x0206;
inline constexpr uint WM_MOUSEWHEEL = 0x020A; // WPARAM: steps, signed; LPARAM: client point
// To a parent's DefWindowProc, after a child (WPARAM) has appeared (LPARAM 1: created visible, or shown) or
// gone (0: hidden, or destroyed). An MDI client passes the activation on.
inline constexpr uint WM_CHILDSHOWN = 0x0210;
inline constexpr uint WM_MDIDESTROY = 0x0221;
inline constexpr uint WM_MDIACTIVATE = 0x0222; // to the client: WPARAM names the child
inline constexpr uint WM_USER = 0x0400;

// Messages to controls
inline constexpr uint BM_GETCHECK = 0x00F0;
inline constexpr uint BM_SETCHECK = 0x00F1;
inline constexpr uint BM_CLICK = 0x00F5; // to buttons: what a click of the mouse does

// Notifications of controls
inline constexpr uint BN_CLICKED = 0;
inline constexpr uint BN_DOUBLECLICKED = 5;
inline constexpr uint EN_CHANGE = 0x0300;
inline constexpr uint LBN_SELCHANGE = 1;
inline constexpr uint LBN_DBLCLK = 2;

// Pressed buttons and keys in mouse messages
inline constexpr uint MK_LBUTTON = 1;
inline constexpr uint MK_RBUTTON = 2;
inline constexpr uint MK_SHIFT = 4;
inline constexpr uint MK_CONTROL = 8;
inline constexpr uint MK_MBUTTON = 16;

// WPARAM of WM_SIZE
inline constexpr uint SIZE_RESTORED = 0;
inline constexpr uint SIZE_MINIMIZED = 1;
inline constexpr uint SIZE_MAXIMIZED = 2;

// How to show a window
inline constexpr int SW_HIDE = 0;
inline constexpr int SW_SHOWNORMAL = 1;
inline constexpr int SW_SHOWMINIMIZED = 2;
inline constexpr int SW_SHOWMAXIMIZED = 3;
inline constexpr int SW_SHOWNOACTIVATE = 4;
inline constexpr int SW_SHOW = 5;
inline constexpr int SW_RESTORE = 9;

inline constexpr uint SWP_NOSIZE = 0x0001;
inline constexpr uint SWP_NOMOVE = 0x0002;
inline constexpr uint SWP_NOZORDER = 0x0004;
inline constexpr uint SWP_NOREDRAW = 0x0008;
inline constexpr uint SWP_NOACTIVATE = 0x0010;
inline constexpr uint SWP_SHOWWINDOW = 0x0040;
inline constexpr uint SWP_HIDEWINDOW = 0x0080;
inline constexpr uint SWP_NOOWNERZORDER = 0x0200;

// System commands. Callers mask the low four bits. ShowWindow minimises, maximises and restores child windows
// through their DefWindowProc with WM_SYSCOMMAND: their frames know the places.
inline constexpr uint SC_SIZE = 0xF000;
inline constexpr uint SC_MOVE = 0xF010;
inline constexpr uint SC_MINIMIZE = 0xF020;
inline constexpr uint SC_MAXIMIZE = 0xF030;
inline constexpr uint SC_CLOSE = 0xF060;
inline constexpr uint SC_MOUSEMENU = 0xF090;
inline constexpr uint SC_KEYMENU = 0xF100;
inline constexpr uint SC_RESTORE = 0xF120;

// Parts of a window's frame
inline constexpr uint HTNOWHERE = 0;
inline constexpr uint HTCLIENT = 1;
inline constexpr uint HTCAPTION = 2;
inline constexpr uint HTSYSMENU = 3;
inline constexpr uint HTHSCROLL = 6;
inline constexpr uint HTVSCROLL = 7;
inline constexpr uint HTMINBUTTON = 8;
inline constexpr uint HTMAXBUTTON = 9;
inline constexpr uint HTLEFT = 10;
inline constexpr uint HTRIGHT = 11;
inline constexpr uint HTTOP = 12;
inline constexpr uint HTTOPLEFT = 13;
inline constexpr uint HTTOPRIGHT = 14;
inline constexpr uint HTBOTTOM = 15;
inline constexpr uint HTBOTTOMLEFT = 16;
inline constexpr uint HTBOTTOMRIGHT = 17;
inline constexpr uint HTBORDER = 18;
inline constexpr uint HTCLOSE = 20;

inline constexpr uint DLGC_WANTARROWS = 1;
inline constexpr uint DLGC_WANTCHARS = 0x80; // letters are typed, not access letters
inline constexpr uint MA_ACTIVATE = 1;
inline constexpr uint MA_NOACTIVATE = 3;

// Codes of WM_HSCROLL and WM_VSCROLL
inline constexpr uint SB_LINEUP = 0;
inline constexpr uint SB_LINEDOWN = 1;
inline constexpr uint SB_PAGEUP = 2;
inline constexpr uint SB_PAGEDOWN = 3;
inline constexpr uint SB_THUMBPOSITION = 4;
inline constexpr uint SB_THUMBTRACK = 5;
inline constexpr uint SB_TOP = 6;
inline constexpr uint SB_BOTTOM = 7;
inline constexpr uint SB_ENDSCROLL = 8;

// Kinds of WM_CTLCOLOR
inline constexpr uint CTLCOLOR_MSGBOX = 0;
inline constexpr uint CTLCOLOR_EDIT = 1;
inline constexpr uint CTLCOLOR_LISTBOX = 2;
inline constexpr uint CTLCOLOR_BTN = 3;
inline constexpr uint CTLCOLOR_DLG = 4;
inline constexpr uint CTLCOLOR_STATIC = 6;

// Owner drawing
inline constexpr uint ODT_LISTBOX = 2;
inline constexpr uint ODT_BUTTON = 4;
inline constexpr uint ODA_DRAWENTIRE = 1;
inline constexpr uint ODA_SELECT = 2;
inline constexpr uint ODA_FOCUS = 4;
inline constexpr uint ODS_SELECTED = 1;
inline constexpr uint ODS_DISABLED = 4;
inline constexpr uint ODS_CHECKED = 8;
inline constexpr uint ODS_FOCUS = 16;

struct DRAWITEMSTRUCT {
    uint CtlType = 0;
    uint CtlID = 0;
    uint itemID = 0;
    uint itemAction = 0;
    uint itemState = 0;
    HWND hwndItem = nullptr;
    HDC hDC = nullptr;
    TRect rcItem;
    WPARAM itemData = 0;
};

struct MEASUREITEMSTRUCT {
    uint CtlType = 0;
    uint CtlID = 0;
    uint itemID = 0;
    uint itemWidth = 0;
    uint itemHeight = 0;
    WPARAM itemData = 0;
};

struct MINMAXINFO {
    TSize ptMaxSize;      // size when maximised
    TPoint ptMaxPosition; // place when maximised
    TSize ptMinTrackSize;
    TSize ptMaxTrackSize;
};

struct WNDCLASS {
    HBRUSH hbrBackground = nullptr; // the only field that counts
};

// A point or a size in an LPARAM: two signed halves, x low.
inline LPARAM PackPoint(int x, int y)
{
    return static_cast<LPARAM>(static_cast<std::uint64_t>(static_cast<std::uint32_t>(y)) << 32 |
                               static_cast<std::uint32_t>(x));
}
inline LPARAM PackPoint(const TPoint& p)
{
    return PackPoint(p.x, p.y);
}
inline TPoint UnpackPoint(LPARAM packed)
{
    return {static_cast<std::int32_t>(packed & 0xFFFFFFFF), static_cast<std::int32_t>(packed >> 32)};
}
