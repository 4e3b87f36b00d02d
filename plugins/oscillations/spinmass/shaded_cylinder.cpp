#include "plugins/oscillations/spinmass/shaded_cylinder.h"

#include "gliv/core/drawing.h"
#include "winlib/values/numbers.h"

#include <vector>

namespace
{

constexpr TColor rimColor(64, 64, 64);

// Pixels of a circle round the origin, from its lower right up to its right. Neighbours share a side, so
// diagonal lines through them leave no gaps.
std::vector<TPoint> EighthOfCircle(int radius)
{
    const int start = TruncInt(radius * 0.7071);
    TPoint p(start, start);
    std::vector<TPoint> points{p};
    for (int error = 2; p.y > 0; points.push_back(p)) {
        if (error > 0 && 2 * error - 2 * p.x - 1 > 0) {
            --p.y;
            error += 1 - 2 * p.y;
        } else if (error < 0 && 2 * error + 2 * p.y - 1 <= 0) {
            ++p.x;
            error += 2 * p.x + 1;
        } else {
            points.push_back(p.OffsetBy(0, -1));
            p = p.OffsetBy(1, -1);
            error += 2 * p.x - 2 * p.y + 2;
        }
    }
    return points;
}

// The half of the circle that looks to the upper right, from its two ends to its middle.
std::vector<TPoint> HalfCircle(int radius)
{
    const std::vector<TPoint> eighth = EighthOfCircle(radius);
    std::vector<TPoint> points;
    const auto addWithMirror = [&points](int x, int y) { points.insert(points.end(), {{x, y}, {-y, -x}}); };
    for (const TPoint& p : eighth)
        addWithMirror(p.x, p.y);
    for (auto p = eighth.rbegin(); p != eighth.rend(); ++p)
        addWithMirror(p->x, -p->y);
    return points;
}

} // namespace

void DrawShadedCylinder(TDC& dc, const TPoint& centre, int shift, int radius)
{
    static constexpr struct {
        double upTo; // share of the lines
        TColor color;
    } shades[] = {{0.77, TColor::Gray}, {0.93, TColor::LtGray}, {1, TColor::White}};

    const TPoint nearEnd = centre.OffsetBy(-shift, shift);
    const TPoint farEnd = centre.OffsetBy(shift, -shift);
    const std::vector<TPoint> rim = HalfCircle(radius);
    int i = 0;
    for (const auto& shade : shades) {
        dc.SelectObject(TPen(shade.color));
        for (; i < TruncInt(rim.size() * shade.upTo); ++i) {
            DrawLine(dc, nearEnd + rim[i], farEnd + rim[i]);
            dc.SetPixel(farEnd + rim[i], rimColor);
        }
    }
    dc.SelectObject(TPen(rimColor));
    dc.SelectObject(TBrush(TColor::LtGray));
    dc.Ellipse(TRect(1 - radius, 1 - radius, radius, radius).OffsetBy(nearEnd));
}
