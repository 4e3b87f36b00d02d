#pragma once

#include "winlib/draw/objects.h"
#include "winlib/draw/surface.h"
#include "winlib/frames/menu.h"
#include "winlib/values/geometry.h"
#include "winlib/values/text.h"

#include <vector>

// What the window layer needs of the machine: native windows, pictures on the screen, events. The host runs
// no code of the system: whatever the user does becomes a record, and everything about it is decided when it
// is dispatched.

using TNativeId = int; // given by the window layer, never used again; 0 is none

enum class TNativeKind {
    Main,   // with the desktop's title bar and the frame's menu bar
    Dialog, // bare: the window layer paints its frame
    Splash  // bare, above all others, never active
};

struct TNativeSpec {
    TNativeKind kind = TNativeKind::Main;
    TNativeId owner = 0;
    string title;
    TRect canvas; // on the screen
};

enum class TNativeState { Hidden, Normal, Minimized, Maximized };

struct THostEvent {
    enum class TKind {
        MouseMove,
        MouseDown,
        MouseUp,
        MouseWheel,
        MouseLeave, // position, screen, button, keys
        KeyDown,
        KeyUp,       // key, character, repeat, keys
        Active,      // `window` has the keyboard now, or nobody: 0
        Placed,      // rect: the canvas on the screen
        State,       // value: a TNativeState
        CloseWish,   // the native window stays
        MenuHint,    // value: the selected item's command, a pop-up's first command − 1, or 0
        MenuCommand, // value: chosen in the menu bar
        PopupClosed, // value: chosen in a pop-up menu, or 0; clears the buttons' state too
        FileChosen   // text: the chosen path, or empty
    };
    TKind kind;
    TNativeId window = 0;
    std::uint32_t time = 0; // milliseconds, GetTickCount's clock
    TPoint position;        // on the canvas
    TPoint screen;
    int button = 0;         // 1 left, 2 right, 3 middle
    uint keys = 0;          // MK_… as they are after the event
    int key = 0;            // virtual key
    char32_t character = 0; // what it types, 0: nothing
    bool repeat = false;
    bool lost = false; // KeyUp: not let go, but the keyboard went elsewhere
    bool alt = false;
    int value = 0;
    TRect rect;
    string text;
};

struct TFileQuestion {
    bool save = false;
    string title;
    string filter;           // "Эскизы (*.skt)"
    string defaultExtension; // taken only where none is typed
    string path;
};

class THost
{
public:
    virtual ~THost() = default;

    virtual void CreateNative(TNativeId id, const TNativeSpec& spec) = 0;
    virtual void DestroyNative(TNativeId id) = 0;
    virtual void SetNativeState(TNativeId id, TNativeState state, bool activate) = 0;
    virtual void PlaceNative(TNativeId id, const TRect& canvas) = 0;
    virtual void RaiseNative(TNativeId id, bool activate) = 0;
    virtual void SetNativeTitle(TNativeId id, const string& title) = 0;
    virtual void SetNativeIcon(TNativeId id, const TIcon& icon) = 0;

    // The menu stays the window layer's; the host compares and takes over what changed.
    virtual void SetMenuBar(TNativeId id, const TMenu* menu) = 0;
    // Opens the menu bar's pop-up with this access letter; without one (0) selects the bar's first item.
    virtual void OpenMenuBar(TNativeId id, char32_t letter) = 0;
    // While a modal window is open, the menu bars of the others do not react.
    virtual void BlockMenuBar(TNativeId id, bool blocked) = 0;
    // A press inside `keepOpen` (screen) does not close it.
    virtual void OpenPopupMenu(TNativeId id, const TMenu& menu, const TPoint& screen,
                               const TRect* keepOpen = nullptr) = 0;
    virtual void AskForFile(TNativeId owner, const TFileQuestion& question) = 0;

    // The picture stays valid and its address the same until the next call for this window.
    virtual void ShowPicture(TNativeId id, const TSurface& picture, const std::vector<TRect>& changed) = 0;
    // Null: the system's pointer `system` (IDC_ARROW, IDC_WAIT, or IDC_SIZE… over borders).
    virtual void SetPointer(TNativeId id, const TCursorImage* image, int system) = 0;

    // Appends records with PostHostEvent; never waits.
    virtual void TakeEvents() = 0;
    virtual void Wait(int milliseconds) = 0; // −1: until something happens or WakeUp
    virtual void WakeUp() = 0;               // from any thread; sticks until the next wait
    virtual void Pause(int milliseconds) = 0;

    // What was copied last. A host without a clipboard of the machine's keeps it inside the program.
    virtual string ClipboardText() { return clipboardText_; }
    virtual void SetClipboardText(const string& text) { clipboardText_ = text; }

    virtual std::uint32_t Ticks() = 0;
    virtual std::vector<TRect> Screens() = 0;              // the first is the main one
    virtual TRect WorkArea() { return Screens().front(); } // the main screen without the desktop's bars

private:
    string clipboardText_;
};

// Set once by the entry point or a test desk, before anything else. Windows that outlive it, and threads that
// still post, find one without a display.
void SetHost(THost* host);
THost& Host();

void PostHostEvent(const THostEvent& event);

// The program's own entry, called by the host library's main. argv[0] is the absolute program path.
int OwlMain(int argc, char* argv[]);
