#pragma once

#include "plugins/waves/ripplecord/wave_area.h"

// How the media look. A positive displacement takes the rope down, and pulls piston, paddle and hammer back.

// A hand shakes a rope.
class TRopeArea : public TWaveArea
{
protected:
    TRopeArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape);
    TPoint SourceShift(int pixels) const override { return {0, -pixels}; }
    void DrawIdle(TDC& dc) const override;
    void ClearTape(TDC& dc, const TRect& tape) const override;
    void DrawTapeColumn(TDC& dc, int column, double displacement) const override;

private:
    const TPen pen_{TColor::LtMagenta, 2};
};

// A trough with a closed end, through which a hand pushes a rod.
class TPistonArea : public TWaveArea
{
protected:
    TPistonArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape, int pictureId, int arrowY);
    void DrawForeground(TDC& dc) const override;
    TRect Walls() const; // the lines lie on its edges
};

// Pale where the gas is thin, dark where it is compressed.
class TGasArea : public TPistonArea
{
protected:
    TGasArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape);
    void DrawIdle(TDC& dc) const override;
    void DrawTapeColumn(TDC& dc, int column, double displacement) const override;
    void DrawForeground(TDC& dc) const override;
};

class TWaterArea : public TPistonArea
{
protected:
    TWaterArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape);
    void DrawIdle(TDC& dc) const override;
    void ClearTape(TDC& dc, const TRect& tape) const override;
    void DrawTapeColumn(TDC& dc, int column, double displacement) const override;
};

// A hammer strikes a bar twice in a period; each blow runs along it as a dark stripe.
class TSolidHarmonic : public TWaveArea
{
public:
    TSolidHarmonic(TBufWaveArea* window, int id);

protected:
    double Displacement(double seconds) const override;
    TRect BandRect(int) const override { return TWaveArea::BandRect(0); }
    void DrawIdle(TDC& dc) const override;
    void ClearTape(TDC& dc, const TRect& tape) const override;
    void DrawForeground(TDC& dc) const override;
};

template <class TMedium, TTravellingWave::TShape shape>
class TWaveIn : public TMedium
{
public:
    TWaveIn(TBufWaveArea* window, int id) : TMedium(window, id, shape) {}
};

using TRopePulse = TWaveIn<TRopeArea, TTravellingWave::pulse>;
using TRopeHarmonic = TWaveIn<TRopeArea, TTravellingWave::harmonic>;
using TGasPulse = TWaveIn<TGasArea, TTravellingWave::pulse>;
using TGasHarmonic = TWaveIn<TGasArea, TTravellingWave::harmonic>;
using TWaterPulse = TWaveIn<TWaterArea, TTravellingWave::pulse>;
using TWaterHarmonic = TWaveIn<TWaterArea, TTravellingWave::harmonic>;
