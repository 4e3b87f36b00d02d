#include "plugins/wave_optics/airwedge/rings_host.h"

#include "gliv/controls/band.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/wave_optics/airwedge/resources.h"
#include "plugins/wave_optics/airwedge/rings_display.h"
#include "plugins/wave_optics/airwedge/rings_scheme.h"
#include "plugins/wave_optics/airwedge/rings_text.h"

static const TSimulationRegistrator rings(CreateSimulation<TNRingsWindow>, ID_RINGS);

TNRingsWindow::TNRingsWindow()
    : THostWindow(ID_RINGS, SizeOf(ID_RINGS), PluginModule()), gap_{IntOf(INT_WAVELENGTH),
                                                                    FloatOf(FLOAT_RADIUS)}
{
    auto* const scheme = new TNRScheme(this, gap_);
    auto* const display = new TNRDisplay(this, gap_);
    new TWavelengthBand(this, ID_WAVELENGTH, RectOf(ID_WAVELENGTH), IntOf(INT_WAVELENGTH_BOX),
                        gap_.wavelength);
    new TFloatingBand(this, ID_RADIUS, RectOf(ID_RADIUS), FORMAT_RADIUS, IntOf(INT_RADIUS_BOX),
                      gap_.lensRadius, FloatOf(FLOAT_MIN_RADIUS), FloatOf(FLOAT_MAX_RADIUS),
                      FloatOf(FLOAT_RADIUS_STEP), IntOf(INT_PIXELS_PER_STEP));
    auto* const text = new TNRText(this, gap_);

    Bind(this, ID_RADIUS, evChoice | evSet, &TNRingsWindow::RfSetRadius);
    Bind(this, ID_WAVELENGTH, evChoice | evSet, &TNRingsWindow::RfSetWavelength);
    for (const int id : {ID_RADIUS, ID_WAVELENGTH}) {
        Bind(scheme, id, evChoice | evSet, &TNRScheme::RfShowAll);
        Bind(display, id, evChoice, &TNRDisplay::RfClear);
        Bind(display, id, evSet, &TNRDisplay::RfRestart); // after the clearing: a script raises both at once
        Bind(text, id, evChoice | evSet, &TNRText::RfUpdate);
    }
}

void TNRingsWindow::RfSetWavelength(const TEvInfoBase* info)
{
    gap_.wavelength = EvValue<int>(info);
}

void TNRingsWindow::RfSetRadius(const TEvInfoBase* info)
{
    gap_.lensRadius = std::clamp(EvValue<double>(info), FloatOf(FLOAT_MIN_RADIUS), FloatOf(FLOAT_MAX_RADIUS));
}
