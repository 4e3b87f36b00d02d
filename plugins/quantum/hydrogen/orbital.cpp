#include "plugins/quantum/hydrogen/orbital.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace
{

// R(r) = exp(−r/n) rˡ (c₀ + c₁r + c₂r² + c₃r³)
constexpr struct {
    double c[4];
    int reach[2]; // by the kind of density
} radialFunctions[] = {
    {{1}, {2, 5}},                    // 1s
    {{1, -1. / 2}, {2, 20}},          // 2s
    {{1}, {10, 20}},                  // 2p
    {{1, -2. / 3, 2. / 27}, {2, 30}}, // 3s
    {{1, -1. / 6}, {20, 30}},         // 3p
    {{1}, {20, 30}},                  // 3d
    {{24, -18, 3, -1. / 8}, {2, 40}}, // 4s
    {{20, -5, 1. / 4}, {30, 40}},     // 4p
    {{6, -1. / 2}, {30, 40}},         // 4d
    {{1}, {30, 40}},                  // 4f
};

// Y(θ) = sin^|m| θ (c₀ + c₁ cos θ + c₂ cos² θ + c₃ cos³ θ)
constexpr double angularFunctions[][4] = {
    {1},           // l = 0, |m| = 0
    {0, 1},        // l = 1, |m| = 0
    {1},           // l = 1, |m| = 1
    {1, 0, -3},    // l = 2, |m| = 0
    {0, 1},        // l = 2, |m| = 1
    {1},           // l = 2, |m| = 2
    {0, 3, 0, -5}, // l = 3, |m| = 0
    {-1, 0, 5},    // l = 3, |m| = 1
    {0, 1},        // l = 3, |m| = 2
    {1},           // l = 3, |m| = 3
};

double Polynomial(const double (&c)[4], double x)
{
    return c[0] + x * (c[1] + x * (c[2] + x * c[3]));
}

template <class F>
double GreatestSample(F function, double end)
{
    constexpr int samples = 40;
    double greatest = 0;
    for (int i = 0; i < samples; ++i)
        greatest = std::max(greatest, function(end * i / samples));
    return greatest;
}

} // namespace

TOrbital::TOrbital(int n, int l, int m)
    : n_(std::clamp(n, 1, 4)), l_(std::clamp(l, 0, n_ - 1)), absM_(std::abs(std::clamp(m, -l_, l_)))
{
}

double TOrbital::Radial(double r) const
{
    return std::exp(-r / n_) * std::pow(r, l_) * Polynomial(radialFunctions[RadialIndex()].c, r);
}

double TOrbital::Angular(double theta) const
{
    return std::pow(std::sin(theta), absM_) * Polynomial(angularFunctions[AngularIndex()], std::cos(theta));
}

TOrbitalDensity::TOrbitalDensity(const TOrbital& orbital, TKind kind) : orbital_(orbital), kind_(kind)
{
    greatestRadial_ = GreatestSample([this](double r) { return Radial(r); }, Reach());
    greatestAngular_ = GreatestSample([this](double theta) { return Angular(theta); }, std::numbers::pi);
}

int TOrbitalDensity::Reach() const
{
    return radialFunctions[orbital_.RadialIndex()].reach[kind_];
}

double TOrbitalDensity::Radial(double r) const
{
    const double amplitude = orbital_.Radial(r) * (kind_ == inShell ? r : 1);
    return amplitude * amplitude / greatestRadial_;
}

double TOrbitalDensity::Angular(double theta) const
{
    const double amplitude = orbital_.Angular(theta);
    return amplitude * amplitude / greatestAngular_;
}
