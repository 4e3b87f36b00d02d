#include "plugins/dynamics/impactlab/ball_collision.h"

namespace
{

constexpr double reach = 2 * TBallCollision::radius; // between the centres of balls that touch

bool IsObserved(const TVector& p)
{
    return p.x >= 0 && p.x <= 15 && std::abs(p.y) <= 4;
}

// A ball that stops must not creep on with a rounding error, which would even have a direction.
TVector WithoutNoise(const TVector& velocity)
{
    const auto clean = [](double value) { return std::abs(value) < 1e-9 ? 0 : value; };
    return {clean(velocity.x), clean(velocity.y)};
}

} // namespace

void TBallCollision::Choose(const TSetup& setup)
{
    setup_ = setup;
    Restart();
}

void TBallCollision::Restart()
{
    red_ = {{0, setup_.impactParameter}, {setup_.speed, 0}, setup_.redMass};
    blue_ = {blueAtContact, {0, 0}, setup_.blueMass};
    collided_ = false;
}

// Passing the place of contact counts, not overlapping: a grazing ball may jump the other within one step.
bool TBallCollision::Step(double seconds)
{
    red_.position += seconds * red_.velocity;
    blue_.position += seconds * blue_.velocity;
    const bool isAimed = std::abs(setup_.impactParameter) < reach;
    if (collided_ || !isAimed || red_.position.x <= RedAtContact().x)
        return false;
    Impact();
    return true;
}

TVector TBallCollision::RedAtContact() const
{
    const double d = setup_.impactParameter;
    return {blueAtContact.x - std::sqrt(reach * reach - d * d), d};
}

// The blow acts along the line of centres n, and keeps momentum and energy:
//   v₂ = 2 m₁ / (m₁ + m₂) · (u·n) n
//   v₁ = u − m₂ / m₁ · v₂
// For the time by which the red ball has overshot the contact, both already fly on their new ways.
void TBallCollision::Impact()
{
    const TVector contact = RedAtContact();
    const double overshoot = (red_.position.x - contact.x) / red_.velocity.x;
    const TVector n = (blueAtContact - contact) / reach;
    const double massRatio = blue_.mass / red_.mass;

    blue_.velocity = WithoutNoise(2 / (1 + massRatio) * Dot(red_.velocity, n) * n);
    red_.velocity = WithoutNoise(red_.velocity - massRatio * blue_.velocity);
    red_.position = contact + overshoot * red_.velocity;
    blue_.position = blueAtContact + overshoot * blue_.velocity;
    collided_ = true;
}

bool TBallCollision::IsOver() const
{
    return !IsObserved(red_.position) || !IsObserved(blue_.position);
}
