#include "gliv/controls/floating_object.h"

#include "qlmislib/colours.h"
#include "winlib/window/desktop.h"

#include <algorithm>

TFloatingObj::TFloatingObj(THostWindow* host, int id, const TRect& rect)
    : TObjWindow(host, id, rect, {}), TFloatingFrameImpl(host, rect),
      TPopupSWChild(host, TPoint(Attr.X, Attr.Y), id, host->GetHostModule()), clientWidth_(rect.Width()),
      clientHeight_(rect.Height())
{
    EnableKeyboardHandling();
    SetBkColor(TColour::host);
}

TFloatingObj::~TFloatingObj() = default;

void TFloatingObj::SetupWindow()
{
    TFloatingFrameImpl::SetupWindow();
    TObjWindow::SetupWindow();
}

void TFloatingObj::CleanupWindow()
{
    TObjWindow::CleanupWindow();
    TFrameWindow::CleanupWindow();
}

bool TFloatingObj::Find(TEventInfo& e)
{
    using W = TFloatingObj;
    static constexpr TResponse<W> table[] = {
        On<W, &W::EvMouseMove>(WM_MOUSEMOVE), On<W, &W::EvLButtonUp>(WM_LBUTTONUP),
        On<W, &W::EvNCMouseMove>(WM_NCMOUSEMOVE), On<W, &W::EvSysCommand>(WM_SYSCOMMAND)};
    return Lookup(e, this, table) || TObjWindow::Find(e) || TFloatingFrameImpl::Find(e) ||
           TPopupSWChild::Find(e);
}

void TFloatingObj::EvMouseMove(uint keys, TPoint& p)
{
    DoMouseMove(p); // over a pressed box of the caption
    TObjWindow::EvMouseMove(keys, p);
}

void TFloatingObj::EvLButtonUp(uint keys, TPoint& p)
{
    DoLButtonUp(p);
    TObjWindow::EvLButtonUp(keys, p);
}

void TFloatingObj::EvNCMouseMove(uint, TPoint&)
{
    PrintHint(GetHint());
    DefaultProcessing();
}

void TFloatingObj::EvSysCommand(uint command, TPoint& p)
{
    if (!TPopupSWChild::DoSysCommand(command, p))
        TFloatingFrameImpl::EvSysCommand(command, p);
}

LRESULT TFloatingObj::EvCommand(uint id, HWND control, uint notification)
{
    return TinyCaptionCommand(id, control, notification);
}

bool TFloatingObj::HoldFocusHWnd(HWND losing, HWND gaining)
{
    TObjWindow::HoldFocusHWnd(losing, gaining);
    if (!GetFocusChild())
        return TFrameWindow::HoldFocusHWnd(losing, gaining);
    SetRememberedFocus(GetFocusChild());
    return true;
}

bool TFloatingObj::KeepFocus(HWND window)
{
    if (!window)
        window = GetHandle();
    if (::GetActiveWindow() == GetHandle())
        ::SetFocus(window);
    else
        HoldFocusHWnd(window, nullptr);
    return true;
}

void TFloatingObj::Set(const TPoint& p)
{
    constexpr int farthest = 1'000'000; // no screen is that large, and sums stay in range
    const TPoint place(std::clamp(p.x, -farthest, farthest), std::clamp(p.y, -farthest, farthest));
    TPopupSWChild::Set(place.OffsetBy(-Border.cx, -CaptionHeight - Border.cy));
}

TPoint TFloatingObj::Get() const
{
    return TPopupSWChild::Get().OffsetBy(Border.cx, CaptionHeight + Border.cy);
}

bool TFloatingObj::CanShow() const
{
    return TPopupSWChild::CanShow() && IsVisible();
}
