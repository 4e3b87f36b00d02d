#include "plugins/wave_optics/zoneplate/zoneplate_host.h"

#include "gliv_ext/gliv_opt/wavelength_band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/wave_optics/zoneplate/face_view.h"
#include "plugins/wave_optics/zoneplate/photograph.h"
#include "plugins/wave_optics/zoneplate/resources.h"
#include "plugins/wave_optics/zoneplate/side_view.h"
#include "plugins/wave_optics/zoneplate/zone_panel.h"
#include "plugins/wave_optics/zoneplate/zoneplate_values.h"

static const TSimulationRegistrator zonePlate(CreateSimulation<TZoneplate>, ID_ZONEPLATE);

TZoneplate::TZoneplate() : THostWindow(ID_ZONEPLATE, SizeOf(ID_ZONEPLATE), PluginModule())
{
    const int wavelength = IntOf(INT_WAVELENGTH);
    new TWavelengthBand(this, ID_WAVELENGTH, RectOf(ID_WAVELENGTH), IntOf(INT_BOX_WIDTH), wavelength);
    auto* const side = new TZoneplateBigWindow(this, wavelength);
    auto* const face = new TZoneplateZonPlate(this, side->Plate());
    auto* const values = new TZoneplateOutputBox(this, side->Plate());
    auto* const photograph = new TZoneplatePhotoWin(this, side->Plate());
    auto* const panel = new TZoneplateFloatingObj(this, side->Plate());

    Bind(panel, ID_PLATE, evSet, &TZoneplateFloatingObj::RfToggleZone);
    for (int id = ID_ZONE_1; id <= ID_REST; ++id)
        Bind(side, id, evDefault, &TZoneplateBigWindow::RfCloseZone);
    Bind(side, ID_WAVELENGTH, evSet, &TZoneplateBigWindow::RfSetWavelength);

    Bind(face, ID_SIDE_VIEW, evSet, &TZoneplateZonPlate::RfShowAll);
    Bind(values, ID_SIDE_VIEW, evSet, &TZoneplateOutputBox::RfShowAll);
    Bind(photograph, ID_SIDE_VIEW, evSet, &TZoneplatePhotoWin::RfRestart);
}
