#pragma once

#include "gliv/core/arrows.h"

// A narrow filled arrow between two points of its parent. Its owner redraws.
class TThinArrowDec : public TThickArrow
{
public:
    TThinArrowDec(TObj* parent, const TPoint& from, const TPoint& to, TColor color)
        : TThickArrow(parent, from, to - from, color, color, 2, 2, 60)
    {
    }

    void PointTo(const TPoint& tip) { SetVector(tip - refPoint); } // the origin stays
    void SetOrigin(const TPoint& origin) { refPoint = origin; }    // the whole arrow shifts
};
