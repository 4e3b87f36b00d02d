#include "gliv/controls/band.h"
#include "gliv/core/host_window.h"
#include "gliv/core/mouse_regions.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/geometric_optics/refract/refract_area.h"
#include "plugins/geometric_optics/refract/refract_values.h"
#include "plugins/geometric_optics/refract/resources.h"
#include "winlib/values/numbers.h"

// "Reflection and refraction of light": the dial, the bands and the values.
class TRefractHost : public THostWindow
{
public:
    TRefractHost();
};

static const TSimulationRegistrator refraction(CreateSimulation<TRefractHost>, ID_REFRACTION);

TRefractHost::TRefractHost() : THostWindow(ID_REFRACTION, SizeOf(ID_REFRACTION), PluginModule())
{
    const TRefraction start{RoundInt(FloatOf(START_INCIDENCE)), FloatOf(START_INDEX)};
    const int boxWidth = IntOf(BOX_WIDTH);
    new TFloatingBand(this, ID_INDEX, RectOf(ID_INDEX), FORMAT_INDEX, boxWidth, start.index, 1, 2, 0.05, 12);
    auto* const incidence = new TFloatingBand(this, ID_INCIDENCE, RectOf(ID_INCIDENCE), FORMAT_INCIDENCE,
                                              boxWidth, start.incidence, 0, 180, 1, 3);
    auto* const area = new TRefractArea(this, start);
    TRect leftHalf = area->GetRect();
    leftHalf.right = 1;
    new TRectPNC(area, ID_SOURCE, {}, leftHalf);
    auto* const values = new TRefractOut(this, area->Refraction());

    Bind(incidence, ID_AREA, evIncidenceChanged, &TFloatingBand::RfSetPosition);
    Bind(area, ID_INCIDENCE, evChoice | evSet, &TRefractArea::RfSetIncidence);
    Bind(area, ID_INDEX, evDefault, &TRefractArea::RfSetIndex);
    Bind(area, ID_SOURCE, evDefault, &TRefractArea::RfSetSourcePoint);
    Bind(values, ID_AREA, evAnglesChanged, &TRefractOut::RfUpdate);
}
