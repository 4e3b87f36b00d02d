#include "plugins/shared/electrostatics/halo_label.h"

#include "gliv/core/meta_text.h"
#include "qlmislib/colours.h"

THaloLabel::THaloLabel(TObj* parent, const TPoint& at, const string& text, TColor color, uint align)
    : TRgnDecoration(parent, at), text_(text), color_(color), align_(align)
{
}

void THaloLabel::Show(TDC& dc) const
{
    TMetaTextEngine label(text_);
    const auto draw = [&](const TPoint& at, TColor color) {
        label.SetMetaTextUniformColor(color);
        label.Draw(dc, at, align_);
    };
    for (const int x : {-1, 0, 1})
        for (const int y : {-1, 0, 1})
            draw({x, y}, haloColor_.value_or(TColour::bkg));
    draw({}, color_);
}
