#include "gliv/controls/spin_box.h"

#include "gliv/core/host_window.h"
#include "gliv/gliv_module.h"
#include "winlib/window/desktop.h"

#include <algorithm>
#include <cmath>

namespace
{

constexpr int arrowsWidth = 14;
constexpr int arrowsHeight = 19;
constexpr int upHeight = 9;
constexpr int upBmp = 30300, downBmp = 30303;

} // namespace

TUpDownImpl::TUpDownImpl(TWindow* parent, const TRect& rect)
    : TExternalCtlsContainer(parent, TRect(rect.TopLeft(), TSize(arrowsWidth, arrowsHeight))),
      upButton_(new TArrowButton(this, {}, upBmp, true)),
      downButton_(new TArrowButton(this, {0, upHeight}, downBmp, false))
{
    Attr.Style &= ~WS_TABSTOP;
}

void TUpDownImpl::SetupWindow()
{
    AddItem(upButton_);
    AddItem(downButton_);
    TExternalCtlsContainer::SetupWindow();
}

TUpDownImpl::TArrowButton::TArrowButton(TUpDownImpl* owner, const TPoint& position, int firstBmp, bool up)
    : TBmpButton(owner, owner, position, firstBmp, firstBmp + 1, firstBmp + 2, GetGLIVModule()),
      owner_(owner), up_(up)
{
}

void TUpDownImpl::TArrowButton::EventMove()
{
    if (up_)
        owner_->EventUp();
    else
        owner_->EventDown();
}

void TUpDownImpl::TArrowButton::EventStop()
{
    owner_->EventStop();
}

class TObjSpinBox::TSpinUpDown : public TUpDownImpl
{
public:
    TSpinUpDown(TWindow* parent, TObjSpinBox* box, const TRect& rect) : TUpDownImpl(parent, rect), box_(box)
    {
    }
    void EventUp() override { box_->EventUp(); }
    void EventDown() override { box_->EventDown(); }
    void EventStop() override { box_->EventStop(); }
    bool Find(TEventInfo& e) override
    {
        using W = TSpinUpDown;
        static constexpr TResponse<W> table[] = {On<W, &W::EvSetFocus>(WM_SETFOCUS)};
        return Lookup(e, this, table) || TUpDownImpl::Find(e);
    }

private:
    void EvSetFocus(HWND) { box_->SetFocus(); }
    TObjSpinBox* box_;
};

// Passes the steps of the parent on to the arrows.
class TObjSpinBox::TEmpty : public TEmptyObj
{
public:
    TEmpty(TObj* parent, TSpinUpDown* arrows) : TEmptyObj(parent, TPoint()), arrows_(arrows) {}
    void DoStep(TDC&) override { arrows_->EventTick(::GetTickCount()); }

private:
    TSpinUpDown* arrows_;
};

TObjSpinBox::TObjSpinBox(TObjWindow* parent, int id, const TRect& rect, double value, double min, double max,
                         double step, TModule* module)
    : TFloatingEdit(parent, id, {rect.left, rect.top, rect.right - arrowsWidth, rect.bottom}, value, min, max,
                    GetBestAccuracy(step, 1), module),
      grid_(min, max, step),
      arrows_(std::make_unique<TSpinUpDown>(
          parent, this, TRect(rect.right - arrowsWidth, rect.top, rect.right, rect.bottom))),
      clock_(std::make_unique<TEmpty>(parent, arrows_.get()))
{
}

TObjSpinBox::~TObjSpinBox() = default;

// The arrows' window is made after this one. They follow its own bit: a hidden parent hides both anyway.
void TObjSpinBox::SetupWindow()
{
    arrows_->ShowWindow(Attr.Style & WS_VISIBLE ? SW_SHOWNOACTIVATE : SW_HIDE);
    arrows_->EnableWindow(!IsGrayedNow());
    TFloatingEdit::SetupWindow();
}

bool TObjSpinBox::Find(TEventInfo& e)
{
    using W = TObjSpinBox;
    static constexpr TResponse<W> table[] = {On<W, &W::EvShowWindow>(WM_SHOWWINDOW)};
    return Lookup(e, this, table) || TFloatingEdit::Find(e);
}

void TObjSpinBox::EvShowWindow(bool show, uint)
{
    DefaultProcessing();
    arrows_->ShowWindow(show ? SW_SHOWNOACTIVATE : SW_HIDE);
}

void TObjSpinBox::EnableWindow(bool enable)
{
    TFloatingEdit::EnableWindow(enable);
    arrows_->EnableWindow(enable);
}

// Decimals for steps of `a` · `b`: one for steps below 10, and for those below a hundredth a digit less than
// they have.
int TObjSpinBox::GetBestAccuracy(double a, double b)
{
    const double step = std::abs(a * b);
    if (step == 0 || step >= 10)
        return 0;
    constexpr int mostDecimals = 7;
    const double order = std::floor(std::log10(step));
    return order >= -2 ? 1 : static_cast<int>(std::min(-order - 1, double(mostDecimals)));
}

void TObjSpinBox::SetFactorOrder(int order)
{
    TFloatingEdit::SetFactorOrder(order);
    precision_ = GetBestAccuracy(grid_.step, factor_);
}

void TObjSpinBox::EventUp()
{
    StepBy(1);
}

void TObjSpinBox::EventDown()
{
    StepBy(-1);
}

void TObjSpinBox::EventStop()
{
    SetPosition(value_, evSet);
}

void TObjSpinBox::StepBy(int direction)
{
    const double next = NextValue(direction);
    if (next != value_)
        SetPosition(next, evChoice);
}

// The next value on the grid. Never past the ends, and never in the other direction; a value from beyond them
// comes to the nearest end.
double TObjSpinBox::NextValue(int direction) const
{
    if (!IsCorrect(value_))
        return Limited(value_);
    double next = grid_.ValueFromPos(grid_.PosFromValue(value_) + direction);
    if (!IsCorrect(next)) {
        const double end = grid_.ValueFromPos(direction > 0 ? grid_.range.second : grid_.range.first);
        next = Limited(end);
    }
    const bool isStep = (next - value_) * direction > grid_.step * 1e-6;
    return isStep ? next : value_;
}

TObjUpDown::TObjUpDown(TObjWindow* parent, int id, const TRect& rect)
    : TUpDownImpl(parent, rect),
      TObjWindow(parent, id, TRect(rect.TopLeft(), TSize(arrowsWidth, arrowsHeight)), {}),
      hintRgn_(std::make_unique<THintRgn>(this))
{
}

void TObjUpDown::SetupWindow()
{
    TUpDownImpl::SetupWindow();
    TObjWindow::SetupWindow();
}

bool TObjUpDown::Find(TEventInfo& e)
{
    return TUpDownImpl::Find(e) || TObjWindow::Find(e);
}

void TObjUpDown::DoStep(TDC&)
{
    EventTick(::GetTickCount());
}

void TObjUpDown::EventUp()
{
    RaiseEvent(evChoice, TEvInfo<int>(1));
}

void TObjUpDown::EventDown()
{
    RaiseEvent(evChoice, TEvInfo<int>(-1));
}

void TObjUpDown::EventStop()
{
    RaiseEvent(evSet, TEvInfo<int>(0));
}
