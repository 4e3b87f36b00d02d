#pragma once

#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

#include <cstddef>

// What there is once for the whole program, and the window layer's own functions on it. User-interface thread
// only, unless a comment says otherwise.

struct TDesktopState {
    std::vector<TWindow*> natives; // the living native windows, lowest first
    HWND focus = nullptr;
    HWND active = nullptr; // a top-level window
    HWND capture = nullptr;
    HWND modal = nullptr;      // while it lives, other top-level windows get no input
    TNativeId hostActive = 0;  // the native window that has the keyboard; 0: another program's
    unsigned focusChanges = 0; // a nested change overrules the outer one
    unsigned activations = 0;

    TPoint cursor;
    bool cursorInside = true; // false: over another program's window

    // Grows with every change of what lies where. The composer's lists are valid for one number.
    unsigned treeVersion = 1;
};
TDesktopState& Desktop();

// Handles. A dead one is never given again.
HWND RegisterWindow(TWindow& window);
void ForgetHandle(HWND handle);
bool IsWindowFromAnyThread(HWND handle);

LRESULT DispatchMessage(const TMsg& msg);

inline bool HasStyle(const TWindow& window, uint bits)
{
    return (window.Attr.Style & bits) != 0;
}
inline TWindow* WindowAround(const TWindow& window) // null for a top-level one: it only has an owner
{
    const TWindowData& data = window.WindowData();
    return data.IsTopLevel() ? nullptr : data.parent;
}
bool LiesIn(HWND window, HWND ancestor);   // the ancestor itself counts
TWindow* OwnerTopLevel(TWindow& topLevel); // null when it has no living owner

// Places
TPoint ClientOrigin(const TWindow& window); // on the screen
TRect ClientAreaFor(TWindow& window, const TSize& outer);
TSize ClampedSize(TWindow& window, TSize wished);
void RaiseInStack(TWindow& window, HWND below);
void LeaveStack(TWindow& window);
void ResizeSurface(TWindow& window);
void HostPlaced(TWindow& native, const TRect& canvas);

// Showing
void Appear(TWindow& window, bool activate);

// Focus and activation
void MoveFocus(HWND gaining);
void ActivateTopLevel(TWindow* topLevel, bool moveFocus);
void PassActivationOn(TWindow& from);
void GiveUpInput(TWindow& window);
bool IsBlocked(TWindow& topLevel);
void HostActivated(TNativeId native);

// Mouse
TWindow* HitTest(const TPoint& screen); // the topmost visible window, enabled or not
// The nearest ancestor (or the window itself) above all disabled ones; null when there is none.
TWindow* InputReceiver(TWindow* window);
void UpdatePointer(); // shows the pointer of the window under the mouse
void ForgetPointer(TNativeId native);

// Painting
void QueuePaint(TWindow& window);
void QueuePaints(TWindow& root); // what a hidden subtree kept
bool PaintNext();                // false: nothing was waiting
bool IsPaintWaiting();
