#pragma once

#include "winlib/draw/dc.h"
#include "winlib/frames/frame_window.h"

// The small caption of floating panels: a box for the system menu at the left, one to minimise at the right,
// both squares of the caption's height. Frames derived from it read and set its state.
class TTinyCaption : public virtual TFrameWindow
{
protected:
    TTinyCaption();
    ~TTinyCaption() override;

    // `percent` of the standard caption's height. Before it the height reads as the standard one.
    void EnableTinyCaption(int percent, bool closeBox);

    TRect GetCaptionRect() const; // all in the window's own coordinates, frame included
    TRect GetSysBoxRect() const;
    TRect GetMinBoxRect() const;
    TRect GetMaxBoxRect() const;
    void PaintSysBox(TDC& dc, TRect& box, bool pressed);
    void PaintButton(TDC& dc, TRect& box, bool pressed); // the face only
    virtual void PaintMinBox(TDC& dc, TRect& box, bool pressed);
    virtual void PaintCaption(bool active);

    // Tracks the pointer over a pressed box; true when there is one.
    bool DoMouseMove(const TPoint& client);
    virtual bool DoLButtonUp(const TPoint& client);
    virtual bool DoNCHitTest(TPoint& screen, uint& hit);
    LRESULT TinyCaptionCommand(uint id, HWND control, uint notification);
    void PressBox(uint hit);
    bool ReleaseBox(const TPoint& client); // true when the mouse is let go over the pressed box

    bool TCEnabled = false;
    bool CloseBox = false;
    int CaptionHeight;
    TSize Border{1, 1}; // width and height of the border
    TSize Frame{1, 1};  // of border and sizing frame together: panels have none
    uint DownHit = 0;   // the box that is pressed: an HT… code, or 0
    std::unique_ptr<TFont> CaptionFont;
};

// A top-level frame that stands inside the picture of its owner's native window, stacked with its frame, and
// moves along with it.
class TFloatingFrame : public TTinyCaption
{
public:
    TFloatingFrame(TWindow* parent, const char* title = nullptr, TWindow* client = nullptr,
                   bool shrinkToClient = false, int captionPercent = 58, TModule* module = nullptr);
    LRESULT DefWindowProc(const TMsg& msg) override;

private:
    int captionPercent_;
};
