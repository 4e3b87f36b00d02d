#include "gliv_ext/gliv_opt/wavelength_band.h"

#include "gliv/core/drawing.h"
#include "gliv/core/host_window.h"
#include "gliv_ext/gliv_opt/opt_module.h"
#include "qlmislib/resources.h"
#include "winlib/values/numbers.h"
#include "winlib/window/desktop.h"

#include <cmath>
#include <utility>

namespace
{

constexpr int bandHeight = 32;
constexpr int spectrumHeight = 18;
constexpr int spectrumMargin = 18; // black, at both ends
constexpr int gap = 2;             // between the value box and the sliders
constexpr TIntRange visible{TSpectrum::minWL, TSpectrum::maxWL};

constexpr int enabledThumb = 29000, focusedThumb = 29001, disabledThumb = 29002, thumbMask = 29003;
constexpr int valueFormat = 29100;
constexpr int readyCursor = 26002, busyCursor = 26003;

} // namespace

TWLEqualizer::TWLEqualizer(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int nm)
    : TEqBase(parent, container, rect, enabledThumb, disabledThumb, focusedThumb, thumbMask,
              visible.Clamp(nm), visible, GetOptModule())
{
    coordRange_ = {spectrumMargin - 1, rect.Width() - spectrumMargin};
    coord_ = CoordFromPos(position_);
    thumb_.hotSpot = {thumb_.Width() / 2, thumb_.Height()};
    SetCursor(GetCursorsModule(), readyCursor);
}

void TWLEqualizer::MouseButtonDown(const TPoint& p)
{
    SetCursor(GetCursorsModule(), busyCursor);
    TEqBase::MouseButtonDown(p);
}

void TWLEqualizer::MouseButtonUp(const TPoint& p)
{
    SetCursor(GetCursorsModule(), readyCursor);
    TLineCtl::MouseButtonUp(p);
}

void TWLEqualizer::DrawBackground(TDC& dc) const
{
    const TRect client = GetClientRect();
    dc.FillRect(client, TBrush(TColor::Black));
    DrawRelief(dc, client, rsFrame, false);
    TSpectrum::DrawHorz(dc, client.InflatedBy(-spectrumMargin, -1), true);
}

TWLBandImpl::TWLBandImpl(TWindow* parent, const TRect& rect, int boxWidth, int nm)
    : TFloatCtlsContainer(parent, rect)
{
    equalizer_ = new TWLEqualizerItem(this, {boxWidth + gap, 0, rect.Width(), spectrumHeight}, nm);
    twoButtons_ = new TWLEq2BtnItem(this, {boxWidth + gap, 0, rect.Width(), 0}, nm, visible);
    valueBox_ = new TInputBox(this, {0, 0, boxWidth, bandHeight}, GetValue());
    twoButtons_->Attr.Y = bandHeight - twoButtons_->Attr.H;
    Attr.H = bandHeight;
}

void TWLBandImpl::SetupWindow()
{
    AddItem(equalizer_);
    AddItem(twoButtons_);
    AddItem(valueBox_);
    TFloatCtlsContainer::SetupWindow();
}

void TWLBandImpl::KeyPressed(uint key)
{
    if (AreKeysEnabled())
        twoButtons_->KeyPressed(key);
}

void TWLBandImpl::KeyReleased(uint key)
{
    if (AreKeysEnabled())
        twoButtons_->KeyReleased(key);
}

string TWLBandImpl::GetValueString(double value) const
{
    return Format("{S}l{N} = %d nm", TruncInt(std::floor(value)));
}

void TWLBandImpl::SetPos(int nm)
{
    twoButtons_->SetPos(nm);
    equalizer_->SetPos(nm);
    DrawValue(GetValue());
}

TWLBandImpl::TWLEqualizerItem::TWLEqualizerItem(TWLBandImpl* owner, const TRect& rect, int nm)
    : TWLEqualizer(owner, owner, rect, nm), owner_(owner)
{
}

void TWLBandImpl::TWLEqualizerItem::EventMove()
{
    owner_->twoButtons_->SetPos(GetPos());
    owner_->DrawValue(owner_->GetValue());
    owner_->EventMove();
}

TWLBandImpl::TWLEq2BtnItem::TWLEq2BtnItem(TWLBandImpl* owner, const TRect& rect, int nm,
                                          const TIntRange& range)
    : TEq2Btn(owner, owner, rect, nm, range), owner_(owner)
{
}

void TWLBandImpl::TWLEq2BtnItem::EventMove()
{
    owner_->equalizer_->SetPos(GetPos());
    owner_->DrawValue(owner_->GetValue());
    owner_->EventMove();
}

TWavelengthBand::TWavelengthBand(TObjWindow* parent, int id, const TRect& rect, int boxWidth, int nm,
                                 TModule* module)
    : TWLBandImpl(parent, rect, boxWidth, nm),
      TObjWindow(parent, id, TRect(rect.TopLeft(), TSize(rect.Width(), bandHeight)), {}),
      TIntegerPropertyBase(parent->GetHost(), id, OrHostModule(module), false),
      hintRgn_(std::make_unique<THintRgn>(this)), format_(LoadStringA(valueFormat, GetOptModule()))
{
}

TWavelengthBand::~TWavelengthBand() = default;

void TWavelengthBand::SetupWindow()
{
    TWLBandImpl::SetupWindow();
    TObjWindow::SetupWindow();
}

string TWavelengthBand::GetValueString(double value) const
{
    return Format(format_.c_str(), TruncInt(std::floor(value)));
}

void TWavelengthBand::DoStep(TDC&)
{
    EventTick(::GetTickCount());
}

void TWavelengthBand::Report(TEvent event)
{
    GetHost()->IPChanged(GetPropertyId(), Get(), event == evSet);
    if (eventsOn_)
        RaiseEvent(event, TEvInfo<int>(GetPos()));
}

void TWavelengthBand::Set(short nm)
{
    if (CanSet())
        SetPosition(nm, evChoice | evSet);
}

void TWavelengthBand::SetPosition(int nm, TEvent event)
{
    if (nm != GetPos()) {
        const bool before = std::exchange(eventsOn_, false); // a drag that ends by this stays quiet
        TWLBandImpl::SetPos(nm);
        eventsOn_ = before;
    }
    RaiseEvent(event, TEvInfo<int>(GetPos()));
}

void TWavelengthBand::RfSetPosition(const TEvInfoBase* info)
{
    SetPosition(EvValue<int>(info), info->event);
}
