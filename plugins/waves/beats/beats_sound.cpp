#include "artwork/waves/wave.h"

// Two tuning forks, each alone and then together: three beats a second.
void MakeWaves()
{
    constexpr double frequencies[] = {440, 443};
    constexpr double alone = 1; // seconds
    constexpr double together = 4;
    constexpr double loudness = 0.35;

    TWave wave(2 * alone + together);
    for (const int fork : {0, 1}) {
        wave.Steady(fork * alone, alone - 0.15, frequencies[fork], loudness);
        wave.Steady(2 * alone, together, frequencies[fork], loudness);
    }
    wave.Save("beats.wav");
}
