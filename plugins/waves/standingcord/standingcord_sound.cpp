#include "artwork/waves/wave.h"

#include <cmath>
#include <numbers>

// The first four harmonics of a string, one after the other; then the plucked string, in which they sound
// together and the higher ones die first.
void MakeWaves()
{
    constexpr double fundamental = 220; // Hz
    constexpr int harmonics = 4;
    constexpr double alone = 0.8; // seconds
    constexpr double together = 2.4;

    TWave wave(harmonics * alone + together);
    for (int n = 1; n <= harmonics; ++n) {
        wave.Steady((n - 1) * alone, alone - 0.1, n * fundamental, 0.45);
        wave.Add(harmonics * alone, together, [n](double t) {
            const double loudness = 0.5 / n * std::fmin(1, t / 0.005) * std::exp(-(1.2 + 0.3 * n) * t);
            return loudness * std::sin(2 * std::numbers::pi * n * fundamental * t);
        });
    }
    wave.Save("standingcord.wav");
}
