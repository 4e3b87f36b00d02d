#include "plugins/geometric_optics/eye/resources.h"
#include "plugins/geometric_optics/eye/sight.h"
#include "plugins/testing/simulation_desk.h"

#include <cmath>
#include <gtest/gtest.h>

TEST(Sight, IsSharpWhileThePowersAddUpToFiftyDioptres)
{
    // Relaxed, reading and strained, by the type of the eye
    const double powers[3][3] = {{160 / 3.0, 170 / 3.0, 60}, {50, 54, 170 / 3.0}, {48, 155 / 3.0, 160 / 3.0}};
    for (const auto type : {TSight::myopic, TSight::normalEye, TSight::hyperopic})
        for (int tenths = -50; tenths <= 50; ++tenths)
            for (int d = 10; d <= 150; ++d) {
                const double needed = 50 + 100.0 / d - tenths / 10.0;
                const auto [relaxed, reading, strained] = powers[type];
                const std::pair<TSight::TAccommodation, double> misses[] = {
                    {TSight::forReading, std::abs(needed - reading)},
                    {TSight::forDistance, std::abs(needed - relaxed)},
                    {TSight::automatic, std::max(relaxed - needed, needed - strained)}};
                for (const auto& [accommodation, miss] : misses) {
                    const bool isSharp =
                        TSight{type, accommodation, true, tenths / 10.0, false, double(d)}.IsFocused();
                    ASSERT_TRUE(isSharp ? miss < 0.13 : miss > 0.12)
                        << type << " " << accommodation << " " << tenths << " " << d;
                }
            }
}

struct TEye : testing::Test {
    TSimulationDesk eye{"eye.sim"};

    bool IsSharp() { return eye.Reads("accomod_indicator") == "Глаз сфокус.!"; }
    bool IsSharpAt(int d)
    {
        eye.Set("source_pos", d);
        return IsSharp();
    }
};

TEST_F(TEye, ShortSightedEyeSeesFarOnlyThroughADivergingLens)
{
    EXPECT_FALSE(IsSharp());
    eye.Press(TEXT_AUTOMATIC);
    eye.Press("glasses");
    eye.Step();
    EXPECT_FALSE(eye.IsEnabled("glasses_opt_power"));
    EXPECT_NE(eye.Pixel(ID_AREA, {210, 30}), TColor::LtCyan);
    EXPECT_TRUE(IsSharpAt(10));
    EXPECT_TRUE(IsSharpAt(30));
    EXPECT_FALSE(IsSharpAt(32));

    eye.Press("glasses");
    eye.Step();
    eye.Press("infinity");
    eye.Set("glasses_opt_power", -3.3);
    EXPECT_TRUE(IsSharp());
    EXPECT_EQ(eye.Pixel(ID_AREA, {210 + 149, 100}), TColor::LtCyan); // the image on the retina
}

TEST_F(TEye, SourceComesBackFromInfinityToWhereItWas)
{
    eye.Press(TEXT_NORMAL_EYE);
    eye.Press("glasses");
    eye.Click(ID_AREA, {210 - 51, 40});
    EXPECT_EQ(eye.Get("source_pos"), "25");
    EXPECT_TRUE(IsSharp());
    eye.Set("infinity", "no");
    EXPECT_TRUE(IsSharp());

    eye.Press("infinity");
    EXPECT_FALSE(eye.IsShown("source_pos"));
    EXPECT_FALSE(IsSharp());
    eye.Click(ID_AREA, {20, 40});
    eye.Press("infinity");
    EXPECT_TRUE(eye.IsShown("source_pos"));
    EXPECT_TRUE(IsSharp());
}
