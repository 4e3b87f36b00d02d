#pragma once

#include "winlib/values/vector.h"

// The orbit of a satellite that starts to the left of the Earth, upwards and at right angles to its radius.
// Metres and seconds; the origin is the Earth's centre, x points right, y up. Nothing but the Earth attracts,
// and there is no air.
class TOrbit
{
public:
    static constexpr double earthGM = 3.98705736e14; // m³/s²
    static constexpr double earthRadius = 6.4e6;

    TOrbit(double distance, double speed);

    double Distance() const { return distance_; } // R and V, at the start
    double Speed() const { return speed_; }

    bool IsClosed() const { return a_ > 0; } // one that reaches far beyond the Moon counts as an escape
    bool IsPossible() const;                 // closed, and clear of the Earth

    // All 0 unless it is closed
    double MajorSemiAxis() const { return a_; }
    double MinorSemiAxis() const { return b_; }
    double Eccentricity() const { return e_; }
    double Period() const { return period_; }

    TVector Start() const { return {-distance_, 0}; }
    TVector PositionAt(double seconds) const; // the start, unless it is closed

private:
    double distance_;
    double speed_;
    double a_ = 0;
    double b_ = 0;
    double e_ = 0;
    double period_ = 0;
};
