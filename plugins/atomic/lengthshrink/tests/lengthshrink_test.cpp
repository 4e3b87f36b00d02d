#include "plugins/atomic/lengthshrink/light_rod.h"
#include "plugins/atomic/lengthshrink/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

TEST(LightRod, FlashMeetsTheMirrorAndThenTheSource)
{
    TLightClock clock(TLightRod::properPeriod);
    const TLightRod rod(clock);
    for (const double gamma : {1.0, 1.05, 1.25, 1.45}) {
        clock.Prepare(gamma, 100);
        const double reflection = rod.ReflectionProgress();
        EXPECT_NEAR(rod.FlashAt(reflection), rod.SourceAt(reflection) + rod.Length(), 1e-9);
        EXPECT_NEAR(rod.FlashAt(1), rod.SourceAt(1), 1e-9);
        // By the rod's own clocks the way there takes half the period at any speed.
        EXPECT_NEAR(reflection * clock.ProperPeriod() - rod.MirrorClockLag(), 1000 / 300.0, 1e-9);
    }
}

TEST(LengthShrink, BoxPictureAndDialsFollowGamma)
{
    TSimulationDesk desk("lengthshrink.sim");
    EXPECT_NE(desk.Reads(ID_VALUES).find("709 м"), string::npos);
    for (int hundredths = 105; hundredths <= 145; ++hundredths) {
        const double gamma = hundredths / 100.0;
        desk.Set("gamma", gamma);
        EXPECT_NE(desk.Reads(ID_VALUES).find(Format("%.0f м", 1000 / gamma)), string::npos) << gamma;
        const std::vector<double> readings = desk.Numbers(ID_EXPERIMENT);
        EXPECT_NEAR(std::ranges::min(readings), -std::sqrt(1 - 1 / gamma / gamma) * 1000 / 300, 0.0051);

        const auto gap = [&](int y) { // between source and mirror
            int x = 60;
            while (x < 300 && desk.Pixel(ID_EXPERIMENT, {x, y}) != TColor::White)
                ++x;
            return x - 60.0;
        };
        EXPECT_NEAR(gap(170), gap(40) / gamma, 1);
    }
}

TEST(LengthShrink, RunEndsAfterTheDilatedPeriodAndCanBeRepeated)
{
    TSimulationDesk desk("lengthshrink.sim");
    desk.Set("gamma", 1.25);
    for (int run = 0; run < 2; ++run) {
        desk.Press(ID_RUN);
        desk.TakeReports();
        desk.Step(332); // 265.6 · 1.25
        EXPECT_TRUE(desk.TakeReports().empty());
        EXPECT_EQ(desk.Numbers(ID_EXPERIMENT).back(), 8.33);
        desk.Step();
        EXPECT_EQ(desk.TakeReports(), std::vector<string>{"completed "});
        EXPECT_TRUE(desk.IsEnabled(ID_GAMMA));
    }
}
