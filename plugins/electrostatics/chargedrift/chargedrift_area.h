#pragma once

#include "gliv/core/object_window.h"
#include "plugins/electrostatics/chargedrift/parabolic_flight.h"

class TFlyingParticle;
class TSaveRestore;
class TThickArrow;

// With evSet the area tells that the particle has another height.
inline constexpr TEvent evStep = 4;     // place or velocity have changed
inline constexpr TEvent evEnded = 0x40; // bool: whether the flight is over

int HalfGap(); // from the middle line to a plate, in pixels

// The capacitor with its axes, and the particle that the clock moves through it. The origin is the entrance,
// on the middle line. The trace exists only as pixels.
class TChargedriftArea : public TBufWindow
{
public:
    explicit TChargedriftArea(TObjWindow* parent);
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override;

    const TParabolicFlight& Flight() const { return flight_; }

    void RfSetField(const TEvInfoBase* info); // all three: double
    void RfSetVx(const TEvInfoBase* info);
    void RfSetVy(const TEvInfoBase* info);

private:
    void AddCapacitor();
    void AddAxes();
    void AddArrows();
    TPoint Place() const;
    bool Advance();
    bool EndsFlight(const TPoint& place) const;
    void ShowStart();
    void ShowHalted();
    void UpdateArrows();

    TParabolicFlight flight_;
    long steps_ = 0;
    const double timeStep_;
    const double pixelsPerMetre_;
    const int plateLength_;
    const int halfGap_;
    const int xLimit_;

    TSaveRestore* background_; // with the trace, without particle and arrows
    TObj* holder_;             // carries these two
    TFlyingParticle* particle_;
    TThickArrow* arrowV_;
    TThickArrow* arrowVx_;
    TThickArrow* arrowVy_;
};
