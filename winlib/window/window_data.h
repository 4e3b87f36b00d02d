#pragma once

#include "winlib/draw/objects.h"
#include "winlib/draw/surface.h"
#include "winlib/window/window.h"

#include <memory>
#include <vector>

// What the window layer keeps about each window. Frames and controls read it through TWindow::WindowData();
// what they may set says so.

using TNativeId = int;

// How a window without a parent's client area to stand in gets to the screen.
enum class TWindowKind {
    Automatic, // Child with WS_CHILD and a parent; Panel with an owner; else Main with a caption, Splash
               // without
    Child,
    Main,   // a native window with the desktop's title bar, which is in no rectangle of ours
    Dialog, // a native window whose frame the window layer paints
    Splash, // a bare native window above all others
    Panel   // stands in the picture of its owner's native window, above all else in it
};

struct TWindowData {
    explicit TWindowData(TWindow& object) : window(object) {}

    TWindow& window;
    HWND handle = nullptr;
    TWindow* parent = nullptr;       // the owner, for a top-level window
    std::vector<TWindow*> children;  // in construction order; owned windows are among them
    TWindow* clientWindow = nullptr; // a frame's; forgotten when that window leaves the list of children
    TModule* module = nullptr;
    string caption;

    // To be set by constructors of frames, dialogs and controls.
    TWindowKind wishedKind = TWindowKind::Automatic;
    bool createdWithParent = true; // false: only its own Create() creates it (dialogs)
    bool mouseThrough = false;     // the window behind gets the mouse (group boxes)

    // From Create on.
    TWindowKind kind = TWindowKind::Child;
    TNativeId native = 0;              // of main windows, dialogs and splashes
    std::vector<TWindow*> stack;       // the living child windows, lowest first
    std::vector<TWindow*> owned;       // the living owned top-level windows, lowest first
    std::shared_ptr<TSurface> surface; // the whole window, frame included
    TRect place;  // the outer rectangle now: on the screen, or in the parent's client area. Attr keeps the
                  // normal one
    TRect client; // the client area in the window's own pixels

    // Look.
    TColor background = TColor::Transparent; // SetBkgndColor's
    bool hasBackground = false;              // else the class brush counts
    std::shared_ptr<const TCursorImage> cursor;
    int systemCursor = 0; // with no image: IDC_ARROW, IDC_WAIT, or 0 for the parent's pointer
    bool redraw = true;   // WM_SETREDRAW

    // What WM_PAINT has to paint, in client pixels.
    TRect damaged;
    bool eraseDamaged = false;
    bool frameDamaged = false; // WM_NCPAINT is due

    // Life.
    bool isSetUp = false;
    bool isEnding = false; // Destroy is on its way
    bool deleteOnClose = false;
    int result = 0;

    bool IsTopLevel() const { return kind != TWindowKind::Child; }
    bool IsNative() const { return native != 0; }
};

// The message that is being handled, innermost first. Notifications and commands have records of their own,
// so that TWindow::DefaultProcessing knows what to go on with.
struct THandling {
    THandling(HWND window, const TMsg& msg, TEventKind kind);
    ~THandling();
    THandling(const THandling&) = delete;

    HWND window;
    TMsg msg;
    TEventKind kind;
    THandling* outer;
};
const THandling* InnermostHandling(HWND window); // null when it handles nothing

// Gives a control's notification to its own table, else to the parent's EvCommand.
void NotifyWindow(TWindow& control, uint notification);

// Puts the window to a place of its state without touching Attr; sends WM_SIZE and WM_MOVE like SetWindowPos.
// For frames that arrange minimised or maximised children.
void PlaceWindow(TWindow& window, const TRect& outer);

// Moves a window that has no handle yet from its parent's list to the end of another's.
void AdoptWindow(TWindow& parent, TWindow& child);

// The top-level window that a window lies in (itself, for one), and the one with a native window behind it.
TWindow* TopLevelOf(TWindow* window);
TWindow* NativeOf(TWindow* window);

// Asks for WM_NCPAINT, or sends it at once when the window is visible.
void PaintFrameSoon(TWindow& window);
