#include "plugins/kinematics/shooting/shooting_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/floating_object.h"
#include "gliv/controls/switches.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/kinematics/shooting/resources.h"
#include "plugins/kinematics/shooting/shooting_area.h"
#include "plugins/kinematics/shooting/shooting_values.h"

static const TSimulationRegistrator shooting(CreateSimulation<TShooting>, ID_SHOOTING);

// The field, which keeps the shot, hears the bands before the box that shows it.
TShooting::TShooting() : THostWindow(ID_SHOOTING, SizeOf(ID_SHOOTING), PluginModule())
{
    (new TRunButton(this, ID_RUN, RectOf(ID_RUN), true))->SetGrayMode(modeFlying);
    (new TClearButton(this, ID_CLEAR, RectOf(ID_CLEAR)))->SetGrayMode(modeFlying);
    AddBands();
    (new TObjCheckBox(this, ID_TRACE, RectOf(ID_TRACE), TEXT_TRACE, true))->SetGrayMode(modeFlying);
    (new TObjCheckBox(this, ID_STROBOSCOPE, RectOf(ID_STROBOSCOPE), TEXT_STROBOSCOPE, false))
        ->SetGrayMode(modeFlying);
    auto* const field = new TSHOOTINGArea(this);

    auto* const panel = new TFloatingObj(this, ID_SHOOTING, RectOf(PLACE_VALUES_PANEL));
    auto* const initial = new TSHOOTINGInitialValues(panel, field->Shot());
    auto* const current = new TSHOOTINGCurrentValues(panel, field->Shot().Start());

    Bind(field, ID_SPEED_HANDLE, evDefault, &TSHOOTINGArea::RfSpeedDrag);
    Bind(field, ID_HEIGHT_CLICK, evDefault, &TSHOOTINGArea::RfHeightClick);
    Bind(field, ID_STROBOSCOPE, evDefault, &TSHOOTINGArea::RfStroboscope);
    Bind(field, ID_TRACE, evDefault, &TSHOOTINGArea::RfTrace);
    Bind(field, ID_SPEED, evDefault, &TSHOOTINGArea::RfSetV0);
    Bind(field, ID_ANGLE, evDefault, &TSHOOTINGArea::RfSetAngle);
    Bind(field, ID_HEIGHT, evDefault, &TSHOOTINGArea::RfSetHeight);
    Bind(field, ID_CLEAR, evDefault, &TSHOOTINGArea::RfClear);

    for (const int id : {ID_SPEED, ID_ANGLE, ID_HEIGHT})
        Bind(initial, id, evSet, &TSHOOTINGInitialValues::RfTakeStart);
    Bind(current, ID_FIELD, evShotState, &TSHOOTINGCurrentValues::RfSetState);

    Bind(this, ID_RUN, evDefault, &TShooting::RfRun);
    Bind(this, ID_FIELD, evLanded, &TShooting::RfLanded);

    SetMode(modeAiming);
}

void TShooting::AddBands()
{
    auto* const panel = new TFloatingObj(this, ID_BANDS_PANEL, RectOf(ID_BANDS_PANEL));
    const auto add = [panel](int id, int formatId, double value, double max, double step, TEvent request) {
        auto* const band =
            new TFloatingBand(panel, id, RectOf(id), formatId, IntOf(id), value, 0, max, step, 3);
        band->SetGrayMode(modeFlying);
        Bind(band, ID_FIELD, request, &TFloatingBand::RfSetPosition);
    };
    const TShot first;
    add(ID_SPEED, FORMAT_SPEED, first.speed, TShot::maxSpeed, 0.1, evSetSpeed);
    add(ID_ANGLE, FORMAT_ANGLE, first.angle, 90, 1, evSetAngle);
    add(ID_HEIGHT, FORMAT_HEIGHT, first.height, TShot::maxHeight, 1, evSetHeight);
}
