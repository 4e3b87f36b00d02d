#include "winlib/controls/relief.h"
#include "winlib/controls/simple_controls.h"

// The limit concerns only what a reader of the text can take; what is shown is never cut.
TStatic::TStatic(TWindow* parent, int id, const char* text, int x, int y, int w, int h, uint, TModule* module)
    : TControl(parent, id, text, x, y, w, h, module)
{
}

TStatic::TStatic(TWindow* dialog, int id, uint, TModule* module) : TControl(dialog, id, module) {}

TStatic::~TStatic() = default;

void TStatic::ShowIcon(const TIcon& icon)
{
    icon_ = std::make_unique<TIcon>(icon);
    Attr.W = icon.Size().cx;
    Attr.H = icon.Size().cy;
    if (GetHandle())
        SetWindowPos(nullptr, 0, 0, Attr.W, Attr.H, SWP_NOMOVE | SWP_NOZORDER | SWP_NOACTIVATE);
    Redraw();
}

void TStatic::PaintControl(TDC& dc)
{
    const TRect r = GetClientRect();
    dc.FillRect(r, AskColors(dc, CTLCOLOR_STATIC));
    if (icon_) {
        dc.DrawIcon(r.TopLeft(), *icon_);
        return;
    }
    uint format = DT_WORDBREAK | DT_EXPANDTABS;
    if ((Attr.Style & SS_TYPEMASK) == SS_CENTER)
        format |= DT_CENTER;
    if ((Attr.Style & SS_TYPEMASK) == SS_RIGHT)
        format |= DT_RIGHT;
    if (Attr.Style & SS_NOPREFIX)
        format |= DT_NOPREFIX;
    DrawCaption(dc, GetCaption(), r, format, IsWindowEnabled());
}
