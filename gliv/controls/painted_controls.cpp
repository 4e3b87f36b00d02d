#include "gliv/controls/painted_controls.h"

#include "qlmislib/colours.h"
#include "winlib/window/desktop.h"

#include <cmath>
#include <utility>

namespace
{

// Page, end, home and arrow keys.
bool IsLineKey(uint key)
{
    return VK_PRIOR <= key && key <= VK_DOWN;
}

} // namespace

TCtlBase::TCtlBase(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect)
{
    Init(parent, container, rect);
}

TCtlBase::~TCtlBase() = default;

void TCtlBase::Init(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect)
{
    TWindow::Init(parent, nullptr, nullptr);
    MoveWindow(rect);
    SetBkgndColor(TColor::Transparent);
    container_ = container;
}

bool TCtlBase::Find(TEventInfo& e)
{
    using W = TCtlBase;
    static constexpr TResponse<W> table[] = {On<W, &W::EvEnable>(WM_ENABLE)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TCtlBase::EvEnable(bool enable)
{
    DefaultProcessing();
    Enable(enable);
}

void TCtlBase::SetState(bool dataShown)
{
    dataHidden_ = !dataShown;
    Invalidate();
}

void TCtlBase::Enable(bool on)
{
    DrawNow([&](TDC& dc) { on ? ShowEnabled(dc) : ShowDisabled(dc); });
}

void TCtlBase::GainFocus()
{
    if (focused_)
        return;
    focused_ = true;
    blinkPhase_ = false; // the mark is not taken away at once by what was left of the last blinking
    DrawNow([&](TDC& dc) { ShowFocused(dc); });
}

void TCtlBase::KillFocus()
{
    if (!focused_)
        return;
    focused_ = false;
    DrawNow([&](TDC& dc) { ShowEnabled(dc); });
}

// The focus mark blinks with the period of the text cursor.
void TCtlBase::EventTick(long milliseconds)
{
    const uint period = GetCaretBlinkTime();
    if (!focused_ || period == 0)
        return;
    const bool phase = static_cast<std::uint32_t>(milliseconds) / period & 1;
    if (phase == blinkPhase_)
        return;
    blinkPhase_ = phase;
    DrawNow([&](TDC& dc) { phase ? ShowFocused(dc) : ShowEnabled(dc); });
}

void TCtlBase::Paint(TDC& dc, bool, TRect&)
{
    PaintBackground(dc);
    if (!IsWindowEnabled()) {
        ShowDisabled(dc);
        return;
    }
    if (dataHidden_)
        ShowHidden(dc);
    if (focused_)
        ShowFocused(dc);
    else
        ShowEnabled(dc);
}

bool TMouseCtl::Find(TEventInfo& e)
{
    using W = TMouseCtl;
    static constexpr TResponse<W> table[] = {
        On<W, &W::EvLButtonDown>(WM_LBUTTONDOWN), On<W, &W::EvLButtonDown>(WM_LBUTTONDBLCLK),
        On<W, &W::EvMouseMove>(WM_MOUSEMOVE), On<W, &W::EvLButtonUp>(WM_LBUTTONUP)};
    return Lookup(e, this, table) || TCtlBase::Find(e);
}

void TMouseCtl::EvLButtonDown(uint, TPoint& p)
{
    captured_ = true;
    SetCapture();
    GetContainer()->SetFocus();
    if (!captured_)
        return; // whoever lost the focus has disabled this control
    GetContainer()->EnableKeys(false);
    MouseButtonDown(p);
    lastPoint_ = p;
}

void TMouseCtl::EvMouseMove(uint, TPoint& p)
{
    DefaultProcessing();
    GetContainer()->SendMessage(WM_MOUSEMOVE); // it shows the hint
    if (!captured_)
        return;
    MouseMove(p);
    lastPoint_ = p;
}

void TMouseCtl::EvLButtonUp(uint, TPoint& p)
{
    if (!captured_)
        return;
    captured_ = false;
    ReleaseCapture();
    GetContainer()->EnableKeys(true);
    MouseButtonUp(p);
    lastPoint_ = p;
}

void TMouseCtl::Enable(bool on)
{
    if (!on)
        EndDrag();
    TCtlBase::Enable(on);
}

void TMouseCtl::KillFocus()
{
    TCtlBase::KillFocus();
    EndDrag();
}

// Without the capture the release never comes: the window was hidden, or another one took the mouse.
void TMouseCtl::EventTick(long milliseconds)
{
    if (captured_ && GetCapture() != GetHandle())
        EndDrag();
    TCtlBase::EventTick(milliseconds);
}

TLineCtl::TLineCtl(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int position)
    : TMouseCtl(parent, container, rect), position_(position), coord_(position)
{
}

int TLineCtl::SetPos(int position)
{
    EndDrag();
    const int clamped = GetPosRange().Clamp(position);
    if (clamped != position_) {
        position_ = clamped;
        SetCoordAndDraw();
    }
    return position_;
}

void TLineCtl::SetPosWithEvent(int position)
{
    const int before = position_;
    if (SetPos(position) != before)
        EventMove();
}

void TLineCtl::ChangePosByLineStep(bool up)
{
    SetPosWithEvent(up ? position_ + lineStep_ : position_ - lineStep_);
}

void TLineCtl::ChangePosByPageStep(bool up)
{
    SetPosWithEvent(up ? position_ + pageStep_ : position_ - pageStep_);
}

void TLineCtl::SetCoordAndDraw()
{
    const int coord = CoordFromPos(position_);
    if (coord == coord_)
        return;
    coord_ = coord;
    DrawNow([&](TDC& dc) { Draw(dc, coord); });
}

void TLineCtl::DragTo(int coord)
{
    if (coord == coord_)
        return;
    coord_ = coord;
    DrawNow([&](TDC& dc) { Draw(dc, coord); });
    const int position = PosFromCoord(coord);
    if (position == position_)
        return;
    position_ = position;
    EventMove();
}

void TLineCtl::MouseButtonUp(const TPoint&)
{
    SetCoordAndDraw();
    EventStop();
}

void TLineCtl::KeyPressed(uint key)
{
    keyHeld_ |= IsLineKey(key);
    switch (key) {
    case VK_PRIOR:
    case VK_NEXT:
        ChangePosByPageStep(key == VK_PRIOR);
        break;
    case VK_HOME:
        SetPosWithEvent(GetPosRange().first);
        break;
    case VK_END:
        SetPosWithEvent(GetPosRange().second);
        break;
    case VK_LEFT:
    case VK_DOWN:
    case VK_RIGHT:
    case VK_UP:
        ChangePosByLineStep(key == VK_RIGHT || key == VK_UP);
        break;
    }
}

// Not of a key that was pressed elsewhere, before the focus came here.
void TLineCtl::KeyReleased(uint key)
{
    if (IsLineKey(key))
        EndKey();
}

// The release of a key that is still held will go elsewhere.
void TLineCtl::KillFocus()
{
    TMouseCtl::KillFocus();
    EndKey();
}

void TLineCtl::EndKey()
{
    if (std::exchange(keyHeld_, false))
        EventStop();
}

void TCtlsContainer::SetupWindow()
{
    for (TCtlBase* item : items_)
        item->Attr.Style &= ~WS_TABSTOP;
    TCtlBase::SetupWindow();
    if (Attr.Style & WS_DISABLED)
        Enable(false);
}

// The items' windows are enabled and disabled too, so that they keep their look when painted again.
void TCtlsContainer::Enable(bool on)
{
    for (TCtlBase* item : items_)
        item->EnableWindow(on);
}

void TCtlsContainer::PaintBackground(TDC& dc)
{
    dc.FillRect(GetClientRect(), TBrush(TColour::host));
}

bool TInternalCtlsContainer::Find(TEventInfo& e)
{
    using W = TInternalCtlsContainer;
    static constexpr TResponse<W> table[] = {On<W, &W::EvMouseMove>(WM_MOUSEMOVE)};
    return Lookup(e, this, table) || TCtlsContainer::Find(e);
}

void TInternalCtlsContainer::EvMouseMove(uint, TPoint&)
{
    DefaultProcessing();
    GetContainer()->SendMessage(WM_MOUSEMOVE);
}

TExternalCtlsContainer::TExternalCtlsContainer(TWindow* parent, const TRect& rect)
    : TCtlsContainer(parent, this, rect)
{
    Attr.Style |= WS_TABSTOP;
}

bool TExternalCtlsContainer::Find(TEventInfo& e)
{
    using W = TExternalCtlsContainer;
    static constexpr TResponse<W> table[] = {On<W, &W::EvSetFocus>(WM_SETFOCUS),
                                             On<W, &W::EvKillFocus>(WM_KILLFOCUS),
                                             On<W, &W::EvKeyDown>(WM_KEYDOWN), On<W, &W::EvKeyUp>(WM_KEYUP),
                                             On<W, &W::EvGetDlgCode>(WM_GETDLGCODE)};
    return Lookup(e, this, table) || TCtlsContainer::Find(e);
}

void TExternalCtlsContainer::EvSetFocus(HWND)
{
    DefaultProcessing();
    GainFocus();
}

void TExternalCtlsContainer::EvKillFocus(HWND)
{
    KillFocus();
    DefaultProcessing();
}

void TExternalCtlsContainer::EvKeyDown(uint key, uint, uint)
{
    DefaultProcessing();
    KeyPressed(key);
}

void TExternalCtlsContainer::EvKeyUp(uint key, uint, uint)
{
    KeyReleased(key);
    DefaultProcessing();
}

uint TExternalCtlsContainer::EvGetDlgCode()
{
    return Attr.Style & WS_TABSTOP ? DLGC_WANTARROWS : static_cast<uint>(DefaultProcessing());
}

void TExternalCtlsContainer::KeyPressed(uint key)
{
    if (keysEnabled_)
        TCtlsContainer::KeyPressed(key);
}

void TExternalCtlsContainer::KeyReleased(uint key)
{
    if (keysEnabled_)
        TCtlsContainer::KeyReleased(key);
}

void TFloatCtlsContainer::SetFactorOrder(int order)
{
    factor_ = std::pow(10, order);
}
