#include "plugins/molecular/speedspread/speedspread_graph.h"

#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/molecular/speedspread/resources.h"
#include "plugins/shared/text/halo_label.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr int pixelsPerStep = 3;
constexpr double xScale = pixelsPerStep / speedStep; // pixels for 1 m/s
constexpr double yScale = 118'677;                   // for a density of 1 per m/s: the top is 88 at 300 K
constexpr int crossSize = 4;

int ColumnOf(double speed)
{
    return RoundInt(speed * xScale);
}

} // namespace

TMX_Graph::TMX_Graph(TObjWindow* parent, const TMaxwellGas& law)
    : TBufWindow(parent, ID_GRAPH, RectOf(ID_GRAPH), {}), law_(law)
{
    refPoint = {12, Height() - 20};
    const auto* const speeds =
        new THAxisDecoration(this, {}, "", 0, highestSpeed, speedStep, {pixelsPerStep, 1}, 0);
    const TPoint aboveCurve = speeds->GetEndPoint().OffsetBy(5, -11); // and above the cross on it
    new TTextDecoration(this, aboveCurve, TextOf(TEXT_AXIS_V), true, TA_RIGHT | TA_BOTTOM);
    new TVAxisDecoration(this, {}, TextOf(TEXT_AXIS_N), 0, 1, 0.05, {8, 1},
                         rfReversed | rfOtherSide | rfNoDashes | rfNoLabels);
    rmsLabel_ = new THaloLabel(this, RmsLabelPoint(), TextOf(TEXT_RMS), TColour::frg, TA_LEFT | TA_BOTTOM);
    pickRegion_ = new TRectPNC(this, ID_SPEED_PICK, PickPoint(), {0, -refPoint.y, PlotWidth() + 1, 0});
    new TReliefDecoration(this, rsField, false);
}

int TMX_Graph::PlotWidth() const
{
    return Width() - 35;
}

TPoint TMX_Graph::PickPoint() const
{
    return {ColumnOf(law_.chosenSpeed), -5};
}

TPoint TMX_Graph::RmsLabelPoint() const
{
    return {ColumnOf(law_.RmsSpeed()) + 3, -3};
}

TPoint TMX_Graph::CurvePoint(int x) const
{
    return {x, -TruncInt(law_.Density(x / xScale) * yScale)};
}

std::vector<TPoint> TMX_Graph::Curve(int first, int count) const
{
    std::vector<TPoint> points;
    for (int x = first; x < first + count; ++x)
        points.push_back(CurvePoint(x));
    return points;
}

void TMX_Graph::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    DrawInterval(dc);
    dc.SelectObject(TPen(TColor::LtBlue, 2));
    dc.Polyline(Curve(0, PlotWidth()).data(), PlotWidth());
    DrawMarks(dc);
}

void TMX_Graph::DrawInterval(TDC& dc) const
{
    const int width = ColumnOf(law_.intervalWidth);
    const int left = std::max(0, ColumnOf(law_.chosenSpeed) - width / 2);
    std::vector<TPoint> outline = Curve(left, width + 1);
    outline.insert(outline.end(), {{left + width, 0}, {left, 0}});
    dc.SelectObject(TPen::Stock(NULL_PEN));
    dc.SelectObject(TBrush(TColour::green));
    dc.Polygon(outline.data(), static_cast<int>(outline.size()));
}

void TMX_Graph::DrawMarks(TDC& dc) const
{
    const TPoint chosen = CurvePoint(ColumnOf(law_.chosenSpeed));
    dc.SelectObject(TPen(TColor::LtRed, 2));
    for (const int dy : {-crossSize, crossSize})
        DrawLine(dc, chosen.OffsetBy(-crossSize, dy), chosen.OffsetBy(crossSize, -dy));

    const TPoint rms = CurvePoint(ColumnOf(law_.RmsSpeed()));
    dc.SelectObject(TPen(TColor::Gray));
    DrawLine(dc, {rms.x, 0}, rms);
}

void TMX_Graph::RfRedraw(const TEvInfoBase*)
{
    rmsLabel_->refPoint = RmsLabelPoint();
    ShowAll();
}

void TMX_Graph::RfFollowSpeed(const TEvInfoBase*)
{
    pickRegion_->SetPosition(PickPoint(), evNothing);
    ShowAll();
}

void TMX_Graph::RfPickSpeed(const TEvInfoBase* info)
{
    const int steps = RoundInt(EvValue<TPoint>(info).x / double(pixelsPerStep));
    const double speed = std::min(steps * speedStep, highestSpeed);
    if (std::abs(speed - law_.chosenSpeed) > speedStep / 2)
        RaiseEvent(evSet, TEvInfo<double>(speed));
}

TMX_Values::TMX_Values(TObjWindow* parent, const TMaxwellGas& law)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), law_(law)
{
}

void TMX_Values::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {7, 16}, FORMAT_RMS, law_.RmsSpeed());
    PrintValue(dc, {7, 32}, FORMAT_PROBABLE, law_.ProbableSpeed());
    PrintValue(dc, {7, 48}, FORMAT_INTERVAL, law_.intervalWidth);
}
