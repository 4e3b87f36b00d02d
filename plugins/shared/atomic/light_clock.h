#pragma once

// One period of a light clock, as an observer on the ground sees it: the way of a flash from the source to
// the mirror and back. Times are in microseconds. The clock moves evenly; at rest its γ is 1.
class TLightClock
{
public:
    explicit TLightClock(double properPeriod) : properPeriod_(properPeriod) {}

    void Prepare(double gamma, double stepsPerPeriod); // and rewind
    void Rewind() { steps_ = 0; }
    void Step() { ++steps_; }

    double Gamma() const { return gamma_; }
    double Beta() const; // v/c
    double ProperPeriod() const { return properPeriod_; }
    double GroundPeriod() const;

    bool HasStarted() const { return steps_ > 0; }
    bool IsOver() const { return Progress() == 1; }
    double Progress() const; // 0 at the flash, 1 when it is back
    double ProperTime() const { return Progress() * ProperPeriod(); }
    double GroundTime() const { return Progress() * GroundPeriod(); }

private:
    double properPeriod_;
    double gamma_ = 1;
    double stepsPerPeriod_ = 1;
    int steps_ = 0;
};

double BetaOfGamma(double gamma);
