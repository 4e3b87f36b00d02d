#pragma once

// Metres per second and kilograms; to the right is positive. Places are pixels along the track, of which
// 1 m/s covers one in a step.
struct TCartState {
    double x; // of the left buffer
    double velocity;
    double mass;
    double chosenVelocity; // with which every run starts

    double Momentum() const { return mass * velocity; }
    double Energy() const { return mass * velocity * velocity / 2; }
    void Choose(double v) { velocity = chosenVelocity = v; }
};

// Two carts between two walls, without friction. Hits take no time; the walls are elastic and don't move, so
// they keep the energy but change the total momentum.
class TCartPair
{
public:
    enum TKind { elastic, inelastic };
    static constexpr int cartWidth = 79;

    void Restart();
    bool Step(); // true when a velocity has changed

    bool AreCoupled() const { return coupled_; }
    double EnergyChange() const; // since the start, in joules

    TKind kind = elastic;
    TCartState left{leftStart, 1, 3, 1};
    TCartState right{rightStart, -1, 4, -1};

private:
    static constexpr double leftStart = 30;
    static constexpr double rightStart = 300;

    bool AreTouching() const { return right.x - cartWidth < left.x; }
    void Rebound();
    void Couple();
    void BounceOffWalls();

    bool coupled_ = false;
};
