#include "plugins/shared/molecular/compression_host.h"

#include "gliv/controls/buttons.h"
#include "gliv_ext/gliv_td/energy_chart.h"
#include "gliv_ext/gliv_td/thermometer.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/molecular/compression_ids.h"
#include "plugins/shared/molecular/piston_vessel.h"

TCompressionHost::TCompressionHost(int id) : THostWindow(id, SizeOf(id), PluginModule())
{
    SetMode(modeStopped);
}

void TCompressionHost::AddControls(TPistonVessel* vessel, const TThermometerKind& thermometer)
{
    vessel_ = vessel;
    const int id = GetId();

    *new TRunButton(this, id + AT_RUN, RectOf(id + AT_RUN), true) >> (modeSetup | modesStopped);
    (new TInitButton(this, id + AT_CHOICE, RectOf(id + AT_CHOICE)))->SetGrayMode(modeSetup);
    *new TStopButton(this, id + AT_STOP, RectOf(id + AT_RUN)) >> (modesCompress | modesPause | modesExpand);

    auto* const panel = new TFloatingObj(this, id + AT_PANEL, RectOf(id + AT_PANEL));
    (new TThermometer(panel, id + AT_THERMOMETER, RectOf(id + AT_THERMOMETER), id + AT_THERMOMETER_FORMAT,
                      vessel->substance.Temperature(), thermometer.min, thermometer.max, thermometer.step, 3))
        ->SetGrayMode(~modeSetup);

    auto* const chart = new TQUABarChart(this, id + AT_CHART, PointOf(id + AT_CHART));
    *chart >> ~modesTwoPhase;
    Bind(chart, id + AT_VESSEL, evEnergyChanged, &TQUABarChart::RfChangeState);

    Bind(this, id + AT_THERMOMETER, thermometer.heeded, &TCompressionHost::RfSetTemperature);
    Bind(this, id + AT_RUN, evSet, &TCompressionHost::RfRun);
    Bind(this, id + AT_CHOICE, evSet, &TCompressionHost::RfChoose);
    Bind(this, id + AT_STOP, evSet, &TCompressionHost::RfStop);
}

void TCompressionHost::ChangeAppearance()
{
    if (GetMode() == modeSetup)
        resumeMode_ = modeCompress;
}

void TCompressionHost::RfSetTemperature(const TEvInfoBase* info)
{
    vessel_->substance.SetTemperature(EvValue<double>(info));
    RaiseEvent(evDefault);
}

void TCompressionHost::RfChoose(const TEvInfoBase*)
{
    SetMode(modeSetup);
    resumeMode_ = modeCompress;
    RaiseEvent(evSet);
}

// After a choice in the same tick the piston is back at the top, and there is nothing to resume.
void TCompressionHost::RfStop(const TEvInfoBase*)
{
    if (GetRequestedMode() != GetMode())
        return;
    resumeMode_ = GetMode();
    SetMode(vessel_->LiquidHeight() > 0 ? modeStoppedTwoPhase : modeStopped);
}
