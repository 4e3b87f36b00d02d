#include "gliv_mt/figures/figure_drawing.h"

#include "gliv_mt/figures/plane_point.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

TRect SquareAround(const TPoint& centre, int reach)
{
    return TRect(centre, centre).InflatedBy(reach, reach);
}

// Cut so that the corners of its box stay in range wherever the centre lies.
int WholeRadius(double radius)
{
    return std::min(RoundInt(std::abs(radius)), farAway / 2);
}

} // namespace

TGeInk::TGeInk(TDC& dc, TColor color, int width, int penStyle) : penSaver_(dc), brushSaver_(dc)
{
    dc.SelectObject(TPen(color, width, penStyle));
    dc.SelectObject(TBrush(color));
}

double GeAngle(const TPoint& step)
{
    const bool isStraightDown = step.x == 0 && step.y > 0;
    return isStraightDown ? -geHalfTurn / 2 : Angle(step, 0);
}

TRect DrawThickPoint(TDC& dc, TColor color, const TPoint& at, int radius)
{
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(color));
    const int operation = dc.SetROP2(R2_COPYPEN);
    const TRect box = TRect(at, TSize(1, 1)).InflatedBy(radius, radius);
    dc.Ellipse(box);
    dc.SetROP2(operation);
    return box.InflatedBy(1, 1);
}

TRect DrawCircle(TDC& dc, const TPoint& centre, double radius)
{
    const TBrushSaver saver(dc);
    dc.SelectObject(TBrush::Stock(NULL_BRUSH));
    const TRect box = SquareAround(centre, WholeRadius(radius) + 1);
    dc.Ellipse(box);
    return box.InflatedBy(1, 1);
}

TRect DrawArc(TDC& dc, const TPoint& centre, double radius, double from, double to)
{
    const int whole = WholeRadius(radius);
    const auto pointAt = [&](double angle) {
        const TDAPoint step = PolarStep(whole, angle);
        return centre.OffsetBy(RoundInt(step.x), RoundInt(-step.y));
    };
    const TPoint start = pointAt(from);
    const TPoint end = pointAt(to);
    const TRect box = SquareAround(centre, whole + 1);
    if (PixelDistance(start, end) > 1)
        dc.Arc(box, start, end);
    else if (to - from > geHalfTurn) // all but closed
        dc.Arc(box, start, start);
    else
        DrawLine(dc, start, start.OffsetBy(1, 0));
    return box.InflatedBy(1, 1);
}

void DrawTextWithHalo(TDC& dc, const string& text, const TPoint& at, TColor color, uint align)
{
    TMetaTextEngine engine(text);
    for (const TPoint& shift : {TPoint(1, 0), TPoint(-1, 0), TPoint(0, 1), TPoint(0, -1)}) {
        engine.SetMetaTextUniformColor(TColour::bkg);
        engine.Draw(dc, at + shift, align);
    }
    engine.SetMetaTextUniformColor(color);
    engine.Draw(dc, at, align);
}

TPoint GetRectCenter(const TRect& rect)
{
    return {RoundInt(0.5 * rect.left + 0.5 * rect.right), RoundInt(0.5 * rect.top + 0.5 * rect.bottom)};
}

TRect GetRectByCenterAndSize(const TPoint& centre, const TSize& size)
{
    return TRect(centre, TSize(1, 1)).InflatedBy(size.cx / 2, size.cy / 2);
}

TPoint GetPointOnRect(const TRect& rect, double angle)
{
    const TDAPoint half(0.5 * rect.Width(), 0.5 * rect.Height());
    const TDAPoint ray = PolarStep(1, angle);
    const bool leavesAtSide = half.x * std::abs(ray.y) < half.y * std::abs(ray.x);
    TDAPoint step;
    if (leavesAtSide)
        step = ray * (half.x / std::abs(ray.x));
    else if (ray.y != 0)
        step = ray * (half.y / std::abs(ray.y));
    return {RoundInt(rect.left + half.x + step.x), RoundInt(rect.top + half.y - step.y)};
}

double PixelDistance(const TPoint& a, const TPoint& b)
{
    return LengthOf(TDAPoint(a.x, a.y) - TDAPoint(b.x, b.y));
}
