#include "plugins/kinematics/uniformmotion/uniformmotion_graphs.h"

#include "gliv/core/curves.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/uniformmotion/resources.h"
#include "plugins/kinematics/uniformmotion/uniformmotion_man.h"
#include "plugins/kinematics/uniformmotion/uniformmotion_picture.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <ranges>
#include <utility>

namespace
{

constexpr int margin = 30; // left of t = 0
constexpr int markPixels = 10;
constexpr int penWidth = 2;
constexpr int markerSize = 5;
constexpr double placeScale = 0.2; // pixels per metre

using M = const TAcceleratedMotion&;

} // namespace

TUniformmotionGraph::TUniformmotionGraph(TObjWindow* parent, int id,
                                         const TUniformmotionPictureWindow& picture)
    : TBufWindow(parent, id, RectOf(id), {}), picture_(picture)
{
    new TExternalRelief(this);
}

void TUniformmotionGraph::AddAxes(int timeCaptionId, int valueCaptionId, double pixelsPerUnit)
{
    const TPoint origin(margin, Height() / 2);
    auto* const time = new THAxisDecoration(this, origin, TextOf(timeCaptionId), 0, Width() - margin - 15,
                                            markPixels, {markPixels, 1}, 0);
    time->SetBlock(&TScale::block5);
    time->skipZero = true;
    time->SetArrow(5, 5);

    const double top = (origin.y - markPixels) / pixelsPerUnit;
    auto* const value =
        new TVAxisDecoration(this, origin, TextOf(valueCaptionId), -top, top, markPixels / pixelsPerUnit,
                             {markPixels, 1}, rfReversed | rfOtherSide);
    value->SetArrow(5, 5);
}

void TUniformmotionGraph::AddCurve(int markerId, TColor color, THeight height)
{
    curves_.push_back(
        {color, height, new TStateMarker(this, markerId, CurrentPoint(height), TColour::bkg, markerSize)});
}

TPoint TUniformmotionGraph::CurrentPoint(THeight height) const
{
    const TAcceleratedMotion& motion = picture_.Motion();
    return {RoundInt(margin + motion.time), Height() / 2 - RoundInt(height(motion))};
}

// Markers save what they cover: they go in the opposite order of their drawing, and come back when all lines
// stand.
void TUniformmotionGraph::DoStep(TDC& dc)
{
    if (!picture_.IsMoving())
        return;
    for (const TCurve& curve : curves_ | std::views::reverse)
        curve.marker->SmartRestore(dc);
    for (const TCurve& curve : curves_)
        DrawOn(dc, curve);
    for (const TCurve& curve : curves_)
        curve.marker->ShowInPlace(dc);
}

// The marker moves along.
void TUniformmotionGraph::DrawOn(TDC& dc, const TCurve& curve) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(curve.color, penWidth));
    const TPoint to = CurrentPoint(curve.height);
    const TPoint from = std::exchange(curve.marker->refPoint, to);
    DrawLine(dc, from, to);
    AddUpdatedRect(dc, TRect(from, to).Normalized().InflatedBy(penWidth, penWidth));
}

void TUniformmotionGraph::RfRestart(const TEvInfoBase*)
{
    for (const TCurve& curve : curves_)
        curve.marker->refPoint = CurrentPoint(curve.height);
    ShowAll();
}

TUniformmotionGraph1Window::TUniformmotionGraph1Window(TObjWindow* parent,
                                                       const TUniformmotionPictureWindow& picture)
    : TUniformmotionGraph(parent, ID_PLACE_GRAPH, picture)
{
    AddAxes(TEXT_PLACE_GRAPH_T, TEXT_PLACE_GRAPH_X, placeScale);
    AddCurve(ID_MARKER_S, TColour::green, [](M m) { return placeScale * m.Path(); });
    AddCurve(ID_MARKER_X, TColor::LtMagenta, [](M m) { return placeScale * m.Coordinate(); });
}

TUniformmotionGraph2Window::TUniformmotionGraph2Window(TObjWindow* parent,
                                                       const TUniformmotionPictureWindow& picture)
    : TUniformmotionGraph(parent, ID_VELOCITY_GRAPH, picture)
{
    AddAxes(TEXT_VELOCITY_GRAPH_T, TEXT_VELOCITY_GRAPH_V, velocityScale);
    AddCurve(ID_MARKER_V, TColour::blue, [](M m) { return velocityScale * m.Velocity(); });
}
