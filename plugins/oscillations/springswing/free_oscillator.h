#pragma once

#include "plugins/shared/oscillations/linear_oscillator.h"

// An oscillator without a drive: a body on a spring, or a pendulum. The pendulum has a bob of 1 kg and swings
// as at small angles; its displacement counts along the arc. Angles are in radians.
class TFreeOscillator : public TLinearOscillator
{
public:
    static TFreeOscillator Body();
    static TFreeOscillator Pendulum();

    int PercentOf(double energy) const; // of the most that the controls can give

    // For the pendulum only
    void Hang(double length, double startAngle);
    double Length() const { return length_; }
    double StartAngle() const { return start / length_; }
    double Angle() const { return State().displacement / length_; }
    double TensionInWeights() const;

private:
    double length_ = 0;
    double fullEnergy_ = 0;
};
