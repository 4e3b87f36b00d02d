#pragma once

// A point source at x = 0 and two thin lenses on one axis to its right. Rays are paraxial, lengths in
// millimetres, powers in dioptres.
class TLensPair
{
public:
    static constexpr double minGap = 20;

    double power1 = 20;
    double power2 = 20;

    double X1() const { return x1_; }
    double X2() const { return x2_; }
    void MoveFirst(double x); // each pushes the other one ahead of it
    void MoveSecond(double x);

    // Of each lens: the distances of its object and its image, negative for virtual ones, and Γ = −f/d. Any
    // but d1 may be infinite.
    struct TValues {
        double d1, d2, f1, f2;
        double gamma1, gamma2, gamma;
    };
    TValues Values() const;

    // Where the picture puts the images: what is infinitely far lies at `farPlace`.
    static constexpr double farPlace = 10000;
    double FirstImage() const; // exactly X2() when it lies on the second lens
    double FinalImage() const;

private:
    double x1_ = 70;
    double x2_ = 150;
};
