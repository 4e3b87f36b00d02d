#include "plugins/wave_optics/crosswave/wave_picture.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/drawing/circles.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/wave_optics/crosswave/polarised_wave.h"
#include "plugins/wave_optics/crosswave/resources.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

#include <numbers>

namespace
{

constexpr TPoint componentsOrigin(176, 57);
constexpr TPoint sumOrigin(308, 103);
constexpr int amplitude = 50; // the vertical one, in pixels
constexpr int headSize = 9;

// The z axis comes towards the viewer: down and to the left. In all vectors y points up.
const TVector alongZ = -Towards(0.5);
constexpr double waveLength = 140; // of the drawn piece, in pixels
constexpr double nanometresPerPixel = 8;

// A place on the z axis and the field there, in pixels.
struct TSample {
    TVector place;
    TVector field;
    bool hasArrow;
};
using TSamples = std::vector<TSample>;

TSamples Sample(const TPolarisedWave& wave)
{
    constexpr double phaseStep = 0.3;
    const double step = phaseStep / (2 * std::numbers::pi) * wave.wavelength / nanometresPerPixel;
    TSamples samples;
    for (int i = 0; i * step <= waveLength; ++i)
        samples.push_back({i * step * alongZ, amplitude * wave.Field(i * phaseStep), i % 2 == 1});
    return samples;
}

void DrawAxes(TDC& dc, const TPoint& origin)
{
    const auto onZ = [&origin](double z) {
        return TPoint(TruncInt(origin.x + z * alongZ.x), TruncInt(origin.y - z * alongZ.y));
    };
    dc.SelectObject(TPen(TColor::White));
    for (const TPoint& end :
         {origin.OffsetBy(0, -amplitude), origin.OffsetBy(amplitude, 0), onZ(waveLength + 10)})
        DrawArrow(dc, origin, end, headSize);
    PrintText(dc, origin.OffsetBy(45, 15), TEXT_WAVES_X);
    PrintText(dc, origin.OffsetBy(5, -42), TEXT_WAVES_Y);
    PrintText(dc, onZ(waveLength).OffsetBy(-20, 10), TEXT_WAVES_Z);
}

// Goes on with a curve through the tips of the field.
void DrawOnTo(TDC& dc, const TPoint& origin, const TSample& sample, const TVector& field)
{
    const TPoint tip = origin + ScreenOffset(sample.place + field);
    dc.LineTo(tip);
    if (sample.hasArrow)
        DrawArrow(dc, origin + ScreenOffset(sample.place), tip, headSize);
    dc.MoveTo(tip);
}

enum THalf { lower = -1, upper = 1 };

void DrawVerticalWave(TDC& dc, const TSamples& samples, THalf half)
{
    dc.SelectObject(TPen(TColor::LtRed));
    dc.MoveTo(componentsOrigin + ScreenOffset({0, samples.front().field.y}));
    bool wasBelow = false;
    for (const TSample& sample : samples) {
        const TVector field{0, sample.field.y};
        if (field.y * int(half) > 0) {
            if (half == upper && wasBelow) // the curve comes out from behind the horizontal wave
                dc.MoveTo(componentsOrigin + ScreenOffset(sample.place));
            DrawOnTo(dc, componentsOrigin, sample, field);
        } else {
            dc.MoveTo(componentsOrigin + ScreenOffset(sample.place + field));
        }
        wasBelow = field.y < 0;
    }
}

void DrawHorizontalWave(TDC& dc, const TSamples& samples)
{
    dc.SelectObject(TPen(TColor::LtCyan));
    dc.MoveTo(componentsOrigin + ScreenOffset({samples.front().field.x, 0}));
    for (const TSample& sample : samples)
        DrawOnTo(dc, componentsOrigin, sample, {sample.field.x, 0});
}

// It starts with the field at the origin, whose tip is marked.
void DrawSum(TDC& dc, const TSamples& samples, TColor color)
{
    dc.SelectObject(TPen(color));
    dc.MoveTo(sumOrigin);
    for (const TSample& sample : samples)
        DrawOnTo(dc, sumOrigin, sample, sample.field);
    const TVector field = samples.front().field;
    const TPoint tip(TruncInt(sumOrigin.x + field.x), TruncInt(sumOrigin.y - field.y));
    dc.FillRect(SquareAround(tip, 2), TBrush(TColor::LtRed));
}

} // namespace

TPolPictur1::TPolPictur1(TObjWindow* parent, TPolarisedWave& wave)
    : TBufWindow(parent, ID_WAVES, RectOf(ID_WAVES), {}), wave_(wave)
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
}

void TPolPictur1::DoStep(TDC& dc)
{
    wave_.Step();
    if (wave_.HasEndedPeriod())
        CompleteProcess("");
    Show(dc);
}

void TPolPictur1::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    DrawAxes(dc, componentsOrigin);
    DrawAxes(dc, sumOrigin);
    const TSamples samples = Sample(wave_);
    DrawVerticalWave(dc, samples, lower);
    DrawHorizontalWave(dc, samples);
    DrawVerticalWave(dc, samples, upper);
    DrawSum(dc, samples, TSpectrum::ColorFromWave(wave_.wavelength));
}
