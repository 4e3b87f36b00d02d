#include "plugins/testing/simulation_desk.h"
#include "plugins/wave_optics/diffract/diffraction.h"
#include "plugins/wave_optics/diffract/resources.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <complex>
#include <numbers>

namespace
{

using std::numbers::pi;
using TWave = std::complex<double>;

// What the opening lets through to a point x mm from the middle, relative to the free wave. A slit is summed
// strip by strip; a hole as the wave of geometrical optics and the waves from its edge.
TWave Opening(const TDiffraction& setup, double x)
{
    constexpr int pieces = 300;
    const double zoneArea = setup.wavelength * 1e-2; // λL, mm²
    const auto wave = [=](double squared) { return std::polar(1.0, pi * squared / zoneArea); };
    const double radius = std::sqrt(std::round(5 * setup.radius * setup.radius / zoneArea) / 5 * zoneArea);
    TWave sum;
    for (int i = 0; i < pieces; ++i) {
        const double part = (i + 0.5) / pieces;
        if (setup.IsRound()) {
            const double across = radius * x * std::cos(pi * part);
            const double squared = radius * radius + x * x - 2 * across;
            sum += (1.0 - wave(squared)) * (radius * radius - across) / squared;
        } else {
            sum += wave(std::pow((part - 0.5) * setup.width - x, 2)) * setup.width /
                   std::sqrt(TWave(0, zoneArea));
        }
    }
    return sum / double(pieces);
}

// At every twelfth of a millimetre up to 10 mm, relative to the brightest place.
std::vector<double> Integral(const TDiffraction& setup)
{
    const bool isOpen = setup.obstacle == TDiffraction::hole || setup.obstacle == TDiffraction::slit;
    std::vector<double> intensities;
    for (int i = 0; i < 119; ++i)
        intensities.push_back(std::norm(Opening(setup, i / 12.0) - (isOpen ? 0.0 : 1.0)));
    const double greatest = std::ranges::max(intensities);
    for (double& intensity : intensities)
        intensity /= greatest;
    return intensities;
}

} // namespace

TEST(Diffraction, ProfilesAreThoseOfTheIntegral)
{
    for (const auto obstacle :
         {TDiffraction::ball, TDiffraction::hole, TDiffraction::slit, TDiffraction::needle})
        for (const int wavelength : {380, 470, 600, 760})
            for (int i = 0; i <= 11; ++i) {
                const TDiffraction setup{obstacle, wavelength, 1 + 0.3 * i, 2 + 5.0 * i / 11};
                const TDiffractionProfile profile(setup);
                const std::vector<double> expected = Integral(setup);
                double error = 0;
                for (size_t at = 0; at < expected.size(); at += setup.IsRound() ? 1 : 2)
                    error = std::max(error, std::abs(profile.Intensity(at / 12.0) - expected[at]));
                EXPECT_LT(error, setup.IsRound() ? 0.12 : 0.04) << obstacle << " " << wavelength << " " << i;
            }
}

struct TDiffract : testing::Test {
    TSimulationDesk desk{"diffract.sim"};

    double Brightness(int pixels) { return desk.Pixel(ID_PICTURE, {155 + pixels, 65}).Red() / 255.0; }
};

TEST_F(TDiffract, PatternsStandAtTheRulersMillimetres)
{
    desk.Set("color", 650);
    desk.Set("radius", 3.6);
    for (const auto obstacle :
         {TDiffraction::hole, TDiffraction::slit, TDiffraction::needle, TDiffraction::ball}) {
        const TDiffraction setup{obstacle, 650, 3.6, 2.3};
        desk.Press(TEXT_BALL + obstacle);
        desk.Step(61);
        EXPECT_EQ(desk.IsShown(ID_RADIUS), setup.IsRound());
        EXPECT_EQ(desk.IsShown(ID_WIDTH), !setup.IsRound());
        EXPECT_TRUE(desk.Reads(ID_VALUES).find(setup.IsRound() ? "= 2.0" : "= 0.2") != string::npos);
        const std::vector<double> expected = Integral(setup);
        const int power = obstacle == TDiffraction::hole || obstacle == TDiffraction::slit ? 2 : 1;
        for (int x = 0; x < 60; ++x)
            EXPECT_NEAR(std::pow(Brightness(x), power), expected[setup.IsRound() ? x : 2 * x], 0.12)
                << obstacle << " " << x;
    }
}

TEST_F(TDiffract, PatternDevelopsInSixtyStepsAndWaitsForTheRelease)
{
    desk.Step(59);
    EXPECT_EQ(Brightness(59), 0);
    EXPECT_EQ(desk.TakeCompletions(), 0);
    desk.Step(10);
    EXPECT_GT(Brightness(59), 0);
    EXPECT_EQ(desk.TakeCompletions(), 1);

    TObj& band = desk.Find<TObj>(ID_RADIUS);
    band.RaiseEvent(evChoice, TEvInfo<double>(3.0));
    desk.Step(5);
    EXPECT_EQ(Brightness(0), 0);
    EXPECT_TRUE(desk.Reads(ID_VALUES).find("= 1.5") != string::npos);
    band.RaiseEvent(evSet, TEvInfo<double>(3.0));
    desk.Step();
    EXPECT_GT(Brightness(0), 0.5);
}
