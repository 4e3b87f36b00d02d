#include "plugins/atomic/laser/laser_levels.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "plugins/atomic/laser/resources.h"
#include "qlmislib/colours.h"

namespace
{

constexpr int upperY = 8;
constexpr int lowerY = 38;
constexpr int radius = 5;
constexpr int columnWidth = 15;
constexpr int lineLength = TActiveMedium::atomCount * columnWidth + radius;
constexpr int arrowGap = 9; // from a level
constexpr int headSize = 9;

} // namespace

TLsIllust::TLsIllust(TObj* parent, const TActiveMedium& medium)
    : TRgnDecoration(parent, ID_LEVELS, {}), medium_(medium)
{
}

TRect TLsIllust::GetRoughRect() const
{
    return {0, 0, lineLength, lowerY + radius};
}

void TLsIllust::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColour::frGray));
    for (const int y : {upperY, lowerY})
        DrawLine(dc, {0, y}, {lineLength, y});

    int x = 2 * radius;
    for (const TActiveMedium::TAtom& atom : medium_.Atoms()) {
        const TRect circle(x - radius, -radius, x + radius, radius);
        dc.SelectObject(TBrush(ColorOfAtom(atom.isExcited)));
        dc.Ellipse(circle.OffsetBy(0, atom.isExcited ? upperY : lowerY));
        dc.SelectObject(GetObjWindow()->GetBkBrush());
        dc.Ellipse(circle.OffsetBy(0, atom.isExcited ? lowerY : upperY));

        const TPoint top(x, upperY + arrowGap);
        const TPoint bottom(x, lowerY - arrowGap);
        if (atom.hasJumped)
            DrawArrow(dc, atom.isExcited ? bottom : top, atom.isExcited ? top : bottom, headSize);
        x += columnWidth;
    }
}
