#include "plugins/electrostatics/potentialmap/electric_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugin_frame/value_boxes.h"
#include "plugins/electrostatics/potentialmap/electric_control.h"
#include "plugins/electrostatics/potentialmap/resources.h"
#include "qlmislib/colours.h"

static const TSimulationRegistrator pointCharges(CreateSimulation<TElectricHost>, ID_POTENTIALMAP);

TElectricHost::TElectricHost() : THostWindow(ID_POTENTIALMAP, SizeOf(ID_POTENTIALMAP), PluginModule())
{
    auto* const picture = new TElectricControl(this);
    AddBands();
    AddReading(ID_FIELD_BOX, FORMAT_FIELD, evFieldStrength);
    AddReading(ID_POTENTIAL_BOX, FORMAT_POTENTIAL, evPotential);
    new TObjCheckBox(this, ID_SHOW_FORCE_LINES, RectOf(ID_SHOW_FORCE_LINES), TEXT_FORCE_LINES, true);
    new TObjCheckBox(this, ID_SHOW_EQUIPOTENTIALS, RectOf(ID_SHOW_EQUIPOTENTIALS), TEXT_EQUIPOTENTIALS, true);
    new TRadioBtnSet(this, ID_CONFIGURATION, RectOf(ID_CONFIGURATION), 2, 1);

    // A probe that a script sets raises both events at once: in this order its reading stays.
    Bind(picture, ID_PROBE, evSet, &TElectricControl::RfProbeRelease);
    Bind(picture, ID_PROBE, evChoice, &TElectricControl::RfProbeChoice);
    Bind(picture, ID_Q1, evSet, &TElectricControl::RfSetFirstCharge);
    Bind(picture, ID_Q2, evSet, &TElectricControl::RfSetSecondCharge);
    Bind(picture, ID_DISTANCE, evSet, &TElectricControl::RfSetDistance);
    Bind(picture, ID_SHOW_FORCE_LINES, evSet, &TElectricControl::RfShowForceLines);
    Bind(picture, ID_SHOW_EQUIPOTENTIALS, evSet, &TElectricControl::RfShowEquipotentials);
    Bind(picture, ID_CONFIGURATION, evSet, &TElectricControl::RfSetConfiguration);

    SetMode(picture->ModeWith(modeForceLines | modeEquipotentials));
}

void TElectricHost::AddBands()
{
    const auto add = [this](int id, int formatId, double value, double min, double max, double step) {
        return new TFloatingBand(this, id, RectOf(id), formatId, 70, value, min, max, step, 3);
    };
    *add(ID_DISTANCE, FORMAT_DISTANCE, FloatOf(DISTANCE_START), FloatOf(DISTANCE_MIN), FloatOf(DISTANCE_MAX),
         FloatOf(DISTANCE_STEP)) >>
        modePair;
    add(ID_Q1, FORMAT_Q1, IntOf(Q1_START), IntOf(Q1_MIN), IntOf(Q1_MAX), IntOf(Q1_STEP));
    *add(ID_Q2, FORMAT_Q2, IntOf(Q2_START), IntOf(Q2_MIN), IntOf(Q2_MAX), IntOf(Q2_STEP)) >> modePair;
}

void TElectricHost::AddReading(int id, int formatId, TEvent event)
{
    auto* const box = new TSingleValueBox(this, id, RectOf(id), 'l', TextOf(formatId), 0, TColour::frg);
    Bind(box, ID_PICTURE, event, &TSingleValueBox::RfSetValue);
}
