#include "plugins/waves/beats/two_tones.h"

#include <algorithm>
#include <cmath>
#include <numbers>

// f = |f₁ − f₂|
int TSimData::BeatFrequency() const
{
    return std::abs(tones[0].frequency - tones[1].frequency);
}

// y = A sin 2πf(t − n), with the sample t and the step n in seconds. Whole turns are taken off exactly.
int TSimData::Sample(int wave, int index) const
{
    const TTone& tone = running_[wave];
    const auto phase = static_cast<double>(tone.frequency * (index - stepCount_) % samplesPerSecond);
    return static_cast<int>(-tone.amplitude * std::sin(2 * std::numbers::pi * phase / samplesPerSecond));
}

// A cycle of a wave is three periods, cut to whole samples.
bool TSimData::IsCycleCompleted() const
{
    return std::ranges::all_of(running_, [this](const TTone& tone) {
        return stepCount_ % (3 * samplesPerSecond / tone.frequency) == 0;
    });
}
