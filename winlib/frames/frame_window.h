#pragma once

#include "winlib/frames/menu.h"
#include "winlib/window/window.h"

#include <optional>

class TFrameWindow;
struct TScrollTrack;

// Moves a frame's client about behind the frame. The frame shows scroll bars (WS_HSCROLL, WS_VSCROLL) only
// while it has one with a range.
class TScroller
{
public:
    TScroller(TFrameWindow* window, int xUnit, int yUnit, long xRange, long yRange);

    void SetRange(long xRange, long yRange);
    void UpdateBars();             // after direct changes of the members below
    void ScrollTo(long x, long y); // clamped into the range

    // For the frame: places in the window's own pixels.
    void PaintBars(TDC& dc, const TRect& horizontal, const TRect& vertical) const;
    void PressBar(const TRect& bar, bool horizontal, const TPoint& p);

    long XPos = 0;
    long YPos = 0;
    long XRange = 0;
    long YRange = 0;
    int XUnit = 1;
    int YUnit = 1;

private:
    class THeldBar;
    TScrollTrack TrackOf(const TRect& bar, bool horizontal) const;
    void ScrollBar(bool horizontal, long position);
    TFrameWindow* window_;
};

// A window with a frame: caption, border, system menu, boxes. A virtual base of every frame class. Its client
// fills it, unless a derived frame places it.
class TFrameWindow : public virtual TWindow
{
public:
    TFrameWindow(TWindow* parent, const char* title, TWindow* client = nullptr, bool shrinkToClient = false,
                 TModule* module = nullptr);
    ~TFrameWindow() override;

    void SetupWindow() override;
    void CleanupWindow() override;
    bool HoldFocusHWnd(HWND losing, HWND gaining) override;
    LRESULT EvCommand(uint id, HWND control, uint notification) override;
    bool Find(TEventInfo& e) override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    TWindow* GetClientWindow() const; // null when it was deleted
    // Creates the new client if the frame exists, sends the frame WM_SIZE and answers the old client, which
    // is the caller's now.
    TWindow* SetClientWindow(TWindow* client);

    void AssignMenu(const TResId& menu); // of the frame's module, else of the program
    TMenu* GetMenuBar() { return menu_ ? &*menu_ : nullptr; }
    TMenu& GetSystemMenu(); // Restore, Move, Size, Minimize, Maximize, separator, Close

    bool SetIcon(TModule* module, const TResId& id); // id 0 changes nothing
    bool SetIconSm(TModule* module, const TResId& id);
    const TIcon* GetSmallIcon() const;

    // Tab, arrows, Enter and access letters as in dialogs.
    void EnableKeyboardHandling(bool on = true) { keyboardHandling_ = on; }
    bool HandlesKeyboard() const { return keyboardHandling_; }

    // The descendant that had the focus when the frame lost it.
    HWND GetRememberedFocus() const { return rememberedFocus_; }
    void SetRememberedFocus(HWND window) { rememberedFocus_ = window; }

    // Where commands of menu and bars start when the focus is outside the frame.
    virtual TWindow* CommandTarget();

    std::unique_ptr<TScroller> Scroller;

protected:
    TFrameWindow();
    // Like TWindow's Init: a null client keeps the one there is.
    void Init(TWindow* client, bool shrinkToClient);
    using TWindow::Init;

private:
    void CmExit(); // the whole program
    LRESULT DefaultSysCommand(const TMsg& msg);
    void PressFrame(uint hit, const TPoint& screen);
    void DoubleClickFrame(uint hit, const TPoint& screen);
    void GiveFocusAway();
    void TellHostOfIcon();
    bool shrinkToClient_ = false;
    bool keyboardHandling_ = false;
    HWND rememberedFocus_ = nullptr;
    std::optional<TMenu> menu_;
    std::optional<TMenu> systemMenu_;
    std::unique_ptr<TIcon> icon_;
    std::unique_ptr<TIcon> smallIcon_;
};

// The way of a frame's commands: from the focus window, if it lies in the frame, else from the active MDI
// child or the client, up to the frame; the first table with an entry runs. Answers whether one had.
bool RouteCommand(TFrameWindow& frame, uint id);
bool IsCommandEnabled(TFrameWindow& frame, uint id);
