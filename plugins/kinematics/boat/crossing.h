#pragma once

#include "winlib/values/vector.h"

// A boat on its way over a river that flows equally fast everywhere. Metres and seconds; x points downstream,
// y from the near bank to the far one. The boat is a point and has its full speed from the start.
class TCrossing
{
public:
    enum TOutcome { underWay, landed, carriedOff };

    static constexpr double riverWidth = 100;
    static constexpr double upstreamEnd = -188; // of the stretch that is watched
    static constexpr double downstreamEnd = 187;
    static constexpr double secondsPerStep = 0.5;

    double boatSpeed = 3;    // v, through the water
    double currentSpeed = 3; // u
    double heading = 0;      // θ, from straight across towards downstream; only whole degrees count
    double startX = 0;

    void Restart() { steps_ = 0; }
    TOutcome Step();

    int Steps() const { return steps_; }
    TVector Direction() const;   // of the bow, of length 1
    TVector OwnVelocity() const; // through the water
    TVector Velocity() const;    // as seen from the banks
    TVector Position() const;
    TVector LandingPlace() const;

private:
    int steps_ = 0;
};
