#include "plugins/atomic/laser/active_medium.h"
#include "plugins/atomic/laser/resources.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/numbers.h"

#include <gtest/gtest.h>

static constexpr TSize field{386, 106};

TEST(ActiveMedium, KeepsEveryQuantum)
{
    SeedRand(1);
    TActiveMedium medium(field);
    for (const auto process : {TActiveMedium::absorption, TActiveMedium::spontaneous,
                               TActiveMedium::stimulated, TActiveMedium::amplifier}) {
        medium.Reset(process);
        const int firstUpper = medium.UpperCount();
        for (int step = 0; step < 10000; ++step) {
            medium.Step();
            int flying = 0;
            for (const TActiveMedium::TWave& wave : medium.Waves())
                flying += wave.photons;
            const TActiveMedium::TCounts& counts = medium.Counts();
            ASSERT_EQ(counts.photonsIn + counts.pumpings + firstUpper,
                      counts.photonsOut + flying + medium.UpperCount())
                << "process " << process << ", step " << step;
        }
        EXPECT_TRUE(medium.HaveAllJumped());
        if (process != TActiveMedium::amplifier) {
            EXPECT_EQ(medium.UpperCount(), 20 - firstUpper);
        }
        EXPECT_EQ(medium.Counts().photonsIn == 0, process == TActiveMedium::spontaneous);
    }
}

TEST(ActiveMedium, OnlyStrongPumpingInvertsTheLevelsAndAmplifies)
{
    SeedRand(2);
    TActiveMedium medium(field);
    for (const int pumping : {10, 100}) {
        medium.Reset(TActiveMedium::amplifier);
        medium.SetPumping(pumping);
        constexpr int steps = 10000;
        double meanUpper = 0;
        for (int step = 0; step < steps; ++step) {
            medium.Step();
            meanUpper += medium.UpperCount() / double(steps);
        }
        const double gain = double(medium.Counts().photonsOut) / medium.Counts().photonsIn;
        EXPECT_EQ(meanUpper > 10, pumping == 100) << meanUpper;
        EXPECT_EQ(gain > 2, pumping == 100) << gain;
    }
}

struct TLaser : testing::Test {
    TSimulationDesk desk{"laser.sim"};
    string Counts() { return desk.Reads(ID_VALUES) + desk.Reads(ID_LEVELS_WINDOW); }
};

TEST_F(TLaser, SpontaneousEmissionEmptiesTheUpperLevelAndCompletesOnce)
{
    desk.Press(TEXT_SPONTANEOUS);
    EXPECT_EQ(desk.CountPixels(ID_SCHEME, TColor::LtBlue), 0);
    desk.Press(ID_RUN);
    desk.TakeReports();
    desk.Step(1500);
    EXPECT_EQ(desk.TakeReports(), std::vector<string>{"completed "});
    for (const char* line : {"N_вх=0", "N_вых=20", "n_2=0", "n_1=20"})
        EXPECT_NE(Counts().find(line), string::npos) << Counts();
    EXPECT_EQ(desk.CountPixels(ID_SCHEME, TColor::LtRed), 0);
}

TEST_F(TLaser, StopAndInitActAtOnce)
{
    desk.Set("mode", 3);
    desk.Step();
    const string atStart = Counts();
    for (int round = 0; round < 30; ++round) {
        EXPECT_TRUE(desk.IsEnabled(ID_PUMPING));
        desk.Press(ID_RUN);
        desk.Step(40);
        desk.Press(ID_STOP);
        const string stopped = Counts();
        desk.Step();
        EXPECT_EQ(Counts(), stopped);
        EXPECT_FALSE(desk.IsEnabled(ID_PUMPING));
        desk.Press(ID_RUN);
        desk.Step();
        desk.Press(ID_INIT);
        desk.Step();
        EXPECT_EQ(Counts(), atStart);
    }
}
