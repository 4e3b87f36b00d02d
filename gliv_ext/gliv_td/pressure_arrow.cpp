#include "gliv_ext/gliv_td/pressure_arrow.h"

#include "gliv/core/drawing.h"
#include "gliv/core/geometry.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"
#include "winlib/values/numbers.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace
{

constexpr TRect labelBox(-8, -14, 8, 2); // around the middle of its baseline

std::array<TPoint, 7> Outline(const TPoint& tip, int length)
{
    const int head = 5 * length / 8;
    const int shaft = 3 * length / 8;
    return {tip,
            tip.OffsetBy(-head, -head),
            tip.OffsetBy(-shaft, -head),
            tip.OffsetBy(-shaft, -length),
            tip.OffsetBy(shaft, -length),
            tip.OffsetBy(shaft, -head),
            tip.OffsetBy(head, -head)};
}

// In a short arrow the letter stands lower, or its top would be lost in a black ground.
TPoint LabelPlace(const TPoint& tip, int length)
{
    constexpr int letterRoom = 9;      // from the arrow's upper edge to the baseline
    constexpr int lowestBaseline = -3; // the head is too narrow below
    return tip.OffsetBy(0, std::max(1 - length / 2, std::min(letterRoom - length, lowestBaseline)));
}

} // namespace

void DrawPressureArrow(TDC& dc, const TPoint& tip, int length)
{
    if (length == 0)
        return;
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::LtGreen));
    dc.SelectObject(TBrush(TColor::LtYellow));
    const auto outline = Outline(tip, length);
    dc.Polygon(outline.data(), static_cast<int>(outline.size()));
    TMetaTextEngine("{0Ac}P").Draw(dc, LabelPlace(tip, length));
}

TPressureArrow::TPressureArrow(TObj* parent, int id, const TPoint& tip) : TRgn(parent, id, tip) {}

void TPressureArrow::Show(TDC& dc) const
{
    if (length == 0)
        return;
    DrawPressureArrow(dc, {}, length);
    const TRect drawn = BoundingBox(Outline({}, length)) | labelBox.OffsetBy(LabelPlace({}, length));
    GetObjWindow()->AddUpdatedRect(dc, drawn); // more than the rough rectangle
}

TRect TPressureArrow::GetRoughRect() const
{
    const int halfWidth = TruncInt(std::ceil(length * 5.0 / 8)) / 2;
    return {-halfWidth, -length, halfWidth, 0};
}
