#include "gliv/controls/band.h"
#include "gliv/controls/tests/painted_simulation.h"

#include <functional>

namespace
{

constexpr int idSpeed = 120, idAngle = 121, idFormat = 150;
constexpr TMode mode1 = 1, mode2 = 2;

// In the band: the value box to x = 90, the tape above from 92 to 280, its pointer at 186; below it a step
// button to 106, the thumb's groove, and from 266 the other button.
struct Band : TPaintedTest {
    struct TWatchedBand : TFloatingBand {
        using TFloatingBand::TFloatingBand;
        string GetValueString(double value) const override
        {
            shown = value;
            return TFloatingBand::GetValueString(value);
        }
        mutable double shown = 0;
    };
    TWatchedBand* band = new TWatchedBand(host, idSpeed, {10, 10, 290, 42}, idFormat, 90, 3, 0, 10, 0.5, 4);

    Band() { Bind(this, idSpeed, evDefault, &Band::RfNote<double>); }
    void Open()
    {
        TPaintedTest::Open();
        ::SetFocus(band->GetHandle());
    }
    void DragTape(int by) { desk.Drag(*band, {150, 9}, {150 + by, 9}, 1); }
    void SetAgain(double value)
    {
        band->SetPosition(value, evNothing);
        Take();
    }
};

} // namespace

TEST_F(Band, EveryGestureChoosesAndThenSets)
{
    Open();
    const struct {
        const char* what;
        std::function<void()> work;
        TLines lines;
    } gestures[] = {
        {"the tape two marks to the left",
         [&] { DragTape(-8); },
         {"120 = 4 …", "4 chosen", "120 = 4", "4 set"}},
        {"not a whole mark", [&] { DragTape(-1); }, {"120 = 3", "3 set"}},
        {"beyond the end", [&] { DragTape(500); }, {"120 = 0 …", "0 chosen", "120 = 0", "0 set"}},
        {"the thumb is where the mouse is pressed",
         [&] { desk.Click(*band, 106 + 3 + 153 / 2, 25); },
         {"120 = 5 …", "5 chosen", "120 = 5", "5 set"}},
        {"a step button",
         [&] { desk.Click(*band, 270, 25); },
         {"120 = 3.5 …", "3.5 chosen", "120 = 3.5", "3.5 set"}},
        {"the other",
         [&] { desk.Click(*band, 95, 25); },
         {"120 = 2.5 …", "2.5 chosen", "120 = 2.5", "2.5 set"}},
        {"the value box takes the focus alone", [&] { desk.Click(*band, 40, 16); }, {}},
        {"right", [&] { desk.Key(VK_RIGHT); }, {"120 = 3.5 …", "3.5 chosen", "120 = 3.5", "3.5 set"}},
        {"down", [&] { desk.Key(VK_DOWN); }, {"120 = 2.5 …", "2.5 chosen", "120 = 2.5", "2.5 set"}},
        {"page up", [&] { desk.Key(VK_PRIOR); }, {"120 = 8 …", "8 chosen", "120 = 8", "8 set"}},
        {"page down stops at the end",
         [&] { desk.Key(VK_NEXT); },
         {"120 = 0 …", "0 chosen", "120 = 0", "0 set"}},
        {"end", [&] { desk.Key(VK_END); }, {"120 = 10 …", "10 chosen", "120 = 10", "10 set"}},
        {"home", [&] { desk.Key(VK_HOME); }, {"120 = 0 …", "0 chosen", "120 = 0", "0 set"}},
        {"a held key",
         [&] {
             desk.KeyDown(VK_UP);
             desk.KeyDown(VK_UP, true);
             desk.KeyUp(VK_UP);
         },
         {"120 = 3.5 …", "3.5 chosen", "120 = 4 …", "4 chosen", "120 = 4", "4 set"}},
    };
    for (const auto& gesture : gestures) {
        SetAgain(3);
        gesture.work();
        EXPECT_EQ(Take(), gesture.lines) << gesture.what;
    }
}

TEST_F(Band, AHeldStepButtonRepeatsWhileTheSimulationIsStepped)
{
    Open();
    desk.Press(*band, 270, 25);
    Run(240);
    EXPECT_EQ(band->Get(), 3.5);
    Run(30); // the delay counts from the first tick
    EXPECT_EQ(band->Get(), 4);
    Run(100);
    EXPECT_EQ(band->Get(), 5);
    desk.Advance(1000);
    EXPECT_EQ(band->Get(), 5) << "not stepped";

    desk.Move(*band, 270, 60);
    EXPECT_EQ(Take().back(), "5 set") << "left";
    Run(500);
    EXPECT_EQ(band->Get(), 5);
    desk.Move(*band, 270, 25);
    Run(240);
    EXPECT_EQ(band->Get(), 5.5) << "pressed anew, with the whole delay";
    desk.Release(*band, 270, 25);
    EXPECT_EQ(Take().back(), "5.5 set");
}

TEST_F(Band, ValuesFromOutsideAreShownAsTheyAre)
{
    Open();
    band->SetPosition(3.2, evSet);
    EXPECT_EQ(Take(), TLines{"3.2 set"});
    EXPECT_EQ(band->Get(), 3.2);
    desk.Key(VK_RIGHT);
    EXPECT_EQ(band->Get(), 3.5) << "the thumb stood at 3";

    band->SetPosition(1e300, evNothing);
    desk.Pump();
    EXPECT_FALSE(band->IsCorrect(band->Get()));
    desk.Key(VK_LEFT);
    EXPECT_EQ(band->Get(), 9.5);

    band->SetPosition(20, evNothing);
    EXPECT_EQ(band->shown, 20);
    desk.Key(VK_END); // where the thumb stands already
    EXPECT_EQ(Take().back(), "10 set");
    EXPECT_EQ(band->shown, 10);

    band->Set(7);
    EXPECT_EQ(Take(), TLines{"7 both"});
    band->SetPosition(7.00001, evChoice);
    EXPECT_EQ(band->Get(), 7) << "the same within the fifth digit";
}

TEST_F(Band, ItsOwnEventMaySetItBack)
{
    Open();
    onEvent = [this](TEvent) { band->SetPosition(std::min(band->Get(), 4.0), evNothing); };
    desk.Press(*band, 150, 9);
    desk.Move(*band, 142, 9);
    desk.Move(*band, 138, 9);
    EXPECT_EQ(band->Get(), 4) << "4.5 was set back";
    Take();
    desk.Move(*band, 100, 9);
    desk.Release(*band, 100, 9);
    EXPECT_EQ(Take(), TLines{}) << "which has ended the drag";
    desk.Key(VK_LEFT);
    EXPECT_EQ(band->Get(), 3.5);

    // The value that it has already does not end a drag, below zero neither.
    auto* const angle = new TFloatingBand(host, idAngle, {10, 50, 290, 82}, idFormat, 90, -5, -10, 10, 1, 4);
    angle->Create();
    onEvent = nullptr;
    desk.Press(*angle, 150, 9);
    for (int x : {146, 142, 138}) {
        desk.Move(*angle, x, 9);
        angle->SetPosition(angle->Get(), evNothing);
    }
    EXPECT_EQ(angle->Get(), -2);
    desk.Release(*angle, 138, 9);
}

TEST_F(Band, TheRangeMovesWhatItExcludes)
{
    band->SetRange(4, 9, evSet); // before there is a window
    EXPECT_EQ(band->Get(), 4);
    Open();
    const struct {
        double low, high, min, max, value;
        TLines lines;
    } ranges[] = {
        {2, 6, 2, 6, 4, {}},
        {7, 9, 7, 9, 7, {"120 = 7 …", "120 = 7 …", "7 set"}},
        {-50, 50, 0, 10, 7, {}}, // never wider than at first
        {20, 30, 10, 10, 10, {"120 = 10 …", "10 set"}},
        {0, 5, 0, 5, 5, {"120 = 5 …", "120 = 5 …", "5 set"}},
    };
    for (const auto& r : ranges) {
        band->SetRange(r.low, r.high, evSet);
        EXPECT_EQ(band->Min(), r.min) << r.low;
        EXPECT_EQ(band->Max(), r.max) << r.low;
        EXPECT_EQ(band->Get(), r.value) << r.low;
        EXPECT_EQ(Take(), r.lines) << r.low;
    }
    band->SetPosition(8, evNothing);
    band->SetRange(0, 6, evSet);
    EXPECT_EQ(Take().back(), "6 set") << "from beyond the old end";
    EXPECT_EQ(band->Get(), 6);
}

TEST_F(Band, OneThatIsDisabledOrHiddenCannotBeWorked)
{
    band->SetGrayMode(mode2);
    host->SetMode(mode2);
    Open();
    const TColor disabledThumb = desk.Pixel(*band->WindowChildren()[2], 0, 0);
    EXPECT_FALSE(band->CanSet());
    desk.Click(*band, 270, 25);
    band->Set(5);
    EXPECT_EQ(band->Get(), 3);
    desk.Move(*band, 40, 16);
    EXPECT_EQ(hint, "the speed") << "its parent tells it";

    host->SetMode(mode1);
    host->DoStep(1);
    desk.Click(*band, 270, 25);
    EXPECT_EQ(band->Get(), 3.5);

    desk.Press(*band, 270, 25);
    host->SetMode(mode2);
    host->DoStep(1);
    EXPECT_EQ(Take().back(), "4 set") << "disabling ends the press";
    band->Invalidate();
    desk.Pump();
    EXPECT_EQ(desk.Pixel(*band->WindowChildren()[2], 0, 0), disabledThumb);

    host->SetMode(mode1);
    host->DoStep(1);
    desk.Release(*band, 270, 25);
    desk.Press(*band, 150, 9);
    band->EnableWork(false);
    band->EnableWork(true);
    Run(10);
    desk.Key(VK_RIGHT);
    EXPECT_EQ(band->Get(), 4.5) << "keys work after a drag that hiding has ended";
}

TEST_F(Band, TheFocusMarkBlinksAndArrowsStayInTheBand)
{
    auto* const angle = new TFloatingBand(host, idAngle, {10, 50, 290, 82}, idFormat, 90, 0, -10, 10, 1, 4);
    Open();
    const auto pointer = [&](TFloatingBand* of) { return desk.ScreenPixel(of->ClientToScreen({186, 1})); };
    ::SetFocus(band->GetHandle());
    const TColor plain = pointer(angle);
    EXPECT_NE(pointer(band), plain);
    Run(500);
    int changes = 0;
    for (int i = 0; i < 20; ++i) {
        const TColor before = pointer(band);
        Run(100);
        changes += pointer(band) != before;
    }
    EXPECT_EQ(changes, 4) << "every half second";

    desk.Key(VK_RIGHT);
    EXPECT_EQ(GetFocus(), band->GetHandle());
    desk.Key(VK_TAB);
    EXPECT_EQ(GetFocus(), angle->GetHandle());
    EXPECT_EQ(pointer(band), plain);
    Take();
    desk.KeyUp(VK_RIGHT);
    EXPECT_EQ(Take(), TLines{}) << "it was pressed in the other band";
    desk.Key(VK_TAB, MK_SHIFT);
    EXPECT_EQ(GetFocus(), band->GetHandle());
}

TEST_F(Band, DataAreHiddenAndTheScaleFollowsTheFactor)
{
    Open();
    const TPoint inBox = band->ClientToScreen({5, 5}), onTape = band->ClientToScreen({120, 16});
    band->ShowData(false);
    desk.Pump();
    EXPECT_EQ(desk.ScreenPixel(inBox), TColor::Gray);
    EXPECT_EQ(desk.ScreenPixel(onTape), TColor::Gray);
    desk.Key(VK_RIGHT);
    EXPECT_EQ(desk.ScreenPixel(inBox), TColor::Gray) << "moved, but still hidden";
    band->ShowData(true);
    desk.Pump();
    EXPECT_EQ(desk.ScreenPixel(inBox), TColor::White);

    band->SetFactorOrder(2);
    EXPECT_EQ(band->GetRuler().GetFactor(), 100);
    EXPECT_EQ(band->GetFactor(), 100);
    EXPECT_EQ(band->Get(), 3.5);
}

TEST(BandRuler, PositionsFollowTheStep)
{
    const struct {
        double min, max, step;
        int positions;
        double last;
    } bands[] = {{0, 10, 0.5, 21, 10}, {1, 2, 0.3, 4, 1.9}, {5, 50, 10, 5, 50}};
    for (const auto& b : bands) {
        const THRuler ruler(b.min, b.max, b.step, TFraction{4, 1}, rfAutoGrays);
        EXPECT_EQ(ruler.range.second - ruler.range.first + 1, b.positions) << b.step;
        EXPECT_DOUBLE_EQ(ruler.ValueFromPos(ruler.range.second), b.last) << b.step;
    }
}
