#pragma once

#include "winlib/values/geometry.h"

#include <array>
#include <optional>

// A hydrogen atom whose electron circles on one of six orbits, and the photon of its last transition, which
// flies from left to right. Places are pixels from the nucleus, y points down; time counts in steps. Radii
// and speeds are not to scale. Levels count from 0.
class TPlanetaryAtom
{
public:
    static constexpr int levelCount = 6;

    struct TOrbit {
        int radius;
        double angularSpeed; // counter-clockwise
    };
    using TOrbits = std::array<TOrbit, levelCount>;

    // Photons come from the field's left edge and end at its right one.
    TPlanetaryAtom(const TOrbits& orbits, const TRect& field, int photonLength);

    void Clear();
    void EndTransition(); // at once
    // Downwards the electron jumps now, upwards when the photon has reached it.
    void BeginTransition(int level);
    void Step();

    const TOrbits& Orbits() const { return orbits_; }
    int Level() const { return level_; }
    TPoint Electron() const { return ElectronAfter(0); }
    const std::optional<TPoint>& Photon() const { return photon_; } // its head

    // The lines of the spectrum stand series after series, each from its shortest wave on.
    static int LineOf(int oneLevel, int otherLevel);

private:
    TPoint ElectronAfter(int steps) const;
    double MeetingTime() const;

    TOrbits orbits_;
    TRect field_;
    int photonLength_;
    double angle_ = 0;
    int level_ = 0;
    int target_ = 0; // above the level while a photon is coming
    std::optional<TPoint> photon_;
    int stepsToMeeting_ = 0;
};
