#include "plugins/oscillations/springswing/pendulum_window.h"

#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/springswing/free_oscillator.h"
#include "plugins/oscillations/springswing/resources.h"
#include "plugins/shared/drawing/circles.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr TPoint pivot{101, 25};
constexpr TRect ceiling{82, 6, 120, 14};
constexpr int longestString = 130;
constexpr double pixelsPerMetre = longestString / 1.5;
constexpr int arcRadius = 40;
constexpr int weightArrow = 40;
constexpr int headSize = 9;

// The angle counts from straight down to the right.
TPoint Along(double angle, double pixels)
{
    return {RoundInt(pixels * std::sin(angle)), RoundInt(pixels * std::cos(angle))};
}

void DrawCeiling(TDC& dc)
{
    dc.SelectObject(TPen(TColour::frg));
    dc.SelectObject(TBrush(TColour::bkGray));
    dc.Rectangle(ceiling);
    dc.SelectObject(TPen(TColour::frg, 3));
    DrawLine(dc, {pivot.x, ceiling.bottom}, pivot);
}

void DrawPendulum(TDC& dc, const TPoint& bob)
{
    dc.SelectObject(TPen(TColour::frGray));
    dc.SelectObject(TBrush(TColour::frGray));
    dc.Ellipse(SquareAroundPixel(pivot, 4));
    DrawLine(dc, pivot, bob);
    dc.SelectObject(TPen(TColour::frg));
    dc.SelectObject(TBrush(TColor::LtBlue));
    dc.Ellipse(SquareAroundPixel(bob, 7));
}

} // namespace

TPendWindow::TPendWindow(TObjWindow* parent, const TFreeOscillator& pendulum)
    : TBufWindow(parent, ID_PENDULUM_PICTURE, RectOf(ID_PENDULUM_PICTURE), {}), pendulum_(pendulum)
{
    new TTextDecoration(this, {135, 20}, TextOf(TEXT_FRICTION_LAW));
    new TExternalRelief(this);
}

void TPendWindow::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    const TPoint bob = pivot + Along(pendulum_.Angle(), pendulum_.Length() * pixelsPerMetre);
    DrawCeiling(dc);
    DrawStartAngle(dc);
    DrawPendulum(dc, bob);
    DrawForces(dc, bob);
    SetWholeUpdatedRect(dc);
}

// The label stands beyond the swing, where that of the tension never comes.
void TPendWindow::DrawStartAngle(TDC& dc) const
{
    const double angle = pendulum_.StartAngle();
    const TPoint arcEnd = pivot + Along(angle, arcRadius);
    dc.SelectObject(TPen(TColour::bkGray));
    DrawLine(dc, pivot, pivot + Along(0, longestString));
    DrawLine(dc, pivot, pivot + Along(angle, longestString));
    dc.Arc(SquareAroundPixel(pivot, arcRadius), pivot.OffsetBy(1, arcRadius + 1), arcEnd);
    PrintText(dc, arcEnd.OffsetBy(6, 0), TEXT_START_ANGLE, TA_LEFT | TA_BOTTOM);
}

// The label of the weight stands beside its arrow: below the longest pendulum there is no room.
void TPendWindow::DrawForces(TDC& dc, const TPoint& bob) const
{
    const TPoint weight = bob.OffsetBy(0, weightArrow);
    const TPoint tension = bob - Along(pendulum_.Angle(), weightArrow * pendulum_.TensionInWeights());
    dc.SelectObject(TPen(TColor::LtRed));
    DrawArrow(dc, bob, weight, headSize);
    DrawArrow(dc, bob, tension, headSize);
    PrintText(dc, weight.OffsetBy(-5, -1), TEXT_GRAVITY, TA_RIGHT | TA_BOTTOM);
    PrintText(dc, tension.OffsetBy(-5, 2), TEXT_TENSION, TA_RIGHT | TA_BOTTOM);
}
