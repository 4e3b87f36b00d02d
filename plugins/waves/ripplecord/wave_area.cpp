#include "plugins/waves/ripplecord/wave_area.h"

#include "gliv/core/drawing.h"
#include "gliv/core/geometry.h"
#include "gliv/core/host_window.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/waves/ripplecord/resources.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr double secondsPerStep = 0.05;
constexpr int frameWidth = 2;
constexpr double arrowScale = 8; // pixels for 1 m/s

void DrawLabelledArrow(TDC& dc, const TPoint& from, const TPoint& to, const string& label)
{
    constexpr int headSize = 9;
    DrawArrow(dc, from, to, headSize);
    TMetaTextEngine text(label);
    text.SetMetaTextUniformColor(TColor::Black);
    text.Draw(dc, to, TA_CENTER | TA_BOTTOM);
}

} // namespace

TBufWaveArea::TBufWaveArea(TObjWindow* parent, int id) : TBufWindow(parent, id, RectOf(id), {}) {}

TWaveArea::TWaveArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape, const TLook& look)
    : TRectRgn(window, id, window->GetRect()), look_(look), sourcePoint_(IntOf(look.placeId), Height() / 2),
      window_(window), bandWidth_(Width() - sourcePoint_.x - frameWidth),
      picture_(look.pictureId, InstanceOf(PluginModule())), wave_{shape}
{
    picture_.hotSpot = PointOf(look.placeId);
}

// Until the requested mode comes, the bands of a started wave can still be moved.
void TWaveArea::Change(double& quantity, double value)
{
    quantity = value;
    if (!stopped_)
        PrepareTape();
}

void TWaveArea::RfSetStopped(const TEvInfoBase* info)
{
    if (!(GetAppearance() & GetHost()->GetRequestedMode()))
        return;
    stopped_ = EvValue<int>(info) != 0;
    if (!stopped_)
        PrepareTape();
}

int TWaveArea::WavelengthsToPixels(int count) const
{
    return RoundInt(count * pixelsPerMetre * wave_.Wavelength());
}

// A pulse crosses the whole band before the next one starts; a harmonic tape closes without a seam.
int TWaveArea::TapeWidth() const
{
    const int wavelength = WavelengthsToPixels(1);
    if (wave_.shape == TTravellingWave::pulse)
        return wavelength + bandWidth_;
    return WavelengthsToPixels((bandWidth_ - 1) / wavelength + 1);
}

// A harmonic tape is cut to whole pixels: its waves share the difference, so that none is shorter than the
// rest.
double TWaveArea::SecondsPerColumn() const
{
    if (wave_.shape == TTravellingWave::pulse)
        return PixelsToTime(1);
    const double periods = std::round(PixelsToTime(TapeWidth()) * wave_.frequency);
    return periods / wave_.frequency / TapeWidth();
}

void TWaveArea::PrepareTape()
{
    const TSize size(TapeWidth(), look_.bandHeight);
    window_->MakeTape(size);
    TDC& tape = window_->Tape().CaptureDC();
    const TBmp::TBmpDCPtr release(&window_->Tape());
    ClearTape(tape, {{}, size});
    for (int column = 0; column < size.cx; ++column)
        DrawTapeColumn(tape, column, Displacement((size.cx - column) * SecondsPerColumn()));
    if (wave_.shape == TTravellingWave::pulse)
        DrawSpeedArrow(tape);
    steps_ = 0;
    time_ = 0;
}

void TWaveArea::DrawSpeedArrow(TDC& tape) const
{
    const TPoint middle(TapeWidth() - WavelengthsToPixels(1) / 2, look_.arrowY);
    tape.SelectObject(TPen(TColor::Black));
    DrawLabelledArrow(tape, middle, middle.OffsetBy(RoundInt(wave_.speed * arrowScale), 0), TextOf(TEXT_V));
}

void TWaveArea::DoStep(TDC& dc)
{
    if (stopped_)
        return;
    time_ = std::fmod(steps_++ * secondsPerStep, PixelsToTime(TapeWidth()));
    DrawWave(dc);
}

TRect TWaveArea::BandRect(int pixels) const
{
    const int top = sourcePoint_.y - look_.bandHeight / 2;
    return {sourcePoint_.x - SourceShift(pixels).x, top, sourcePoint_.x + bandWidth_, top + look_.bandHeight};
}

void TWaveArea::Show(TDC& dc) const
{
    DrawRelief(dc, *this, rsField, false);
    DrawWave(dc);
}

void TWaveArea::DrawWave(TDC& dc) const
{
    const TPenSaver pen(dc);
    const int pixels = stopped_ ? 0 : RoundInt(pixelsPerMetre * Displacement(time_));
    dc.FillRect(InflatedBy(-frameWidth, -frameWidth), TBrush(TColor::White));
    picture_.Draw(dc, sourcePoint_ - SourceShift(pixels));
    if (stopped_)
        DrawIdle(dc);
    else
        CopyTape(dc, BandRect(pixels));
    dc.SelectObject(TPen(TColor::Black));
    DrawForeground(dc);
    window_->AddUpdatedRoughRect(dc, this);
}

// Copies of the tape lie end to end, one of them from the point that the wave has reached.
void TWaveArea::CopyTape(TDC& dc, const TRect& band) const
{
    const TBmp& tape = window_->Tape();
    const int front = sourcePoint_.x + RoundInt(time_ * wave_.speed * pixelsPerMetre);
    for (int x = front + RoundDownToMultiple(band.left - front, tape.Width()); x < band.right;
         x += tape.Width()) {
        const TPoint corner(x, band.top);
        tape.Draw(dc, corner, (tape.GetBounds(corner) & band).OffsetBy(-corner));
    }
}
