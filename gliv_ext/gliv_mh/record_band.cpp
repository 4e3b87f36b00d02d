#include "gliv_ext/gliv_mh/record_band.h"

#include "gliv/core/host_window.h"
#include "gliv_ext/gliv_mh/mh_module.h"
#include "qlmislib/resources.h"
#include "winlib/window/desktop.h"

#include <algorithm>

namespace
{

void NameIfNameless(TShowHideBase& property, int nameId)
{
    if (property.GetPropertyName() == TShowHideBase::defaultName)
        property.SetName(LoadName(nameId, GetMHModule()));
}

short AsShort(int frame)
{
    return static_cast<short>(std::min(frame, SHRT_MAX));
}

} // namespace

TRecBandBoolPropertyBase::TRecBandBoolPropertyBase(TRecordBand* band)
    : TBoolPropertyBase(band->GetHost(), band->GetId(), band->GetHostModule(), true), band_(band)
{
}

TRecBandBoolPropertyBase::TRecBandBoolPropertyBase(TRecordBand* band, int nameId)
    : TRecBandBoolPropertyBase(band)
{
    NameIfNameless(*this, nameId);
}

bool TRecBandBoolPropertyBase::CanSet() const
{
    return band_->IsWindowEnabled();
}

void TRecBandBoolPropertyBase::Set(bool)
{
    if (CanSet())
        DoAction();
}

TRecordBand::TRecordBand(THostWindow* host, int endFrame)
    : TRecordBandImpl(host, host->GetRect(), endFrame),
      TObjWindow(host, host->GetId(), HostRect2Rect(host->GetRect()), {}),
      TIntegerPropertyBase(host, host->GetId(), host->GetHostModule(), true)
{
    NameIfNameless(*this, ID_RECORD_BAND);
    SetHintText(LoadStringA(ID_RECORD_BAND, GetMHModule()));
}

void TRecordBand::PreDoStep()
{
    EventTick(::GetTickCount());
}

void TRecordBand::SetupWindow()
{
    TRecordBandImpl::SetupWindow();
    TObjWindow::SetupWindow();
}

bool TRecordBand::Find(TEventInfo& e)
{
    return TRecordBandImpl::Find(e) || TObjWindow::Find(e);
}

void TRecordBand::Set(short frame)
{
    if (CanSet())
        frameSlider_->SetPosWithEvent(frame);
}

short TRecordBand::Get() const
{
    return AsShort(GetFrame());
}

short TRecordBand::Max() const
{
    return AsShort(GetLastFrame());
}
