#include "plugins/electrostatics/potentialmap/line_regions.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "plugins/electrostatics/potentialmap/contours.h"
#include "plugins/electrostatics/potentialmap/field_lines.h"
#include "plugins/shared/drawing/circles.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

#include <utility>

namespace
{

constexpr int headSize = 9;
constexpr int headSpacing = 61; // pixels along the lines

TPoint Mirrored(const TPoint& p)
{
    return {p.x, -p.y};
}

TRect AroundOrigin(const TPoint& corner)
{
    return {-corner, corner};
}

void DrawBothHalves(TDC& dc, std::vector<TPoint> points)
{
    dc.Polyline(points.data(), static_cast<int>(points.size()));
    std::ranges::transform(points, points.begin(), Mirrored);
    dc.Polyline(points.data(), static_cast<int>(points.size()));
}

void DrawBothHeads(TDC& dc, const TPoint& from, const TPoint& tip)
{
    DrawPointer(dc, from, tip, headSize);
    DrawPointer(dc, Mirrored(from), Mirrored(tip), headSize);
}

// `from` and `to` are a pixel apart.
void DrawHeadsOnStep(TDC& dc, const TVector& from, const TVector& to)
{
    DrawBothHeads(dc, TruncPoint(from) - TruncPoint(14 * (to - from)), TruncPoint(to));
}

void DrawCircles(TDC& dc, const TAxisCharge& charge, int reach)
{
    for (const double radius : ContourRadii(charge.value, reach))
        DrawCircle(dc, SquareAroundPixel({charge.x, 0}, RoundInt(radius)));
}

} // namespace

TLinesRgn::TLinesRgn(TObjWindow* picture, int id, const TPointCharges& charges)
    : TRgn(picture, id, {picture->Width() / 2, picture->Height() / 2}), charges_(charges)
{
}

// The way to the next head is counted on from line to line of a charge, so that heads don't stand in rings.
void TElectricLines::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::green));
    if (charges_.single)
        return DrawRays(dc);
    int way = 0;
    bool wasLeft = true;
    for (const auto& [points, alongField] : TraceFieldLines(charges_, AroundOrigin(refPoint))) {
        if (std::exchange(wasLeft, points[0].x < 0) != (points[0].x < 0))
            way = 0;
        std::vector<TPoint> pixels{TruncPoint(points[0])};
        for (size_t i = 1; i < points.size(); ++i) {
            pixels.push_back(TruncPoint(points[i]));
            if (++way % headSpacing == 0)
                DrawHeadsOnStep(dc, points[alongField ? i - 1 : i], points[alongField ? i : i - 1]);
        }
        DrawBothHalves(dc, std::move(pixels));
    }
}

// As far as the corners, with a head in the middle.
void TElectricLines::DrawRays(TDC& dc) const
{
    const double length = std::hypot(refPoint.x, refPoint.y);
    for (const double angle : LineAngles(charges_.first.value)) {
        const TPoint end = TruncPoint(length * Towards(angle));
        DrawBothHalves(dc, {TPoint(), end});
        DrawBothHeads(dc, charges_.first.value > 0 ? TPoint() : end, {end.x / 2, end.y / 2});
    }
}

// Contours are followed as far again beyond the picture: they may come back.
void TPotentialLines::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::yellow));
    const TRect area = AroundOrigin(refPoint + refPoint);
    if (charges_.single || charges_.second.value == 0)
        return DrawCircles(dc, charges_.first, area.right);
    if (charges_.first.value == 0)
        return DrawCircles(dc, charges_.second, area.right);
    for (TContour& contour : TraceContours(charges_, area))
        DrawBothHalves(dc, std::move(contour));
}
