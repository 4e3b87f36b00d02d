#pragma once

#include <array>

struct TTone {
    int amplitude; // pixels; a negative one has the opposite phase
    int frequency; // hertz
};

// Two sine waves that run to the right by one sample a step, and their sum. The waves are numbered 0 and 1.
class TSimData
{
public:
    static constexpr int waveCount = 2;
    static constexpr int samplesPerSecond = 48000;

    TSimData(const TTone& first, const TTone& second) : tones{first, second}, running_(tones) {}

    // As they are being chosen; the running waves take them over with Recalculate.
    std::array<TTone, waveCount> tones;
    void Recalculate() { running_ = tones; }
    int BeatFrequency() const;

    void Advance() { ++stepCount_; }
    int Sample(int wave, int index) const; // counts downwards, as pixels do
    int Sum(int index) const { return Sample(0, index) + Sample(1, index); }
    bool IsCycleCompleted() const;

private:
    std::array<TTone, waveCount> running_;
    long long stepCount_ = 0;
};

inline double Kilohertz(int hertz)
{
    return hertz / 1000.0;
}
