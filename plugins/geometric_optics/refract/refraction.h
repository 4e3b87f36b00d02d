#pragma once

#include <optional>

// A ray meets the flat boundary between air above and a denser medium below. Angles are whole degrees. That
// of the falling ray counts from the upward normal and that of the refracted one from the downward normal, so
// both exceed 90° when the light comes from below. The brightness of the rays is left out.
struct TRefraction {
    int incidence; // α, 0 to 180
    double index;  // n of the lower medium, at least 1

    bool IsFromBelow() const { return incidence > 90; }
    bool HasBoundary() const { return index > 1; } // else nothing is reflected
    int LimitAngle() const;                        // α₀
    std::optional<int> RefractionAngle() const;    // β; none when the reflection is total
};
