#include "plugins/kinematics/rotate/plain_axes.h"

#include "gliv/core/axes.h"

template <class TAxis>
static TRgn* AddAxis(TObj* parent, const TPoint& origin, int length, const string& caption, uint direction)
{
    auto* const axis =
        new TAxis(parent, origin, caption, 0.0, length, 1, {1, 1}, rfNoDashes | rfNoLabels | direction);
    axis->SetArrow(0, 0);
    return axis;
}

TRgn* AddHorizontalAxis(TObj* parent, const TPoint& origin, int length, const string& caption)
{
    return AddAxis<THAxisDecoration>(parent, origin, length, caption, 0);
}

TRgn* AddVerticalAxis(TObj* parent, const TPoint& origin, int length, const string& caption)
{
    return AddAxis<TVAxisDecoration>(parent, origin, length, caption, rfReversed);
}
