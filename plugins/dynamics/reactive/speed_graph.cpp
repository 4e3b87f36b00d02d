#include "plugins/dynamics/reactive/speed_graph.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/reactive/resources.h"
#include "plugins/dynamics/reactive/rocket_flight.h"

static TGraphBox::TAxis AxisOf(int titleId, int endId, int stepId)
{
    return {TextOf(titleId), 0, double(IntOf(endId)), double(IntOf(stepId))};
}

TVGraphic::TVGraphic(TObjWindow* parent, const TRocketFlight& flight)
    : TGraphBox(parent, ID_GRAPH, RectOf(ID_GRAPH), AxisOf(TEXT_AXIS_T, INT_LAST_TIME, INT_TIME_STEP),
                AxisOf(TEXT_AXIS_V, INT_TOP_SPEED, INT_SPEED_STEP),
                {TColor::LtGray, ColorOf(COLOR_SPEED), TColor::LtRed}, 1, withoutMarker),
      flight_(flight)
{
    XAxis().SetBlock(&TScale::block4_1); // a number at every other line of the grid
    YAxis().SetBlock(&TScale::block2);   // and at every one
    ValueToIndex(0);
}

double TVGraphic::GetY(double time) const
{
    return flight_.SpeedAt(time);
}

void TVGraphic::RfSetFuelMass(const TEvInfoBase*)
{
    UpdateLayout();
    ShowAll();
}

void TVGraphic::RfSetTime(const TEvInfoBase* info)
{
    ValueToIndex(EvValue<double>(info));
    ShowAll();
}
