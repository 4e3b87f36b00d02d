#include "plugins/dynamics/pipeflow/pipe.h"

#include <algorithm>
#include <cmath>

// The flow rate Q is the same everywhere, and so is the total head H:
//   v = 4Q / (π d²)
//   h = H − v² / 2g = H − K / d⁴,      K = 8Q² / (π² g)
double ColumnHeight(double diameter)
{
    constexpr double totalHead = 140;
    constexpr double k = 97'200'000;
    return totalHead - k / std::pow(diameter, 4);
}

void TPipe::SetDiameter(int section, double diameter)
{
    diameters_[section] =
        diameter > narrowest ? static_cast<int>(std::min<double>(diameter, widest)) : narrowest;
}

int TPipe::Height(int section) const
{
    return static_cast<int>(ColumnHeight(diameters_[section]));
}

double TPipe::DiameterAt(double x) const
{
    const int next = x < StartOf(1) ? 1 : 2;
    const double inCone = std::clamp((x - StartOf(next) + coneLength) / coneLength, 0.0, 1.0);
    return std::lerp(diameters_[next - 1], diameters_[next], inCone);
}
