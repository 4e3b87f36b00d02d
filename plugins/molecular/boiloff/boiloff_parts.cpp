#include "plugins/molecular/boiloff/boiloff_parts.h"

#include "winlib/values/numbers.h"

int TEC_Container::LiquidHeight() const
{
    return RoundInt(vapour_.CondensedVolume());
}

int TEC_Container::ArrowLength() const
{
    return RoundInt(vapour_.Pressure() / 3);
}

int TEC_Container::WorkBar() const
{
    constexpr double joulesPerPixel = 22.23; // the hottest vapour fills the chart
    return RoundInt(vapour_.Work() / joulesPerPixel);
}

TEC_Graph::TEC_Graph(TObjWindow* parent, const TWaterVapour& vapour)
    : TIsothermGraph(parent, vapour,
                     {.bottomMargin = 22,
                      .xScale = 3,
                      .yScale = 0.88,
                      .firstVolume = 10,
                      .pointCount = 111,
                      .gridColumn = 15})
{
    AddAxes(42, 1, 3, 150, 22, TScale::block1);
}

TEC_Values::TEC_Values(TObjWindow* parent, const TWaterVapour& vapour)
    : TCompressionValues(parent, vapour,
                         {.pressureFactor = 1, .volumeFactor = 1, .temperatureLeft = 95, .noteLeft = 95})
{
}
