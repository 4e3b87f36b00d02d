#include "plugin_frame/dimensions.h"

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"

#include <cmath>

namespace
{

constexpr int headSize = 9;
constexpr int overshoot = 4;          // of the extension lines beyond the dimension line
constexpr int minLabelledHeight = 13; // shorter dimensions have no room for a label
constexpr int minLabelledWidth = 9;

// The dimension line lies `aside` of the points, and the extension lines lead a little beyond it.
void DrawDimension(TDC& dc, const TPoint& p1, const TPoint& p2, TColor color, const TPoint& aside,
                   const TPoint& beyond)
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(color));
    DrawArrow(dc, p1 + aside, p2 + aside, headSize);
    DrawPointer(dc, p2 + aside, p1 + aside, headSize);
    DrawLine(dc, p1 + aside + beyond, p1);
    DrawLine(dc, p2 + aside + beyond, p2);
}

void DrawVertical(TDC& dc, const TPoint& p1, const TPoint& p2, TColor color, int offset)
{
    DrawDimension(dc, p1, p2, color, {offset, 0}, {offset > 0 ? overshoot : -overshoot, 0});
}

void DrawHorizontal(TDC& dc, const TPoint& p1, const TPoint& p2, TColor color, int offset)
{
    DrawDimension(dc, p1, p2, color, {0, offset}, {0, offset > 0 ? overshoot : -overshoot});
}

// Places the label from the middle between the points.
void DrawLabel(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, const TPoint& shift,
               uint align)
{
    const TPoint middle((p1.x + p2.x) / 2, (p1.y + p2.y) / 2);
    TMetaTextEngine(label).Draw(dc, middle + shift, align);
}

bool IsHighEnough(const TPoint& a, const TPoint& b)
{
    return std::abs(a.y - b.y) >= minLabelledHeight;
}

bool IsWideEnough(const TPoint& a, const TPoint& b)
{
    return std::abs(a.x - b.x) >= minLabelledWidth;
}

// An arc in `box` between the rays through two points, with a head that points from one point to another.
struct TTurn {
    TRect box;
    TPoint arcFrom, arcTo;
    TPoint headFrom, headTo;
};

void DrawAxis(TDC& dc, const TPoint& p, const TPoint& end, TColor axisColor, TColor arcColor,
              const TTurn& turn)
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(axisColor));
    DrawLine(dc, p, end);
    dc.SelectObject(TPen(arcColor));
    dc.Arc(turn.box, turn.arcFrom, turn.arcTo);
    DrawPointer(dc, turn.headFrom, turn.headTo, headSize);
}

} // namespace

double PointDistance(const TPoint& a, const TPoint& b)
{
    return std::hypot(a.x - b.x, a.y - b.y);
}

void DrawDimensionV1(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, TColor color,
                     int offset, int labelShift)
{
    DrawVertical(dc, p1, p2, color, offset);
    if (IsHighEnough(p1, p2))
        DrawLabel(dc, label, p1, p2, {offset - 4, labelShift + 8}, TA_RIGHT | TA_BOTTOM);
}

void DrawDimensionV2(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, TColor color,
                     int offset, int labelShift)
{
    DrawVertical(dc, p1, p2, color, offset);
    if (IsHighEnough(p1, p2))
        DrawLabel(dc, label, p1, p2, {offset + 8, labelShift + 8}, TA_CENTER | TA_BOTTOM);
}

void DrawDimensionH1(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, TColor color,
                     int offset, int labelShift)
{
    DrawHorizontal(dc, p1, p2, color, offset);
    if (IsWideEnough(p1, p2))
        DrawLabel(dc, label, p1, p2, {labelShift, offset}, TA_CENTER | TA_BOTTOM);
}

void DrawDimensionH2(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, TColor color,
                     int offset, int labelShift)
{
    DrawHorizontal(dc, p1, p2, color, offset);
    if (IsWideEnough(p1, p2))
        DrawLabel(dc, label, p1, p2, {labelShift, offset}, TA_CENTER | TA_TOP);
}

void DrawRotationAxis(TDC& dc, const TPoint& p, const TPoint& q, TColor axisColor, TColor arcColor)
{
    const TPoint c = p.OffsetBy(0, q.y > p.y ? 10 : -10);
    DrawAxis(dc, p, {p.x, q.y}, axisColor, arcColor,
             {{c.x - 10, c.y - 5, c.x + 10, c.y + 5},
              c.OffsetBy(-10, -10),
              c.OffsetBy(10, -10),
              c.OffsetBy(15, 2),
              c.OffsetBy(4, -4)});
}

void DrawRotationAxis2(TDC& dc, const TPoint& p, const TPoint& q, TColor axisColor, TColor arcColor)
{
    const TPoint c = p.OffsetBy(q.x > p.x ? 10 : -10, 0);
    DrawAxis(dc, p, {q.x, p.y}, axisColor, arcColor,
             {{c.x - 5, c.y - 10, c.x + 5, c.y + 10},
              c.OffsetBy(10, -10),
              c.OffsetBy(10, 10),
              c.OffsetBy(-2, -15),
              c.OffsetBy(4, -4)});
}

void DrawRotationAxis3(TDC& dc, const TPoint& p, const TPoint& q, TColor axisColor, TColor arcColor)
{
    const TPoint c = p.OffsetBy(q.x > p.x ? 10 : -10, q.y > p.y ? 10 : -10);
    DrawAxis(dc, p, q, axisColor, arcColor,
             {{c.x - 10, c.y - 10, c.x + 10, c.y + 10},
              c.OffsetBy(0, 10),
              c.OffsetBy(-10, 0),
              c.OffsetBy(-8, -10),
              c.OffsetBy(-10, 0)});
}
