#include "plugins/wave_optics/lightfilter/polaroid_pair.h"

#include "winlib/values/angles.h"

#include <cmath>

double TPolaroidPair::Difference() const
{
    const double difference = std::remainder(analyser - polariser, fullTurn);
    return difference < 0 ? difference + fullTurn : difference;
}

// The analyser lets through the part of the field along its axis:
//   E = E₁ |cos Δφ|
double TPolaroidPair::AnalyserAmplitude() const
{
    return std::abs(std::cos(Difference()));
}

// The polariser takes half of the natural light, the rest follows Malus's law:
//   I = (I₀/2) cos²Δφ
double TransmittedIntensity(double difference)
{
    return 0.5 * std::pow(std::cos(difference), 2);
}
