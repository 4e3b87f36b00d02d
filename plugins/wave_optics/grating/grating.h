#pragma once

// A grating of very many slits, a lens, and a screen in its focal plane, on which one maximum is chosen.
// Places on the screen are in centimetres, upwards from the axis. Angles are small: sin θ stands for tan θ.
class TGrating
{
public:
    // Of the grating, in 10⁻³ cm
    static constexpr double slitWidth = 0.5;
    static constexpr double minPeriod = 1, maxPeriod = 3;

    double Period() const { return period_; }
    void SetPeriod(double period);

    // Only orders up to the first zero of the envelope can be chosen: the first one takes the place of
    // others.
    int Order() const { return order_; }
    void ChooseNearest(double place);

    double MaximumAt(int order) const;
    double Envelope(double place) const; // what one slit sends there, relative to the middle

    int wavelength = 450; // nm

private:
    void Choose(int order);

    double period_ = 2;
    int order_ = 1;
};
