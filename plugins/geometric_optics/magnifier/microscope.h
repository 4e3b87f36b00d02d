#pragma once

// Two thin lenses at the ends of a tube, which always stands where the final image lies at the distance of
// best vision. Rays are paraxial. Lengths are in millimetres and places count from the object; magnifications
// are positive, although both images are upside down.
struct TMicroscope {
    static constexpr double tube = 160;
    static constexpr double bestVision = 250;

    double objectiveFocus = 40; // F₁
    double eyepieceFocus = 40;  // F₂

    // The intermediate image lies a before the eyepiece, and f behind the objective:
    //   1/a − 1/250 = 1/F₂      f = 160 − a
    double ToEyepiece() const { return 1 / (1 / eyepieceFocus + 1 / bestVision); }
    double FromObjective() const { return tube - ToEyepiece(); }

    //   1/d + 1/f = 1/F₁
    double ObjectiveX() const { return 1 / (1 / objectiveFocus - 1 / FromObjective()); }
    double EyepieceX() const { return ObjectiveX() + tube; }

    //   Γ = (f/d) · (250/a)
    double ObjectiveMagnification() const { return FromObjective() / ObjectiveX(); }
    double Magnification() const { return ObjectiveMagnification() * bestVision / ToEyepiece(); }
};
