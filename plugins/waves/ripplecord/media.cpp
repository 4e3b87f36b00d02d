#include "plugins/waves/ripplecord/media.h"

#include "gliv/core/drawing.h"
#include "plugins/waves/ripplecord/resources.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr int ropeHeight = 43;
constexpr int tubeHeight = 49;
constexpr int barHeight = 21;
constexpr int arrowAbove = 12; // the row of the speed arrow over rope and water
constexpr int behindPiston = 35;

} // namespace

TRopeArea::TRopeArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape)
    : TWaveArea(window, id, shape, {SOURCE_HAND, SOURCE_HAND, ropeHeight, arrowAbove})
{
}

void TRopeArea::DrawIdle(TDC& dc) const
{
    dc.SelectObject(pen_);
    DrawLine(dc, sourcePoint_, {BandRect(0).right - 1, sourcePoint_.y});
}

void TRopeArea::ClearTape(TDC& dc, const TRect& tape) const
{
    dc.FillRect(tape, TBrush(TColor::White));
    dc.SelectObject(pen_);
}

// The line leaves the tape at its right end as it enters at the left.
void TRopeArea::DrawTapeColumn(TDC& dc, int column, double displacement) const
{
    constexpr int axis = ropeHeight / 2;
    const int y = axis + RoundInt(pixelsPerMetre * displacement);
    if (column == 0)
        dc.MoveTo(0, axis);
    dc.LineTo(column, y);
    if (column < TapeWidth() - 1)
        return;
    dc.LineTo(column + 1, axis);
    DrawLine(dc, {-1, y}, {0, axis});
}

TPistonArea::TPistonArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape, int pictureId,
                         int arrowY)
    : TWaveArea(window, id, shape, {pictureId, SOURCE_PISTON, tubeHeight, arrowY})
{
}

TRect TPistonArea::Walls() const
{
    const TRect band = BandRect(0);
    return {band.left - behindPiston, band.top - 1, band.right, band.bottom};
}

void TPistonArea::DrawForeground(TDC& dc) const
{
    const TRect walls = Walls();
    DrawLine(dc, walls.TopLeft(), walls.BottomLeft());
    dc.LineTo(walls.BottomRight());
    const TRect gland = TRect(-1, -4, 2, 5).OffsetBy(walls.left, sourcePoint_.y);
    dc.FillRect(gland, TBrush(TColor::Black));
}

TGasArea::TGasArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape)
    : TPistonArea(window, id, shape, SOURCE_PISTON, tubeHeight / 2)
{
}

void TGasArea::DrawIdle(TDC& dc) const
{
    dc.FillRect(BandRect(0), TBrush(TColor::LtGreen));
}

void TGasArea::DrawTapeColumn(TDC& dc, int column, double displacement) const
{
    constexpr double shadesPerMetre = 300;
    const int pale = RoundInt(shadesPerMetre * displacement);
    const TColor color = pale > 0 ? TColor(pale, 255, pale) : TColor(0, 255 + pale, 0);
    dc.FillRect({column, 0, column + 1, tubeHeight}, TBrush(color));
}

void TGasArea::DrawForeground(TDC& dc) const
{
    TPistonArea::DrawForeground(dc);
    DrawLine(dc, Walls().TopLeft(), Walls().TopRight());
}

TWaterArea::TWaterArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape)
    : TPistonArea(window, id, shape, SOURCE_PADDLE, arrowAbove)
{
}

void TWaterArea::DrawIdle(TDC& dc) const
{
    dc.FillRect({sourcePoint_, BandRect(0).BottomRight()}, TBrush(TColor::LtBlue));
}

void TWaterArea::ClearTape(TDC& dc, const TRect& tape) const
{
    dc.FillRect(tape, TBrush(TColor::White));
    dc.SelectObject(TPen(TColor::LtBlue));
}

// The surface moves half as far as the paddle.
void TWaterArea::DrawTapeColumn(TDC& dc, int column, double displacement) const
{
    const int surface = tubeHeight / 2 + RoundInt(pixelsPerMetre * displacement / 2);
    DrawLine(dc, {column, surface}, {column, tubeHeight});
}

TSolidHarmonic::TSolidHarmonic(TBufWaveArea* window, int id)
    : TWaveArea(window, id, TTravellingWave::harmonic, {SOURCE_HAMMER, SOURCE_HAMMER, barHeight, 0})
{
}

double TSolidHarmonic::Displacement(double seconds) const
{
    return std::abs(TWaveArea::Displacement(seconds));
}

void TSolidHarmonic::DrawIdle(TDC& dc) const
{
    dc.FillRect(BandRect(0), TBrush(TColor::LtGray));
}

void TSolidHarmonic::ClearTape(TDC& dc, const TRect& tape) const
{
    const TSize stripe(TruncInt(pixelsPerMetre * Wave().amplitude / 2 + 1), barHeight);
    dc.FillRect(tape, TBrush(TColor::LtGray));
    for (int blow = 0; WavelengthsToPixels(blow) / 2 < tape.right; ++blow)
        dc.FillRect({{WavelengthsToPixels(blow) / 2, 0}, stripe}, TBrush(TColor::Gray));
}

// The bar goes on beyond the window.
void TSolidHarmonic::DrawForeground(TDC& dc) const
{
    const TRect bar = BandRect(0);
    const TPoint outline[] = {
        {bar.right, bar.top - 1}, {bar.left, bar.top - 1}, bar.BottomLeft(), bar.BottomRight()};
    dc.Polyline(outline, std::size(outline));
}
