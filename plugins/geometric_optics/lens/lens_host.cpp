#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/geometric_optics/lens/lens_area.h"
#include "plugins/geometric_optics/lens/resources.h"

// "The thin lens": the bench, its bands and its values.
class TLensHost : public THostWindow
{
public:
    TLensHost();
};

static const TSimulationRegistrator thinLens(CreateSimulation<TLensHost>, ID_THIN_LENS);

TLensHost::TLensHost() : THostWindow(ID_THIN_LENS, SizeOf(ID_THIN_LENS), PluginModule())
{
    constexpr double maxPower = 0.02; // 1/mm
    auto* const area = new TLensArea(this);
    const TThinImager& start = area->Optics();
    AddBenchControls(area, {.objectClickId = ID_OBJECT_CLICK,
                            .valuesId = ID_VALUES,
                            .firstValueText = FORMAT_IMAGE,
                            .shape = {ID_POWER, FORMAT_POWER, start.power, -maxPower, maxPower},
                            .distance = {ID_DISTANCE, FORMAT_DISTANCE, start.distance, TLensArea::minDistance,
                                         TLensArea::maxDistance}});
    Bind(area, ID_POWER, evDefault, &TLensArea::RfSetPower);
    Bind(area, ID_BENCH_DRAG, evDefault, &TLensArea::RfShowAll);
}
