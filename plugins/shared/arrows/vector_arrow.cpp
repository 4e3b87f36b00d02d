#include "plugins/shared/arrows/vector_arrow.h"

#include "gliv/core/meta_text.h"

#include <algorithm>

static TRect BoxOf(const string& text)
{
    TMemoryDC measuring;
    return TMetaTextEngine(text).GetBox(measuring, {});
}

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

void TVectApp::KeepLabelClear(const TRect& room, std::span<TVectApp* const> others)
{
    const TRect wanted = GetLabelRect();
    label_->refPoint.x += std::max(room.left - wanted.left, std::min(0, room.right - wanted.right));

    const auto isClear = [&](int dy) {
        const TRect place = GetLabelRect().OffsetBy(0, dy);
        return room.Contains(place) && std::ranges::none_of(others, [&](const TVectApp* other) {
                   return other->IsWorkEnabled() && other->GetLabelRect().Touches(place);
               });
    };
    for (int distance = 0; distance < room.Height(); ++distance) {
        for (const int dy : {-distance, distance}) {
            if (isClear(dy)) {
                label_->refPoint.y += dy;
                return;
            }
        }
    }
}
