#include "artwork/waves/wave.h"

// A short chord that falls
void MakeWaves()
{
    TWave ding(1.3);
    ding.Tone(0.0, 1.0, 1046.5, 0.3);
    ding.Tone(0.14, 1.1, 783.99, 0.3);
    ding.Tone(0.28, 1.0, 523.25, 0.32);
    ding.Save("ding.wav");
}
