#pragma once

#include <cmath>

// For tests: m·x″ = −k(x − a·sin ωt) − b·x′, solved in small steps by the classical Runge–Kutta method.
struct TIntegratedMotion {
    double m, k, b;
    double x = 0;
    double a = 0, omega = 0;
    double v = 0, t = 0;

    void Advance(double seconds)
    {
        const int steps = static_cast<int>(std::ceil(seconds / 0.005));
        for (int i = 0; i < steps; ++i)
            Step(seconds / steps);
    }

private:
    double Acceleration(double time, double place, double speed) const
    {
        return (-k * (place - a * std::sin(omega * time)) - b * speed) / m;
    }
    void Step(double h)
    {
        const double a1 = Acceleration(t, x, v);
        const double v2 = v + h / 2 * a1;
        const double a2 = Acceleration(t + h / 2, x + h / 2 * v, v2);
        const double v3 = v + h / 2 * a2;
        const double a3 = Acceleration(t + h / 2, x + h / 2 * v2, v3);
        const double v4 = v + h * a3;
        const double a4 = Acceleration(t + h, x + h * v3, v4);
        x += h / 6 * (v + 2 * v2 + 2 * v3 + v4);
        v += h / 6 * (a1 + 2 * a2 + 2 * a3 + a4);
        t += h;
    }
};
