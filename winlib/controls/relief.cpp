#include "winlib/controls/relief.h"

#include "winlib/window/desktop.h"

void DrawRing(TDC& dc, const TRect& r, TColor upperLeft, TColor lowerRight)
{
    if (r.IsEmpty())
        return;
    const TBrush upper(upperLeft), lower(lowerRight);
    dc.FillRect({r.left, r.top, r.right - 1, r.top + 1}, upper);
    dc.FillRect({r.left, r.top, r.left + 1, r.bottom - 1}, upper);
    dc.FillRect({r.left, r.bottom - 1, r.right, r.bottom}, lower);
    dc.FillRect({r.right - 1, r.top, r.right, r.bottom}, lower);
}

void DrawEdge(TDC& dc, const TRect& r, TEdge edge)
{
    const TColor face = GetSysColor(TSysColor::BtnFace);
    const TColor shadow = GetSysColor(TSysColor::BtnShadow);
    const TColor light = GetSysColor(TSysColor::BtnHighlight);
    const TColor dark = GetSysColor(TSysColor::WindowFrame);
    const TRect inner = r.InflatedBy(-1, -1);
    switch (edge) {
    case TEdge::Raised:
        DrawRing(dc, r, light, dark);
        DrawRing(dc, inner, face, shadow);
        break;
    case TEdge::Pressed:
        DrawRing(dc, r, dark, light);
        DrawRing(dc, inner, shadow, face);
        break;
    case TEdge::Sunken:
        DrawRing(dc, r, shadow, light);
        DrawRing(dc, inner, dark, face);
        break;
    case TEdge::Groove:
        DrawRing(dc, r, shadow, light);
        DrawRing(dc, inner, light, shadow);
        break;
    }
}

void DrawFace(TDC& dc, const TRect& r, TEdge edge)
{
    dc.FillRect(r, TBrush(GetSysColor(TSysColor::BtnFace)));
    DrawEdge(dc, r, edge);
}

TRect CaptionBox(TDC& dc, const string& text, const TRect& r, uint format)
{
    TRect box = r;
    dc.DrawText(text, box, format | DT_CALCRECT);
    const TSize size = box.Size();
    TPoint at = r.TopLeft();
    if (format & DT_CENTER)
        at.x += (r.Width() - size.cx) / 2;
    if (format & DT_VCENTER)
        at.y += (r.Height() - size.cy) / 2;
    return {at, size};
}

void DrawCaption(TDC& dc, const string& text, TRect r, uint format, bool enabled)
{
    const int mode = dc.SetBkMode(TRANSPARENT);
    const TColor before = dc.GetTextColor();
    if (!enabled)
        dc.SetTextColor(GetSysColor(TSysColor::GrayText));
    dc.DrawText(text, r, format);
    dc.SetTextColor(before);
    dc.SetBkMode(mode);
}
