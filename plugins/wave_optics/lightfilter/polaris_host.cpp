#include "plugins/wave_optics/lightfilter/polaris_host.h"

#include "gliv/controls/band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/wave_optics/lightfilter/polaris_values.h"
#include "plugins/wave_optics/lightfilter/polaris_window.h"
#include "plugins/wave_optics/lightfilter/resources.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

static const TSimulationRegistrator polarization(CreateSimulation<TPolarisHost>, ID_POLARIZATION);

static constexpr int degreesPerStep = 2;

TPolarisHost::TPolarisHost() : THostWindow(ID_POLARIZATION, SizeOf(ID_POLARIZATION), PluginModule())
{
    new TPolarisWindow(this);
    polariserBand_ = AddAngleBand(ID_POLARISER_BAND, FORMAT_POLARISER);
    analyserBand_ = AddAngleBand(ID_ANALYSER_BAND, FORMAT_ANALYSER);
    auto* const values = new TPolarisValues(this, *polariserBand_, *analyserBand_);

    Bind(values, ID_SCHEME, evAngleDifference, &TPolarisValues::RfUpdate);
    for (const int id : {ID_POLARISER, ID_ANALYSER})
        Bind(this, id, evChoice, &TPolarisHost::RfPolaroidTurned);
}

TFloatingBand* TPolarisHost::AddAngleBand(int id, int formatId)
{
    auto* const ruler = new THRuler(0, 360, degreesPerStep, TFraction{4, 1}, rfAutoGrays);
    ruler->SetBlock(&TScale::block10); // closer numbers of three digits would run together
    return new TFloatingBand(this, id, RectOf(id), formatId, 100, 0, ruler);
}

void TPolarisHost::RfPolaroidTurned(const TEvInfoBase* info)
{
    const double degrees = (RoundInt(EvValue<double>(info) / degree) + 360) % 360;
    TFloatingBand* const band = info->sender->GetId() == ID_ANALYSER ? analyserBand_ : polariserBand_;
    band->SetPosition(degreesPerStep * RoundInt(degrees / degreesPerStep), evNothing);
}
