#pragma once

// The de Broglie wave of an electron on a circle round a proton. Lengths are in radii r₁ of the first orbit.
struct TOrbitWave {
    double radius = 0;

    static TOrbitWave OfState(int n);

    double Wavelength() const;
    double Swing(double angle) const; // −1 to 1; the angle may count many turns
    bool IsClosed() const;            // a whole number of waves fits, or so nearly that the eye can't tell
};
