#include "gliv/controls/band.h"

#include "gliv/core/host_window.h"
#include "qlmislib/resources.h"
#include "winlib/window/desktop.h"

#include <cmath>
#include <utility>

namespace
{

constexpr int bandHeight = 32;
constexpr int gap = 2; // between the value box and the tape

} // namespace

TFloatingBandImpl::TFloatingBandImpl(TWindow* parent, const TRect& rect, int boxWidth, double value,
                                     THRuler* ruler)
    : TFloatCtlsContainer(parent, rect)
{
    const TRect beside(boxWidth + gap, 0, rect.Width(), 0);
    valueBox_ = new TInputBox(this, {0, 0, boxWidth, bandHeight}, value);
    scrollRuler_ = new TScrollRulerItem(this, beside, value, ruler);
    slider_ = new TEq2BtnItem(this, beside, ruler->PosFromValue(value), ruler->range);
    slider_->Attr.Y = bandHeight - slider_->Attr.H;
    Attr.H = bandHeight;
    SetFactorOrder(ruler->GetFactorOrder());
}

void TFloatingBandImpl::SetupWindow()
{
    AddItem(scrollRuler_);
    AddItem(slider_);
    AddItem(valueBox_);
    TFloatCtlsContainer::SetupWindow();
}

void TFloatingBandImpl::KeyPressed(uint key)
{
    if (AreKeysEnabled())
        slider_->KeyPressed(key);
}

void TFloatingBandImpl::KeyReleased(uint key)
{
    if (AreKeysEnabled())
        slider_->KeyReleased(key);
}

string TFloatingBandImpl::GetValueString(double value) const
{
    return Format("V: %3.1f", value);
}

void TFloatingBandImpl::SetRange(double low, double high)
{
    scrollRuler_->SetRange(low, high);
    slider_->SetRange(scrollRuler_->GetPosRange());
}

TFloatingBandImpl::TScrollRulerItem::TScrollRulerItem(TFloatingBandImpl* owner, const TRect& rect,
                                                      double value, THRuler* ruler)
    : TScrollRuler(owner, owner, rect, value, ruler), owner_(owner)
{
}

void TFloatingBandImpl::TScrollRulerItem::EventMove()
{
    owner_->slider_->SetPos(GetPos());
    owner_->valueBox_->SetValue(GetValue());
    owner_->EventMove();
}

void TFloatingBandImpl::TScrollRulerItem::EventStop()
{
    owner_->EventStop();
}

TFloatingBandImpl::TEq2BtnItem::TEq2BtnItem(TFloatingBandImpl* owner, const TRect& rect, int position,
                                            const TIntRange& range)
    : TEq2Btn(owner, owner, rect, position, range), owner_(owner)
{
}

void TFloatingBandImpl::TEq2BtnItem::EventMove()
{
    owner_->scrollRuler_->SetPos(GetPos());
    owner_->valueBox_->SetValue(owner_->scrollRuler_->GetValue());
    owner_->EventMove();
}

void TFloatingBandImpl::TEq2BtnItem::EventStop()
{
    owner_->EventStop();
}

TFloatingBand::TFloatingBand(TObjWindow* parent, int id, const TRect& rect, int formatId, int boxWidth,
                             double value, double min, double max, double step, int pixelsPerStep,
                             TModule* module)
    : TFloatingBand(parent, id, rect, formatId, boxWidth, value,
                    new THRuler(min, max, step, TFraction{pixelsPerStep, 1}, rfAutoGrays), module)
{
}

TFloatingBand::TFloatingBand(TObjWindow* parent, int id, const TRect& rect, int formatId, int boxWidth,
                             double value, THRuler* ruler, TModule* module)
    : TFloatingBandImpl(parent, rect, boxWidth, value, ruler),
      TObjWindow(parent, id, TRect(rect.TopLeft(), TSize(rect.Width(), bandHeight)), {}),
      TFloatingPropertyBase(parent->GetHost(), id, OrHostModule(module), false), ruler_(ruler),
      hintRgn_(std::make_unique<THintRgn>(this)), value_(value),
      format_(LoadStringA(formatId, OrHostModule(module)))
{
}

TFloatingBand::~TFloatingBand() = default;

void TFloatingBand::SetupWindow()
{
    TFloatingBandImpl::SetupWindow();
    TObjWindow::SetupWindow();
}

bool TFloatingBand::Find(TEventInfo& e)
{
    return TFloatingBandImpl::Find(e) || TObjWindow::Find(e);
}

void TFloatingBand::DoStep(TDC&)
{
    EventTick(::GetTickCount());
}

void TFloatingBand::ChangeState()
{
    SetState(AreDataShown());
}

string TFloatingBand::GetValueString(double value) const
{
    return FormatValue(format_, value);
}

void TFloatingBand::SetFactorOrder(int order)
{
    TFloatingBandImpl::SetFactorOrder(order);
    ruler_->SetFactorOrder(order);
    if (!IsWindow())
        return;
    scrollRuler_->SetBmpFromRuler();
    scrollRuler_->Invalidate();
    valueBox_->SetValue(value_);
}

void TFloatingBand::EventMove()
{
    Report(false);
}

// A gesture that moved nothing has still set the value that the tape stands at.
void TFloatingBand::EventStop()
{
    valueBox_->SetValue(scrollRuler_->GetValue());
    Report(true);
}

void TFloatingBand::Report(bool final)
{
    value_ = scrollRuler_->GetValue();
    GetHost()->FPChanged(GetPropertyId(), value_, final);
    if (notify_)
        RaiseEvent(final ? evSet : evChoice, TEvInfo<double>(value_));
}

template <class F>
void TFloatingBand::MoveQuietly(F move)
{
    const bool before = std::exchange(notify_, false);
    move();
    notify_ = before;
}

void TFloatingBand::SetPosition(double value, TEvent event)
{
    // A drag whose own event sets the same value again goes on.
    const bool isSame = value == value_ || std::abs(value_ - value) <= value_ * 1e-5;
    if (!isSame)
        MoveTo(value);
    RaiseEvent(event, TEvInfo<double>(value_));
}

// Tape and thumb stand at the nearest mark; the box shows the value itself.
void TFloatingBand::MoveTo(double value)
{
    MoveQuietly([this, position = ruler_->PosFromValue(value)] {
        slider_->SetPos(position);
        scrollRuler_->SetPos(position);
    });
    value_ = value;
    valueBox_->SetValue(value);
}

void TFloatingBand::RfSetPosition(const TEvInfoBase* info)
{
    SetPosition(EvValue<double>(info), info->event);
}

void TFloatingBand::SetRange(double low, double high, TEvent event)
{
    const double old = value_;
    MoveQuietly([=, this] { TFloatingBandImpl::SetRange(low, high); });
    const bool isInside = IsCorrect(old);
    MoveTo(isInside ? old : old > Max() ? Max() : Min());
    if (!isInside && GetSetupNumber())
        RaiseEvent(event, TEvInfo<double>(value_));
}

void TFloatingBand::RfSetRange(const TEvInfoBase* info)
{
    const auto& range = EvValue<TSetRangeStruct>(info);
    SetRange(range.low, range.high, evSet);
}

void TFloatingBand::Set(double value)
{
    if (CanSet())
        SetPosition(value, evChoice | evSet);
}

double TFloatingBand::Min() const
{
    return ruler_->ValueFromPos(ruler_->range.first);
}

double TFloatingBand::Max() const
{
    return ruler_->ValueFromPos(ruler_->range.second);
}
