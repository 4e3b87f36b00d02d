#include "plugins/wave_optics/diffract/diffr_draw.h"

#include "gliv/core/decorations.h"
#include "gliv/core/host_window.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/drawing/circles.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/shared/wave_optics/bench_parts.h"
#include "plugins/shared/wave_optics/light_levels.h"
#include "plugins/wave_optics/diffract/resources.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr TMode obstacleModes[] = {modeBall, modeHole, modeSlit, modeNeedle}; // as TDiffraction::TObstacle

constexpr int screenReach = 60;  // pixels from its middle to its frame
constexpr double roundReach = 5; // the same in millimetres
constexpr double straightReach = 10;
constexpr int rulerSteps = 5; // on each side
constexpr int topLevel = 63;

constexpr int obstacleX = 55;
constexpr int obstaclePixelsPerMillimetre = 4;

THRuler RulerTo(double reach)
{
    return THRuler(-reach, reach, reach / rulerSteps, TFraction{screenReach, rulerSteps}, rfAutoGrays);
}

} // namespace

TDiffrDraw::TDiffrDraw(TObjWindow* parent, const TDiffraction& experiment)
    : TDevelopingPicture(parent, ID_PICTURE, RectOf(RECT_PICTURE), screenReach), experiment_(experiment),
      profile_(experiment), roundRuler_(RulerTo(roundReach)), straightRuler_(RulerTo(straightReach))
{
    new TExternalRelief(this);
    for (THRuler* ruler : {&roundRuler_, &straightRuler_}) {
        ruler->SetColors(TColor::White, TColour::bkGray);
        ruler->SetBlock(&TScale::block5);
    }
}

void TDiffrDraw::RfSetObstacle(const TEvInfoBase* info)
{
    const int item = EvValue<int>(info);
    if (item >= 0 && item < std::ssize(obstacleModes))
        GetHost()->SetMode(obstacleModes[item]);
}

void TDiffrDraw::ChangeAppearance()
{
    const auto item = std::ranges::find(obstacleModes, GetHost()->GetMode()) - obstacleModes;
    experiment_.obstacle = static_cast<TDiffraction::TObstacle>(item);
    Follow(evSet);
}

void TDiffrDraw::RfSetWavelength(const TEvInfoBase* info)
{
    experiment_.wavelength = EvValue<int>(info);
    Follow(info->event);
}

void TDiffrDraw::RfSetRadius(const TEvInfoBase* info)
{
    experiment_.radius = std::clamp(EvValue<double>(info), TDiffraction::minRadius, TDiffraction::maxRadius);
    Follow(info->event);
}

void TDiffrDraw::RfSetWidth(const TEvInfoBase* info)
{
    experiment_.width = std::clamp(EvValue<double>(info), TDiffraction::minWidth, TDiffraction::maxWidth);
    Follow(info->event);
}

// While a band moves, only the scheme follows it, and the screen is dark.
void TDiffrDraw::Follow(TEvent bandEvent)
{
    if (bandEvent & evSet) {
        profile_ = TDiffractionProfile(experiment_);
        Develop();
    } else {
        Hold();
    }
    ShowAll();
}

void TDiffrDraw::DrawColumn(TDC& dc, int column) const
{
    const TLightLevels levels(TSpectrum::ColorFromWave(experiment_.wavelength), topLevel + 1,
                              [](int part, int level) { return RoundInt(double(part) * level / topLevel); });
    PaintMirrored(dc, {ScreenMiddle(), ScreenMiddle()}, column, screenReach, [&](int row) {
        const double distance =
            experiment_.IsRound() ? std::hypot(column, row) * roundReach : column * straightReach;
        return levels[LevelAt(distance / screenReach)];
    });
}

// Behind openings the brightness follows the amplitude, so that faint fringes can be seen. The ball's shadow
// is deepened, so that its bright spot stands out.
int TDiffrDraw::LevelAt(double millimetres) const
{
    double brightness = profile_.Intensity(millimetres);
    if (experiment_.obstacle == TDiffraction::hole || experiment_.obstacle == TDiffraction::slit)
        brightness = std::sqrt(brightness);
    else if (experiment_.obstacle == TDiffraction::ball && brightness < 0.12)
        brightness /= 3;
    return RoundInt(topLevel * brightness);
}

TPoint TDiffrDraw::ScreenMiddle() const
{
    return {Width() - 75, 65};
}

double TDiffrDraw::Slope() const
{
    return (Height() - 100.0) / ScreenMiddle().x;
}

void TDiffrDraw::Show(TDC& dc) const
{
    TDevelopingPicture::Show(dc);
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    const TPoint foot(obstacleX, TruncInt(Height() - 40 * Slope() - 26));
    DrawObstacle(dc, foot);
    DrawDistance(dc, foot);
    DrawLight(dc);
    DrawScreen(dc);
}

void TDiffrDraw::DrawObstacle(TDC& dc, const TPoint& foot) const
{
    const int size = RoundInt(obstaclePixelsPerMillimetre * experiment_.HalfSize());
    const int left = foot.x - (size + 1) / 2;
    const TRect plate = TRect(-31, -70, 31, 0).OffsetBy(foot);
    const TBrush gray(TColor::Gray);
    switch (experiment_.obstacle) {
    case TDiffraction::ball:
        dc.SelectObject(TPen(TColor::Gray, 3));
        DrawLine(dc, foot, foot.OffsetBy(0, -30));
        DrawSphere(dc, foot.OffsetBy(1, -33), (size + 1) / 2 + 2);
        break;
    case TDiffraction::hole:
        dc.FillRect(plate, gray);
        dc.SelectObject(TPen(TColor::Black));
        dc.SelectObject(GetBkBrush());
        dc.Ellipse(TRect(TPoint(left, foot.y - 35 - (size + 1) / 2), TSize(size, size)));
        break;
    case TDiffraction::slit:
        dc.FillRect(plate, gray);
        dc.FillRect({left, foot.y - 62, left + size, foot.y - 9}, GetBkBrush());
        break;
    case TDiffraction::needle:
        dc.FillRect({left + 1, foot.y - 65, left + 1 + size, foot.y}, gray);
        break;
    }
}

void TDiffrDraw::DrawDistance(TDC& dc, const TPoint& foot) const
{
    const TPoint start = foot.OffsetBy(0, 40);
    const auto along = [&](int dx) { return TPoint(start.x + dx, TruncInt(start.y - dx * Slope())); };
    dc.SelectObject(TPen(TColor::White));
    DrawLine(dc, foot, start.OffsetBy(0, 3));
    DrawArrow(dc, start, along(ScreenMiddle().x - start.x), schemeArrowHead);
    DrawPointer(dc, along(10), start, schemeArrowHead);
    PrintText(dc, {93, 163}, TEXT_DISTANCE);
}

void TDiffrDraw::DrawLight(TDC& dc) const
{
    dc.SelectObject(TPen(TSpectrum::ColorFromWave(experiment_.wavelength)));
    for (int y = Height() - 20; y >= Height() - 90; y -= 10)
        DrawArrow(dc, {0, y}, {40, TruncInt(y - 40 * Slope())}, schemeArrowHead);
}

void TDiffrDraw::DrawScreen(TDC& dc) const
{
    const TRect frame = SquareAroundPixel(ScreenMiddle(), screenReach);
    dc.FrameRect(frame, TBrush(TColor::White));
    (experiment_.IsRound() ? roundRuler_ : straightRuler_).Draw(dc, {ScreenMiddle().x, frame.bottom});
    for (const int dx : {-screenReach + 2, 0, screenReach}) // under the ruler's numbers
        PrintText(dc, {ScreenMiddle().x + dx, frame.bottom + 19}, TEXT_UNIT, TA_CENTER | TA_MIDDLE);
}
