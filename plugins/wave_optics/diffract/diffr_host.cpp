#include "plugins/wave_optics/diffract/diffr_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/wave_optics/diffract/diffr_draw.h"
#include "plugins/wave_optics/diffract/diffr_out_zone_num.h"
#include "plugins/wave_optics/diffract/resources.h"

static const TSimulationRegistrator diffraction(CreateSimulation<TDiffrHost>, ID_DIFFRACTION);

// The picture keeps the experiment: it hears of events and modes before the box does.
TDiffrHost::TDiffrHost() : THostWindow(ID_DIFFRACTION, SizeOf(ID_DIFFRACTION), PluginModule())
{
    constexpr int boxWidth = 70;
    SetMode(modeBall);
    const TDiffraction start{TDiffraction::ball, IntOf(INT_WAVELENGTH), FloatOf(FLOAT_SIZE),
                             FloatOf(FLOAT_SIZE)};
    auto* const picture = new TDiffrDraw(this, start);

    auto* const width = new TFloatingBand(this, ID_WIDTH, RectOf(RECT_SIZE), FORMAT_WIDTH, boxWidth,
                                          start.width, start.minWidth, start.maxWidth, 0.1, 3);
    *width >> (modeSlit | modeNeedle);
    auto* const radius = new TFloatingBand(this, ID_RADIUS, RectOf(RECT_SIZE), FORMAT_RADIUS, boxWidth,
                                           start.radius, start.minRadius, start.maxRadius, 0.1, 3);
    *radius >> (modeBall | modeHole);
    new TWavelengthBand(this, ID_WAVELENGTH, RectOf(RECT_WAVELENGTH), boxWidth, start.wavelength);
    new TRadioBtnSet(this, ID_OBSTACLE, RectOf(RECT_OBSTACLE), 4, start.obstacle);
    auto* const values = new TDiffrOutZoneNum(this, picture->Experiment());

    Bind(picture, ID_OBSTACLE, evSet, &TDiffrDraw::RfSetObstacle);
    Bind(picture, ID_WAVELENGTH, evChoice | evSet, &TDiffrDraw::RfSetWavelength);
    Bind(picture, ID_RADIUS, evChoice | evSet, &TDiffrDraw::RfSetRadius);
    Bind(picture, ID_WIDTH, evChoice | evSet, &TDiffrDraw::RfSetWidth);
    for (const int id : {ID_RADIUS, ID_WIDTH, ID_WAVELENGTH})
        Bind(values, id, evDefault, &TDiffrOutZoneNum::RfUpdate);
}
