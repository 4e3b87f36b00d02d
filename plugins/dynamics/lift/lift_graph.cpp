#include "plugins/dynamics/lift/lift_graph.h"

#include "gliv/core/curves.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/lift/cabin_motion.h"
#include "plugins/dynamics/lift/lift_view.h"
#include "plugins/dynamics/lift/resources.h"
#include "qlmislib/colours.h"

TLiftGraph::TLiftGraph(TObjWindow* parent) : TBufWindow(parent, ID_GRAPH, RectOf(ID_GRAPH), {})
{
    constexpr double duration = TCabinMotion::duration;
    constexpr double top = TCabinMotion::maxSpeed;
    auto* const graph = new TRectGraphContext(this, {22, Height() / 2 + 10}, (Width() - 50) / duration,
                                              (30 - Height()) / (2.05 * top));
    (new TRectGraphHAxis(graph, TextOf(TEXT_AXIS_T), 0, duration, 0.1))->skipZero = true;
    (new TRectGraphVAxis(graph, TextOf(TEXT_AXIS_V), -top, top, 0.5, rfOtherSide))->accuracy = 0;
    curve_ = new TGraphCurve(graph, TColour::blue);
    new TReliefDecoration(this, rsField, false);
}

void TLiftGraph::RfAddPoint(const TEvInfoBase* info)
{
    const auto& [time, velocity] = EvValue<TLiftData>(info);
    curve_->AddPointAtEnd({time, velocity});
    curve_->ShowLastChains();
}

void TLiftGraph::RfClear(const TEvInfoBase*)
{
    curve_->Flush();
    ShowAll();
}
