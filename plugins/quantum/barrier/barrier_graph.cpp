#include "plugins/quantum/barrier/barrier_graph.h"

#include "gliv/core/arrows.h"
#include "gliv/core/curves.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/quantum/barrier/resources.h"
#include "plugins/shared/text/halo_label.h"
#include "qlmislib/colours.h"

namespace
{

constexpr int pixelsPerLength = 30;
constexpr int firstX = -4; // of curve and profile
constexpr int lastX = 7;
constexpr double amplitudeOnAxis = 5; // ψ = 1 stands as high as so many MeV
constexpr int levelEnd = 170;         // in pixels

const TColor& waveColor = TColour::green;

} // namespace

TRectGraphContext* AddBarrierGraph(TObjWindow* window)
{
    auto* const graph = new TRectGraphContext(window, {150, 112}, pixelsPerLength, -4);
    auto* const rows = new TRectGraphHGridLines(graph, -10, 20, 5);
    auto* const columns = new TRectGraphVGridLines(graph, -4.5, lastX, 1);
    rows->SetLimitsAs(new TRectGraphHAxis(graph, "", -4.5, lastX, 0.5), 0, 10);
    columns->SetLimitsAs(new TRectGraphVAxis(graph, TextOf(TEXT_AXIS_PSI), -10, 22, 1, rfOtherSide), 10, 0);

    const TPoint amplitude = graph->GetPoint({0, amplitudeOnAxis});
    new TLineDecoration(graph, amplitude, amplitude.OffsetBy(5, 0), waveColor);
    new TTextDecoration(graph, {174, -25}, TextOf(TEXT_AXIS_X)); // above the transmitted wave
    new TTextDecoration(graph, {-54, -98}, TextOf(TEXT_AXIS_ENERGY));
    new TThickArrow(graph, {-107, -95}, {40, 0}, waveColor, waveColor, 3, 2, 60);
    return graph;
}

TPotGraph::TPotGraph(TGraphContextBase* graph, const TTunnelling& tunnelling)
    : TRgnDecoration(graph, ID_PROFILE, {}), TGraphElement(graph), tunnelling_(tunnelling)
{
}

void TPotGraph::Show(TDC& dc) const
{
    const TGraphContextBase& graph = *GetGraphContext();
    const TPoint corner = graph.GetPoint({tunnelling_.width, tunnelling_.height});
    const TPoint profile[] = {graph.GetPoint({firstX, 0}), {0, 0}, {0, corner.y}, corner, {corner.x, 0},
                              graph.GetPoint({lastX, 0})};
    const TPoint level = graph.GetPoint({firstX, tunnelling_.energy});

    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::blue, 2));
    dc.Polyline(profile, std::size(profile));
    dc.SelectObject(TPen(TColour::red, 2));
    DrawLine(dc, level, {levelEnd, level.y});
}

TBarrierLabels::TBarrierLabels(TGraphContextBase* graph, const TTunnelling& tunnelling)
    : TRgnDecoration(graph, {}), TGraphElement(graph), tunnelling_(tunnelling)
{
}

void TBarrierLabels::Show(TDC& dc) const
{
    const auto draw = [&](int textId, TColor color, const TGraphPosition& place, const TPoint& offset) {
        const TPoint at = GetGraphContext()->GetPoint(place).OffsetBy(offset.x, offset.y);
        DrawHaloText(dc, TextOf(textId), at, color, TA_LEFT | TA_BOTTOM);
    };
    draw(TEXT_AMPLITUDE, waveColor, {0, amplitudeOnAxis}, {7, 7});
    draw(TEXT_ENERGY, TColour::red, {firstX, tunnelling_.energy}, {-10, 6});
    draw(TEXT_HEIGHT, TColour::blue, {tunnelling_.width, tunnelling_.height}, {5, -1});
}

TBarrierDemon::TBarrierDemon(TGraphContextBase* graph) : TEmptyObj(graph->GetObjWindow(), ID_DEMON, {})
{
    new TPotGraph(graph, tunnelling_);
    curve_ = new TGraphCurve(graph, waveColor);
    new TBarrierLabels(graph, tunnelling_);
    Recalculate();
}

void TBarrierDemon::Recalculate()
{
    curve_->Flush();
    for (int column = firstX * pixelsPerLength; column <= lastX * pixelsPerLength; ++column) {
        const double x = static_cast<double>(column) / pixelsPerLength;
        curve_->AddPointAtEnd({x, amplitudeOnAxis * tunnelling_.Psi(x).real()});
    }
}

void TBarrierDemon::Update()
{
    Recalculate();
    RaiseEvent(evSet);
    GetObjWindow()->ShowAll();
}

void TBarrierDemon::RfSetWidth(const TEvInfoBase* info)
{
    tunnelling_.width = EvValue<double>(info);
    Update();
}

void TBarrierDemon::RfSetEnergy(const TEvInfoBase* info)
{
    tunnelling_.energy = EvValue<double>(info);
    Update();
}

void TBarrierDemon::RfSetHeight(const TEvInfoBase* info)
{
    tunnelling_.height = EvValue<double>(info);
    Update();
}
