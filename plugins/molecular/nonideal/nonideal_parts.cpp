#include "plugins/molecular/nonideal/nonideal_parts.h"

#include "gliv/core/drawing.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>

static constexpr double cm3PerPixel = 1 / TRealGas::pixelsPerCm3;

int TRG_Container::LiquidHeight() const
{
    return RoundInt(substance.CondensedVolume() / 2);
}

int TRG_Container::ArrowLength() const
{
    return RoundInt(8 * std::log(std::max(substance.Pressure(), 1.0)));
}

// Schematic: the chart's full scale at half the volume.
int TRG_Container::WorkBar() const
{
    return RoundInt(100 * (1 - substance.fullVolume / substance.volume));
}

TRG_Graph::TRG_Graph(TObjWindow* parent, const TRealGas& realGas)
    : TIsothermGraph(parent, realGas,
                     {.bottomMargin = 20,
                      .xScale = TRealGas::pixelsPerCm3,
                      .yScale = TRealGas::pixelsPerMPa,
                      .firstVolume = TRealGas::ownVolume + cm3PerPixel,
                      .pointCount = 107,
                      .gridColumn = 12})
{
    AddAxes(0.21, 0.01, 6, 300, 11, TScale::block4);
}

// The liquid's branch rises without end: it is cut off under the caption of the axis.
void TRG_Graph::Show(TDC& dc) const
{
    TIsothermGraph::Show(dc);
    const TRect all = GetRect();
    dc.FillRect({all.left, all.top, all.right, all.top + 23}, TBrush(TColour::bkg));
}

void TRG_Graph::DrawUnderIsotherm(TDC& dc) const
{
    std::vector<TPoint> boundary;
    for (double volume = TRealGas::ownVolume; volume < 200; volume += cm3PerPixel)
        boundary.push_back(ToPixels(volume, TRealGas::BoundaryAt(volume)));
    dc.SelectObject(TPen(TColour::yellow));
    dc.Polyline(boundary.data(), static_cast<int>(boundary.size()));
}

// It shows 10⁵ Pa and dm³.
TRG_Values::TRG_Values(TObjWindow* parent, const TRealGas& realGas)
    : TCompressionValues(
          parent, realGas,
          {.pressureFactor = 10, .volumeFactor = 0.001, .temperatureLeft = 105, .noteLeft = 92})
{
}
