#include "plugins/shared/text/halo_label.h"

#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"
#include "plugins/shared/drawing/cut_line.h"

void DrawHaloText(TDC& dc, const string& text, const TPoint& at, TColor color, uint align, TColor halo)
{
    TMetaTextEngine label(text);
    const auto draw = [&](const TPoint& place, TColor ink) {
        label.SetMetaTextUniformColor(ink);
        label.Draw(dc, place, align);
    };
    for (const int x : {-1, 0, 1})
        for (const int y : {-1, 0, 1})
            draw(at.OffsetBy(x, y), halo);
    draw(at, color);
}

THaloLabel::THaloLabel(TObj* parent, const TPoint& at, const string& text, TColor color, uint align)
    : TRgnDecoration(parent, at), text_(text), color_(color), align_(align)
{
}

void THaloLabel::Show(TDC& dc) const
{
    DrawHaloText(dc, text_, {}, color_, align_, haloColor_.value_or(TColour::bkg));
}

THaloArrowLabel::THaloArrowLabel(TArrowDecorationBase* arrow, const string& text)
    : TArrowTextDecoration(arrow, text), labelled_(*arrow)
{
}

void THaloArrowLabel::Show(TDC& dc) const
{
    const TRect box = GetRoughRect();
    if (box.IsEmpty())
        return;
    DrawHaloText(dc, GetText(), box.TopLeft().OffsetBy(1, 1), TColour::frg, TA_LEFT | TA_TOP);
    GetObjWindow()->AddUpdatedRect(dc, box);
}

TRect THaloArrowLabel::GetRoughRect() const
{
    constexpr int shortestLabelled = 4;
    if (labelled_.GetLength() < shortestLabelled)
        return {};
    const TPoint& vector = labelled_.GetVector();
    const TPoint offTheHead(vector.x > 0 ? 1 : -2, vector.y < 0 ? -1 : 1);
    const TRect window(-GetAbsRefPoint(), GetObjWindow()->Size());
    const TPoint cutOff = vector - CutLine({}, vector, window);
    const TRect box = TArrowTextDecoration::GetRoughRect().OffsetBy(offTheHead - cutOff).InflatedBy(1, 1);
    return {TPoint(std::clamp(box.left, window.left, window.right - box.Width()),
                   std::clamp(box.top, window.top, window.bottom - box.Height())),
            box.Size()};
}
