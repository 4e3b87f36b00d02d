#include "gliv/controls/tests/laboratory.h"
#include "gliv/core/geometry.h"
#include "qlmislib/colours.h"

TEST_F(TLaboratory, ATextIsSetAndTyped)
{
    Open();
    title->Set("abc");
    EXPECT_EQ(Take(), (TLines{"260 = abc …", "260 choice abc", "260 choice+set abc"}));
    title->SetFocus();
    title->SelectText(0, -1);
    desk.Type("12345678901234567890!"); // 20 characters fit
    EXPECT_EQ(title->Get(), "12345678901234567890");
    EXPECT_EQ(title->Attr.H, 15);
}

TEST_F(TLaboratory, ANumberCountsWhenTheFocusLeaves)
{
    Open();
    struct TCase {
        const char* typed;
        const char* shown;
        double value;
    };
    const TCase cases[] = {{"7", "7.00", 7},     {"1e1", "10.00", 10},     {"250", "100.00", 100},
                           {"-3", "0.00", 0},    {"nan", "0.00", 0},       {"inf", "100.00", 100},
                           {"heavy", "0.00", 0}, {"2.345", "2.35", 2.345}, {"", "0.00", 0}};
    for (const TCase& c : cases) {
        height->SetFocus();
        height->SelectText(0, -1);
        desk.Key(VK_DELETE);
        desk.Type(c.typed);
        EXPECT_EQ(Take(), TLines());
        run->SetFocus();
        EXPECT_EQ(height->GetString(), c.shown) << c.typed;
        EXPECT_DOUBLE_EQ(height->Get(), c.value) << c.typed;
        EXPECT_EQ(Take(), (TLines{Format("270 = %g", c.value), Format("270 set %g", c.value)}));
    }
}

TEST_F(TLaboratory, EnterCountsTheNumberBeforeItPressesTheDefaultButton)
{
    Open();
    height->SetFocus();
    height->SelectText(0, -1);
    desk.Type("7");
    desk.Key(VK_RETURN);
    EXPECT_EQ(Take(), (TLines{"270 = 7", "270 set 7", "200 = no", "200 default"}));

    whenTold = [this] {
        whenTold = nullptr;
        run->Gray(true);
    };
    height->SelectText(0, -1);
    desk.Type("0");
    desk.Key(VK_RETURN);
    EXPECT_EQ(Take(), (TLines{"270 = 0", "270 set 0"})) << "a value with which nothing can run";
}

TEST_F(TLaboratory, ANumberBoxShowsWhatItHas)
{
    height->SetFactorOrder(3);
    height->SetPosition(0.0125, evSet); // nobody hears before the set-up
    Open();
    EXPECT_EQ(height->GetString(), "12.50");
    height->SetPosition(1e300, evNothing); // not limited
    EXPECT_GT(height->GetString().size(), 300u);
    height->SetPosition(1.0 / 3, evNothing);
    height->SetFocus();
    title->SetFocus(); // looking at it changes nothing
    EXPECT_EQ(height->Get(), 1.0 / 3);

    Take();
    const TSetRangeStruct range{0, 0.25};
    const TEvInfo<TSetRangeStruct> info(range);
    info.event = evChoice;
    height->RfSetRange(&info);
    EXPECT_EQ(height->GetString(), "250.00");
    EXPECT_EQ(Take(), TLines{"270 choice 0.25"});
    height->SetRange(0.1, 0.25, evNothing);
    EXPECT_TRUE(height->IsCorrect(0.09999999));
    EXPECT_FALSE(height->IsCorrect(0.2500001));
    EXPECT_EQ(height->GetValueString(1, 9), "1.0");
}

TEST_F(TLaboratory, AFrameGoesAndComesWithItsBox)
{
    *height >> 1;
    host->SetMode(1);
    Open();
    const auto isFramed = [this](TWindow& box) {
        return desk.Pixel(*host, box.Attr.X - 1, box.Attr.Y - 1) == TColor::Black;
    };
    EXPECT_TRUE(isFramed(*title) && isFramed(*height));
    title->EnableWork(false);
    host->SetMode(2);
    host->DoStep(1);
    EXPECT_FALSE(isFramed(*title) || isFramed(*height));
    host->Invalidate();
    desk.Pump();
    EXPECT_FALSE(isFramed(*title) || isFramed(*height));
    title->EnableWork(true);
    host->SetMode(1);
    host->DoStep(1);
    EXPECT_TRUE(isFramed(*title) && isFramed(*height));
}

TEST_F(TLaboratory, ClosingASimulationWithTheFocusInABoxTellsTheTextOnce)
{
    Open();
    title->SetFocus();
    Take();
    frame->Destroy();
    EXPECT_EQ(Take(), (TLines{"260 = Fall", "260 set Fall"}));
}

TEST_F(TLaboratory, AnOutputBoxHidesItsValue)
{
    Open();
    const TPoint inside(2, 2);
    const auto has = [this](TColor color) {
        const std::vector<TColor> pixels = Picture(*clock);
        return std::ranges::find(pixels, color) != pixels.end();
    };
    EXPECT_EQ(desk.Pixel(*clock, inside.x, inside.y), TColour::bkg);
    EXPECT_FALSE(has(TColour::stdRed));
    clock->ShowData(false);
    EXPECT_EQ(desk.Pixel(*clock, inside.x, inside.y), TColour::hidden);
    clock->ShowData(true);
    const std::vector<TColor> before = Picture(*clock);
    clock->Gray(true);
    EXPECT_NE(Picture(*clock), before);
    clock->Gray(false);
    EXPECT_EQ(Picture(*clock), before);
}
