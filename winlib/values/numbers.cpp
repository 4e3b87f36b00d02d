#include "winlib/values/numbers.h"

#include <cmath>
#include <limits>
#include <random>

namespace
{

int CutToInt(double whole)
{
    using TLimits = std::numeric_limits<int>;
    if (std::isnan(whole))
        return 0;
    if (whole <= TLimits::min())
        return TLimits::min();
    if (whole >= TLimits::max())
        return TLimits::max();
    return static_cast<int>(whole);
}

std::mt19937& Generator()
{
    static std::mt19937 generator;
    return generator;
}

} // namespace

int RoundInt(double value)
{
    return CutToInt(std::floor(value + 0.5));
}

int TruncInt(double value)
{
    return CutToInt(value);
}

int Rand()
{
    return static_cast<int>(Generator()() >> 17);
}

void SeedRand(unsigned seed)
{
    Generator().seed(seed);
}
