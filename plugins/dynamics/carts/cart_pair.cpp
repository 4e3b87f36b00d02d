#include "plugins/dynamics/carts/cart_pair.h"

namespace
{

constexpr double leftmost = 2;
constexpr double rightmost = 388 - TCartPair::cartWidth;

// That of the centre of mass, which no hit changes:
//   V = (m₁v₁ + m₂v₂) / (m₁ + m₂)
double CommonVelocity(const TCartState& a, const TCartState& b)
{
    return (a.Momentum() + b.Momentum()) / (a.mass + b.mass);
}

} // namespace

void TCartPair::Restart()
{
    left.x = leftStart;
    right.x = rightStart;
    left.velocity = left.chosenVelocity;
    right.velocity = right.chosenVelocity;
    coupled_ = false;
}

bool TCartPair::Step()
{
    const double leftBefore = left.velocity;
    const double rightBefore = right.velocity;
    left.x += left.velocity;
    right.x = coupled_ ? left.x + cartWidth : right.x + right.velocity;

    if (kind == elastic && AreTouching() && left.velocity > right.velocity)
        Rebound();
    BounceOffWalls();
    if (kind == inelastic && !coupled_ && AreTouching())
        Couple();
    return left.velocity != leftBefore || right.velocity != rightBefore;
}

// Seen from the centre of mass each cart turns round:
//   v′ = 2V − v
void TCartPair::Rebound()
{
    const double common = CommonVelocity(left, right);
    left.velocity = 2 * common - left.velocity;
    right.velocity = 2 * common - right.velocity;
}

// v₁′ = v₂′ = V
void TCartPair::Couple()
{
    left.velocity = right.velocity = CommonVelocity(left, right);
    right.x = left.x + cartWidth;
    coupled_ = true;
}

// A coupled cart is taken along.
void TCartPair::BounceOffWalls()
{
    const auto bounce = [this](TCartState& cart, double x, TCartState& other, int toOther) {
        cart.x = x;
        cart.velocity = -cart.velocity;
        if (coupled_) {
            other.x = x + toOther;
            other.velocity = cart.velocity;
        }
    };
    if (left.x < leftmost)
        bounce(left, leftmost, right, cartWidth);
    if (right.x > rightmost)
        bounce(right, rightmost, left, -cartWidth);
}

double TCartPair::EnergyChange() const
{
    TCartPair start = *this;
    start.Restart();
    return left.Energy() + right.Energy() - start.left.Energy() - start.right.Energy();
}
