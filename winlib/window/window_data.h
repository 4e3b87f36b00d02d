#pragma once

#include "winlib/draw/objects.h"
#include "winlib/draw/surface.h"
#include "winlib/window/window.h"

#include <memory>
#include <vector>

// What the window layer keeps about each window. Frames and controls read it through TWindow::WindowData();
// what they may set says so.

class TFrameWindow;
using TNativeId = int;

// How a window gets to the screen.
enum class TWindowKind {
    Automatic, // Child with WS_CHILD and a parent; Panel with an owner; Main with a caption; else Dialog
    Child,
    Main,   // a native window with the desktop's title bar, which is in no rectangle of ours
    Dialog, // a native window whose frame the window layer paints
    Splash, // a bare native window above all others, never active
    Panel   // stands in the picture of its owner's native window, stacked with its owner's frame
};

struct TWindowData {
    HWND handle = nullptr;
    TWindow* parent = nullptr;       // the owner, for a top-level window
    std::vector<TWindow*> children;  // in construction order; owned windows are among them
    TWindow* clientWindow = nullptr; // a frame's; forgotten when that window leaves the list of children
    TModule* module = nullptr;
    string caption;

    // To be set by constructors of frames, dialogs and controls.
    TFrameWindow* frame = nullptr; // every TFrameWindow sets itself: frames are clamped by WM_GETMINMAXINFO,
                                   // get WM_SIZE at creation and are no tab stops
    TWindowKind wishedKind = TWindowKind::Automatic;
    bool createdWithParent = true; // false: only its own Create() creates it (dialogs)
    bool mouseThrough = false;     // the window behind gets the mouse (group boxes)

    // From Create on.
    TWindowKind kind = TWindowKind::Child;
    TNativeId native = 0;              // of main windows, dialogs and splashes
    std::vector<TWindow*> stack;       // the living child windows, lowest first
    std::vector<TWindow*> panels;      // of a native window: the living panels in its picture, lowest first
    std::shared_ptr<TSurface> surface; // the whole window, frame included
    TRect place;  // the outer rectangle now: on the screen, or in the parent's client area. Attr keeps the
                  // normal one
    TRect client; // the client area in the window's own pixels

    // Look.
    TColor background = TColor::Transparent; // SetBkgndColor's
    bool hasBackground = false;              // else the class brush counts
    std::shared_ptr<const TCursorImage> cursor;
    TModule* cursorModule = nullptr; // what SetCursor was given last
    int cursorId = 0;
    int systemCursor = 0; // with no image: IDC_ARROW, IDC_WAIT, or 0 for the parent's pointer

    // What WM_PAINT has to paint, in client pixels.
    TRect damaged;
    bool eraseDamaged = false;
    bool frameDamaged = false; // WM_NCPAINT is due
    bool paintQueued = false;
    bool paintTaken = false; // by BeginPaint, since WM_PAINT was sent

    // Life.
    bool isBeginning = false; // Create is on its way
    bool isEnding = false;    // Destroy is on its way
    bool isHiding = false;    // WM_SHOWWINDOW is being handled
    bool deleteOnClose = false;
    HWND triedBy = nullptr; // the parent's handle under which this child was created once
    int result = 0;         // Destroy's

    // State of the layer itself.
    bool shown = false;        // as the composer knows it
    bool wasMaximized = false; // where a minimised window returns to
    HWND lastActive = nullptr; // of a native window: the top-level window in it that was active last

    bool IsTopLevel() const { return kind != TWindowKind::Child; }
    bool IsNative() const { return native != 0; }
};

// The message that is being handled. Notifications and commands have records of their own, so that
// TWindow::DefaultProcessing knows what to go on with.
struct THandling {
    THandling(HWND window, const TMsg& msg, TEventKind kind);
    ~THandling();
    THandling(const THandling&) = delete;

    HWND window;
    TMsg msg;
    TEventKind kind;
    const THandling* outer;
};
const THandling* InnermostHandling(); // of all windows; null when no handler is on the stack

// Gives a control's notification to its own table, else to the parent as WM_COMMAND.
void NotifyWindow(TWindow& control, uint notification);

// Moves a window that has no handle yet from its parent's list to the end of another's.
void AdoptWindow(TWindow& parent, TWindow& child);
// Takes a child, living or not, out of its parent's list; who did that owns it now.
void ReleaseChild(TWindow& child);

// Notes that the window is minimised (WS_MINIMIZE), maximised (WS_MAXIMIZE) or neither (0); false: it was so
// already.
bool TakeState(TWindow& window, uint state);

// Puts the window to a place of its state without touching Attr; sends WM_SIZE and WM_MOVE like SetWindowPos.
// For frames that arrange minimised or maximised children.
void PlaceWindow(TWindow& window, const TRect& outer);

// Sends WM_SIZE with the window's state and size as they are.
void TellSize(TWindow& window);

// Asks WM_NCCALCSIZE again and paints the frame anew; WM_SIZE follows when the client area has changed.
void FrameChanged(TWindow& window);

// The top-level window that a window lies in (itself, for one), and the one with a native window behind it.
TWindow* TopLevelOf(TWindow* window);
TWindow* NativeOf(TWindow* window);
TWindow* WindowOfNative(TNativeId native);

// WM_NCPAINT comes before the next picture.
void PaintFrameSoon(TWindow& window);
