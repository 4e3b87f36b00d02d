#include "plugins/atomic/timedilate/relat_time_frame.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/timedilate/resources.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/numbers.h"

namespace
{

// Δt₀ = 2D/c, in microseconds
constexpr double properPeriod = 6.67;

// Rows of the picture
constexpr int mirrorTop = 5;
constexpr int mirrorY = 22;
constexpr int sourceY = 120;
constexpr int distance = sourceY - mirrorY; // D
constexpr int ownDialY = 165;
constexpr int eventLabelY = 185;
constexpr int groundDialY = 230;

constexpr int plateHalfWidth = 25;
constexpr int plateHeight = 15;

TRect PlateAt(int x, int top)
{
    return {x - plateHalfWidth, top, x + plateHalfWidth, top + plateHeight};
}

} // namespace

TRelatTimeRgn::TRelatTimeRgn(TRelativityWindow* window, TMotion motion)
    : TRelativityFrame(window, motion, properPeriod, 15), middleX_(IsMoving() ? 230 : 45),
      legOffset_(IsMoving() ? 0 : 5)
{
    SetGamma(IsMoving() ? firstGamma : 1);
}

// A leg is the hypotenuse over D and half the clock's way:
//   cΔt/2 = γD      vΔt/2 = βγD
void TRelatTimeRgn::SetGamma(double gamma)
{
    clock_.Prepare(gamma, 2 * gamma * distance);
    halfTravel_ = RoundInt(clock_.Beta() * gamma * distance);
}

bool TRelatTimeRgn::IsRunning() const
{
    return GetHost()->GetMode() == modeRunning && GetHost()->GetRequestedMode() == modeRunning;
}

int TRelatTimeRgn::ClockX() const
{
    return StartX() + TruncInt(2 * halfTravel_ * clock_.Progress());
}

TPoint TRelatTimeRgn::TLeg::At(double share) const
{
    return from.OffsetBy(RoundInt(share * (to.x - from.x)), RoundInt(share * (to.y - from.y)));
}

TRelatTimeRgn::TLeg TRelatTimeRgn::UpLeg() const
{
    return {{StartX() - legOffset_, sourceY}, {middleX_ - legOffset_, mirrorY}};
}

TRelatTimeRgn::TLeg TRelatTimeRgn::DownLeg() const
{
    return {{middleX_ + legOffset_, mirrorY}, {EndX() + legOffset_, sourceY}};
}

// The two events, flash (1) and return (2), in one picture.
void TRelatTimeRgn::DrawSummary(TDC& dc) const
{
    DrawDistance(dc);
    if (IsMoving()) {
        DrawGhostFrame(dc, PlateAt(middleX_, mirrorTop));
        DrawGhostFrame(dc, PlateAt(EndX(), sourceY));
    }
    DrawLightClock(dc, StartX());
    DrawLightPath(dc, 1);
    PrintText(dc, UpLeg().from.OffsetBy(-5, -5), TEXT_FLASH, TA_RIGHT | TA_BOTTOM);
    PrintText(dc, DownLeg().to.OffsetBy(5, -5), TEXT_RETURN, TA_LEFT | TA_BOTTOM);
    DrawSummaryClocks(dc);
}

void TRelatTimeRgn::DrawDistance(TDC& dc) const
{
    dc.SelectObject(TPen(TColor::Gray));
    if (IsMoving()) {
        DrawLine(dc, {StartX(), sourceY}, {EndX(), sourceY});
    } else {
        DrawLine(dc, {10, sourceY}, {50, sourceY});
        DrawLine(dc, {10, mirrorY}, {50, mirrorY});
    }
    const TPoint middle(IsMoving() ? middleX_ : 15, mirrorY + distance / 2);
    DrawArrow(dc, middle, {middle.x, mirrorY}, headSize);
    DrawArrow(dc, middle, {middle.x, sourceY}, headSize);
    const int belowLegs = IsMoving() ? 25 : 0;
    PrintText(dc, middle.OffsetBy(-5, belowLegs), TEXT_DISTANCE, TA_RIGHT | TA_MIDDLE);
}

void TRelatTimeRgn::DrawSummaryClocks(TDC& dc) const
{
    const int spread = IsMoving() ? halfTravel_ : 20;
    const auto drawEvent = [&](int switchId, int x, double time, int labelId) {
        if (DrawClock(dc, IsMoving() ? switchId : ID_RESTING_LIGHT, {x, ownDialY}, time))
            PrintText(dc, {x, eventLabelY}, labelId, TA_CENTER | TA_TOP);
    };
    drawEvent(ID_MOVING_LIGHT, middleX_ - spread, 0, TEXT_FLASH);
    drawEvent(ID_MOVING_LIGHT_AT_END, middleX_ + spread, clock_.ProperPeriod(), TEXT_RETURN);
    if (!IsMoving())
        return;
    DrawClock(dc, ID_EARTH_AT_START, {StartX(), groundDialY}, 0);
    DrawClock(dc, ID_EARTH_AT_END, {EndX(), groundDialY}, clock_.GroundPeriod());
}

void TRelatTimeRgn::DrawRun(TDC& dc) const
{
    const double progress = clock_.Progress();
    const bool isReflected = progress > 0.5;
    DrawClock(dc, IsMoving() ? ID_MOVING_LIGHT : ID_RESTING_LIGHT, {ClockX(), ownDialY}, clock_.ProperTime());
    if (IsMoving()) {
        DrawGhostFrame(dc, PlateAt(StartX(), sourceY));
        if (isReflected)
            DrawGhostFrame(dc, PlateAt(middleX_, mirrorY - plateHeight));
        DrawClock(dc, ID_EARTH_AT_START, {StartX(), groundDialY}, clock_.GroundTime());
        DrawClock(dc, ID_EARTH_AT_END, {EndX(), groundDialY}, clock_.GroundTime());
    }
    DrawClock(dc, IsMoving() ? ID_EARTH_IN_MIDDLE : ID_RESTING_EARTH, {middleX_, groundDialY},
              clock_.GroundTime());
    DrawLightClock(dc, ClockX());
    DrawLightPath(dc, progress);
    DrawPhotonMark(dc, isReflected ? DownLeg().At(2 * progress - 1) : UpLeg().At(2 * progress));
}

// The flash is always between the plates.
void TRelatTimeRgn::EraseRun(TDC& dc) const
{
    Erase(dc, (PlateAt(ClockX(), mirrorTop) | PlateAt(ClockX(), sourceY)).InflatedBy(2, 0));
    EraseClock(dc, {ClockX(), ownDialY});
    for (const int x : {StartX(), middleX_, EndX()})
        EraseClock(dc, {x, groundDialY});
}

void TRelatTimeRgn::DrawLightPath(TDC& dc, double progress) const
{
    dc.SelectObject(TPen(TColor::LtYellow));
    DrawLeg(dc, UpLeg(), std::min(2 * progress, 1.0));
    DrawEmitterDot(dc, UpLeg().from);
    if (progress > 0.5)
        DrawLeg(dc, DownLeg(), 2 * progress - 1);
    if (progress == 1)
        DrawEmitterDot(dc, DownLeg().to);
}

// The whole line is uncovered row by row: one drawn anew to the flash would take other pixels at each step.
void TRelatTimeRgn::DrawLeg(TDC& dc, const TLeg& leg, double share)
{
    TRect passed = TRect(leg.from, leg.At(share)).Normalized().InflatedBy(headSize, 0);
    ++passed.bottom;
    dc.SaveDC();
    dc.IntersectClipRect(passed);
    DrawLine(dc, leg.from, leg.to);
    dc.RestoreDC();
    if (share > 0.5)
        DrawPointer(dc, leg.from, leg.At(0.5), headSize);
}

void TRelatTimeRgn::DrawLightClock(TDC& dc, int x)
{
    const TRect mirror = PlateAt(x, mirrorTop);
    dc.FillRect(mirror, TBrush(TColor::LtGray));
    dc.FillRect({mirror.left - 1, mirror.bottom, mirror.right + 1, mirrorY}, TBrush(TColor::White));
    dc.SelectObject(TPen(TColor::Black));
    constexpr int hatch = 4;
    for (int left = mirror.left; left + hatch < mirror.right; left += hatch)
        DrawLine(dc, {left + hatch, mirror.bottom - hatch}, {left, mirror.bottom});
    dc.FillRect(PlateAt(x, sourceY), TBrush(sourceColor));
}
