#include "artwork/waves/wave.h"

#include "artwork/binary_file.h"

#include <algorithm>
#include <cmath>
#include <numbers>

static constexpr int rate = 22050; // samples per second

TWave::TWave(double seconds) : samples_(static_cast<size_t>(seconds * rate)) {}

void TWave::Add(double start, double seconds, const std::function<double(double)>& pressure)
{
    const auto first = static_cast<size_t>(start * rate);
    const size_t end = std::min(samples_.size(), static_cast<size_t>((start + seconds) * rate));
    for (size_t i = first; i < end; ++i)
        samples_[i] += pressure(static_cast<double>(i - first) / rate);
}

void TWave::Steady(double start, double seconds, double frequency, double loudness)
{
    constexpr double fade = 0.03; // seconds
    Add(start, seconds, [=](double t) {
        const double swell = std::min({1.0, t / fade, (seconds - t) / fade});
        return loudness * swell * std::sin(2 * std::numbers::pi * frequency * t);
    });
}

void TWave::Tone(double start, double seconds, double frequency, double loudness)
{
    const double turn = 2 * std::numbers::pi * frequency;
    Add(start, seconds, [=](double t) {
        const double sound = std::sin(turn * t) + 0.3 * std::sin(2 * turn * t) * std::exp(-3 * t) +
                             0.15 * std::sin(3 * turn * t) * std::exp(-6 * t);
        const double attack = std::min(1.0, t / 0.005);
        return loudness * attack * std::exp(-4 * t / seconds) * sound;
    });
}

void TWave::Save(const std::string& name) const
{
    constexpr double fade = 0.01 * rate;
    TBinaryFile data;
    for (size_t i = 0; i < samples_.size(); ++i) {
        const double toEnd = static_cast<double>(std::min(i, samples_.size() - 1 - i));
        const double sample = std::clamp(samples_[i] * std::min(1.0, toEnd / fade), -1.0, 1.0);
        data.Word(static_cast<std::uint32_t>(std::lround(sample * 32767)));
    }
    const auto size = static_cast<std::uint32_t>(data.Made().size());
    TBinaryFile file;
    file.Add("RIFF").Double(36 + size).Add("WAVEfmt ").Double(16);
    file.Word(1).Word(1).Double(rate).Double(2 * rate).Word(2).Word(16);
    file.Add("data").Double(size).Add(data.Made());
    SaveFile(name, file.Made());
}
