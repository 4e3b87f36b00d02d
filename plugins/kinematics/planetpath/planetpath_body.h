#pragma once

#include "gliv/core/save_restore.h"
#include "plugins/kinematics/planetpath/orbit.h"

inline constexpr TEvent evBodyState = 0x10; // a satellite has another orbit

// The field's scales, and the limits of the choice
inline constexpr double metresPerPixel = 256e3;
inline constexpr double speedPerPixel = 200; // m/s
inline constexpr double maxDistance = 2e7;
inline constexpr double minSpeed = 3000;
inline constexpr double maxSpeed = 11000;

TPoint ToPixels(const TVector& place); // from the Earth's centre
TPoint SpeedArrow(double speed);

// A satellite: a disc that saves what it covers and, before the start, the arrows of its radius and velocity.
class TPlanetpathBody : public TSaveRestore
{
public:
    TPlanetpathBody(TObj* field, int id, TColor color, const TOrbit& orbit);
    void Show(TDC& dc) const override;
    void DrawOrbit(TDC& dc) const; // in the field's coordinates; only one that it can fly

    const TOrbit& Orbit() const { return orbit_; }
    bool CanFly() const; // its orbit, under the chosen law

    // Neither of them draws.
    void SetOrbit(const TOrbit& orbit);
    void MoveTo(double seconds) { refPoint = ToPixels(orbit_.PositionAt(seconds)); }

private:
    TOrbit orbit_;
    TColor color_;
};
