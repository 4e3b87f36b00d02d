#include "artwork/waves/wave.h"

#include <cmath>
#include <numbers>

// A horn passes the listener. What he hears at the time t has left it at the time τ:
//   c (t − τ) = r = √(d² + v²τ²),   p = sin(2πfτ) / r
// Both count from the moment when the horn is nearest.
void MakeWaves()
{
    constexpr double frequency = 680; // Hz
    constexpr double c = 340;         // m/s
    constexpr double v = 20;
    constexpr double d = 12; // m
    constexpr double seconds = 6;

    TWave wave(seconds);
    wave.Add(0, seconds, [](double time) {
        const double t = time - seconds / 2;
        const double root = std::sqrt(c * c * v * v * t * t + (c * c - v * v) * d * d);
        const double sent = (c * c * t - root) / (c * c - v * v);
        const double phase = 2 * std::numbers::pi * frequency * sent;
        const double loudness = 0.6 * d / (c * (t - sent)) * std::fmin(1, (seconds / 2 - std::abs(t)) / 0.3);
        return loudness * (std::sin(phase) + 0.25 * std::sin(2 * phase));
    });
    wave.Save("pitchshift.wav");
}
