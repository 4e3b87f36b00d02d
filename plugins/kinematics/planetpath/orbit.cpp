#include "plugins/kinematics/planetpath/orbit.h"

#include "winlib/values/angles.h"

namespace
{

constexpr double largestSemiAxis = 8e9;

// Solves M = E − e sin E by halving; |e| < 1.
double EccentricAnomaly(double meanAnomaly, double e)
{
    double low = meanAnomaly - 1;
    double high = meanAnomaly + 1;
    for (int i = 0; i < 32; ++i) {
        const double middle = (low + high) / 2;
        (middle - e * std::sin(middle) > meanAnomaly ? high : low) = middle;
    }
    return (low + high) / 2;
}

} // namespace

// V² = GM (2/R − 1/a)      from the energy
// e = |V² R / GM − 1|
// b = a √(1 − e²)
// T = π a b / (R V / 2)    the ellipse's area over what the radius sweeps in a second
TOrbit::TOrbit(double distance, double speed) : distance_(distance), speed_(speed)
{
    const double inverseA = 2 / distance - speed * speed / earthGM;
    if (inverseA <= 1 / largestSemiAxis)
        return;
    a_ = 1 / inverseA;
    e_ = std::abs(speed * speed * distance / earthGM - 1);
    b_ = a_ * std::sqrt(1 - e_ * e_);
    period_ = fullTurn * a_ * b_ / (distance * speed);
}

// The far end of the major axis lies at x = 2a − R.
bool TOrbit::IsPossible() const
{
    return IsClosed() && 2 * a_ - distance_ >= earthRadius;
}

// x = a (e − cos E),  y = b sin E,  M = 2π t / T
// Both anomalies count from the start. When that is the apogee, e enters with a minus.
TVector TOrbit::PositionAt(double seconds) const
{
    if (!IsClosed())
        return Start();
    const double e = distance_ < a_ ? e_ : -e_;
    const double anomaly = EccentricAnomaly(fullTurn * std::fmod(seconds / period_, 1), e);
    return {a_ * (e - std::cos(anomaly)), b_ * std::sin(anomaly)};
}
