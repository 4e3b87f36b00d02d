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

protected:
    TControl(TWindow* parent, int id, const char* text, int x, int y, int w, int h,
             TModule* module = nullptr);
    TControl(TWindow* dialog, int id, TModule* module = nullptr); // takes over the template's control

    virtual void PaintControl(TDC& dc) = 0; // unless owner-drawn
    void Redraw();                          // at once
    // Tells this control's own table, then the parent.
    void Notify(uint notification);

private:
    std::unique_ptr<TFont> windowFont_;
};
