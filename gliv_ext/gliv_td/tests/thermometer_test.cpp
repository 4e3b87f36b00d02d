#include "gliv/controls/tests/painted_simulation.h"
#include "gliv_ext/gliv_td/thermometer.h"

// The scale's 0 stands at y = 88 and rises by 2 pixels for 5 degrees; the buttons have the rows 106 to 117.
struct TThermometerTest : TPaintedTest {
    TThermometer* thermometer = new TThermometer(host, 140, {10, 10, 70, 160}, 141, 20, 0, 100, 5, 2);

    void SetUp() override
    {
        new TEvHandler<TPaintedTest>(this, 140, evDefault, &TPaintedTest::RfNote<double>);
    }
    TColor At(int x, int y) { return desk.ScreenPixel(thermometer->ClientToScreen({x, y})); }
    int Level() // of the column, in pixels over the scale's 0
    {
        int y = 88;
        while (At(46, y - 1) == TColor::Gray)
            --y;
        return 88 - y;
    }
};

TEST_F(TThermometerTest, FollowsMouseButtonsAndKeys)
{
    Open();
    desk.Show(*host, "thermometer");
    EXPECT_EQ(Level(), 8);
    desk.Drag(*thermometer, {38, 78}, {38, 68}, 1);
    EXPECT_EQ(Take(), (TLines{"140 = 25 …", "25 chosen", "140 = 50 …", "50 chosen", "140 = 50", "50 set"}));
    EXPECT_EQ(Level(), 20);
    EXPECT_EQ(hint, "Термометр");
    desk.Show(*host, "thermometer_focused");

    desk.Click(*thermometer, 5, 112);
    EXPECT_EQ(thermometer->Get(), 45);
    desk.Press(*thermometer, 55, 112); // held, it repeats
    Run(330);
    desk.Release(*thermometer, 55, 112);
    EXPECT_EQ(thermometer->Get(), 60);

    Take();
    desk.Key(VK_END);
    EXPECT_EQ(Take(), (TLines{"140 = 100 …", "100 chosen", "140 = 100", "100 set"}));
    EXPECT_EQ(Level(), 40);
}

TEST_F(TThermometerTest, KeepsASetValueBetweenItsSteps)
{
    Open();
    thermometer->Set(37);
    EXPECT_EQ(Take(), TLines{"37 both"});
    EXPECT_EQ(thermometer->Get(), 37);
    EXPECT_EQ(Level(), 14);
    thermometer->SetPosition(37, evSet);
    EXPECT_EQ(Take(), TLines{"37 set"});
    thermometer->SetPosition(500, evNothing);
    EXPECT_EQ(Level(), 40);

    thermometer->Gray(true);
    thermometer->Set(10);
    EXPECT_EQ(Take(), TLines{});
    desk.Pump();
    desk.Show(*host, "thermometer_gray");
}

TEST_F(TThermometerTest, HiddenDataLeaveAnEmptyTube)
{
    Open();
    thermometer->ShowData(false);
    thermometer->Set(50);
    desk.Pump();
    desk.Show(*host, "thermometer_hidden");
    EXPECT_EQ(Level(), 0);
    EXPECT_EQ(At(45, 94), TColor::White);
    thermometer->ShowData(true);
    desk.Pump();
    EXPECT_EQ(Level(), 20);
    EXPECT_NE(At(45, 94), TColor::White);
}

TEST_F(TThermometerTest, LimitsAreWholeSteps)
{
    const auto* const wide = new TThermometer(host, 150, {80, 0, 135, 200}, 141, 300, 110, 950, 20, 3);
    EXPECT_EQ(wide->Min(), 120);
    EXPECT_EQ(wide->Max(), 960);
    EXPECT_TRUE(wide->IsCorrect(119.99995));
    EXPECT_FALSE(wide->IsCorrect(119.9998));
    EXPECT_FALSE(thermometer->IsCorrect(100.00005));
    EXPECT_EQ(thermometer->GetPropertyName(), "temperature");
}
