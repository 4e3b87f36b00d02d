#include "gliv_ext/gliv_td/thermometer.h"

#include "gliv/core/host_window.h"
#include "qlmislib/resources.h"
#include "winlib/window/desktop.h"

#include <cmath>
#include <utility>

static constexpr int boxHeight = 32;

TThermometerImpl::TThermometerImpl(TWindow* parent, const TRect& rect, double value, TVRuler* ruler)
    : TFloatCtlsContainer(parent, rect), scale_(ruler),
      tubeItem_(new TThermo2BtnItem(this, {0, 0, rect.Width(), rect.Height() - boxHeight}, value, ruler)),
      valueBox_(new TInputBox(this, {0, rect.Height() - boxHeight, rect.Width(), rect.Height()}, value))
{
    SetFactorOrder(ruler->GetFactorOrder());
}

void TThermometerImpl::SetupWindow()
{
    AddItem(tubeItem_);
    AddItem(valueBox_);
    TFloatCtlsContainer::SetupWindow();
}

void TThermometerImpl::KeyPressed(uint key)
{
    if (AreKeysEnabled())
        tubeItem_->KeyPressed(key);
}

void TThermometerImpl::KeyReleased(uint key)
{
    if (AreKeysEnabled())
        tubeItem_->KeyReleased(key);
}

string TThermometerImpl::GetValueString(double value) const
{
    return FormatValue("T = %3.0f{^}o{~} C", value);
}

void TThermometerImpl::SetPos(int position)
{
    tubeItem_->SetPos(position);
    DrawValue(GetValue());
}

TThermometerImpl::TThermo2BtnItem::TThermo2BtnItem(TThermometerImpl* owner, const TRect& rect, double value,
                                                   TVRuler* ruler)
    : TThermo2Btn(owner, owner, rect, value, ruler), owner_(owner)
{
}

void TThermometerImpl::TThermo2BtnItem::EventMove()
{
    owner_->DrawValue(owner_->GetValue());
    owner_->EventMove();
}

TThermometer::TThermometer(TObjWindow* parent, int id, const TRect& rect, int formatId, double value,
                           double min, double max, double step, int pixelsPerStep, TModule* module)
    : TThermometer(parent, id, rect, formatId, value,
                   new TVRuler(min, max, step, TFraction{pixelsPerStep, 1}, rfReversed | rfOtherSide), module)
{
}

TThermometer::TThermometer(TObjWindow* parent, int id, const TRect& rect, int formatId, double value,
                           TVRuler* ruler, TModule* module)
    : TThermometerImpl(parent, rect, value, ruler), TObjWindow(parent, id, rect, {}),
      TFloatingPropertyBase(parent->GetHost(), id, OrHostModule(module), false), ruler_(ruler),
      hintRgn_(std::make_unique<THintRgn>(this)), value_(value),
      format_(LoadStringA(formatId, OrHostModule(module)))
{
}

TThermometer::~TThermometer() = default;

void TThermometer::SetupWindow()
{
    TThermometerImpl::SetupWindow();
    TObjWindow::SetupWindow();
}

void TThermometer::DoStep(TDC&)
{
    EventTick(::GetTickCount());
}

void TThermometer::SetFactorOrder(int order)
{
    TThermometerImpl::SetFactorOrder(order);
    ruler_->SetFactorOrder(order);
}

// A gesture that moved nothing has still set the value that the column stands at.
void TThermometer::EventStop()
{
    DrawValue(GetValue());
    Report(evSet);
}

void TThermometer::Report(TEvent event)
{
    value_ = GetValue();
    GetHost()->FPChanged(GetPropertyId(), value_, event == evSet);
    if (eventsOn_)
        RaiseEvent(event, TEvInfo<double>(value_));
}

void TThermometer::Set(double value)
{
    if (CanSet())
        SetPosition(value, evChoice | evSet);
}

// Moving the column ends a drag, which reports; so one whose own event sets the same value is left alone.
void TThermometer::SetPosition(double value, TEvent event)
{
    if (std::abs(value_ - value) > std::abs(value_) * 1e-5) {
        const bool wereOn = std::exchange(eventsOn_, false);
        SetPos(ruler_->PosFromValue(value));
        eventsOn_ = wereOn;
        value_ = value;
        DrawValue(value);
    }
    RaiseEvent(event, TEvInfo<double>(value_));
}

void TThermometer::RfSetPosition(const TEvInfoBase* info)
{
    SetPosition(EvValue<double>(info), info->event);
}
