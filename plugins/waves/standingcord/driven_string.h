#pragma once

double FundamentalFrequency(double gramsPerMetre, double tension);

// A string between a vibrator and a reel, in its steady state: a wave from the vibrator and its reflection.
// Hertz, metres and newtons. Time is slowed down and counts in steps; the height of a resonance is cut, in
// place of damping.
class TDrivenString
{
public:
    static constexpr double length = 1;
    static constexpr double firstMass = 30; // g/m
    static constexpr double firstTension = 3;
    static constexpr double firstFrequency = 5;
    static constexpr double minFrequency = 1;
    static constexpr double maxFrequency = 12;

    void SetFundamental(double hertz) { fundamental_ = hertz; }
    void SetFrequency(double hertz) { frequency_ = hertz; }

    // True when the vibrator has completed a period since it last answered so.
    bool GoTo(int step);

    // From −1 to 1; `place` goes from 0 at the vibrator to 1 at the reel.
    double Displacement(double place) const;

private:
    double fundamental_ = FundamentalFrequency(firstMass, firstTension);
    double frequency_ = firstFrequency;
    double phase_ = 0;          // ωt
    double lastCompletion_ = 0; // a whole number of turns
};
