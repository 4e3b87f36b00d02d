#include "plugins/kinematics/vectors/resources.h"
#include "plugins/kinematics/vectors/vector_operation.h"
#include "plugins/testing/simulation_desk.h"
#include "qlmislib/colours.h"

#include <gtest/gtest.h>

#include <climits>

TEST(VectorOperation, AnglesOfResults)
{
    TVectorOperation vectors;
    EXPECT_EQ(vectors.Result(), TPoint(3, 3));
    EXPECT_EQ(DegreesOf(vectors.Result()), 45);
    vectors.isSum = false;
    EXPECT_EQ(vectors.Result(), TPoint(-7, 7));
    EXPECT_EQ(DegreesOf(vectors.Result()), 135);
    EXPECT_NEAR(LengthOf(vectors.Result()), 9.9, 0.01);

    EXPECT_EQ(DegreesOf({4, 0}), 0);
    EXPECT_EQ(DegreesOf({0, 4}), 90);
    EXPECT_EQ(DegreesOf({-4, 0}), 180);
    EXPECT_EQ(DegreesOf({0, -4}), 270);
    EXPECT_EQ(DegreesOf({10, -1}), 354);
    EXPECT_EQ(DegreesOf({0, 0}), 270);
}

struct TVectors : testing::Test {
    TSimulationDesk vectors{"vectors.sim"};

    string Components()
    {
        string all;
        for (const int id : {ID_AX, ID_AY, ID_BX, ID_BY})
            all += vectors.Get(id) + " ";
        return all;
    }
    // In units from the origin
    TColor FieldAt(int x, int y) { return vectors.Pixel(ID_FIELD, {118 + 10 * x, 124 - 10 * y}); }
};

TEST_F(TVectors, HeadsSnapToTheNetAndStayInTheSquare)
{
    const struct {
        TPoint to;
        const char* components;
    } drags[] = {{{-27, 33}, "-3 -3 5 -2 "}, {{73, -12}, "5 1 5 -2 "}, {{-300, -1}, "-5 0 5 -2 "},
                 {{0, 90}, "0 -5 5 -2 "},    {{60, -80}, "4 5 5 -2 "}, {{-51, 51}, "-5 -5 5 -2 "}};
    for (const auto& [to, components] : drags) {
        vectors.DragTo("a_drag", to);
        EXPECT_EQ(Components(), components) << AsText(to);
    }
    vectors.Set("a_drag", TPoint(50'000'000, 0));
    vectors.Set("b_drag", TPoint(INT_MIN, INT_MAX));
    EXPECT_EQ(Components(), "5 0 -5 -5 ");
}

TEST_F(TVectors, BandsAndHandlesFollowEachOther)
{
    vectors.Set("ax", 3.5);
    vectors.Set("by", -2.5);
    EXPECT_EQ(vectors.Get("a_drag"), "(40, -50)");
    EXPECT_EQ(vectors.Get("b_drag"), "(50, 20)");
    EXPECT_EQ(FieldAt(2, 0), TColour::frg);

    // The program hears what has moved, and nothing of the other arrow.
    vectors.TakeReports();
    vectors.Set("bx", 2);
    EXPECT_EQ(vectors.TakeReports(), std::vector<string>{"b_drag = (20, 20) …"});
    vectors.DragTo("b_drag", {-10, -10});
    EXPECT_EQ(vectors.Get("bx"), "-1");
    EXPECT_EQ(vectors.TakeReports().back(), "b_drag = (-10, -10)");
}

TEST_F(TVectors, ResultFollowsTheOperation)
{
    const TColor yellow = TColour::yellow;
    EXPECT_EQ(FieldAt(2, 2), yellow);
    vectors.Press(TEXT_DIFFERENCE);
    EXPECT_EQ(vectors.Get("sum_or_dif"), "1");
    EXPECT_EQ(FieldAt(-4, 4), yellow);
    EXPECT_NE(FieldAt(2, 2), yellow);
    vectors.Set("result_vector", "no");
    EXPECT_EQ(vectors.CountPixels(ID_FIELD, yellow), 0);
}

TEST_F(TVectors, NoArcWithoutAnAngle)
{
    const auto arcPixels = [this](int x, int y) {
        vectors.Set("ax", x);
        vectors.Set("ay", y);
        // left of the y axis and below the x axis, where only an arc can be
        return vectors.CountPixels(ID_FIELD, TColour::frGray, {104, 129, 114, 139});
    };
    vectors.Set("bx", 0);
    vectors.Set("by", 0);
    EXPECT_GT(arcPixels(4, -1), 5);
    EXPECT_EQ(arcPixels(4, 0), 0);
    EXPECT_EQ(arcPixels(0, 0), 0);
}
