#pragma once

#include <vector>

// A plane wave, an obstacle, and a screen 10 m behind it. Lengths are in millimetres. The ball is a flat
// disc, slit and needle are endless.
struct TDiffraction {
    enum TObstacle { ball, hole, slit, needle };

    static constexpr double minRadius = 1, maxRadius = 4.3;
    static constexpr double minWidth = 2, maxWidth = 7;

    TObstacle obstacle = ball;
    int wavelength = 600; // nm
    double radius = 2.3;  // of ball and hole
    double width = 2.3;   // of slit and needle

    bool IsRound() const { return obstacle == ball || obstacle == hole; }
    double HalfSize() const { return IsRound() ? radius : width / 2; }
    double FirstZoneRadius() const;
    double ZoneCount() const; // the Fresnel zones within the obstacle's edge
};

// The light on the screen, up to 10 mm from its middle. Ball and hole count whole fifths of zones.
class TDiffractionProfile
{
public:
    explicit TDiffractionProfile(const TDiffraction& experiment);
    double Intensity(double fromMiddle) const; // relative to the brightest place

private:
    void ComputeRound(const TDiffraction& experiment);
    void ComputeStraight(const TDiffraction& experiment);

    std::vector<double> samples_;
    double spacing_ = 0;
};
