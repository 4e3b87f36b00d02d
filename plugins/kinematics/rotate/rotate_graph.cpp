#include "plugins/kinematics/rotate/rotate_graph.h"

#include "gliv/core/curves.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/rotate/plain_axes.h"
#include "plugins/kinematics/rotate/resources.h"
#include "plugins/kinematics/rotate/rotate_picture.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <ranges>
#include <utility>

namespace
{

constexpr int left = 20; // of the curves; a second is one pixel wide
constexpr int penWidth = 2;
constexpr int markerSize = 5;
constexpr double velocityPixels = 3 * pixelsPerMetre; // per m/s
constexpr TPoint legendStart{25, 15};

} // namespace

TRotateGraphWindow::TRotateGraphWindow(TObjWindow* parent, const TRotatePictureWindow& picture)
    : TBufWindow(parent, ID_GRAPH, RectOf(ID_GRAPH), {}), picture_(picture)
{
    new TReliefDecoration(this, rsField, false);
    AddHorizontalAxis(this, {10, Height() / 2}, Width() - 20, TextOf(TEXT_AXIS_T));
    AddVerticalAxis(this, {left, Height() - 15}, Height() - 30, "");

    using M = const TCircularMotion&;
    AddCurve(ID_MARKER_X, {ID_SHOW_X, TColor::LtRed, [](M m) { return m.Position().x * pixelsPerMetre; },
                           TEXT_LEGEND_X, 15});
    AddCurve(ID_MARKER_Y, {ID_SHOW_Y, TColour::green, [](M m) { return m.Position().y * pixelsPerMetre; },
                           TEXT_LEGEND_Y, 15});
    AddCurve(ID_MARKER_VX, {ID_SHOW_VX, TColour::blue, [](M m) { return m.Velocity().x * velocityPixels; },
                            TEXT_LEGEND_VX, 20});
    AddCurve(ID_MARKER_VY, {ID_SHOW_VY, TColor::LtMagenta,
                            [](M m) { return m.Velocity().y * velocityPixels; }, TEXT_LEGEND_VY, 20});
    for (TCurve& curve : curves_)
        curve.marker->EnableWork(curve.switchId == ID_SHOW_X);
}

void TRotateGraphWindow::AddCurve(int markerId, TCurve curve)
{
    curve.marker = new TStateMarker(this, markerId, CurrentPoint(curve), curve.color, markerSize);
    curves_.push_back(curve);
}

TPoint TRotateGraphWindow::CurrentPoint(const TCurve& curve) const
{
    return {left + RoundInt(picture_.Time()), Height() / 2 + RoundInt(-curve.height(picture_.Motion()))};
}

std::vector<TRotateGraphWindow::TCurve> TRotateGraphWindow::ShownCurves() const
{
    std::vector<TCurve> shown;
    for (const TCurve& curve : curves_)
        if (curve.marker->IsWorkEnabled())
            shown.push_back(curve);
    return shown;
}

// Markers save what they cover: they go in the opposite order of their drawing, and come back when all lines
// stand.
void TRotateGraphWindow::DoStep(TDC& dc)
{
    if (!picture_.IsMoving())
        return;
    if (picture_.Time() < drawnTime_)
        StartSweep(dc);
    const std::vector<TCurve> shown = ShownCurves();
    for (const TCurve& curve : shown | std::views::reverse)
        curve.marker->SmartRestore(dc);
    for (const TCurve& curve : shown)
        DrawOn(dc, curve);
    for (const TCurve& curve : shown)
        curve.marker->ShowInPlace(dc);
    DrawLegend(dc);
    drawnTime_ = picture_.Time();
}

// The curves go on from their last heights.
void TRotateGraphWindow::StartSweep(TDC& dc)
{
    ShowAll(dc);
    for (const TCurve& curve : ShownCurves())
        curve.marker->refPoint.x = left;
}

// The line from the last point to the current one. The marker moves along.
void TRotateGraphWindow::DrawOn(TDC& dc, const TCurve& curve) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(curve.color, penWidth));
    const TPoint from = std::exchange(curve.marker->refPoint, CurrentPoint(curve));
    const TPoint to = curve.marker->refPoint;
    dc.MoveTo(from);
    dc.LineTo(to);
    AddUpdatedRect(dc, TRect(from.x, 2, to.x, Height() - 2).InflatedBy(penWidth, 0));
}

void TRotateGraphWindow::DrawLegend(TDC& dc) const
{
    TPoint at = legendStart;
    for (const TCurve& curve : ShownCurves()) {
        PrintText(dc, at, curve.legendId);
        at.x += curve.legendWidth;
    }
    AddUpdatedRect(dc, {left, 2, Width() - left, 40});
}

// Axes, markers and legend stay.
void TRotateGraphWindow::Clear()
{
    TObjDCPtr dc(this);
    ShowAll(*dc);
    DrawLegend(*dc);
}

void TRotateGraphWindow::RfInit(const TEvInfoBase*)
{
    for (const TCurve& curve : curves_)
        curve.marker->refPoint = CurrentPoint(curve);
    drawnTime_ = picture_.Time();
    Clear();
}

void TRotateGraphWindow::RfShowCurve(const TEvInfoBase* info)
{
    for (const TCurve& curve : curves_)
        if (curve.switchId == info->sender->GetId())
            curve.marker->EnableWork(EvValue<bool>(info));
    Clear();
}
