#pragma once

#include "winlib/draw/dc.h"
#include "winlib/window/window.h"

// Controls draw themselves, never through the virtual Paint that classes above override, and anew when text,
// font, check mark, enabled or default state changes. Owner-drawn ones call DrawItem instead.
class TControl : public virtual TWindow
{
public:
    ~TControl() override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    virtual int CompareItem(WPARAM first, WPARAM second);
    virtual void DeleteItem(WPARAM itemData);
    virtual void MeasureItem(MEASUREITEMSTRUCT& item);
    virtual void DrawItem(DRAWITEMSTRUCT& item);      // calls one of the three below, by itemAction
    virtual void ODADrawEntire(DRAWITEMSTRUCT& item); // draws the focus mark too when ODS_FOCUS is set
    virtual void ODAFocus(DRAWITEMSTRUCT& item);      // once per change of focus: the mark is inverted
    virtual void ODASelect(DRAWITEMSTRUCT& item);     // once per change of the pressed state

    void SetWindowFont(const TFont& font, bool redraw = true);
    const TFont& GetWindowFont() const;
    bool HasOwnFont() const { return windowFont_ != nullptr; }

protected:
    TControl(TWindow* parent, int id, const char* text, int x, int y, int w, int h,
             TModule* module = nullptr);
    TControl(TWindow* dialog, int id, TModule* module = nullptr); // takes over the template's control

    virtual void PaintControl(TDC& dc) = 0; // unless owner-drawn
    virtual bool IsOwnerDrawn() const { return false; }
    virtual uint OwnerDrawState() const; // ODS_…
    virtual void FocusMoved();           // it came or went: the mark is drawn or taken away
    void DrawOwned(uint action);         // at once
    void Redraw();                       // with the next painting; anything drawn until then is covered
    // Tells this control's own table, then the parent.
    void Notify(uint notification);

    bool IsFocused() const { return focused_; }
    bool Redraws() const { return redraws_ && GetHandle(); }
    // Text colour, background colour and the brush for the ground, as the parent's WM_CTLCOLOR says.
    TBrush AskColors(TDC& dc, uint kind);

private:
    void PaintAll(TDC& dc);
    void DrawOwned(TDC& dc, uint action);
    std::unique_ptr<TFont> windowFont_;
    bool focused_ = false;
    bool redraws_ = true; // WM_SETREDRAW
};
