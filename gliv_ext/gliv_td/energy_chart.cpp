#include "gliv_ext/gliv_td/energy_chart.h"

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"
#include "gliv_ext/gliv_td/gliv_td_module.h"
#include "qlmislib/colours.h"
#include "qlmislib/resources.h"

namespace
{

constexpr int fullScale = 100;
constexpr int gridStep = 10;
constexpr int rowHeight = 17;
constexpr int gridHeight = 3 * rowHeight;
constexpr TRect barsArea(-fullScale, 2, fullScale + 1, gridHeight - 1);

struct TRow {
    int TQUABarChart::TState::*value;
    int labelId;
    TColor color;
};
constexpr TRow rows[] = {{&TQUABarChart::TState::Q, 28000, TColor::LtRed},
                         {&TQUABarChart::TState::A, 28002, TColor::LtBlue},
                         {&TQUABarChart::TState::U, 28001, TColor::Gray}};

void DrawLabels(TDC& dc)
{
    TPoint at(113, 1);
    for (const TRow& row : rows) {
        TMetaTextEngine(LoadStringA(row.labelId, GetTDModule())).Draw(dc, at, TA_CENTER | TA_TOP);
        at.y += rowHeight;
    }
    TMetaTextEngine("0").Draw(dc, {0, -3}, TA_CENTER | TA_BOTTOM);
    const TBrush signs(TColour::frg); // plus and minus
    for (const TRect& stroke : {TRect(94, -12, 97, -3), TRect(91, -9, 100, -6), TRect(-99, -9, -90, -6)})
        dc.FillRect(stroke, signs);
}

void DrawGrid(TDC& dc)
{
    for (int x = -fullScale; x <= fullScale; x += gridStep)
        DrawLine(dc, {x, 1}, {x, gridHeight});
    for (int y = 0; y <= gridHeight; y += rowHeight)
        DrawLine(dc, {-fullScale, y}, {fullScale + 1, y});
}

} // namespace

TQUABarChart::TQUABarChart(THostWindow* host, int id, const TPoint& pos)
    : TFloatingObj(host, id, TRect(pos, TSize(250, 86))),
      graph_(new TQUABarChartGraph(this, 0, {5, 5, 245, 81}))
{
    if (GetPropertyName() == defaultName)
        SetName("energy_chart");
}

void TQUABarChart::ChangeState()
{
    TPopupSWChild::ChangeState();
    if (graph_->GetSetupNumber())
        graph_->ShowAll();
}

void TQUABarChart::RfChangeState(const TEvInfoBase* info)
{
    graph_->state = EvValue<TState>(info);
    if (graph_->GetSetupNumber())
        graph_->DrawChart(*TObjDCPtr(graph_));
}

TQUABarChartGraph::TQUABarChartGraph(TQUABarChart* chart, int id, const TRect& rect)
    : TBufWindow(chart, id, rect, {110, 16}), chart_(chart)
{
}

void TQUABarChartGraph::Show(TDC& dc) const
{
    SetWholeUpdatedRect(dc);
    DrawRelief(dc, GetRect(), rsField, true);
    if (!chart_->AreDataShown()) {
        dc.FillRect(GetRect().InflatedBy(-2, -2), TBrush(TColour::hidden));
        return;
    }
    DrawLabels(dc);
    DrawChart(dc);
}

void TQUABarChartGraph::DrawChart(TDC& dc) const
{
    if (!chart_->AreDataShown())
        return;
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.FillRect(barsArea, TBrush(TColour::bkg));
    dc.SelectObject(TPen(TColor::LtGray));
    DrawGrid(dc);
    dc.SelectObject(TPen(TColour::frg));
    DrawLine(dc, {0, 0}, {0, gridHeight});
    int top = 0;
    for (const TRow& row : rows) {
        const int end = std::clamp(state.*row.value, -fullScale, fullScale);
        dc.SelectObject(TBrush(row.color));
        dc.Rectangle(std::min(end, 0), top + 3, std::max(end, 0) + 1, top + 15);
        top += rowHeight;
    }
    AddUpdatedRect(dc, barsArea);
}
