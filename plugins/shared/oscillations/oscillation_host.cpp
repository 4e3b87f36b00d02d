#include "plugins/shared/oscillations/oscillation_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/switches.h"
#include "plugin_frame/own_resources.h"

TOscillationHost::TOscillationHost(int id, TMode view)
    : THostWindow(id, SizeOf(id), PluginModule()), view_(view)
{
    StartChoice();
}

bool TOscillationHost::IsRunning() const
{
    return (GetMode() & GetRequestedMode() & modeRun) != 0;
}

void TOscillationHost::AddBand(TControlId band, int formatId, double value, const TBandScale& scale)
{
    constexpr int boxWidth = 90;
    (new TFloatingBand(this, band.id, RectOf(band.placeId), formatId, boxWidth, value, scale.min, scale.max,
                       scale.step, scale.pixelsPerStep))
        ->SetGrayMode(modeRun | modeStop);
}

void TOscillationHost::AddCurveSwitch(TControlId box, int textId, bool on)
{
    (new TObjCheckBox(this, box.id, RectOf(box.placeId), textId, on))->SetGrayMode(modeRun | modeStop);
}

void TOscillationHost::AddButtons(TControlId run, int stopId, TControlId init)
{
    *new TRunButton(this, run.id, RectOf(run.placeId)) >> (modeStop | modeChoice);
    *new TStopButton(this, stopId, RectOf(run.placeId)) >> modeRun;
    (new TInitButton(this, init.id, RectOf(init.placeId)))->SetGrayMode(modeChoice);

    Bind(this, init.id, evSet, &TOscillationHost::RfChoice);
    Bind(this, stopId, evSet, &TOscillationHost::RfStop);
    Bind(this, run.id, evSet, &TOscillationHost::RfRun);
}
