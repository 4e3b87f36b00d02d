#include "plugins/dynamics/reactive/reactive_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugin_frame/value_boxes.h"
#include "plugins/dynamics/reactive/resources.h"
#include "plugins/dynamics/reactive/rocket_field.h"
#include "plugins/dynamics/reactive/speed_graph.h"
#include "qlmislib/colours.h"

static const TSimulationRegistrator reactive(CreateSimulation<TReactiveHost>, ID_REACTIVE);

TReactiveHost::TReactiveHost() : THostWindow(ID_REACTIVE, SizeOf(ID_REACTIVE), PluginModule())
{
    constexpr TMode flying = modeBurning | modeCoasting;
    SetMode(modeChoosing);
    flight_.fuel = IntOf(INT_FIRST_FUEL);
    auto* const field = new TReactiveControl(this, flight_);
    auto* const graph = new TVGraphic(this, flight_);

    auto* const fuel =
        new TFloatingBand(this, ID_FUEL, RectOf(ID_FUEL), FORMAT_FUEL, 130, flight_.fuel,
                          IntOf(INT_LEAST_FUEL), IntOf(INT_MOST_FUEL), IntOf(INT_FUEL_STEP), 3);
    fuel->SetGrayMode(flying);

    constexpr double baseOfTonne = 10; // its format adds the exponent: the dry mass is 10³ kg
    auto* const values = new TMultiValueBox(
        this, ID_VALUES, RectOf(ID_VALUES), "llll",
        {TextOf(FORMAT_SPEED), TextOf(FORMAT_EXHAUST), TextOf(FORMAT_DRY_MASS), TextOf(FORMAT_MASS)},
        {0, flight_.exhaustSpeed, baseOfTonne, flight_.MassAt(0)}, TColour::frg);

    (new TStartButton(this, ID_START, RectOf(ID_START), true))->SetGrayMode(flying);
    (new TChoiceButton(this, ID_CHOICE, RectOf(ID_CHOICE)))->SetGrayMode(modeChoosing);

    Bind(field, ID_START, evSet, &TReactiveControl::RfStart);
    Bind(field, ID_CHOICE, evSet, &TReactiveControl::RfChoice);
    Bind(field, ID_FUEL, evSet, &TReactiveControl::RfSetFuelMass); // before the graph, which asks the flight
    Bind(graph, ID_FUEL, evSet, &TVGraphic::RfSetFuelMass);
    Bind(graph, ID_FIELD, evTime, &TVGraphic::RfSetTime);
    Bind(values, ID_FIELD, evValue, &TMultiValueBox::RfSetValue);
}
