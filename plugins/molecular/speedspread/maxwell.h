#pragma once

// How the speeds of helium's molecules are spread, and an interval of them that is looked at. Kelvins and
// m/s. It is the law of a gas in space; the molecules that are drawn move in a plane.
struct TMaxwellGas {
    static constexpr int moleculeCount = 150;
    static constexpr int intervalWidth = 200;

    double RmsSpeed() const;
    double ProbableSpeed() const;
    double Density(double speed) const; // the share of molecules per m/s
    int ExpectedCount() const;          // in the interval, rounded up

    double temperature = 0;
    double chosenSpeed = 0; // the middle of the interval
};
