#include "gliv/core/tests/test_simulation.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/registration.h"
#include "plugin_frame/value_boxes.h"
#include "qlmislib/colours.h"

extern "C" int GetSimulationsNum();
extern "C" int GetSimulationResId(int index);
extern "C" TSimulationWindow* CreateSimulationWindow(int index);

static TSimulationWindow* Refuse()
{
    throw xmsg("no simulation");
}

TEST(Registration, NumbersFollowTheOrder)
{
    {
        const TSimulationRegistrator first(Refuse, 300);
        const TSimulationRegistrator second(Refuse, 100);
        ASSERT_EQ(GetSimulationsNum(), 2);
        EXPECT_EQ(GetSimulationResId(0), 300);
        EXPECT_EQ(GetSimulationResId(1), 100);
        EXPECT_THROW(CreateSimulationWindow(0), xmsg);
    }
    EXPECT_EQ(GetSimulationsNum(), 0);
}

struct TValueBoxes : TSimulationTest {
    static constexpr TColor ink = TColor::LtRed;

    // Around all pixels of a colour in the rows of the window
    TRect Ink(TWindow& window, int top, int bottom)
    {
        TRect all;
        for (int y = top; y < bottom; ++y)
            for (int x = 2; x < window.Attr.W - 2; ++x)
                if (desk.Pixel(window, x, y) == ink)
                    all |= TRect(x, y, x + 1, y + 1);
        return all;
    }
};

TEST_F(TValueBoxes, LinesStandWhereTheirLettersSay)
{
    auto* const box = new TMultiValueBox(host, 120, {10, 10, 110, 74}, "LcR", {"%.0lf", "%.0lf", "%.0lf"},
                                         {888, 888, 888}, ink);
    auto* const empty = new TSingleValueBox(host, 121, {120, 10, 200, 34}, 'X', "%.0lf", 888, ink);
    Open();
    const TRect lines[] = {Ink(*box, 2, 22), Ink(*box, 22, 42), Ink(*box, 42, 62)};
    for (int i = 0; i < 3; ++i)
        EXPECT_NEAR((lines[i].top + lines[i].bottom) / 2, 12 + 20 * i, 2);
    EXPECT_NEAR(lines[0].left, 7, 1);
    EXPECT_NEAR((lines[1].left + lines[1].right) / 2, 50, 1);
    EXPECT_NEAR(lines[2].right, 93, 1);
    EXPECT_TRUE(Ink(*empty, 2, 22).IsNull());

    box->SetValue(3, 1); // no such line
    box->SetValue(2, 88888);
    EXPECT_EQ(Ink(*box, 2, 22), lines[0]);
    EXPECT_LT(Ink(*box, 42, 62).left, lines[2].left - 5);
}

TEST_F(TValueBoxes, ValuesForAHiddenBoxAreDropped)
{
    auto* const box = new TSingleValueBox(host, 120, {10, 10, 110, 34}, 'L', "%.0lf", 8, ink);
    *box >> 2;
    host->SetMode(4);
    Open();
    box->RfSetValue(std::make_unique<TEvInfo<double>>(88888.0).get());
    host->SetMode(2);
    host->DoStep(1);
    const int width = Ink(*box, 2, 22).Width();
    EXPECT_GT(width, 0);
    box->SetValue(88888);
    EXPECT_GT(Ink(*box, 2, 22).Width(), 2 * width);
}

TEST(Dimensions, ShortOnesHaveNoLabelAndThePenStays)
{
    TTestDesk desk;
    const TEnvironment environment((desk.Directory() + "program").c_str());
    const TBitmap sheet(TSize(200, 200));
    TMemoryDC dc;
    dc.SelectObject(sheet);
    const auto hasLabel = [&](auto draw, const TPoint& to) {
        dc.FillRect({0, 0, 200, 200}, TBrush(TColor::White));
        draw(dc, "{clred}888", TPoint(100, 100), to, TColor::LtBlue, 20, 0);
        for (int y = 0; y < 200; ++y)
            for (int x = 0; x < 200; ++x)
                if (dc.GetPixel({x, y}) == TColor::LtRed)
                    return true;
        return false;
    };
    EXPECT_FALSE(hasLabel(DrawDimensionV1, {100, 112}));
    EXPECT_TRUE(hasLabel(DrawDimensionV1, {100, 113}));
    EXPECT_TRUE(hasLabel(DrawDimensionV2, {100, 87}));
    EXPECT_FALSE(hasLabel(DrawDimensionH1, {108, 100}));
    EXPECT_TRUE(hasLabel(DrawDimensionH1, {109, 100}));
    EXPECT_TRUE(hasLabel(DrawDimensionH2, {91, 100}));

    dc.SelectObject(TPen(TColor::LtGreen, 1));
    DrawRotationAxis3(dc, {20, 20}, {90, 60}, TColor::Black, TColor::LtBlue);
    dc.MoveTo(5, 5);
    dc.LineTo(8, 5);
    EXPECT_EQ(dc.GetPixel({6, 5}), TColor::LtGreen);
}
