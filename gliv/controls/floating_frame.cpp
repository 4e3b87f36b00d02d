#include "gliv/controls/floating_object.h"
#include "winlib/frames/frame_painter.h"
#include "winlib/values/numbers.h"
#include "winlib/window/desktop.h"

namespace
{

constexpr int captionPercent = 58; // of the standard caption

void DrawLine(TDC& dc, int x, int y, int width)
{
    dc.MoveTo(x, y);
    dc.LineTo(x + width, y);
}

// From the base on, every line is a pixel shorter at both ends. `down`: 1, or −1 for one that points upwards.
void DrawTriangle(TDC& dc, int x, int y, int base, int down)
{
    for (; base > 0; base -= 2, ++x, y += down)
        DrawLine(dc, x, y, base);
}

} // namespace

// These places are a few pixels off the rectangle; stored places of panels rely on them.
TFloatingFrameImpl::TFloatingFrameImpl(TWindow* parent, const TRect& client)
    : TFloatingFrame(parent, nullptr, nullptr, false, captionPercent)
{
    const double caption = GetSystemMetrics(TUIMetric::CyCaption) * captionPercent * 0.01;
    fullHeight_ = TruncInt(caption + client.Height() - Border.cy + 2.0);
    Attr.Style = WS_POPUP | WS_VISIBLE | WS_CLIPCHILDREN | WS_BORDER | WS_SYSMENU | WS_MINIMIZEBOX;
    Attr.X = client.left - Border.cx;
    Attr.Y = TruncInt(client.top - caption - Border.cy);
    Attr.W = client.Width() + 2 * Border.cx;
    Attr.H = fullHeight_;

    EnableTinyCaption(captionPercent, false);
    CaptionHeight = TruncInt(caption - Border.cy);
    CaptionFont = std::make_unique<TFont>("Small Fonts", -(CaptionHeight - 2 * Border.cy));
}

void TFloatingFrameImpl::SetupWindow()
{
    TFloatingFrame::SetupWindow();
    TMenu& menu = GetSystemMenu();
    for (const int command : {SC_SIZE, SC_MAXIMIZE, SC_CLOSE})
        menu.DeleteById(command);
    menu.DeleteAt(3); // the separator that stood before "Close"
}

bool TFloatingFrameImpl::Find(TEventInfo& e)
{
    using W = TFloatingFrameImpl;
    static constexpr TResponse<W> table[] = {On<W, &W::EvClose>(WM_CLOSE),
                                             On<W, &W::EvNCLButtonDblClk>(WM_NCLBUTTONDBLCLK),
                                             On<W, &W::EvSysCommand>(WM_SYSCOMMAND)};
    return Lookup(e, this, table) || TFloatingFrame::Find(e);
}

void TFloatingFrameImpl::InvertSize()
{
    collapsed_ = !collapsed_;
    SetWindowPos(nullptr, Attr.X, Attr.Y, Attr.W, collapsed_ ? CaptionHeight + 1 : fullHeight_,
                 SWP_NOZORDER | SWP_NOACTIVATE | SWP_NOOWNERZORDER);
}

void TFloatingFrameImpl::Minimize()
{
    if (!collapsed_)
        InvertSize();
}

void TFloatingFrameImpl::Restore()
{
    if (collapsed_)
        InvertSize();
}

void TFloatingFrameImpl::EvNCLButtonDblClk(uint hit, TPoint&)
{
    if (hit != HTSYSMENU && hit != HTMINBUTTON)
        InvertSize();
}

bool TFloatingFrameImpl::DoLButtonUp(const TPoint& client)
{
    if (!ReleaseBox(client))
        return false;
    InvertSize();
    return true;
}

void TFloatingFrameImpl::EvSysCommand(uint command, TPoint& p)
{
    if (!DoSysCommand(command, p))
        DefaultProcessing();
}

bool TFloatingFrameImpl::DoSysCommand(uint command, const TPoint& p)
{
    const int letter = p.x; // that was typed with Alt
    switch (command & ~0xFu) {
    case SC_MINIMIZE:
        Minimize();
        return true;
    case SC_RESTORE:
        Restore();
        return true;
    case SC_KEYMENU:
        if (letter > ' ')
            return false;
        [[fallthrough]];
    case SC_MOUSEMENU:
        DoSysMenu();
        return true;
    default:
        return false;
    }
}

void TFloatingFrameImpl::DoSysMenu()
{
    TMenu& menu = GetSystemMenu();
    menu.EnableItem(SC_RESTORE, collapsed_);
    menu.EnableItem(SC_MOVE, true);
    menu.EnableItem(SC_MINIMIZE, !collapsed_);
    const TRect box = GetSysBoxRect().OffsetBy(GetWindowRect().TopLeft());
    TrackPopupMenu(menu, box.TopLeft() - TPoint(Frame.cx, Frame.cy), GetHandle(), &box, true);
}

// The title stands in the middle between the boxes.
void TFloatingFrameImpl::PaintCaption(bool active)
{
    TWindowDC dc(*this);
    const TRect caption = GetCaptionRect();
    TRect system = GetSysBoxRect();
    TRect minimize = GetMinBoxRect();
    dc.FillRect(caption, TBrush(GetSysColor(active ? COLOR_ACTIVECAPTION : COLOR_INACTIVECAPTION)));
    dc.SetTextColor(GetSysColor(active ? COLOR_CAPTIONTEXT : COLOR_INACTIVECAPTIONTEXT));
    dc.SetBkMode(TRANSPARENT);
    dc.SelectObject(*CaptionFont);
    const int room = caption.Width() - minimize.Width() - system.Width();
    const string title = FitText(*CaptionFont, GetCaption(), room);
    const int spare = room - dc.GetTextExtent(title).cx;
    const TPoint at(caption.left + system.Width() + spare / 2, caption.top - 1); // room for the tails
    dc.ExtTextOut(at, ETO_CLIPPED, &caption, title);
    PaintSysBox(dc, system, false);
    PaintMinBox(dc, minimize, false);
    dc.FillRect({caption.left, caption.bottom - 1, caption.right, caption.bottom},
                TBrush(GetSysColor(COLOR_WINDOWFRAME)));
}

// A triangle that points down; when collapsed, one that points up above it.
void TFloatingFrameImpl::PaintMinBox(TDC& dc, TRect& box, bool pressed)
{
    PaintButton(dc, box, pressed);
    dc.SelectObject(TPen::Stock(BLACK_PEN));
    const TRect glyph = pressed ? box.OffsetBy(1, 1) : box;
    const int height = glyph.Height();
    const int base = (glyph.Width() + 1) / 2;
    const int x = glyph.left + (glyph.Width() + 1) / 4;
    if (!collapsed_) {
        DrawTriangle(dc, x, glyph.top + (height + 2) / 3, base, 1);
        return;
    }
    DrawTriangle(dc, x, glyph.top + 3 * height / 8, base, -1);
    DrawTriangle(dc, x, glyph.bottom - 3 * height / 8 - 1, base, 1);
}
