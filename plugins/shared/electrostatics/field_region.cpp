#include "plugins/shared/electrostatics/field_region.h"

#include "gliv/core/drawing.h"
#include "gliv/core/geometry.h"
#include "gliv/core/meta_text.h"
#include "plugins/shared/text/halo_label.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>

TFieldRegion::TFieldRegion(TObj* parent, int id, const TPoint& centre, const TSize& size, const TField& field)
    : TRectRgn(parent, id, centre, {-size.cx / 2, -size.cy / 2, size.cx / 2 + 1, size.cy / 2 + 1}),
      field_(field)
{
}

void TFieldRegion::AddLabel(const TPoint& at, uint align)
{
    label_ = new THaloLabel(GetParentObj(), refPoint + at, field_.label, field_.color, align);
    label_->EnableWork(HasField());
}

void TFieldRegion::RfSetValue(const TEvInfoBase* info)
{
    field_.value = EvValue<double>(info);
    if (label_)
        label_->EnableWork(HasField());
}

bool TFieldRegion::HasField() const
{
    return std::abs(field_.value) > 1e-10;
}

std::vector<int> TFieldRegion::LinesBetween(int first, int last) const
{
    const int step = std::clamp(RoundInt(1 / (std::abs(field_.value) * field_.density)), 1, farAway);
    std::vector<int> lines;
    for (int at = RoundUpToMultiple(first, step); at <= last; at += step)
        lines.push_back(at);
    return lines;
}

TPlateCapacitor::TPlateCapacitor(TObj* parent, int id, const TPoint& centre, const TSize& size,
                                 const TField& field, const TPlates& plates)
    : TFieldRegion(parent, id, centre, size, field), plates_(plates)
{
    AddLabel({right, bottom - plates.thickness}, TA_RIGHT | TA_BOTTOM);
}

void TPlateCapacitor::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColour::frGray));
    dc.SelectObject(TBrush(TColour::bkGray));
    dc.Rectangle(left, top, right, top + plates_.thickness);
    dc.Rectangle(left, bottom - plates_.thickness, right, bottom);
    if (!HasField())
        return;
    constexpr int halfSign = 3;
    for (const int x : LinesBetween(left + halfSign, right - 1 - halfSign))
        DrawFieldLine(dc, x);
}

// From a plus on one plate to a minus on the other.
void TPlateCapacitor::DrawFieldLine(TDC& dc, int x) const
{
    const bool pointsUp = (Field().value > 0) == (plates_.positiveField == upwards);
    const auto drawSign = [&](const string& sign, int y) {
        TMetaTextEngine(sign).Draw(dc, {x, y}, TA_CENTER | TA_MIDDLE);
    };
    drawSign(pointsUp ? plates_.minusSign : plates_.plusSign, top + plates_.thickness / 2);
    drawSign(pointsUp ? plates_.plusSign : plates_.minusSign, bottom - plates_.thickness / 2);

    const TPoint upper(x, top + plates_.thickness);
    const TPoint lower(x, bottom - plates_.thickness - 1);
    dc.SelectObject(TPen(Field().color));
    DrawArrow(dc, pointsUp ? lower : upper, pointsUp ? upper : lower, plates_.headSize);
}
