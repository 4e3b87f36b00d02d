#include "plugins/geometric_optics/doubleoptic/lens_pair.h"

#include <algorithm>
#include <cmath>
#include <limits>

constexpr double millimetres = 1000; // in a metre
constexpr double roundingError = 1e-9;

void TLensPair::MoveFirst(double x)
{
    x1_ = x;
    x2_ = std::max(x2_, x + minGap);
}

void TLensPair::MoveSecond(double x)
{
    x2_ = x;
    x1_ = std::min(x1_, x - minGap);
}

static double PerSlope(double value, double slope)
{
    const bool isParallel = std::abs(slope) < roundingError;
    return isParallel ? std::numeric_limits<double>::infinity() : value / slope;
}

// Follows a ray that leaves the source with the slope 1, so that no infinite distance enters the calculation:
//   u = 1 − x₁P₁             its slope between the lenses, P in 1/mm
//   y = x₁ + (x₂ − x₁)u      its height at the second lens
//   w = u − yP₂              its slope behind it
TLensPair::TValues TLensPair::Values() const
{
    const double u = 1 - x1_ * power1 / millimetres;
    const double y = x1_ + (x2_ - x1_) * u;
    const double w = u - y * power2 / millimetres;
    return {.d1 = x1_,
            .d2 = PerSlope(y, u),
            .f1 = PerSlope(-x1_, u),
            .f2 = PerSlope(-y, w),
            .gamma1 = PerSlope(1, u),
            .gamma2 = PerSlope(u, w),
            .gamma = PerSlope(1, w)};
}

//   1/f₁ = P₁ − 1/d₁
double TLensPair::FirstImage() const
{
    const double vergence = power1 - millimetres / x1_;
    const double image = vergence == 0 ? farPlace : x1_ + millimetres / vergence;
    return std::abs(image - x2_) < roundingError ? x2_ : image;
}

//   f₂ = d₂ / (d₂P₂ − 1)
double TLensPair::FinalImage() const
{
    const double d2 = x2_ - FirstImage();
    const double divisor = d2 * power2 / millimetres - 1;
    return std::abs(divisor) < roundingError ? farPlace : std::clamp(x2_ + d2 / divisor, -farPlace, farPlace);
}
