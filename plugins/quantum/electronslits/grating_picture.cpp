#include "plugins/quantum/electronslits/grating_picture.h"

#include "gliv/core/curves.h"
#include "plugin_frame/own_resources.h"
#include "plugins/quantum/electronslits/electronslits_host.h"
#include "plugins/quantum/electronslits/resources.h"
#include "winlib/values/numbers.h"

#include <utility>

namespace
{

constexpr double rowsPerCentimetre = 11;
constexpr double pixelsPerGratingUnit = 20; // for 10⁻¹⁰ m
constexpr double pixelsPerSpeedUnit = 4;    // in a step, for 10⁷ m/s
constexpr int margin = 5;                   // above and below grating and screen
constexpr int screenWidth = 60;
constexpr int lastGap = 16; // before the grating, where electrons vanish

TParticleStreamWindow::TStream ElectronStream()
{
    const int height = RectOf(PLACE_PICTURE).Height();
    const int gratingX = IntOf(GRATING_X);
    const int screenX = gratingX + IntOf(SCREEN_PIXELS);
    return {.running = modeRunning,
            .stepsPerProcess = 500,
            .color = TColor::LtGreen,
            .flightWidth = gratingX - 2,
            .obstacleX = gratingX,
            .screen = {screenX, margin, screenX + screenWidth, height - margin},
            .middleRow = height / 2 + margin,
            .distanceText = TEXT_DISTANCE};
}

} // namespace

TElDifrDraw::TElDifrDraw(TObjWindow* parent)
    : TParticleStreamWindow(parent, ID_PICTURE, RectOf(PLACE_PICTURE), ElectronStream()),
      diffraction_{FloatOf(FIRST_PERIOD), FloatOf(FIRST_SPEED), 100 * FloatOf(SCREEN_METRES)},
      hits_(diffraction_.Hits(rowsPerCentimetre)), motionFactor_(FloatOf(MOTION_FACTOR)),
      spawnFactor_(FloatOf(SPAWN_FACTOR))
{
    graph_ = new TEDVertRectGraphContext(this, {Width() - 25, Stream().middleRow}, -11, -rowsPerCentimetre,
                                         diffraction_.screenEdge);
    graph_->AddAxes(TextOf(TEXT_AXIS_I), TextOf(TEXT_AXIS_X), 0);
    envelope_ = new TGraphCurve(graph_, TColor::LtGray);
    pattern_ = new TGraphCurve(graph_, TColor::LtGreen);
    RebuildPattern();
}

void TElDifrDraw::RebuildPattern()
{
    hits_ = diffraction_.Hits(rowsPerCentimetre);
    graph_->Tabulate(*envelope_, [this](double x) { return diffraction_.Envelope(x); });
    graph_->Tabulate(*pattern_, [this](double x) { return diffraction_.Intensity(x); });
}

void TElDifrDraw::RfPeriod(const TEvInfoBase* info)
{
    diffraction_.period = EvValue<double>(info);
    RebuildPattern();
    ShowAll();
}

void TElDifrDraw::RfSpeed(const TEvInfoBase* info)
{
    diffraction_.speed = EvValue<double>(info);
    RebuildPattern();
    ShowAll();
}

void TElDifrDraw::RfStop(const TEvInfoBase*)
{
    GetHost()->SetMode(modeStopped);
    RestartCount();
}

void TElDifrDraw::RfReset(const TEvInfoBase*)
{
    GetHost()->SetMode(modeIdle);
    RestartCount();
    isResetWanted_ = true;
}

void TElDifrDraw::ChangeAppearance()
{
    if (std::exchange(isResetWanted_, false))
        Clear();
}

int TElDifrDraw::Advance(std::vector<TPoint>& electrons) const
{
    const double way = pixelsPerSpeedUnit * diffraction_.speed * motionFactor_;
    for (TPoint& electron : electrons)
        electron.x += TruncInt(way);
    const auto arrived =
        std::erase_if(electrons, [this](const TPoint& p) { return p.x + lastGap >= Stream().obstacleX; });
    for (int i = 0; i < spawnFactor_ * way; ++i)
        electrons.emplace_back(1, margin + Rand() % (Height() - 2 * margin));
    return static_cast<int>(arrived);
}

void TElDifrDraw::Show(TDC& dc) const
{
    TParticleStreamWindow::Show(dc);
    DrawGrating(dc);
}

// Each period ends in a slit.
void TElDifrDraw::DrawGrating(TDC& dc) const
{
    const double period = diffraction_.period * pixelsPerGratingUnit;
    const double slit = diffraction_.slitWidth * pixelsPerGratingUnit;
    const int x = Stream().obstacleX;
    const int bottom = Height() - margin;
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtGray, 3));
    for (double top = margin; top < bottom; top += period)
        DrawLine(dc, {x, RoundInt(top)}, {x, std::min(RoundInt(top + period - slit), bottom)});
}
