#include "plugins/oscillations/springswing/energy_bars.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/springswing/free_oscillator.h"
#include "plugins/oscillations/springswing/resources.h"
#include "plugins/shared/text/print_value.h"

namespace
{

constexpr TSize panelSize{150, 60};
constexpr int margin = 5;
constexpr int fullBar = 100;
constexpr int columnWidth = 10;
constexpr int rowHeight = 17;

} // namespace

TOscBarChartGraph::TOscBarChartGraph(TObjWindow* panel, const TFreeOscillator& oscillator)
    : TBufWindow(panel, ID_ENERGIES, TRect({}, panelSize).InflatedBy(-margin, -margin), {7, 7}),
      oscillator_(oscillator)
{
}

void TOscBarChartGraph::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    SetWholeUpdatedRect(dc);
    DrawRelief(dc, GetRect(), rsField, true);

    dc.SelectObject(TPen(TColor::LtGray));
    for (int x = 0; x <= fullBar; x += columnWidth)
        DrawLine(dc, {x, 1}, {x, 2 * rowHeight});
    for (const int y : {0, rowHeight, 2 * rowHeight})
        DrawLine(dc, {0, y}, {fullBar + 1, y});

    DrawBar(dc, 0, oscillator_.PotentialEnergy(), TColor::LtRed, TEXT_POTENTIAL);
    DrawBar(dc, rowHeight, oscillator_.KineticEnergy(), TColor::LtBlue, TEXT_KINETIC);
}

void TOscBarChartGraph::DrawBar(TDC& dc, int top, double energy, TColor color, int labelId) const
{
    dc.SelectObject(TBrush(color));
    dc.Rectangle(0, top + 3, std::min(oscillator_.PercentOf(energy), fullBar) + 1, top + 15);
    PrintText(dc, {fullBar + 13, top + 1}, labelId, TA_CENTER | TA_TOP);
}

TOscBarChart::TOscBarChart(THostWindow* host, const TFreeOscillator& oscillator)
    : TFloatingObj(host, ID_ENERGIES, {PointOf(ID_ENERGIES), panelSize}),
      bars_(new TOscBarChartGraph(this, oscillator))
{
}
