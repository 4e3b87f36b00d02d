#include "winlib/frames/floating_frame.h"

#include "winlib/frames/frame_painter.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

#include <utility>

TTinyCaption::TTinyCaption() : CaptionHeight(GetSystemMetrics(TUIMetric::CyCaption)) {}

TTinyCaption::~TTinyCaption() = default;

void TTinyCaption::EnableTinyCaption(int percent, bool closeBox)
{
    TCEnabled = true;
    CloseBox = closeBox;
    CaptionHeight = GetSystemMetrics(TUIMetric::CyCaption) * percent / 100;
    CaptionFont = std::make_unique<TFont>("", CaptionHeight);
}

TRect TTinyCaption::GetCaptionRect() const
{
    int width = WindowData().place.Width();
    return {Border.cx, Border.cy, std::max(Border.cx, width - Border.cx), Border.cy + CaptionHeight};
}

TRect TTinyCaption::GetSysBoxRect() const
{
    TRect caption = GetCaptionRect();
    bool hasBox = CloseBox || (Attr.Style & WS_SYSMENU);
    return hasBox ? TRect(caption.TopLeft(), TSize(CaptionHeight, CaptionHeight)) : TRect();
}

TRect TTinyCaption::GetMaxBoxRect() const
{
    TRect caption = GetCaptionRect();
    bool hasBox = Attr.Style & WS_MAXIMIZEBOX;
    return hasBox ? TRect(caption.right - CaptionHeight, caption.top, caption.right, caption.bottom)
                  : TRect();
}

TRect TTinyCaption::GetMinBoxRect() const
{
    TRect caption = GetCaptionRect();
    int right = caption.right - GetMaxBoxRect().Width();
    bool hasBox = Attr.Style & WS_MINIMIZEBOX;
    return hasBox ? TRect(right - CaptionHeight, caption.top, right, caption.bottom) : TRect();
}

void TTinyCaption::PaintButton(TDC& dc, TRect& box, bool pressed)
{
    PaintButtonFace(dc, box, pressed);
}

void TTinyCaption::PaintSysBox(TDC& dc, TRect& box, bool pressed)
{
    PaintButton(dc, box, pressed);
    int middle = box.top + box.Height() / 2;
    dc.FillRect({box.left + 2, middle - 1, box.right - 2, middle + 1},
                TBrush(GetSysColor(TSysColor::BtnText)));
}

void TTinyCaption::PaintMinBox(TDC& dc, TRect& box, bool pressed)
{
    PaintButton(dc, box, pressed);
    dc.FillRect({box.left + 2, box.bottom - 4, box.right - 2, box.bottom - 2},
                TBrush(GetSysColor(TSysColor::BtnText)));
}

void TTinyCaption::PaintCaption(bool active)
{
    TWindowDC dc(*this);
    TRect caption = GetCaptionRect();
    TRect system = GetSysBoxRect();
    TRect minimize = GetMinBoxRect();
    dc.FillRect(caption, TBrush(GetSysColor(active ? COLOR_ACTIVECAPTION : COLOR_INACTIVECAPTION)));
    dc.SetTextColor(GetSysColor(active ? COLOR_CAPTIONTEXT : COLOR_INACTIVECAPTIONTEXT));
    dc.SetBkMode(TRANSPARENT);
    if (CaptionFont) {
        dc.SelectObject(*CaptionFont);
        TRect title(caption.left + system.Width() + 2, caption.top, caption.right - minimize.Width(),
                    caption.bottom);
        dc.ExtTextOut(title.TopLeft(), ETO_CLIPPED, &title,
                      FitText(*CaptionFont, GetCaption(), title.Width()));
    }
    if (!system.IsEmpty())
        PaintSysBox(dc, system, false);
    if (!minimize.IsEmpty())
        PaintMinBox(dc, minimize, false);
}

void TTinyCaption::PressBox(uint hit)
{
    DownHit = hit;
    SetCapture();
    DoMouseMove(ScreenToClient(GetCursorPos()));
}

// The box looks pressed while the mouse is held over it.
bool TTinyCaption::DoMouseMove(const TPoint& client)
{
    if (!TCEnabled || !DownHit)
        return false;
    TPoint screen = ClientToScreen(client);
    uint hit = HTNOWHERE;
    bool pressed = GetCapture() == GetHandle() && DoNCHitTest(screen, hit) && hit == DownHit;
    TRect box = GetMinBoxRect();
    TWindowDC dc(*this);
    if (DownHit == HTMINBUTTON)
        PaintMinBox(dc, box, pressed);
    return true;
}

bool TTinyCaption::ReleaseBox(const TPoint& client)
{
    if (!TCEnabled || !DownHit)
        return false;
    ReleaseCapture();
    DoMouseMove(client); // the box looks released
    uint down = std::exchange(DownHit, 0);
    TPoint screen = ClientToScreen(client);
    uint hit = HTNOWHERE;
    return DoNCHitTest(screen, hit) && hit == down;
}

bool TTinyCaption::DoLButtonUp(const TPoint& client)
{
    if (!ReleaseBox(client))
        return false;
    SendMessage(WM_SYSCOMMAND, SC_MINIMIZE, PackPoint(ClientToScreen(client)));
    return true;
}

bool TTinyCaption::DoNCHitTest(TPoint& screen, uint& hit)
{
    hit = HTNOWHERE;
    if (!TCEnabled)
        return false;
    TPoint p = screen - GetWindowRect().TopLeft();
    const std::pair<TRect, uint> parts[] = {{GetSysBoxRect(), HTSYSMENU},
                                            {GetMinBoxRect(), HTMINBUTTON},
                                            {GetMaxBoxRect(), HTMAXBUTTON},
                                            {GetCaptionRect(), HTCAPTION}};
    for (const auto& [part, code] : parts)
        if (part.Contains(p)) {
            hit = code;
            return true;
        }
    return false;
}

LRESULT TTinyCaption::TinyCaptionCommand(uint id, HWND control, uint notification)
{
    return TFrameWindow::EvCommand(id, control, notification);
}

TFloatingFrame::TFloatingFrame(TWindow* parent, const char* title, TWindow* client, bool shrinkToClient,
                               int captionPercent, TModule* module)
    : captionPercent_(captionPercent)
{
    TWindow::Init(parent, title, module);
    TFrameWindow::Init(client, shrinkToClient);
    Attr.Style = WS_POPUP | WS_VISIBLE | WS_BORDER | WS_SYSMENU | WS_MINIMIZEBOX;
}

LRESULT TFloatingFrame::DefWindowProc(const TMsg& msg)
{
    uint hit = static_cast<uint>(msg.wParam);
    TPoint p = UnpackPoint(msg.lParam);
    switch (msg.message) {
    case WM_NCCREATE:
        if (!TCEnabled)
            EnableTinyCaption(captionPercent_, false);
        break;
    case WM_NCCALCSIZE: {
        TRect& r = *reinterpret_cast<TRect*>(msg.lParam);
        r = {Border.cx, GetCaptionRect().bottom, std::max(Border.cx, r.right - Border.cx),
             r.bottom - Border.cy};
        r.bottom = std::max(r.top, r.bottom);
        return 0;
    }
    case WM_NCHITTEST:
        if (GetClientRect().Contains(ScreenToClient(p)))
            return HTCLIENT;
        return DoNCHitTest(p, hit) ? hit : HTBORDER;
    case WM_NCPAINT: {
        TWindowDC dc(*this);
        PaintBorder(dc, TRect(TPoint(), WindowData().place.Size()), Border.cx);
        PaintCaption(IsFrameActive(*this));
        return 0;
    }
    case WM_NCACTIVATE:
        PaintCaption(msg.wParam);
        return true;
    case WM_NCLBUTTONDOWN:
    case WM_NCLBUTTONDBLCLK:
        if (hit != HTMINBUTTON)
            break;
        PressBox(hit);
        return 0;
    case WM_MOUSEMOVE:
        if (DoMouseMove(p))
            return 0;
        break;
    case WM_LBUTTONUP:
        if (DoLButtonUp(p))
            return 0;
        break;
    }
    return TFrameWindow::DefWindowProc(msg);
}
