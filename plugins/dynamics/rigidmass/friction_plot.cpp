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

// An axis whose numbers change sides at zero.
template <class TAxis>
TAxis* AddAxis(TObj* plot, const TPoint& origin, const string& caption, double from, double to, uint flags)
{
    const TFraction ratio{pixelsPerUnit, 1};
    for (TAxis* half : {new TAxis(plot, origin, "", from, 0, 1, ratio, flags),
                        new TAxis(plot, origin, "", 0, to, 1, ratio, flags ^ rfOtherSide)}) {
        half->zeroPos = 0;
        half->skipZero = true;
        half->hasArrow = false;
    }
    return new TAxis(plot, origin, caption, from, to, 1, ratio, flags | rfNoLabels | rfNoDashes);
}

} // namespace

TSldPlotTable::TSldPlotTable(TObjWindow* parent, const TSldModel& model)
    : TBufWindow(parent, ID_PLOT, RectOf(ID_PLOT).InflatedBy(-2, -2), {}),
      model_(model), mapping_{{Width() / 2, Height() / 2}, {pixelsPerUnit, -pixelsPerUnit}}
{
    new TExternalRelief(this);
    // The curve runs through the upper left and the lower right quarter: all texts stand in the other two.
    AddAxis<TVAxisDecoration>(this, mapping_.origin, TextOf(TEXT_AXIS_F), -29, 22, rfReversed | rfOtherSide);
    AddAxis<THAxisDecoration>(this, mapping_.origin, TextOf(TEXT_AXIS_V), -24, 16, 0)->SetArrow(3, 23);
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
