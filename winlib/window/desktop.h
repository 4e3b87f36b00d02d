#pragma once

#include "winlib/values/color.h"
#include "winlib/values/geometry.h"
#include "winlib/values/text.h"
#include "winlib/window/messages.h"

class TWindow;

// Windows by their handles, and what there is once for the whole program: focus, activation, capture,
// pointer, keys, clock, system colours and sizes.

bool IsWindow(HWND window);
TWindow* GetWindowPtr(HWND window);       // null for a dead handle
bool IsChild(HWND ancestor, HWND window); // any depth; owned panels are no descendants of their owner
HWND GetParent(HWND window);              // the parent, or the owner of a top-level window
bool IsWindowEnabled(HWND window);
bool IsWindowVisible(HWND window);

HWND GetFocus();
// Activates the top-level window if needed, then sends WM_KILLFOCUS and WM_SETFOCUS. Null takes the focus
// away.
void SetFocus(HWND window);
HWND GetActiveWindow();
void SetActiveWindow(HWND window);
HWND GetCapture();
void ReleaseCapture();

// The window that the mouse would reach; null outside the program's windows.
HWND WindowFromPoint(const TPoint& screen);
TPoint GetCursorPos();
int GetKeyState(int key);      // as the message being handled saw it; negative: down
int GetAsyncKeyState(int key); // now; negative: down, bit 0: pressed since the last query

// The next direct child of `parent`, in creation order and in a ring, that is a visible, enabled tab stop.
// The start itself when there is no other.
HWND GetNextDlgTabItem(HWND parent, HWND from, bool back = false);

LRESULT SendMessage(HWND window, uint message, WPARAM wParam = 0, LPARAM lParam = 0);
bool PostMessage(HWND window, uint message, WPARAM wParam = 0, LPARAM lParam = 0); // from any thread
inline constexpr uint PM_NOREMOVE = 0;
bool PeekMessage(HWND window, uint first, uint last, uint flags = PM_NOREMOVE); // is such a post waiting?

std::uint32_t GetTickCount(); // milliseconds since the machine started
uint GetCaretBlinkTime();     // 500
// Nothing runs meanwhile, but the picture drawn so far is on the screen.
void Sleep(uint milliseconds);

// A periodic clock whose callback runs on a thread of the window layer. timeKillEvent waits for a running
// callback.
using TTimeCallback = void (*)(uint id, uint message, std::uintptr_t user, std::uintptr_t, std::uintptr_t);
inline constexpr uint TIME_PERIODIC = 1;
uint timeSetEvent(uint milliseconds, uint resolution, TTimeCallback callback, std::uintptr_t user, uint kind);
void timeKillEvent(uint id);

enum class TUIMetric { CxScreen, CyScreen, CyCaption, CxBorder, CyBorder, CxFrame, CyFrame };
int GetSystemMetrics(TUIMetric metric);
// The main screen, less the desktop's bars and what it usually draws around a window.
TRect RoomForMainWindows();

enum class TSysColor {
    Window,
    WindowText,
    WindowFrame,
    BtnFace,
    BtnShadow,
    BtnHighlight,
    BtnText,
    GrayText,
    ActiveCaption,
    CaptionText,
    InactiveCaption,
    InactiveCaptionText,
    Highlight,
    HighlightText,
    AppWorkspace
};
inline constexpr TSysColor COLOR_WINDOW = TSysColor::Window;
inline constexpr TSysColor COLOR_WINDOWTEXT = TSysColor::WindowText;
inline constexpr TSysColor COLOR_WINDOWFRAME = TSysColor::WindowFrame;
inline constexpr TSysColor COLOR_BTNFACE = TSysColor::BtnFace;
inline constexpr TSysColor COLOR_BTNSHADOW = TSysColor::BtnShadow;
inline constexpr TSysColor COLOR_ACTIVECAPTION = TSysColor::ActiveCaption;
inline constexpr TSysColor COLOR_CAPTIONTEXT = TSysColor::CaptionText;
inline constexpr TSysColor COLOR_INACTIVECAPTION = TSysColor::InactiveCaption;
inline constexpr TSysColor COLOR_INACTIVECAPTIONTEXT = TSysColor::InactiveCaptionText;
inline constexpr TSysColor COLOR_HIGHLIGHT = TSysColor::Highlight;
inline constexpr TSysColor COLOR_HIGHLIGHTTEXT = TSysColor::HighlightText;
TColor GetSysColor(TSysColor color); // the same whatever the desktop's theme

struct TSystem {
    static bool Has3dUI() { return true; }
};

// Enlarges a client rectangle by the frame that the style gives.
void AdjustWindowRect(TRect& rect, uint style, bool menu = false);

// A modal message box; answers IDOK, IDCANCEL, IDYES or IDNO. Works without an application object.
int MessageBox(HWND owner, const char* text, const char* caption, uint flags = 0);
