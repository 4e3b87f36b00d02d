#include "plugins/shared/atomic/wave_train.h"

#include "gliv/core/drawing.h"
#include "winlib/values/vector.h"

namespace
{

constexpr int amplitude = 4;
constexpr int arrowLength = 7;
constexpr int headSize = 5;
constexpr int wavyLength = waveTrainLength - arrowLength;
constexpr double pixelsPerRadian = 2;
constexpr int trainGap = 5;

} // namespace

void DrawWaveTrain(TDC& dc, TColor color, const TVector& direction, int photons)
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(color));
    const TVector across = Across(direction);
    TPoint tail = TruncPoint(-arrowLength * direction);
    TPoint head;
    TPoint wave[wavyLength];
    for (int i = 0; i < wavyLength; ++i)
        wave[i] = tail + TruncPoint(-i * direction - amplitude * std::sin(i / pixelsPerRadian) * across);

    const TPoint toNext = TruncPoint(trainGap * across);
    for (int photon = 0; photon < photons; ++photon) {
        DrawArrow(dc, tail, head, headSize);
        dc.Polyline(wave, wavyLength);
        tail += toNext;
        head += toNext;
        for (TPoint& p : wave)
            p += toNext;
    }
}

TRect WaveTrainRect(const TVector& direction, int photons)
{
    const TVector first = -amplitude * Across(direction);
    const TVector last = ((std::max(photons, 1) - 1) * trainGap + amplitude) * Across(direction);
    const TVector back = -waveTrainLength * direction;
    return TRect(TruncPoint(first), TruncPoint(last + back)).Normalized() |
           TRect(TruncPoint(last), TruncPoint(first + back)).Normalized();
}
