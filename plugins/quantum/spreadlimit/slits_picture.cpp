#include "plugins/quantum/spreadlimit/slits_picture.h"

#include "gliv/core/curves.h"
#include "plugins/quantum/spreadlimit/resources.h"
#include "plugins/quantum/spreadlimit/spreadlimit_host.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr int middle = 100; // the row of the axis of the experiment
constexpr int wallX = 70;
constexpr TRect screen{185, 5, 235, 195};
constexpr TPoint behindSlit{wallX + 2, middle};
constexpr int fanLength = 33;

constexpr double rowsPerCentimetre = 20;
constexpr double pixelsPerSlitUnit = 4; // for 10⁻¹⁰ m
constexpr int halfSeparation = static_cast<int>(TSlitDiffraction::separation * pixelsPerSlitUnit / 2);
constexpr double greatestIntensity = 10; // on the graph's axis

constexpr int pixelsPerStep = 24;
constexpr int particlesPerStep = 5;
constexpr int beamHalfWidth = 50;

} // namespace

TUnVertRectGraphContext::TUnVertRectGraphContext(TObj* parent, const TPoint& origin,
                                                 const TSlitDiffraction& slits)
    : TVertRectGraphContext(parent, origin, 11, -rowsPerCentimetre, slits.screenEdge), slits_(slits)
{
    AddAxes(TextOf(TEXT_AXIS_I), TextOf(TEXT_AXIS_Y), rfOtherSide);
}

void TUnVertRectGraphContext::Show(TDC& dc) const
{
    if (!slits_.hasTwoSlits)
        PrintText(dc, {57, -60}, TEXT_RELATION);
}

TUnDrawWin::TUnDrawWin(TObjWindow* parent)
    : TParticleStreamWindow(parent, ID_PICTURE, RectOf(PLACE_PICTURE),
                            {.running = modeRunning,
                             .stepsPerProcess = 400,
                             .color = TColor::LtYellow,
                             .flightWidth = 50,
                             .obstacleX = wallX,
                             .screen = screen,
                             .middleRow = middle,
                             .distanceText = TEXT_DISTANCE}),
      slits_{FloatOf(FIRST_WIDTH)}, hits_(slits_.Hits(rowsPerCentimetre)), slitMode_(modeOneSlit),
      graph_(new TUnVertRectGraphContext(this, {Width() - 132, middle}, slits_)),
      curve_(new TGraphCurve(graph_, TColor::LtYellow))
{
    RebuildPattern();
}

void TUnDrawWin::RebuildPattern()
{
    hits_ = slits_.Hits(rowsPerCentimetre);
    graph_->Tabulate(*curve_, [this](double y) { return greatestIntensity * slits_.Intensity(y); });
}

void TUnDrawWin::StartAnew()
{
    slits_.hasTwoSlits = slitMode_ == modeTwoSlits;
    RebuildPattern();
    Clear();
}

void TUnDrawWin::RfSlitCount(const TEvInfoBase* info)
{
    slitMode_ = EvValue<int>(info) ? modeTwoSlits : modeOneSlit;
    GetHost()->SetMode(slitMode_);
}

void TUnDrawWin::RfWidth(const TEvInfoBase* info)
{
    slits_.width = EvValue<double>(info);
    RebuildPattern();
    ShowAll();
}

void TUnDrawWin::RfRun(const TEvInfoBase*)
{
    GetHost()->SetMode(modeRunning);
}

void TUnDrawWin::RfStop(const TEvInfoBase*)
{
    GetHost()->SetMode(modeStopped);
}

void TUnDrawWin::RfReset(const TEvInfoBase*)
{
    isRunStarted_ = false;
    GetHost()->SetMode(slitMode_);
}

// Between two steps several buttons may have been pressed: a run can begin with slits that were never shown,
// or straight after a reset.
void TUnDrawWin::ChangeAppearance()
{
    const TMode mode = GetHost()->GetMode();
    const bool isNew = !isRunStarted_;
    isRunStarted_ = mode & (modeRunning | modeStopped);
    if (isNew || !isRunStarted_)
        StartAnew();
    if (!isRunStarted_ || slits_.hasTwoSlits)
        return;
    const TObjDCPtr dc(this);
    if (isNew)
        DrawMomentum(*dc);
    if (mode == modeStopped)
        DrawFan(*dc);
}

int TUnDrawWin::Advance(std::vector<TPoint>& particles) const
{
    for (TPoint& particle : particles)
        particle.x += pixelsPerStep;
    const auto hasArrived = [this](const TPoint& p) { return p.x + 1 >= Stream().flightWidth - Rand() % 5; };
    const auto arrived = std::erase_if(particles, hasArrived);
    for (int i = 0; i < particlesPerStep; ++i) {
        const int y = middle - beamHalfWidth + Rand() % (2 * beamHalfWidth);
        particles.emplace_back(1 + Rand() % pixelsPerStep, y);
    }
    return static_cast<int>(arrived);
}

// The fan of directions blinks.
void TUnDrawWin::DoStep(TDC& dc)
{
    TParticleStreamWindow::DoStep(dc);
    if (!IsRunning() || slits_.hasTwoSlits)
        return;
    if (Steps() % 3 == 0)
        return DrawFan(dc);
    Blacken(dc, FanRect());
    DrawAngleSides(dc);
}

void TUnDrawWin::Show(TDC& dc) const
{
    TParticleStreamWindow::Show(dc);
    const TPenSaver pen(dc);
    DrawSlits(dc);
    if (slits_.hasTwoSlits)
        DrawSeparation(dc);
    else
        DrawAngle(dc);
}

void TUnDrawWin::DrawSlits(TDC& dc) const
{
    const int half = RoundInt(slits_.width * pixelsPerSlitUnit / 2);
    const std::vector<int> centres = slits_.hasTwoSlits
                                         ? std::vector{middle - halfSeparation, middle + halfSeparation}
                                         : std::vector{middle};
    dc.SelectObject(TPen(TColor::LtGray, 3));
    dc.MoveTo(wallX, screen.top);
    for (const int centre : centres) {
        dc.LineTo(wallX, centre - half);
        dc.MoveTo(wallX, centre + half);
    }
    dc.LineTo(wallX, screen.bottom);
    DrawWidth(dc, centres.front() - half, centres.front() + half);
}

void TUnDrawWin::DrawWidth(TDC& dc, int top, int bottom) const
{
    constexpr int x = wallX - 7;
    dc.SelectObject(TPen(TColor::White));
    for (const int y : {top + 1, bottom - 1})
        DrawLine(dc, {wallX - 10, y}, {wallX - 1, y});
    DrawArrow(dc, {x, top - 20}, {x, top}, headSize);
    DrawArrow(dc, {x, bottom + 20}, {x, bottom}, headSize);
    PrintText(dc, {x - 8, top - 12}, TEXT_WIDTH);
}

void TUnDrawWin::DrawSeparation(TDC& dc) const
{
    const TPoint upper(wallX + 7, middle - halfSeparation);
    const TPoint lower(wallX + 7, middle + halfSeparation);
    dc.SelectObject(TPen(TColor::White));
    for (const int y : {upper.y, lower.y})
        DrawLine(dc, {wallX, y}, {wallX + 10, y});
    DrawArrow(dc, upper, lower, headSize);
    DrawArrow(dc, lower, upper, headSize);
    PrintText(dc, {wallX + 12, middle + 3}, TEXT_SEPARATION);
}

TPoint TUnDrawWin::FirstMinimum() const
{
    return {screen.left, TruncInt(middle - slits_.SpreadSine() * slits_.distance * rowsPerCentimetre)};
}

void TUnDrawWin::DrawAngleSides(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtGray));
    DrawLine(dc, behindSlit, {screen.left, middle});
    DrawLine(dc, behindSlit, FirstMinimum());
}

void TUnDrawWin::DrawAngle(TDC& dc) const
{
    DrawAngleSides(dc);
    dc.SelectObject(TPen(TColor::LtGray));
    dc.Arc({wallX - 60, middle - 50, wallX + 60, middle + 50}, {wallX + 50, middle}, FirstMinimum());
    PrintText(dc, {wallX + 65, middle - 3}, TEXT_ANGLE);
}

// The dimensions of the fan: its length is p, its half height Δp.
void TUnDrawWin::DrawMomentum(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::White));
    const TPoint from = behindSlit.OffsetBy(0, 25);
    const TPoint to = from.OffsetBy(fanLength + 1, 0);
    DrawArrow(dc, to, from, headSize);
    DrawPointer(dc, from, to, headSize);
    PrintText(dc, from.OffsetBy(13, 9), TEXT_MOMENTUM);

    const int x = to.x + 2;
    const int top = middle - FanHalfHeight() - 2;
    DrawArrow(dc, {x, middle + 15}, {x, middle}, headSize);
    DrawArrow(dc, {x, top - 20}, {x, top}, headSize);
    PrintText(dc, {x - 24, top - 9}, TEXT_SPREAD);
    AddUpdatedRect(dc, {wallX + 1, middle - 50, x + 8, middle + 40});
}

void TUnDrawWin::DrawFan(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(Stream().color));
    for (const int side : {-1, 0, 1})
        DrawArrow(dc, behindSlit, behindSlit.OffsetBy(fanLength, side * FanHalfHeight()), headSize);
    AddUpdatedRect(dc, FanRect());
}

// Somewhat wider than the true angle, so that the arrows stand apart.
int TUnDrawWin::FanHalfHeight() const
{
    return TruncInt(std::tan(std::asin(slits_.SpreadSine())) * 36 + 5);
}

TRect TUnDrawWin::FanRect() const
{
    return {behindSlit.OffsetBy(0, -FanHalfHeight()),
            behindSlit.OffsetBy(fanLength + 1, FanHalfHeight() + 5)};
}
