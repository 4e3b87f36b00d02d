#include "plugins/atomic/lengthshrink/relat_length_frame.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/lengthshrink/resources.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/numbers.h"

#include <numbers>

namespace
{

constexpr double restPixels = 93.91; // from the source to the mirror
constexpr double lightPixelsPerStep = 1 / std::numbers::sqrt2;

constexpr int flashX = 53;
constexpr int plateWidth = 10; // of source and mirror
constexpr int faceWidth = 2;   // of the mirror
constexpr int rodHeight = 10;
constexpr int apparatusHeight = 40;
constexpr int dialOffset = 16; // from the rod's end to the middle of a dial

// From the rod's bottom
constexpr int outwardRow = -20;
constexpr int returnRow = -25;
constexpr int ownDialRow = -14;
constexpr int groundDialRow = 53;

int ToPixels(double metres)
{
    return flashX + TruncInt(metres * restPixels / TLightRod::restLength);
}

} // namespace

TRelatLengthRgn::TRelatLengthRgn(TRelativityWindow* window, TMotion motion)
    : TRelativityFrame(window, motion, TLightRod::properPeriod, 16), bottom_(IsMoving() ? 176 : 46)
{
    SetGamma(IsMoving() ? firstGamma : 1);
}

void TRelatLengthRgn::SetGamma(double gamma)
{
    clock_.Prepare(gamma, 2 * gamma * restPixels / lightPixelsPerStep);
    RaiseEvent(evLength, TEvInfo<double>(rod_.Length()));
}

TRect TRelatLengthRgn::ApparatusAt(double progress) const
{
    const int source = ToPixels(rod_.SourceAt(progress));
    const int length = ToPixels(rod_.Length()) - flashX;
    return {source - plateWidth, bottom_ - apparatusHeight, source + length + faceWidth + plateWidth,
            bottom_};
}

TPoint TRelatLengthRgn::UnderSource(double progress) const
{
    return {ApparatusAt(progress).left - dialOffset, bottom_ + groundDialRow};
}

TPoint TRelatLengthRgn::UnderMirror(double progress) const
{
    return {ApparatusAt(progress).right + dialOffset, bottom_ + groundDialRow};
}

std::vector<TRelatLengthRgn::TGroundClock> TRelatLengthRgn::GroundClocks() const
{
    if (!IsMoving())
        return {{ID_EARTH_UNDER_SOURCE, UnderSource(0)}, {ID_EARTH_UNDER_MIRROR, UnderMirror(0)}};
    return {{ID_EARTH_AT_FLASH, UnderSource(0)},
            {ID_EARTH_AT_REFLECTION, UnderMirror(rod_.ReflectionProgress())},
            {ID_EARTH_AT_RETURN, UnderSource(1)}};
}

// The moment of the flash, with the rod's length.
void TRelatLengthRgn::DrawSummary(TDC& dc) const
{
    DrawLightClock(dc, 0);
    DrawClock(dc, IsMoving() ? ID_EARTH_AT_FLASH : ID_EARTH_UNDER_SOURCE, UnderSource(0), 0);
    DrawClock(dc, IsMoving() ? ID_EARTH_AT_FRONT : ID_EARTH_UNDER_MIRROR, UnderMirror(0), 0);

    const int mirror = ToPixels(rod_.Length());
    const TPoint middle((flashX + mirror + faceWidth) / 2, bottom_ + outwardRow - 1);
    dc.SelectObject(TPen(TColor::LtGray));
    DrawArrow(dc, middle, {flashX, middle.y}, headSize);
    DrawArrow(dc, middle, {mirror - 1, middle.y}, headSize);
    PrintText(dc, middle.OffsetBy(0, -3), IsMoving() ? TEXT_MOVING_LENGTH : TEXT_REST_LENGTH,
              TA_CENTER | TA_BOTTOM);
}

void TRelatLengthRgn::DrawRun(TDC& dc) const
{
    const double progress = clock_.Progress();
    const bool isReflected = progress > rod_.ReflectionProgress();
    const auto drawGhost = [&](int left) {
        DrawGhostFrame(dc, {left, bottom_ - apparatusHeight, left + plateWidth, bottom_ - rodHeight / 2});
    };
    if (IsMoving())
        drawGhost(ApparatusAt(0).left);
    if (IsMoving() && isReflected)
        drawGhost(ToPixels(rod_.FlashAt(rod_.ReflectionProgress())));
    DrawLightPath(dc, progress);
    DrawPhotonMark(dc, {ToPixels(rod_.FlashAt(progress)), bottom_ + (isReflected ? returnRow : outwardRow)});
    DrawLightClock(dc, progress);
    for (const TGroundClock& ground : GroundClocks())
        DrawClock(dc, ground.switchId, ground.centre, clock_.GroundTime());
}

void TRelatLengthRgn::EraseRun(TDC& dc) const
{
    Erase(dc, ApparatusAt(clock_.Progress()).InflatedBy(2 * dialOffset + 1, 6));
    for (const TGroundClock& ground : GroundClocks())
        EraseClock(dc, ground.centre);
}

void TRelatLengthRgn::DrawLightClock(TDC& dc, double progress) const
{
    const TRect all = ApparatusAt(progress);
    const int rodTop = all.bottom - rodHeight;
    const TRect mirror(all.right - plateWidth, all.top, all.right, rodTop);
    dc.FillRect({all.left, all.top, all.left + plateWidth, rodTop}, TBrush(sourceColor));
    dc.FillRect({mirror.left - faceWidth, all.top, mirror.left, rodTop}, TBrush(TColor::White));
    dc.FillRect(mirror, TBrush(TColor::LtGray));
    dc.SelectObject(TPen(TColor::Black));
    constexpr int hatch = 4;
    for (int top = mirror.top; top + hatch < mirror.bottom; top += hatch)
        DrawLine(dc, {mirror.left, top}, {mirror.left + hatch, top + hatch});
    dc.FillRect({all.left, rodTop, all.right, all.bottom}, TBrush(TColor::LtBlue));

    const double time = progress * clock_.ProperPeriod();
    const int y = bottom_ + ownDialRow;
    DrawClock(dc, IsMoving() ? ID_MOVING_SOURCE : ID_RESTING_SOURCE, {all.left - dialOffset, y}, time);
    DrawClock(dc, IsMoving() ? ID_MOVING_MIRROR : ID_RESTING_MIRROR, {all.right + dialOffset, y},
              time - rod_.MirrorClockLag());
}

// There and back in two rows; a leg gets its arrow when the flash has passed its middle.
void TRelatLengthRgn::DrawLightPath(TDC& dc, double progress) const
{
    dc.SelectObject(TPen(TColor::LtYellow));
    const auto at = [&](double when, int row) { return TPoint(ToPixels(rod_.FlashAt(when)), bottom_ + row); };
    const auto drawLeg = [&](double begin, double end, int row) {
        if (progress > begin)
            DrawLine(dc, at(begin, row), at(std::min(progress, end), row));
        if (const double middle = (begin + end) / 2; progress > middle)
            DrawPointer(dc, at(begin, row), at(middle, row), headSize);
    };
    drawLeg(0, rod_.ReflectionProgress(), outwardRow);
    DrawEmitterDot(dc, at(0, outwardRow));
    drawLeg(rod_.ReflectionProgress(), 1, returnRow);
    if (progress == 1)
        DrawEmitterDot(dc, at(1, returnRow));
}
