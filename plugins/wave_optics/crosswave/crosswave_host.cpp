#include "plugins/wave_optics/crosswave/crosswave_host.h"

#include "gliv/controls/band.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/wave_optics/crosswave/polarisation_diagram.h"
#include "plugins/wave_optics/crosswave/resources.h"
#include "plugins/wave_optics/crosswave/wave_picture.h"

#include <numbers>

static const TSimulationRegistrator polarisedWave(CreateSimulation<TCrosswave>, ID_CROSSWAVE);

TCrosswave::TCrosswave() : THostWindow(ID_CROSSWAVE, SizeOf(ID_CROSSWAVE), PluginModule())
{
    const int boxWidth = IntOf(INT_BOX_WIDTH);
    wavelengthBand_ =
        new TWavelengthBand(this, ID_WAVELENGTH, RectOf(ID_WAVELENGTH), boxWidth, IntOf(INT_WAVELENGTH));
    ratioBand_ = new TFloatingBand(this, ID_RATIO, RectOf(ID_RATIO), FORMAT_RATIO, boxWidth, 1, 0, 1, 0.1, 3);
    phaseBand_ =
        new TFloatingBand(this, ID_PHASE, RectOf(ID_PHASE), FORMAT_PHASE, boxWidth, 0.5, 0, 2, 0.1, 3);
    ReadBands();

    new TPolPictur1(this, wave_); // moves the wave, and so comes first
    new TPolPictur2(this, wave_);

    for (const int id : {ID_WAVELENGTH, ID_RATIO, ID_PHASE})
        Bind(this, id, evChoice | evSet, &TCrosswave::RfBandMoved);
}

void TCrosswave::ReadBands()
{
    wave_.wavelength = wavelengthBand_->Get();
    wave_.ratio = std::clamp(ratioBand_->Get(), 0.0, 1.0);
    wave_.phaseDifference = phaseBand_->Get() * std::numbers::pi;
}

void TCrosswave::RfBandMoved(const TEvInfoBase* info)
{
    wave_.frozen = !(info->event & evSet);
    ReadBands();
}
