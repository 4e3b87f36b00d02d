#include "gliv/controls/button_sets.h"
#include "gliv/controls/spin_box.h"
#include "gliv/controls/tests/painted_simulation.h"

namespace
{

constexpr int idNumber = 140, idArrows = 141;

struct Spin : TPaintedTest {
    TObjSpinBox* box = MakeBox(0, 1, 0.1, 1);

    Spin()
    {
        Bind(this, idNumber, evDefault, &Spin::RfNote<double>);
        Bind(this, idArrows, evDefault, &Spin::RfNote<int>);
    }
    TObjSpinBox* MakeBox(double min, double max, double step, double value)
    {
        return new TObjSpinBox(host, idNumber, {10, 10, 90, 29}, value, min, max, step);
    }
    void PressUp() { desk.Press(*host, 80, 14); } // the arrows stand from x = 76 on
    void Click(int y)
    {
        desk.Click(*host, 80, y);
        Take();
    }
};

} // namespace

TEST_F(Spin, ArrowsStepTheValueAndGiveTheFocusToTheBox)
{
    Open();
    desk.Click(*host, 80, 24);
    EXPECT_EQ(Take(), (TLines{"0.9 chosen", "0.9 set"}));
    EXPECT_EQ(GetFocus(), box->GetHandle());
    EXPECT_EQ(box->GetString(), "0.9");

    box->SetCaption("0.42"); // as typed
    desk.Click(*host, 80, 14);
    EXPECT_EQ(Take(), (TLines{"140 = 0.42", "0.42 set", "0.5 chosen", "0.5 set"}));

    PressUp();
    desk.Advance(400);
    EXPECT_NEAR(box->Get(), 0.6, 1e-9) << "not stepped";
    Run(310);
    EXPECT_NEAR(box->Get(), 0.8, 1e-9);
    desk.Release(*host, 80, 14);

    box->EnableWork(false);
    EXPECT_EQ(desk.ScreenPixel(host->ClientToScreen({80, 14})), host->GetBkColor()) << "the arrows go too";
    box->EnableWork(true);
    box->Gray(true);
    Click(14);
    EXPECT_NEAR(box->Get(), 0.8, 1e-9);

    delete box; // with its arrows, while the simulation goes on
    Run(10);
    desk.Pump();
}

TEST_F(Spin, ArrowsKeepToTheRange)
{
    Open();
    const struct {
        double min, max, step, value, up, down;
    } boxes[] = {
        {0, 1, 0.1, 1, 1, 0.9},
        {0, 1, 0.1, 0, 0.1, 0},
        {0, 1, 0.1, 0.33, 0.4, 0.2},
        {0, 1, 0.3, 1, 1, 0.6},
        {0.07, 0.97, 0.1, 0.9, 0.97, 0.8},
        {0, 1, 0.1, 5, 1, 1},
        {0, 1, 0.1, -5, 0, 0},
        {-3, 3, 1, 0, 1, -1},
    };
    for (const auto& b : boxes) {
        delete box;
        box = MakeBox(b.min, b.max, b.step, b.value);
        box->Create();
        box->EventUp();
        EXPECT_NEAR(box->Get(), b.up, 1e-9) << b.value << " up by " << b.step;
        box->SetPosition(b.value, evNothing);
        box->EventDown();
        EXPECT_NEAR(box->Get(), b.down, 1e-9) << b.value << " down by " << b.step;
    }
}

TEST_F(Spin, ArrowsAndItemsOfSetsAppearWithAWindowThatStartsHidden)
{
    auto* const panel = new TObjWindow(host, 0, {0, 40, 100, 120}, {});
    const auto* const inner = new TObjSpinBox(panel, 0, {10, 10, 90, 29}, 0, 0, 1, 0.1);
    const auto* const set = new TRadioBtnSet(panel, 150, {10, 35, 90, 75}, 1);
    panel->EnableWork(false);
    Open();
    panel->EnableWork(true);
    desk.Click(*panel, 80, 14);
    EXPECT_NEAR(inner->Get(), 0.1, 1e-9);
    EXPECT_TRUE(set->GetItem(0)->IsWindowVisible());
}

TEST_F(Spin, DecimalsShowTheStep)
{
    const struct {
        double step;
        int decimals;
    } steps[] = {{20, 0}, {5, 1}, {0.5, 1}, {0.01, 1}, {0.005, 2}, {0.0005, 3}, {1e-12, 7}, {0, 0}};
    for (const auto& s : steps)
        EXPECT_EQ(TObjSpinBox::GetBestAccuracy(s.step, 1), s.decimals) << s.step;
}

TEST_F(Spin, ArrowsAloneTellTheirDirection)
{
    new TObjUpDown(host, idArrows, {100, 10, 0, 0});
    Open();
    desk.Click(*host, 105, 14);
    desk.Click(*host, 105, 24);
    EXPECT_EQ(Take(), (TLines{"1 chosen", "0 set", "-1 chosen", "0 set"}));
    desk.Press(*host, 105, 14);
    Run(270);
    EXPECT_EQ(Take(), (TLines{"1 chosen", "1 chosen"}));
}
