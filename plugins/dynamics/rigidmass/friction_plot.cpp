#include "plugins/dynamics/rigidmass/friction_plot.h"

#include "gliv/core/curves.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/rigidmass/resources.h"
#include "plugins/dynamics/rigidmass/sliding_model.h"
#include "qlmislib/colours.h"

namespace
{

constexpr int pixelsPerUnit = 3;

// Against the motion friction is μN; at rest it is anything in between.
class TSldPlot : public TRgnDecoration
{
public:
    TSldPlot(TObj* parent, const TSldModel& model, const TOCoorder& mapping)
        : TRgnDecoration(parent, ID_CURVE, {}), model_(model), mapping_(mapping)
    {
    }
    void Show(TDC& dc) const override
    {
        const double limit = model_.FrictionLimit();
        const TPoint points[] = {mapping_.Point({-25, limit}), mapping_.Point({0, limit}),
                                 mapping_.Point({0, -limit}), mapping_.Point({25, -limit})};
        const TPenSaver pen(dc);
        dc.SelectObject(TPen(TColor::LtMagenta, 2));
        dc.Polyline(points, std::size(points));
    }

private:
    const TSldModel& model_;
    TOCoorder mapping_;
};

} // namespace

TSldPlotTable::TSldPlotTable(TObjWindow* parent, const TSldModel& model)
    : TBufWindow(parent, ID_PLOT, RectOf(ID_PLOT).InflatedBy(-2, -2), {}),
      model_(model), mapping_{{Width() / 2, Height() / 2}, {pixelsPerUnit, -pixelsPerUnit}}
{
    new TExternalRelief(this);
    const TFraction ratio{pixelsPerUnit, 1};
    (new TVAxisDecoration(this, mapping_.origin, TextOf(TEXT_AXIS_F), -29, 22, 1, ratio,
                          rfReversed | rfOtherSide))
        ->skipZero = true;
    (new THAxisDecoration(this, mapping_.origin, TextOf(TEXT_AXIS_V), -24, 16, 1, ratio, rfOtherSide))
        ->skipZero = true;
    new TSldPlot(this, model, mapping_);
    marker_ = new TStateMarker(this, ID_MARKER, {}, TColour::bkg, 5);
    PlaceMarker();
}

void TSldPlotTable::PlaceMarker()
{
    marker_->refPoint = mapping_.Point({model_.Velocity(), model_.Friction()});
}

void TSldPlotTable::RfMotion(const TEvInfoBase*)
{
    const TObjDCPtr dc(this);
    marker_->SmartRestore(*dc);
    PlaceMarker();
    marker_->ShowInPlace(*dc);
}

void TSldPlotTable::RfParams(const TEvInfoBase*)
{
    PlaceMarker();
    ShowAll();
}
