#pragma once

#include <array>

// The height of the liquid in a pressure tube, above the axis of a round pipe of this diameter. Millimetres.
double ColumnHeight(double diameter);

// A horizontal pipe of three straight sections with cones between them, through which an ideal liquid flows.
// Millimetres. The flow rate and the total pressure stay the same, whatever the diameters are.
class TPipe
{
public:
    static constexpr int sections = 3;
    static constexpr int sectionLength = 110;
    static constexpr int coneLength = 30;
    static constexpr int narrowest = 30;
    static constexpr int widest = 100;

    static constexpr int StartOf(int section) { return section * (sectionLength + coneLength); }

    void SetDiameter(int section, double diameter); // the whole millimetres count
    int Diameter(int section) const { return diameters_[section]; }
    int Height(int section) const;     // of its column, in whole millimetres
    double DiameterAt(double x) const; // beyond the ends the pipe goes on

private:
    std::array<int, sections> diameters_{widest, widest, widest};
};
