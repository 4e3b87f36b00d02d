#pragma once

#include <cmath>

// Kepler's telescope, focused on infinity: two thin converging lenses with a common focus. Lengths are in
// millimetres, heights count upwards, and angles in radians counter-clockwise from the axis.
struct TTelescope {
    double objectiveFocus = 150; // F₁
    double eyepieceFocus = 30;   // F₂
    double inAngle = 0.05;       // φ, of the parallel beam that enters

    double Length() const { return objectiveFocus + eyepieceFocus; }

    //   Γ = −F₁/F₂      tan ψ = Γ tan φ
    double Magnification() const { return -objectiveFocus / eyepieceFocus; }
    double OutAngle() const { return std::atan(Magnification() * std::tan(inAngle)); }

    // All rays cross in the common focal plane, at the height F₁ tan φ.
    double HeightAtEyepiece(double atObjective) const
    {
        const double crossing = objectiveFocus * std::tan(inAngle);
        return atObjective + (crossing - atObjective) * Length() / objectiveFocus;
    }
};
