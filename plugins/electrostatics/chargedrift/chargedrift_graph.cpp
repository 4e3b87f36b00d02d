#include "plugins/electrostatics/chargedrift/chargedrift_graph.h"

#include "gliv/core/curves.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/chargedrift/chargedrift_area.h"
#include "plugins/electrostatics/chargedrift/resources.h"
#include "qlmislib/colours.h"

TChargedriftGraph::TChargedriftGraph(TObjWindow* parent, const TParabolicFlight& flight)
    : TBufWindow(parent, ID_GRAPH, RectOf(ID_GRAPH), {}), flight_(flight),
      halfGap_(HalfGap() / FloatOf(PIXELS_PER_METRE))
{
    auto* const context = new TRectGraphContext(this, {Width() / 2, Height() / 2}, FloatOf(PIXELS_PER_VOLT),
                                                -FloatOf(PIXELS_PER_METRE));
    AddScales(context);
    curve_ = new TGraphCurve(context, TColor::LtRed, 2);
    marker_ = new TCurveMarker(curve_, ID_GRAPH, 0, TColour::bkg, 5);
    UpdateCurve();
    new TReliefDecoration(this, rsField, false);
}

void TChargedriftGraph::AddScales(TRectGraphContext* context) const
{
    const double volts = FloatOf(FIELD_MAX) * halfGap_;
    auto* const rows = new TRectGraphHGridLines(context, -halfGap_, halfGap_, halfGap_ / 2);
    auto* const columns = new TRectGraphVGridLines(context, -volts, volts, volts / 10);
    auto* const potentials = new TRectGraphHAxis(context, TextOf(TEXT_GRAPH_U), -volts, volts, volts / 10);
    auto* const heights =
        new TRectGraphVAxis(context, TextOf(TEXT_GRAPH_Y), -halfGap_, halfGap_, halfGap_ / 10, rfOtherSide);
    heights->skipZero = true;
    rows->SetLimitsAs(potentials, 0, 10);
    columns->SetLimitsAs(heights, 10, 0);
}

// A straight line from plate to plate.
void TChargedriftGraph::UpdateCurve()
{
    const bool hasField = std::abs(flight_.field) > 1e-20;
    curve_->Flush();
    if (hasField)
        for (const double y : {-halfGap_, halfGap_})
            curve_->Insert({flight_.PotentialAt(y), y});
    marker_->EnableWork(hasField);
    marker_->SetArg(0);
}

void TChargedriftGraph::RfSetField(const TEvInfoBase*)
{
    UpdateCurve();
    ShowAll();
}

void TChargedriftGraph::RfSetY(const TEvInfoBase*)
{
    if (!marker_->IsWorkEnabled())
        return;
    TObjDCPtr dc(this);
    marker_->SmartRestore(*dc);
    marker_->SetArg(flight_.PotentialAt(flight_.Position().y));
    marker_->ShowInPlace(*dc);
}
