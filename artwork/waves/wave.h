#pragma once

#include <functional>
#include <string>
#include <vector>

// A sound in the making: one channel, silent at first.
//
//     void MakeWaves()
//     {
//         TWave chime(1.5);
//         chime.Tone(0.0, 1.5, 523.25, 0.4);
//         chime.Tone(0.2, 1.3, 659.25, 0.3);
//         chime.Save("chime.wav");
//     }
class TWave
{
public:
    explicit TWave(double seconds);

    // Adds what `pressure` answers, −1 to 1, for the seconds since `start`.
    void Add(double start, double seconds, const std::function<double(double)>& pressure);
    // A pure tone that begins and ends softly.
    void Steady(double start, double seconds, double frequency, double loudness);
    // A struck tone with two overtones that fades away.
    void Tone(double start, double seconds, double frequency, double loudness);

    // To the current directory. Louder places are cut at the full scale; both ends fade, so that nothing
    // clicks.
    void Save(const std::string& name) const;

private:
    std::vector<double> samples_;
};

// Each module's sound code defines this.
void MakeWaves();
