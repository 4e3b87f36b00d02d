#include "gliv/core/drawing.h"

#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>
#include <cstdint>

void DrawLine(TDC& dc, const TPoint& from, const TPoint& to)
{
    dc.MoveTo(from);
    dc.LineTo(to);
}

void DrawFlag(TDC& dc, const TPoint& p)
{
    const TPoint outline[] = {p, p.OffsetBy(0, -20), p.OffsetBy(10, -14), p.OffsetBy(0, -8), p};
    dc.Polygon(outline, std::size(outline));
}

void DrawPointer(TDC& dc, const TPoint& from, const TPoint& to, int size)
{
    if (from == to)
        return;
    // Four times the vector, so that whole numbers are fine enough.
    const std::int64_t dx = 4 * (std::int64_t(to.x) - from.x);
    const std::int64_t dy = 4 * (std::int64_t(to.y) - from.y);
    const auto length = static_cast<std::int64_t>(std::floor(std::hypot(dx, dy) + 0.5));
    if (4 * std::int64_t(size) > length)
        return;
    // Back along the arrow by `size`, a quarter of it to either side.
    const std::int64_t x = size * dx;
    const std::int64_t y = size * dy;
    const auto stroke = [&](std::int64_t endX, std::int64_t endY) {
        DrawLine(dc, to, to.OffsetBy(static_cast<int>(endX / length), static_cast<int>(endY / length)));
    };
    stroke(-x + y / 4, -y - x / 4);
    stroke(-x - y / 4, -y + x / 4);
}

void DrawArrow(TDC& dc, const TPoint& from, const TPoint& to, int size)
{
    DrawLine(dc, from, to);
    DrawPointer(dc, from, to, size);
}

void DrawCross(TDC& dc, const TPoint& p, uint halfSize)
{
    const int a = static_cast<int>(halfSize);
    DrawLine(dc, p.OffsetBy(-a, -a), p.OffsetBy(a + 1, a + 1));
    DrawLine(dc, p.OffsetBy(a, -a), p.OffsetBy(-a - 1, a + 1));
}

void DrawAsterisk(TDC& dc, const TPoint& p, TColor color)
{
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(color));
    DrawLine(dc, p.OffsetBy(-4, 0), p.OffsetBy(5, 0));
    DrawLine(dc, p.OffsetBy(0, -4), p.OffsetBy(0, 5));
    DrawLine(dc, p.OffsetBy(-3, -3), p.OffsetBy(4, 4));
    DrawLine(dc, p.OffsetBy(-3, 3), p.OffsetBy(4, -4));
    dc.FillRect(TRect(-2, -2, 3, 3).OffsetBy(p), TBrush(color));
}

void DrawSphere(TDC& dc, const TPoint& centre, int radius)
{
    // From the dark rim to the highlight; offset and size in radii.
    static constexpr struct {
        TColor color;
        double offset;
        double size;
    } layers[] = {{TColor(64, 64, 64), 0.0, 1.0},
                  {TColor::Gray, -0.02, 0.97},
                  {TColor::LtGray, -0.07, 0.92},
                  {TColor::White, -0.4, 0.2}};

    const TPenSaver penSaver(dc);
    const TBrushSaver brushSaver(dc);
    for (const auto& layer : layers) {
        dc.SelectObject(TPen(layer.color));
        dc.SelectObject(TBrush(layer.color));
        const double x = layer.offset * radius + centre.x;
        const double y = layer.offset * radius + centre.y;
        const double half = layer.size * radius;
        dc.Ellipse(TruncInt(x - half), TruncInt(y - half), TruncInt(x + half), TruncInt(y + half));
    }
}

namespace
{

// Whether an edge takes in the corner pixels that it shares with the opposite one.
enum TEdgeEnds { withoutCorners, withCorners };

void DrawTopLeft(TDC& dc, const TRect& r, TColor color, TEdgeEnds ends = withoutCorners)
{
    const int more = ends == withCorners;
    dc.SelectObject(TPen(color));
    dc.MoveTo(r.left, r.bottom - 2 + more);
    dc.LineTo(r.left, r.top);
    dc.LineTo(r.right - 1 + more, r.top);
}

void DrawBottomRight(TDC& dc, const TRect& r, TColor color, TEdgeEnds ends = withoutCorners)
{
    const int more = ends == withCorners;
    dc.SelectObject(TPen(color));
    dc.MoveTo(r.right - 1, r.top + 1 - more);
    dc.LineTo(r.right - 1, r.bottom - 1);
    dc.LineTo(r.left - more, r.bottom - 1);
}

void DrawFrame(TDC& dc, const TRect& r, TColor color)
{
    dc.SelectObject(TPen(color));
    dc.MoveTo(r.left, r.top);
    dc.LineTo(r.right - 1, r.top);
    dc.LineTo(r.right - 1, r.bottom - 1);
    dc.LineTo(r.left, r.bottom - 1);
    dc.LineTo(r.left, r.top);
}

// Two frames, the second one pixel further down and to the right.
void DrawDoubleFrame(TDC& dc, const TRect& r, TColor first, TColor second)
{
    const TRect frame(r.left, r.top, r.right - 1, r.bottom - 1);
    DrawFrame(dc, frame, first);
    DrawFrame(dc, frame.OffsetBy(1, 1), second);
}

} // namespace

void DrawRelief(TDC& dc, const TRect& r, TReliefStyle style, bool fill)
{
    if (fill)
        dc.FillRect(r, TBrush(style == rsField ? TColour::bkg : TColour::host));

    const TPenSaver saver(dc);
    const TRect inner = r.InflatedBy(-1, -1);
    switch (style) {
    case rsFrame:
        DrawFrame(dc, r, TColor::Black);
        break;
    case rsRaised:
        DrawTopLeft(dc, r, TColor::White);
        DrawBottomRight(dc, r, TColor::Gray);
        break;
    case rsSunken:
        DrawTopLeft(dc, r, TColor::Gray);
        DrawBottomRight(dc, r, TColor::White);
        break;
    case rsField:
        DrawTopLeft(dc, r, TColor::Gray);
        DrawBottomRight(dc, r, TColor::White, withCorners);
        DrawTopLeft(dc, inner, TColor::Black);
        DrawBottomRight(dc, inner, TColor::LtGray, withCorners);
        break;
    case rsRidge:
        DrawDoubleFrame(dc, r, TColor::White, TColor::Gray);
        break;
    case rsGroove:
        DrawDoubleFrame(dc, r, TColor::Gray, TColor::White);
        break;
    case rsRaised2:
        DrawTopLeft(dc, r, TColor::White);
        DrawTopLeft(dc, inner, TColor::White);
        DrawBottomRight(dc, r, TColor::Gray);
        DrawBottomRight(dc, inner, TColor::Gray);
        break;
    case rsShade:
        DrawTopLeft(dc, r, TColor::Gray, withCorners);
        break;
    }
}
