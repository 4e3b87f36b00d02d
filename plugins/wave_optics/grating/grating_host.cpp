#include "plugins/wave_optics/grating/grating_host.h"

#include "gliv/controls/band.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/wave_optics/grating/grating_picture.h"
#include "plugins/wave_optics/grating/grating_values.h"
#include "plugins/wave_optics/grating/resources.h"

static const TSimulationRegistrator grating(CreateSimulation<TGratingHostWindow>, ID_GRATING);

TGratingHostWindow::TGratingHostWindow() : THostWindow(ID_GRATING, SizeOf(ID_GRATING), PluginModule())
{
    constexpr int boxWidth = 100;
    const TGrating start;
    new TFloatingBand(this, ID_PERIOD, RectOf(ID_PERIOD), FORMAT_PERIOD, boxWidth, start.Period(),
                      start.minPeriod, start.maxPeriod, 0.1, 3);
    new TWavelengthBand(this, ID_WAVELENGTH, RectOf(ID_WAVELENGTH), boxWidth, start.wavelength);
    auto* const picture = new TGratingPictWindow(this);
    auto* const values = new TGratingValues(this, picture->Grating());

    Bind(picture, ID_PERIOD, evDefault, &TGratingPictWindow::RfSetPeriod);
    Bind(picture, ID_WAVELENGTH, evDefault, &TGratingPictWindow::RfSetWavelength);
    Bind(picture, ID_ORDER, evDefault, &TGratingPictWindow::RfSetOrderPoint);
    Bind(values, ID_PICTURE, evOrder, &TGratingValues::RfUpdate);
}
