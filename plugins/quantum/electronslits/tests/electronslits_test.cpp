#include "plugins/quantum/electronslits/electron_diffraction.h"
#include "plugins/quantum/electronslits/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>

// In metres, for a speed in 10⁷ m/s.
static double DeBroglie(double speed)
{
    return 6.62607e-34 / (9.10938e-31 * speed * 1e7);
}

struct TElectronslits : testing::Test {
    static constexpr int middle = 130;
    static constexpr double rowsPerCentimetre = 11;

    TSimulationDesk grating{"electronslits.sim"};

    int CurveHeight(int row)
    {
        for (int x = 240; x < 361; ++x)
            if (grating.Pixel(ID_PICTURE, {x, row}) == TColor::LtGreen)
                return 361 - x;
        return 0;
    }
    int Dots(int fromRow, int toRow)
    {
        return grating.CountPixels(ID_PICTURE, TColor::LtGreen, {171, fromRow, 229, toRow});
    }
};

TEST_F(TElectronslits, BoxReadsTheWavelengthOfDeBroglie)
{
    EXPECT_EQ(grating.Reads(ID_OUTPUT), "λ = 0.38*10^-10 м\nL = 0.1 м");
    for (int hundredths = 150; hundredths <= 250; ++hundredths) {
        grating.Set("v", hundredths / 100.0);
        EXPECT_NEAR(grating.Numbers(ID_OUTPUT).at(0), DeBroglie(hundredths / 100.0), 0.501e-12);
    }
}

// The curve's flanks are steep: its peak is found as the mean of the rows round it.
TEST_F(TElectronslits, FirstOrderStandsWhereTheGratingFormulaSays)
{
    for (const double period : {1.0, 1.13, 1.25, 1.37, 1.5})
        for (const double speed : {1.5, 1.77, 1.9, 2.21, 2.5}) {
            grating.Set("d", period);
            grating.Set("v", speed);
            const double expected = DeBroglie(speed) * 10 / (period * 1e-10); // cm
            for (const int side : {-1, 1}) {
                double sum = 0, moment = 0;
                for (int row = int(0.6 * expected * rowsPerCentimetre);
                     row < 1.4 * expected * rowsPerCentimetre; ++row) {
                    const double weight = std::pow(CurveHeight(middle + side * row), 4);
                    sum += weight;
                    moment += weight * row;
                }
                EXPECT_NEAR(moment / sum / rowsPerCentimetre, expected, 0.06) << period << " " << speed;
            }
        }
}

TEST(ElectronDiffraction, PrincipalMaximaTouchTheEnvelope)
{
    for (int hundredths = 100; hundredths <= 150; ++hundredths) {
        const TElectronDiffraction grating{hundredths / 100.0, 1.9, 10};
        EXPECT_LT(grating.Intensity(0), 10);
        for (int order = 1; order <= 3; ++order) {
            const double x = order * grating.Wavelength() * grating.distance / grating.period;
            EXPECT_NEAR(grating.Intensity(x), grating.Envelope(x), 1e-6);
        }
    }
}

TEST_F(TElectronslits, DotsGatherInTheMaximaUntilTheScreenIsCleared)
{
    grating.Step(510); // these don't count
    grating.Press(ID_RUN);
    grating.TakeReports();
    grating.Step(501);
    EXPECT_TRUE(grating.TakeReports().empty());
    grating.Step();
    EXPECT_EQ(grating.TakeReports(), std::vector<string>{"completed "});

    grating.Press(ID_STOP);
    grating.Step();
    EXPECT_FALSE(grating.IsEnabled("v"));
    EXPECT_GT(Dots(middle - 37, middle - 32), 80); // 3.19 cm
    EXPECT_GT(Dots(middle + 33, middle + 38), 80);
    EXPECT_LT(Dots(middle + 10, middle + 26), 30);

    grating.Press(ID_RESET);
    grating.Step();
    EXPECT_EQ(Dots(6, 244), 0);
    EXPECT_TRUE(grating.IsEnabled("v"));
}
