#include "plugins/kinematics/planetpath/planetpath_host.h"

#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/kinematics/planetpath/planetpath_area.h"
#include "plugins/kinematics/planetpath/planetpath_values.h"
#include "plugins/kinematics/planetpath/resources.h"
#include "plugins/kinematics/planetpath/satellite_panel.h"

static const TSimulationRegistrator planets(CreateSimulation<TPlanetpathHost>, ID_PLANETPATH);

TPlanetpathHost::TPlanetpathHost() : THostWindow(ID_PLANETPATH, SizeOf(ID_PLANETPATH), PluginModule())
{
    auto* const field = new TPlanetpathArea(this);
    (new TRunButton(this, ID_START, RectOf(ID_START)))->SetGrayMode(runningModes);
    (new TInitButton(this, ID_STOP, RectOf(ID_STOP)))->SetGrayMode(stoppedModes);
    (new TRadioBtnSet(this, ID_LAW, RectOf(ID_LAW), 3))->SetGrayMode(runningModes);

    new TSatellitePanel(this, *field, field->Body(0),
                        {.panel = ID_PANEL_1,
                         .distance = {ID_DISTANCE_1, FORMAT_DISTANCE_1, ID_DISTANCE_HANDLE_1},
                         .speed = {ID_SPEED_1, FORMAT_SPEED_1, ID_SPEED_HANDLE_1},
                         .values = ID_VALUES_1,
                         .firstValueFormat = FORMAT_A_1},
                        modeAll);
    new TSatellitePanel(this, *field, field->Body(1),
                        {.panel = ID_PANEL_2,
                         .distance = {ID_DISTANCE_2, FORMAT_DISTANCE_2, ID_DISTANCE_HANDLE_2},
                         .speed = {ID_SPEED_2, FORMAT_SPEED_2, ID_SPEED_HANDLE_2},
                         .values = ID_VALUES_2,
                         .firstValueFormat = FORMAT_A_2},
                        modeLaw3Stop | modeLaw3Run);
    auto* const time = new TPlanetpathTValue(this);

    Bind(field, ID_START, evDefault, &TPlanetpathArea::RfStart);
    Bind(field, ID_STOP, evDefault, &TPlanetpathArea::RfStop);
    Bind(field, ID_LAW, evDefault, &TPlanetpathArea::RfChooseLaw);
    Bind(time, ID_FIELD, evTime, &TPlanetpathTValue::RfSetTime);

    SetMode(modeLaw1Stop);
}
