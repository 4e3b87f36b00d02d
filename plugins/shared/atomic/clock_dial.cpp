#include "plugins/shared/atomic/clock_dial.h"

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"
#include "plugins/shared/drawing/circles.h"
#include "winlib/values/numbers.h"
#include "winlib/values/text.h"

#include <cmath>
#include <numbers>

namespace
{

constexpr int radius = 15;
constexpr int handLength = 14;
constexpr int headSize = 7;
constexpr int boxHeight = 15;
constexpr double radiansPerMicrosecond = std::numbers::pi / 6;

} // namespace

TClockDial::TClockDial(const string& format, int boxHalfWidth)
    : format_(format), boxHalfWidth_(boxHalfWidth), marks_(0, 360, 30, {30, 1}, rfNoLabels)
{
    marks_.radius = 11;
    marks_.SetColors(TColor::White, TColor::White);
}

void TClockDial::Draw(TDC& dc, const TPoint& centre, double microseconds) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    const TPoint twelve = centre.OffsetBy(0, -radius);
    dc.SelectObject(TPen(TColor::LtYellow));
    DrawCircle(dc, SquareAround(centre, radius));
    marks_.Draw(dc, centre);
    const double angle = microseconds * radiansPerMicrosecond;
    const TPoint hand(RoundInt(handLength * std::sin(angle)), -RoundInt(handLength * std::cos(angle)));
    DrawArrow(dc, centre, centre + hand, headSize);

    dc.SelectObject(TPen(TColor::LtYellow, 1, PS_DOT));
    DrawLine(dc, centre, twelve);
    dc.SelectObject(TBrush(TColor::Black));
    dc.Rectangle(TRect(-boxHalfWidth_, -boxHeight, boxHalfWidth_, 0).OffsetBy(twelve));
    TMetaTextEngine(FormatValue(format_, microseconds))
        .Draw(dc, twelve.OffsetBy(0, -boxHeight / 2), TA_CENTER | TA_MIDDLE);
}

TRect TClockDial::GetBounds(const TPoint& centre) const
{
    return TRect(-radius - 1, -radius - boxHeight - 2, radius + 1, radius + 1).OffsetBy(centre);
}
