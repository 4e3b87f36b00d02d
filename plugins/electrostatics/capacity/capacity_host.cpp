#include "plugins/electrostatics/capacity/capacity_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/switches.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/electrostatics/capacity/capacity_picture.h"
#include "plugins/electrostatics/capacity/capacity_values.h"
#include "plugins/electrostatics/capacity/resources.h"

static const TSimulationRegistrator capacitor(CreateSimulation<TCapacityHostWindow>, ID_CAPACITY);

TCapacityHostWindow::TCapacityHostWindow() : THostWindow(ID_CAPACITY, SizeOf(ID_CAPACITY), PluginModule())
{
    constexpr int boxWidth = 120;
    (new TFloatingBand(this, ID_DENSITY, RectOf(ID_DENSITY), FORMAT_DENSITY, boxWidth, startDensity, 0, 1e-5,
                       2e-6, 4))
        ->SetFactorOrder(densityOrder);
    (new TFloatingBand(this, ID_PROBE_CHARGE, RectOf(ID_PROBE_CHARGE), FORMAT_PROBE_CHARGE, boxWidth,
                       startCharge, -1e-7, 1e-7, 1e-8, 3))
        ->SetFactorOrder(chargeOrder);
    new TObjCheckBox(this, ID_FORCE_LINES, RectOf(ID_FORCE_LINES), TEXT_FORCE_LINES, true);
    new TObjCheckBox(this, ID_EQUIPOTENTIALS, RectOf(ID_EQUIPOTENTIALS), TEXT_EQUIPOTENTIALS, true);
    auto* const picture = new TCapacityPictWindow(this);
    auto* const force = new TCapacityValues(this, *picture);

    Bind(picture, ID_PROBE_DRAG, evDefault, &TCapacityPictWindow::RfMoveCharge);
    Bind(picture, ID_PROBE_CHARGE, evDefault, &TCapacityPictWindow::RfSetProbeCharge);
    Bind(picture, ID_DENSITY, evSet, &TCapacityPictWindow::RfSetDensity);
    Bind(picture, ID_DENSITY, evChoice, &TCapacityPictWindow::RfPauseDrawing);
    Bind(picture, ID_FORCE_LINES, evDefault, &TCapacityPictWindow::RfShowForceLines);
    Bind(picture, ID_EQUIPOTENTIALS, evDefault, &TCapacityPictWindow::RfShowEquipotentials);
    Bind(force, ID_PICTURE, evField, &TOutputBox::RfUpdate);
    Bind(force, ID_PROBE_CHARGE, evDefault,
         &TOutputBox::RfUpdate); // after the picture, which keeps the charge

    SetMode(modeDrawing);
}
