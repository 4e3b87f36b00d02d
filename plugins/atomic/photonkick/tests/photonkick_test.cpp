#include "plugins/atomic/photonkick/resources.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/angles.h"

#include <gtest/gtest.h>

#include <cmath>

struct TPhotonKick : testing::Test {
    TSimulationDesk desk{"photonkick.sim"};

    int StepsToTheEnd()
    {
        desk.Press(ID_RUN);
        desk.TakeReports();
        return desk.StepUntilReport(200);
    }
};

TEST_F(TPhotonKick, ShownValuesKeepEnergyAndMomentum)
{
    constexpr double h = 6.62607e-34, c = 2.99792e8, mass = 9.10938e-31;
    for (int picometres = 30; picometres <= 100; picometres += 10) {
        desk.Set("wavelength", picometres / 1000.0);
        for (int degrees = 30; degrees <= 160; degrees += 10) {
            SCOPED_TRACE(Format("%d pm, %d degrees", picometres, degrees));
            desk.Set("angle", degrees);
            const double before = picometres * 1e-12;
            const double after = before + h / (mass * c) * (1 - std::cos(degrees * degree));
            const std::vector<double> shown = desk.Numbers(ID_VALUES);
            ASSERT_EQ(shown.size(), 2u);
            EXPECT_NEAR(shown[0], after * 1e9, 0.00006);

            // The box finds the momentum from the triangle; here it comes from the energy.
            const double kinetic = h * c * (1 / before - 1 / after);
            EXPECT_NEAR(shown[1], std::sqrt(kinetic * (kinetic + 2 * mass * c * c)) / c, 0.0006e-22);
        }
    }
}

TEST_F(TPhotonKick, LinesOfTheBoxAreHiddenSingly)
{
    desk.Set("lambda", "no");
    ASSERT_EQ(desk.Numbers(ID_VALUES).size(), 1u);
    EXPECT_NEAR(desk.Numbers(ID_VALUES)[0], 0.152e-22, 1e-27);
    desk.Set("impulse", "no");
    EXPECT_EQ(desk.Reads(ID_VALUES), "");
}

TEST_F(TPhotonKick, SpectrumHasItsLinesAtBothWavelengths)
{
    const auto heightAt = [&](double shift) {
        int y = 0;
        while (y < 120 && desk.Pixel(ID_GRAPH, {static_cast<int>(59 + shift * 30000), y}) != TColour::green)
            ++y;
        return (120 - y) / 120.0;
    };
    EXPECT_NEAR(heightAt(0), 0.468, 0.02);
    EXPECT_NEAR(heightAt(0.00326), 0.532, 0.02);
    desk.Set("wavelength", 0.03);
    desk.Set("angle", 160);
    EXPECT_NEAR(heightAt(0.00471), 0.713, 0.02);
}

TEST_F(TPhotonKick, RunEndsByItselfGoesOnAfterAPauseAndStartsAnew)
{
    const int whole = StepsToTheEnd();
    EXPECT_LT(whole, 60);
    EXPECT_FALSE(desk.IsEnabled(ID_CHOOSE));
    EXPECT_EQ(StepsToTheEnd(), whole);

    desk.Press(ID_RUN);
    desk.Step(10);
    desk.Press(ID_STOP);
    desk.Step(5);
    EXPECT_FALSE(desk.IsEnabled(ID_ANGLE));
    EXPECT_EQ(StepsToTheEnd(), whole - 10);

    EXPECT_NE(desk.Pixel(ID_ACTION, {112, 98}), TColor::LtCyan);
    desk.Set("angle", 60); // the electron is back in the middle
    desk.Step();
    EXPECT_EQ(desk.Pixel(ID_ACTION, {112, 98}), TColor::LtCyan);
}
