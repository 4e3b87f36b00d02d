#include "plugins/testing/simulation_desk.h"
#include "plugins/wave_optics/lightfilter/resources.h"
#include "winlib/values/angles.h"

#include <gtest/gtest.h>

#include <cmath>

struct TLightfilter : testing::Test {
    TSimulationDesk desk{"lightfilter.sim"};

    void Turn(double polariser, double analyser)
    {
        desk.Set("polarizer_angle", polariser);
        desk.Set("analizer_angle", analyser);
    }
    double Difference() { return desk.Numbers(ID_VALUES).front(); }
    void ExpectMalusLaw()
    {
        const double cosine = std::cos(Difference() * degree);
        EXPECT_NEAR(desk.Numbers(ID_VALUES).back(), 0.5 * cosine * cosine, 0.00501) << desk.Reads(ID_VALUES);
    }
};

TEST_F(TLightfilter, BoxAndScreenFollowMalusLaw)
{
    for (int analyser = 0; analyser <= 360; analyser += 2) {
        const int polariser = analyser * 37 % 362;
        Turn(polariser, analyser);
        ASSERT_EQ(Difference(), (analyser - polariser + 360) % 360) << polariser << " " << analyser;
        ExpectMalusLaw();
        const double amplitude = std::abs(std::cos(Difference() * degree));
        EXPECT_NEAR(desk.Pixel(ID_SCHEME, {360, 110}).Green(), 255 * amplitude, 1.01);
    }
}

TEST_F(TLightfilter, BandAndBoxFollowTheMouse)
{
    const struct {
        TPoint to; // from the analyser's centre
        int degrees;
    } drags[] = {{{20, 10}, 90},  {{0, 40}, 180}, {{-20, -10}, 270}, {{-8, -40}, 346},
                 {{100, 50}, 90}, {{0, 2}, 180},  {{19, -12}, 44},   {{0, 0}, 0}};
    const TPoint centre(250, 116);
    for (const auto& drag : drags) {
        desk.Drag(ID_SCHEME, centre.OffsetBy(0, -30), centre + drag.to);
        EXPECT_NEAR(std::stod(desk.Get("analizer_angle")), drag.degrees, 2);
        EXPECT_EQ(Difference(), std::stod(desk.Get("analizer_angle")));
        ExpectMalusLaw();
    }
    desk.Click(ID_SCHEME, {170, 153});
    EXPECT_EQ(desk.Get("polarizer_angle"), "90");
    EXPECT_EQ(Difference(), 270);
    desk.Set("polarizer_angle_drag", TPoint(39, 24)); // 6° and 20° on the bands
    desk.Set("analizer_angle_drag", TPoint(41, 46));
    EXPECT_EQ(Difference(), 14);
    ExpectMalusLaw();
}

TEST_F(TLightfilter, ShortArcIsNoWholeEllipse)
{
    const TColor film(0, 128, 128);
    for (int polariser = 0; polariser < 356; polariser += 2) {
        Turn(polariser, polariser + 4);
        const bool isAbove = polariser < 90 || polariser > 270;
        EXPECT_EQ(desk.Pixel(ID_SCHEME, {251, isAbove ? 146 : 85}), film) << polariser;
    }
    Turn(126, 122);
    EXPECT_EQ(desk.Pixel(ID_SCHEME, {251, 85}), TColor::Black);
}
