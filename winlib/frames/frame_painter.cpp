#include "winlib/frames/frame_painter.h"

#include "winlib/controls/relief.h"
#include "winlib/controls/scroll_track.h"
#include "winlib/frames/mdi.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

namespace
{

constexpr int boxWidth = 17;
constexpr int boxHeight = 15;
constexpr int iconSize = 16;
constexpr int cornerReach = 16; // how far a corner's hit area runs along the borders

const TFont& CaptionFont()
{
    static const TFont font("", 16, FW_BOLD);
    return font;
}

// Takes a box from the right end of the strip.
TRect TakeBox(TRect& strip)
{
    int top = strip.top + (strip.Height() - boxHeight) / 2;
    TRect box(TPoint(strip.right - boxWidth, top), TSize(boxWidth, boxHeight));
    strip.right = box.left;
    return box;
}

void PaintGlyph(TDC& dc, TRect box, uint hit, bool restores, bool pressed)
{
    TRect r(TPoint(box.left + 4, box.top + 3), TSize(9, 9));
    if (pressed)
        r = r.OffsetBy(1, 1);
    TBrush black(GetSysColor(TSysColor::BtnText));
    auto window = [&](const TRect& w) { // with a title bar 2 high
        dc.FrameRect(w, black);
        dc.FillRect({w.left, w.top, w.right, w.top + 2}, black);
    };
    if (hit == HTCLOSE) {
        dc.SelectObject(TPen(GetSysColor(TSysColor::BtnText)));
        for (int x = 0; x < 2; ++x) { // 2 wide, 7 high
            dc.MoveTo(r.left + x, r.top + 1);
            dc.LineTo(r.left + x + 7, r.top + 8);
            dc.MoveTo(r.left + x + 6, r.top + 1);
            dc.LineTo(r.left + x - 1, r.top + 8);
        }
        dc.RestorePen();
    } else if (restores) {
        window({r.left + 2, r.top, r.right, r.top + 6});
        dc.FillRect({r.left, r.top + 3, r.left + 6, r.top + 9}, TBrush(GetSysColor(COLOR_BTNFACE)));
        window({r.left, r.top + 3, r.left + 6, r.top + 9});
    } else if (hit == HTMAXBUTTON) {
        window(r);
    } else {
        dc.FillRect({r.left, r.bottom - 2, r.left + 7, r.bottom}, black);
    }
}

void PaintBox(TDC& dc, const TRect& box, uint hit, bool restores, uint pressedBox)
{
    if (box.IsEmpty())
        return;
    PaintButtonFace(dc, box, hit == pressedBox);
    PaintGlyph(dc, box, hit, restores, hit == pressedBox);
}

void PaintCaption(TDC& dc, TFrameWindow& frame, const TFrameLayout& l, bool active, uint pressedBox)
{
    dc.FillRect(l.caption, TBrush(GetSysColor(active ? COLOR_ACTIVECAPTION : COLOR_INACTIVECAPTION)));
    if (const TIcon* icon = frame.GetSmallIcon(); icon && !l.icon.IsEmpty())
        dc.DrawIcon(l.icon, *icon);
    const TFont& font = CaptionFont();
    dc.SelectObject(font);
    dc.SetBkMode(TRANSPARENT);
    dc.SetTextColor(GetSysColor(active ? COLOR_CAPTIONTEXT : COLOR_INACTIVECAPTIONTEXT));
    TPoint at(l.title.left, l.title.top + (l.title.Height() - font.CellHeight()) / 2);
    dc.ExtTextOut(at, ETO_CLIPPED, &l.title, FitText(font, frame.GetCaption(), l.title.Width()));
    dc.RestoreFont();
    PaintBox(dc, l.minimizeBox, HTMINBUTTON, frame.IsIconic(), pressedBox);
    PaintBox(dc, l.maximizeBox, HTMAXBUTTON, frame.IsZoomed(), pressedBox);
    PaintBox(dc, l.closeBox, HTCLOSE, false, pressedBox);
}

} // namespace

TFrameLayout LayOutFrame(TFrameWindow& frame, const TSize& outer)
{
    TFrameLayout l;
    uint style = frame.Attr.Style;
    l.inside = TRect(TPoint(), outer);
    if (frame.WindowData().kind != TWindowKind::Main) {
        TRect around;
        AdjustWindowRect(around, style);
        l.border = -around.left;
        l.inside = {-around.left, -around.top, outer.cx - around.right, outer.cy - around.bottom};
    }
    if (l.inside.top > l.border) {
        l.caption = {l.border, l.border, outer.cx - l.border, l.inside.top};
        TRect strip = l.caption.InflatedBy(-2, 0);
        if (style & WS_SYSMENU) {
            l.closeBox = TakeBox(strip);
            strip.right -= 2;
            if ((style & WS_MAXIMIZEBOX) && !frame.IsIconic())
                l.maximizeBox = TakeBox(strip);
            if (style & WS_MINIMIZEBOX)
                l.minimizeBox = TakeBox(strip);
            if (frame.GetSmallIcon()) {
                l.icon = TRect(TPoint(strip.left, strip.top + (strip.Height() - iconSize) / 2),
                               TSize(iconSize, iconSize));
                strip.left = l.icon.right;
            }
        }
        l.title = strip.InflatedBy(-3, 0);
    }
    if (const TScroller* scroller = frame.Scroller.get()) {
        if ((style & WS_HSCROLL) && scroller->XRange > 0)
            l.horizontalBar = {l.inside.left, l.inside.bottom - TScrollTrack::Breadth, l.inside.right,
                               l.inside.bottom};
        if ((style & WS_VSCROLL) && scroller->YRange > 0)
            l.verticalBar = {l.inside.right - TScrollTrack::Breadth, l.inside.top, l.inside.right,
                             l.inside.bottom};
        l.inside.bottom -= l.horizontalBar.Height();
        l.inside.right -= l.verticalBar.Width();
        if (!l.horizontalBar.IsEmpty() && !l.verticalBar.IsEmpty()) {
            l.horizontalBar.right = l.inside.right;
            l.verticalBar.bottom = l.inside.bottom;
        }
    }
    l.inside.right = std::max(l.inside.right, l.inside.left);
    l.inside.bottom = std::max(l.inside.bottom, l.inside.top);
    return l;
}

uint HitTestFrame(TFrameWindow& frame, const TPoint& p)
{
    TSize outer = frame.WindowData().place.Size();
    if (!TRect(TPoint(), outer).Contains(p))
        return HTNOWHERE;
    TFrameLayout l = LayOutFrame(frame, outer);
    const std::pair<const TRect&, uint> parts[] = {{l.inside, HTCLIENT},         {l.icon, HTSYSMENU},
                                                   {l.minimizeBox, HTMINBUTTON}, {l.maximizeBox, HTMAXBUTTON},
                                                   {l.closeBox, HTCLOSE},        {l.caption, HTCAPTION},
                                                   {l.horizontalBar, HTHSCROLL}, {l.verticalBar, HTVSCROLL}};
    for (const auto& [part, hit] : parts)
        if (part.Contains(p))
            return hit;
    if (!(frame.Attr.Style & WS_THICKFRAME) || frame.IsIconic() || frame.IsZoomed())
        return HTBORDER;
    bool onSide = p.x < l.border || p.x >= outer.cx - l.border;
    bool onEnd = p.y < l.border || p.y >= outer.cy - l.border;
    int reachX = onEnd ? cornerReach : l.border;
    int reachY = onSide ? cornerReach : l.border;
    bool left = p.x < reachX, right = p.x >= outer.cx - reachX;
    bool top = p.y < reachY, bottom = p.y >= outer.cy - reachY;
    if (top)
        return left ? HTTOPLEFT : right ? HTTOPRIGHT : HTTOP;
    if (bottom)
        return left ? HTBOTTOMLEFT : right ? HTBOTTOMRIGHT : HTBOTTOM;
    return left ? HTLEFT : right ? HTRIGHT : HTBORDER; // the corner between two scroll bars
}

void PaintFrame(TFrameWindow& frame, bool active, uint pressedBox)
{
    TSize outer = frame.WindowData().place.Size();
    TFrameLayout l = LayOutFrame(frame, outer);
    if (l.inside.Size() == outer)
        return;
    TWindowDC dc(frame);
    PaintBorder(dc, TRect(TPoint(), outer), l.border);
    if (!l.caption.IsEmpty())
        PaintCaption(dc, frame, l, active, pressedBox);
    if (!frame.Scroller)
        return;
    frame.Scroller->PaintBars(dc, l.horizontalBar, l.verticalBar);
    if (!l.horizontalBar.IsEmpty() && !l.verticalBar.IsEmpty())
        dc.FillRect({l.horizontalBar.right, l.horizontalBar.top, l.verticalBar.right, l.horizontalBar.bottom},
                    TBrush(GetSysColor(COLOR_BTNFACE)));
}

bool IsFrameActive(TFrameWindow& frame)
{
    HWND active = GetActiveWindow();
    if (!frame.GetHandle() || !active)
        return false;
    if (frame.WindowData().IsTopLevel())
        return active == frame.GetHandle();
    auto* client = dynamic_cast<TMDIClient*>(frame.WindowParent());
    return client && client->GetActiveMDIChild() == &frame && TopLevelOf(client)->GetHandle() == active;
}

void PaintBorder(TDC& dc, const TRect& outer, int width)
{
    if (width <= 0)
        return;
    if (width == 1) {
        dc.FrameRect(outer, TBrush(GetSysColor(COLOR_WINDOWFRAME)));
        return;
    }
    TBrush face(GetSysColor(COLOR_BTNFACE));
    DrawRing(dc, outer, GetSysColor(COLOR_BTNFACE), GetSysColor(COLOR_WINDOWFRAME));
    DrawRing(dc, outer.InflatedBy(-1, -1), GetSysColor(TSysColor::BtnHighlight),
             GetSysColor(COLOR_BTNSHADOW));
    for (int i = 2; i < width; ++i)
        dc.FrameRect(outer.InflatedBy(-i, -i), face);
}

void PaintButtonFace(TDC& dc, const TRect& r, bool pressed)
{
    TColor light = GetSysColor(TSysColor::BtnHighlight);
    TColor dark = GetSysColor(COLOR_BTNSHADOW);
    dc.FillRect(r, TBrush(GetSysColor(COLOR_BTNFACE)));
    DrawRing(dc, r, pressed ? dark : light, pressed ? light : dark);
}

string FitText(const TFont& font, const string& text, int width)
{
    if (font.TextWidth(text) <= width)
        return text;
    for (size_t count = CharCount(text); count > 0; --count) {
        string shorter = FirstChars(text, count - 1) + "…";
        if (font.TextWidth(shorter) <= width)
            return shorter;
    }
    return "";
}
