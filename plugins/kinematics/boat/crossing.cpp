#include "plugins/kinematics/boat/crossing.h"

#include "winlib/values/angles.h"

TCrossing::TOutcome TCrossing::Step()
{
    ++steps_;
    const bool isAcross = Position().y >= riverWidth;
    const double x = isAcross ? LandingPlace().x : Position().x;
    if (x <= upstreamEnd || x >= downstreamEnd)
        return carriedOff;
    return isAcross ? landed : underWay;
}

TVector TCrossing::Direction() const
{
    const double angle = std::trunc(heading) * degree;
    return {std::sin(angle), std::cos(angle)};
}

TVector TCrossing::OwnVelocity() const
{
    return boatSpeed * Direction();
}

// V = v + u = (v sin θ + u, v cos θ)
TVector TCrossing::Velocity() const
{
    return OwnVelocity() + TVector{currentSpeed, 0};
}

// r = r₀ + V t
TVector TCrossing::Position() const
{
    return TVector{startX, 0} + Velocity() * (steps_ * secondsPerStep);
}

// x = x₀ + L V_x / V_y
TVector TCrossing::LandingPlace() const
{
    const TVector velocity = Velocity();
    return {startX + riverWidth * velocity.x / velocity.y, riverWidth};
}
