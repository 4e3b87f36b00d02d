#pragma once

// An eye looks at a point on its axis, with or without glasses. The eye is one thin lens in air, 2 cm before
// the retina, and the glasses touch it. Lengths are in centimetres, powers in dioptres.
struct TSight {
    enum TEyeType { myopic, normalEye, hyperopic };
    enum TAccommodation { forReading, forDistance, automatic };

    static constexpr double retina = 2;
    static constexpr double farDistance = 10000; // stands for infinity

    TEyeType eyeType = myopic;
    TAccommodation accommodation = forReading;
    bool hasGlasses = true;
    double glassesPower = 2;
    bool isAtInfinity = false;
    double nearDistance = 50; // of the source, unless it is at infinity

    double Distance() const { return isAtInfinity ? farDistance : nearDistance; }
    double Divergence() const; // of the light that reaches the eye, in dioptres
    double EyePower() const;
    double ImageDistance() const;
    bool IsFocused() const;
};
