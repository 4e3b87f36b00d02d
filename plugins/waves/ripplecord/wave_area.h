#pragma once

#include "gliv/core/bitmaps.h"
#include "gliv/core/object_window.h"
#include "gliv/core/region.h"
#include "plugins/waves/ripplecord/travelling_wave.h"

// Shows one medium at a time. Its areas share one tape, which belongs to the one that started last.
class TBufWaveArea : public TBufWindow
{
public:
    TBufWaveArea(TObjWindow* parent, int id);

    void MakeTape(const TSize& size) { tape_ = std::make_unique<TBmp>(size); }
    TBmp& Tape() const { return *tape_; }

private:
    std::unique_ptr<TBmp> tape_;
};

// A source at the left, and beside it the band of the medium. At the start the whole history of the source is
// drawn on the tape, the first instant at its right end; a step only copies the tape into the band, shifted
// by the way that the wave has made.
class TWaveArea : public TRectRgn
{
public:
    static constexpr double pixelsPerMetre = 40;

    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    void SetSpeed(double speed) { Change(wave_.speed, speed); }
    void RfSetAmplitude(const TEvInfoBase* info) { Change(wave_.amplitude, EvValue<double>(info)); }
    void RfSetFrequency(const TEvInfoBase* info) { Change(wave_.frequency, EvValue<double>(info)); }
    void RfSetSpeed(const TEvInfoBase* info) { SetSpeed(EvValue<double>(info)); }
    void RfSetStopped(const TEvInfoBase* info); // int, a flag; for the medium of the requested mode

protected:
    struct TLook {
        int pictureId;
        int placeId; // of the picture's hot point and the left end of the band
        int bandHeight;
        int arrowY; // on the tape
    };
    TWaveArea(TBufWaveArea* window, int id, TTravellingWave::TShape shape, const TLook& look);

    virtual double Displacement(double seconds) const { return wave_.Displacement(seconds); }
    virtual TPoint SourceShift(int pixels) const { return {pixels, 0}; } // counts left and up
    virtual TRect BandRect(int pixels) const;
    virtual void DrawIdle(TDC& dc) const = 0;
    virtual void ClearTape(TDC&, const TRect&) const {} // may select a pen for the columns
    virtual void DrawTapeColumn(TDC&, int, double) const {}
    virtual void DrawForeground(TDC&) const {} // in a black pen

    int WavelengthsToPixels(int count) const;
    int TapeWidth() const;
    const TTravellingWave& Wave() const { return wave_; }

    const TLook look_;
    const TPoint sourcePoint_; // at rest: the left end of the band's axis

private:
    void Change(double& quantity, double value);
    double SecondsPerColumn() const;
    void PrepareTape();
    void DrawSpeedArrow(TDC& tape) const;
    void DrawWave(TDC& dc) const;
    void CopyTape(TDC& dc, const TRect& band) const;
    double PixelsToTime(int pixels) const { return pixels / (pixelsPerMetre * wave_.speed); }

    TBufWaveArea* const window_;
    const int bandWidth_;
    TBmp picture_;
    TTravellingWave wave_;
    bool stopped_ = true;
    int steps_ = 0;   // since the start
    double time_ = 0; // begins anew when the whole tape has passed
};
