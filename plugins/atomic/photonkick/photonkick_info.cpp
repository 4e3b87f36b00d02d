#include "plugins/atomic/photonkick/photonkick_info.h"

#include "plugin_frame/own_resources.h"
#include "plugins/atomic/photonkick/photonkick_window.h"
#include "plugins/atomic/photonkick/resources.h"

TPhotonkickInfo::TPhotonkickInfo(TObjWindow* parent)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), lambdaShown_(this, ID_SHOW_SCATTERED, nullptr),
      momentumShown_(this, ID_SHOW_MOMENTUM, nullptr)
{
}

string TPhotonkickInfo::GetOutputText() const
{
    string text;
    if (lambdaShown_.AreDataShown())
        text += FormatValue(TextOf(FORMAT_SCATTERED), scattering_.ScatteredWavelength());
    if (momentumShown_.AreDataShown())
        text += FormatValue(TextOf(FORMAT_MOMENTUM), scattering_.ElectronMomentumSi());
    return text;
}

void TPhotonkickInfo::RfWavelength(const TEvInfoBase* info)
{
    scattering_.wavelength = EvValue<double>(info);
    RaiseEvent(evChoice);
    Update();
}

void TPhotonkickInfo::RfAngle(const TEvInfoBase* info)
{
    scattering_.degrees = EvValue<double>(info);
    Update();
}

// The last picture of a run belongs to the old values.
void TPhotonkickInfo::Update()
{
    if (GetHost()->GetMode() == modeFinished)
        GetHost()->SetMode(modeChoosing);
    RaiseEvent(evSet);
    ShowAll();
}
