#pragma once

#include "gliv/core/object_window.h"

class THitTable;
class TStepCounter;

// A black window in which particles fly from the left towards an obstacle. Each one that arrives leaves a dot
// on the screen behind it. The end of a process is reported at even intervals, and the stream goes on.
//
// The dots exist only as pixels: ShowAll wipes them out.
class TParticleStreamWindow : public TBufWindow
{
public:
    struct TStream {
        TMode running; // the mode in which particles fly
        int stepsPerProcess;
        TColor color;
        int flightWidth; // of the strip at the left that holds nothing but particles
        int obstacleX;
        TRect screen;
        int middleRow;    // of the pattern on the screen
        int distanceText; // the label between obstacle and screen
    };

    TParticleStreamWindow(TObjWindow* parent, int id, const TRect& rect, const TStream& stream);
    void Show(TDC& dc) const override; // the screen and its distance
    void DoStep(TDC& dc) override;

protected:
    static constexpr int headSize = 9; // of arrows

    // Moves the particles, takes away those that have arrived and adds new ones. Tells how many arrived.
    virtual int Advance(std::vector<TPoint>& particles) const = 0;
    virtual const THitTable& Hits() const = 0;

    const TStream& Stream() const { return stream_; }
    bool IsRunning() const;
    int Steps() const; // since the process began
    void RestartCount();
    void Clear(); // no particles, no dots
    void Blacken(TDC& dc, const TRect& rect) const;

private:
    void DrawParticles(TDC& dc) const;
    void DrawHits(TDC& dc, int count) const;

    const TStream stream_;
    std::vector<TPoint> particles_;
    TStepCounter* counter_;
};
