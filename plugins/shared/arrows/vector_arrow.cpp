#include "plugins/shared/arrows/vector_arrow.h"

#include "gliv/core/meta_text.h"

#include <algorithm>

namespace
{

TRect BoxOf(const string& text)
{
    TMemoryDC measuring;
    return TMetaTextEngine(text).GetBox(measuring, {});
}

// They miss each other when the stroke stays on one side of the box, or the box on one side of the stroke.
bool Crosses(const TStroke& stroke, const TRect& rect)
{
    const TRect box = rect.InflatedBy(stroke.halfWidth, stroke.halfWidth);
    const TRect span = TRect(stroke.from, stroke.to).Normalized();
    if (span.right < box.left || span.left >= box.right || span.bottom < box.top || span.top >= box.bottom)
        return false;
    const TPoint way = stroke.to - stroke.from;
    const auto side = [&](int x, int y) { return way.x * (y - stroke.from.y) - way.y * (x - stroke.from.x); };
    const auto [least, most] = std::minmax({side(box.left, box.top), side(box.right, box.top),
                                            side(box.left, box.bottom), side(box.right, box.bottom)});
    return least <= 0 && most >= 0;
}

// By how much a label may be moved, the shortest ways first.
std::vector<TPoint> LabelShifts()
{
    constexpr int reach = 40;
    constexpr int step = 2;
    std::vector<TPoint> shifts;
    for (int y = -reach; y <= reach; y += step)
        for (int x = -reach; x <= reach; x += step)
            shifts.push_back({x, y});
    std::ranges::stable_sort(shifts, {}, [](const TPoint& p) { return p.x * p.x + p.y * p.y; });
    return shifts;
}

} // namespace

TVectApp::TVectApp(TObj* parent, const string& label, TColor color)
    : TThickArrow(parent, {}, {}, color, color, 3, 2, 60), label_(new TTextDecoration(this, {}, label)),
      labelBox_(BoxOf(label))
{
    label_->EnableWork(false);
    SetVisible(false);
}

void TVectApp::Show(TDC& dc) const
{
    if (!IsWorkEnabled())
        return;
    TThickArrow::Show(dc);
    label_->ShowInPlace(dc);
}

TRect TVectApp::GetRoughRect() const
{
    return TThickArrow::GetRoughRect() | labelBox_.OffsetBy(label_->refPoint);
}

void TVectApp::Place(const TVectInf& vector, const TOCoorder& mapping, double factor)
{
    refPoint = mapping.Point(vector.origin);
    SetVector(mapping.Offset(vector.vector, factor));
    label_->refPoint = GetVector() + mapping.Offset(vector.labelOffset);
    SetVisible(vector.shown);
}

void TVectApp::SetColor(TColor color)
{
    SetFrameColor(color);
    SetFillColor(color);
}

TRect TVectApp::GetLabelRect() const
{
    return labelBox_.OffsetBy(refPoint + label_->refPoint);
}

void TVectApp::ArrangeLabels(std::span<TVectApp* const> arrows, const TRect& room,
                             std::vector<TStroke> strokes)
{
    static const std::vector<TPoint> shifts = LabelShifts();
    constexpr int halfHead = 3;
    for (const TVectApp* arrow : arrows)
        if (arrow->IsWorkEnabled())
            strokes.push_back({arrow->refPoint, arrow->GetTip(), halfHead});

    std::vector<TRect> labels;
    const auto isClear = [&](const TRect& place) {
        return room.Contains(place) &&
               std::ranges::none_of(labels, [&](const TRect& label) { return label.Touches(place); }) &&
               std::ranges::none_of(strokes, [&](const TStroke& stroke) { return Crosses(stroke, place); });
    };
    for (TVectApp* arrow : arrows) {
        if (!arrow->IsWorkEnabled() || arrow->labelBox_.IsEmpty())
            continue;
        const TRect wanted = arrow->GetLabelRect();
        const auto shift =
            std::ranges::find_if(shifts, [&](const TPoint& p) { return isClear(wanted.OffsetBy(p)); });
        if (shift != shifts.end())
            arrow->label_->refPoint += *shift;
        labels.push_back(arrow->GetLabelRect().InflatedBy(2, 0));
    }
}
