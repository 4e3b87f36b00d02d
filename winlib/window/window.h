#pragma once

#include "winlib/modules/module.h"
#include "winlib/values/color.h"
#include "winlib/values/text.h"
#include "winlib/window/response.h"

#include <memory>
#include <vector>

class TDC;
struct TWindowData;

// Wishes before the window is created, the truth after it. X and Y are the outer corner: on the screen, or in
// the parent's client area. X to H stand still while the window is minimised or maximised.
struct TWindowAttr {
    uint Style = WS_CHILD | WS_VISIBLE; // live: WS_VISIBLE and WS_DISABLED are this window's own bits
    uint ExStyle = 0;
    int X = CW_USEDEFAULT;
    int Y = CW_USEDEFAULT;
    int W = CW_USEDEFAULT;
    int H = CW_USEDEFAULT;
    int Id = 0;
    TResId AccelTable; // of the window's module; its commands go to this window's EvCommand
};

// The base of everything that has a place on the screen. A virtual base of every window class: one object
// often joins several window branches. Classes above may override anything marked virtual; DefWindowProc is
// the window layer's own and not to be overridden outside it.
//
// Life: constructors make nothing visible. Create() makes handle and surface, runs SetupWindow once (which
// creates the children in construction order) and shows the window. Destroy() gives up focus and capture,
// runs CleanupWindow once, destroys what is left of the children and ends the handle. The object stays.
class TWindow
{
public:
    TWindowAttr Attr;

    virtual ~TWindow();
    TWindow(const TWindow&) = delete;
    TWindow& operator=(const TWindow&) = delete;

    virtual bool Create();
    virtual void SetupWindow();
    virtual void CleanupWindow();
    virtual void Destroy(int result = 0);
    virtual bool CanClose();
    virtual void ShowWindow(int command);
    virtual void EnableWindow(bool enable);
    virtual void Paint(TDC& dc, bool erase, TRect& rect);
    virtual const char* GetClassName();
    virtual void GetWindowClass(WNDCLASS& windowClass);

    // Asked of the ancestors of a window that loses or gains the focus; true ends the walk.
    virtual bool HoldFocusHWnd(HWND losing, HWND gaining);
    virtual LRESULT EvCommand(uint id, HWND control, uint notification);
    virtual bool Find(TEventInfo& e);
    virtual LRESULT DefWindowProc(const TMsg& msg);

    // Runs the window layer's own behaviour for the innermost message that this window is handling.
    LRESULT DefaultProcessing();

    // Closes if CanClose agrees.
    void CloseWindow(int result = 0);
    // The outermost loop deletes the object once its window is gone and no handler is on the stack.
    void DeleteOnClose(bool on = true);

    HWND GetHandle() const; // null before Create and after Destroy
    bool IsWindow() const { return GetHandle() != nullptr; }
    TModule* GetModule() const;
    void SetModule(TModule* module);
    TWindow* WindowParent() const;                       // the owner, for a top-level window
    const std::vector<TWindow*>& WindowChildren() const; // in construction order; owned panels are among them

    const string& GetCaption() const;
    void SetCaption(const string& caption);

    // Messages. PostMessage by handle (see desktop.h) works from any thread.
    LRESULT SendMessage(uint message, WPARAM wParam = 0, LPARAM lParam = 0);
    void PostMessage(uint message, WPARAM wParam = 0, LPARAM lParam = 0);

    // Place and size.
    TRect GetClientRect() const;                // (0, 0, width, height)
    TRect GetWindowRect() const;                // on the screen, frame included
    TPoint ClientToScreen(const TPoint&) const; // exact for hidden windows too
    TPoint ScreenToClient(const TPoint&) const;
    // `after`: the window below which this one goes; null is the top. Ignored with SWP_NOZORDER.
    void SetWindowPos(HWND after, int x, int y, int w, int h, uint flags);
    void MoveWindow(const TRect& outer, bool repaint = true);
    void BringWindowToTop();

    // Look.
    void Invalidate(bool erase = true);
    void InvalidateRect(const TRect& client, bool erase = true);
    void UpdateWindow();              // paints this window and its descendants before it returns
    void SetBkgndColor(TColor color); // Transparent: never erased
    // Belongs to the window until the next call. A null module means one of the system's: IDC_ARROW,
    // IDC_WAIT; these show over the windows inside too, unless they have their own.
    void SetCursor(TModule* module, int id);

    // Own bit; and the own bit with those of all ancestors.
    bool IsWindowEnabled() const;
    bool IsWindowVisible() const;
    bool IsIconic() const;
    bool IsZoomed() const;

    void SetFocus();
    void SetCapture();
    void ReleaseCapture(); // only if this window has it
    void SetTimer(uint id, uint milliseconds);
    void KillTimer(uint id);

    // For the window layer itself.
    TWindowData& WindowData() const { return *windowData_; }

protected:
    TWindow();

    // May run several times on one object: null or empty keeps what is there, any other value replaces it.
    // The window stands once in its parent's list, at its first place. Qualify the call: classes above have
    // an Init too.
    void Init(TWindow* parent, const char* title, TModule* module);

private:
    std::unique_ptr<TWindowData> windowData_;
};
