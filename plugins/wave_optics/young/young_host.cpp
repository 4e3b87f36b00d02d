#include "plugins/wave_optics/young/young_host.h"

#include "gliv/controls/band.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/wave_optics/young/resources.h"
#include "plugins/wave_optics/young/young_graph.h"
#include "plugins/wave_optics/young/young_picture.h"
#include "plugins/wave_optics/young/young_values.h"

static const TSimulationRegistrator young(CreateSimulation<TYoungHostWindow>, ID_YOUNG);

TYoungHostWindow::TYoungHostWindow() : THostWindow(ID_YOUNG, SizeOf(ID_YOUNG), PluginModule())
{
    constexpr int boxWidth = 80;
    new TFloatingBand(this, ID_SLIT_DISTANCE, RectOf(ID_SLIT_DISTANCE), FORMAT_SLIT_DISTANCE, boxWidth,
                      slits_.slitDistance, slits_.minSlitDistance, slits_.maxSlitDistance, 0.1, 3);
    new TWavelengthBand(this, ID_WAVELENGTH, RectOf(ID_WAVELENGTH), boxWidth, slits_.wavelength);
    TObjWindow* const views[] = {new TYoungPictWindow(this, slits_), new TYoungGraphWindow(this, slits_),
                                 new TYoungValues(this, slits_)};

    Bind(this, ID_SLIT_DISTANCE, evDefault, &TYoungHostWindow::RfSetSlitDistance);
    Bind(this, ID_WAVELENGTH, evDefault, &TYoungHostWindow::RfSetWavelength);
    for (TObjWindow* view : views)
        for (const int id : {ID_SLIT_DISTANCE, ID_WAVELENGTH})
            Bind(view, id, evDefault, &TObjWindow::RfShowAll);
}

void TYoungHostWindow::RfSetWavelength(const TEvInfoBase* info)
{
    slits_.wavelength = EvValue<int>(info);
}

void TYoungHostWindow::RfSetSlitDistance(const TEvInfoBase* info)
{
    slits_.slitDistance = std::clamp(EvValue<double>(info), slits_.minSlitDistance, slits_.maxSlitDistance);
}
