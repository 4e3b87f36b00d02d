#include "plugins/wave_optics/resolve/resolve_host.h"

#include "gliv/controls/band.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/wave_optics/resolve/resolve_picture.h"
#include "plugins/wave_optics/resolve/resolve_values.h"
#include "plugins/wave_optics/resolve/resources.h"

static const TSimulationRegistrator resolution(CreateSimulation<TResolveHostWindow>, ID_RESOLVE);

TResolveHostWindow::TResolveHostWindow() : THostWindow(ID_RESOLVE, SizeOf(ID_RESOLVE), PluginModule())
{
    const TTwoSources start;
    new TFloatingBand(this, ID_APERTURE, RectOf(ID_APERTURE), FORMAT_APERTURE, 80, start.aperture,
                      start.minAperture, start.maxAperture, 0.1, 3);
    auto* const angles = new THRuler(start.minAngle, start.maxAngle, 1e-6, TFraction{3, 1}, rfAutoGrays);
    angles->SetFactorOrder(5);
    new TFloatingBand(this, ID_ANGLE, RectOf(ID_ANGLE), FORMAT_ANGLE, 100, start.angle, angles);
    new TWavelengthBand(this, ID_WAVELENGTH, RectOf(ID_WAVELENGTH), 80, start.wavelength);
    auto* const picture = new TResolvePictWindow(this, start);
    new TResolveValues(this);

    Bind(picture, ID_APERTURE, evDefault, &TResolvePictWindow::RfSetAperture);
    Bind(picture, ID_WAVELENGTH, evDefault, &TResolvePictWindow::RfSetWavelength);
    Bind(picture, ID_ANGLE, evDefault, &TResolvePictWindow::RfSetAngle);

    SetMode(modeRunning);
}
