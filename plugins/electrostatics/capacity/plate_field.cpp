#include "plugins/electrostatics/capacity/plate_field.h"

#include "plugins/shared/electrostatics/coulomb.h"

#include <algorithm>
#include <numeric>

namespace
{

constexpr int threads = 250;

struct TAnchor {
    double place; // from 0 to 286 along the plate
    double density;
};

// clang-format off
constexpr TAnchor profile[] = {
    {0, 9.73616},   {1, 4.073},     {2, 3.25487},   {3, 2.77944},   {4, 2.46896},   {5, 2.24884},
    {6, 2.08353},   {10, 1.69067},  {20, 1.31409},  {30, 1.16975},  {40, 1.09819},  {50, 1.05867},
    {60, 1.03559},  {70, 1.02166},  {80, 1.01307},  {90, 1.00772},  {100, 1.00437}, {110, 1.00228},
    {120, 1.00101}, {130, 1.0003},  {140, 1.00001}, {142, 1},       {143, 1},       {144, 1},
    {150, 1.00009}, {160, 1.00054}, {170, 1.00146}, {180, 1.00303}, {190, 1.00558}, {200, 1.00966},
    {210, 1.01617}, {220, 1.02665}, {230, 1.04378}, {240, 1.07248}, {250, 1.12251}, {260, 1.21622},
    {270, 1.41948}, {280, 2.08969}, {281, 2.25577}, {282, 2.47688}, {283, 2.78873}, {284, 3.2662},
    {285, 4.08774}, {286, 9.77318}};
// clang-format on

// Near an edge the density falls as 1/√distance, so 1/density² is nearly straight between two anchors.
double DensityAt(double place)
{
    const TAnchor* const after = std::find_if(std::begin(profile) + 1, std::end(profile) - 1,
                                              [place](const TAnchor& a) { return a.place >= place; });
    const TAnchor* const before = after - 1;
    const double part = (place - before->place) / (after->place - before->place);
    return 1 / std::sqrt(std::lerp(std::pow(before->density, -2), std::pow(after->density, -2), part));
}

} // namespace

TPlateField::TPlateField(const TPlates& plates) : plates_(plates)
{
    for (int i = 0; i < threads; ++i)
        shares_.push_back(DensityAt(std::rbegin(profile)->place * i / (threads - 1)));
    const double whole = std::accumulate(shares_.begin(), shares_.end(), 0.0);
    for (double& share : shares_)
        share /= whole;
}

// Σ ± share · r / r², with r from the thread to the point
TVector TPlateField::SumOverThreads(const TVector& p) const
{
    const double spacing = (plates_.right - plates_.left) / (threads - 1);
    TVector sum;
    for (int i = 0; i < threads; ++i) {
        const double dx = p.x - (plates_.left + i * spacing);
        const TVector fromUpper{dx, p.y - plates_.upper};
        const TVector fromLower{dx, p.y - plates_.lower};
        sum += shares_[i] * (fromUpper / Dot(fromUpper, fromUpper) - fromLower / Dot(fromLower, fromLower));
    }
    return sum;
}

// A thread of linear density λ gives E = λ / 2πε₀r. With its edges and its outer face a plate of width w
// holds more than σw:
//   Σ λ = 1.4125 σ w
TVector TPlateField::FieldAt(const TVector& p, double density) const
{
    constexpr double surplus = 1.4125;
    return 2 * coulombConstant * surplus * density * (plates_.right - plates_.left) * SumOverThreads(p);
}

TVector TPlateField::DirectionAt(const TVector& p) const
{
    const TVector sum = SumOverThreads(p);
    return std::isfinite(sum.x) && std::isfinite(sum.y) ? sum.Direction() : TVector();
}
