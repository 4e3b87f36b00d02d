#include "plugins/kinematics/rotate/resources.h"
#include "plugins/testing/simulation_desk.h"
#include "qlmislib/colours.h"

#include <gtest/gtest.h>

struct TRotate : testing::Test {
    TSimulationDesk rotate{"rotate.sim"};

    // Where the curve stands in a column of the graph; -1: nowhere.
    int TopOf(TColor curve, int x)
    {
        for (int y = 20; y < 158; ++y)
            if (rotate.Pixel(ID_GRAPH, {x, y}) == curve)
                return y;
        return -1;
    }
    void StopAtStart()
    {
        rotate.Press(ID_INIT);
        rotate.Step();
    }
};

TEST_F(TRotate, MovesAsSoonAsItOpens)
{
    rotate.Step(105); // 31.5 s at 0.1 rad/s: half a turn
    EXPECT_EQ(rotate.Pixel(ID_PICTURE, {37, 78}), TColour::bkGray);
    EXPECT_NEAR(TopOf(TColor::LtRed, 22), 80 - 54, 2); // X = cos 0.2
    EXPECT_NEAR(TopOf(TColor::LtRed, 40), 80 + 20, 2); // X = cos 1.95
    EXPECT_EQ(rotate.CountPixels(ID_GRAPH, TColor::LtMagenta), 0);
}

TEST_F(TRotate, ControlsFollowTheMode)
{
    const auto state = [this] {
        string shown;
        for (const int id : {ID_RUN, ID_VECTORS})
            shown += rotate.IsShown(id) ? "shown " : "hidden ";
        for (const int id : {ID_INIT, TEXT_CLOCKWISE, ID_SHOW_X})
            shown += rotate.IsEnabled(id) ? "on " : "gray ";
        return shown;
    };
    EXPECT_EQ(state(), "hidden shown on on gray ");
    rotate.Press(ID_VECTORS);
    rotate.Step();
    EXPECT_EQ(state(), "shown hidden on gray gray ");
    rotate.Press(ID_INIT);
    rotate.Step();
    EXPECT_EQ(state(), "shown hidden gray gray on ");
    rotate.Press(ID_RUN);
    rotate.Step();
    EXPECT_EQ(state(), "hidden shown on on gray ");
}

TEST_F(TRotate, StandsStillForTheVectorDiagram)
{
    rotate.Press(TEXT_COUNTERCLOCKWISE);
    rotate.Step(20);
    const int arrows = rotate.CountPixels(ID_PICTURE, TColor::LtRed);
    rotate.Press(ID_VECTORS);
    const int withTotal = rotate.CountPixels(ID_PICTURE, TColor::LtRed);
    EXPECT_GT(withTotal, arrows);
    rotate.TakeEvents();
    rotate.Step(5);
    EXPECT_TRUE(rotate.TakeEvents().empty());
    EXPECT_EQ(rotate.CountPixels(ID_PICTURE, TColor::LtRed), withTotal);
}

TEST_F(TRotate, ForceEndsAtTheGreatestSpeed)
{
    rotate.Press(TEXT_COUNTERCLOCKWISE);
    rotate.TakeReports();
    rotate.Step(33);
    EXPECT_EQ(rotate.Get(ID_FORCE), "0");
    rotate.Step();
    EXPECT_EQ(rotate.Get(ID_FORCE), "2");
    EXPECT_EQ(rotate.TakeReports().back(), "completed ");
    rotate.Press(TEXT_COUNTERCLOCKWISE); // refused at once
    EXPECT_EQ(rotate.Get(ID_FORCE), "2");
    rotate.Press(TEXT_CLOCKWISE);
    EXPECT_EQ(rotate.Get(ID_FORCE), "1");
}

TEST_F(TRotate, CurvesCrossWithoutGapsAndStartAnewWhenTheGraphIsFull)
{
    StopAtStart();
    for (const int id : {ID_SHOW_Y, ID_SHOW_VX, ID_SHOW_VY})
        rotate.Press(id);
    rotate.Press(ID_RUN);
    rotate.Step(500);
    EXPECT_NEAR(TopOf(TColor::LtMagenta, 21), 64, 2); // Vy = 0.1 m/s
    for (int x = 21; x < 164; ++x)
        EXPECT_NE(TopOf(TColor::LtMagenta, x), -1) << "column " << x;
    rotate.Step(10);
    EXPECT_EQ(TopOf(TColor::LtMagenta, 100), -1);
    EXPECT_NE(TopOf(TColor::LtMagenta, 21), -1);
}

TEST_F(TRotate, BoxesReadTheNormalAccelerationOfTheShownSpeed)
{
    StopAtStart();
    EXPECT_EQ(rotate.Reads(ID_ACCELERATION_BOX), "a_n = 0.01 м/с^2\na_τ = 0.00 м/с^2");
    rotate.Press(ID_RUN);
    rotate.Step(2);
    rotate.Press(TEXT_COUNTERCLOCKWISE);
    rotate.Step(50);
    const std::vector<double> motion = rotate.Numbers(ID_SPEED_BOX); // R and V
    ASSERT_EQ(motion.size(), 2u);
    EXPECT_NEAR(rotate.Numbers(ID_ACCELERATION_BOX).at(0), motion[1] * motion[1] / motion[0], 0.006);
}
