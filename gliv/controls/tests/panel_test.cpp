#include "gliv/controls/band.h"
#include "gliv/controls/floating_object.h"
#include "gliv/controls/tests/painted_simulation.h"
#include "qlmislib/popup_commands.h"

namespace
{

constexpr int idSpeed = 120, idPanel = 130, idPicture = 131, idFormat = 150;
constexpr TMode mode1 = 1, mode2 = 2;

struct Panel : TPaintedTest {
    TObjWindow* picture = new TObjWindow(host, idPicture, {0, 0, 40, 40}, {});
    TFloatingObj* panel = new TFloatingObj(host, idPanel, {50, 60, 250, 130});
    TFloatingBand* band = new TFloatingBand(panel, idSpeed, {5, 10, 195, 42}, idFormat, 60, 3, 0, 10, 0.5, 4);

    Panel()
    {
        Bind(this, idSpeed, evDefault, &Panel::RfNote<double>);
        Bind(picture, idSpeed, evDefault, &TObjWindow::RfShowAll);
    }
    TPoint Corner() const { return panel->GetWindowRect().TopLeft(); }
    TPoint Inside() const { return panel->ClientToScreen({}) - host->ClientToScreen({}); }
    void ClickCaption(int x)
    {
        desk.PressOnScreen(Corner().OffsetBy(x, 5));
        desk.ReleaseOnScreen(Corner().OffsetBy(x, 5));
    }
    static constexpr int minBox = 195, title = 100;
    static constexpr int full = 82, collapsed = 11;
};

} // namespace

TEST_F(Panel, StandsWhereStoredPlacesExpectIt)
{
    Open();
    EXPECT_EQ(panel->GetClientRect(), TRect(0, 0, 200, 70));
    EXPECT_EQ(Inside(), TPoint(50, 58));
    EXPECT_EQ(panel->Get(), TPoint(50, 58));
    panel->Set({20, 30});
    EXPECT_EQ(panel->Get(), TPoint(20, 30));
    EXPECT_EQ(Inside(), TPoint(20, 30));

    const TPoint before = Corner();
    frame->SetWindowPos(nullptr, frame->Attr.X + 7, frame->Attr.Y + 9, 0, 0, SWP_NOSIZE | SWP_NOZORDER);
    desk.Pump();
    EXPECT_EQ(Corner(), before.OffsetBy(7, 9));

    desk.PressOnScreen(Corner().OffsetBy(title, 5));
    desk.MoveOnScreen(Corner().OffsetBy(title + 10, 25));
    desk.ReleaseOnScreen(Corner().OffsetBy(title, 5));
    EXPECT_EQ(Inside(), TPoint(30, 50)) << "dragged by the caption";
    EXPECT_EQ(panel->Get(), TPoint(20, 30)) << "the place to come back to";
    host->SendMessage(WM_COMMAND, CM_RESETPOPUPS);
    EXPECT_EQ(Inside(), TPoint(20, 30));

    panel->Set({INT_MIN, INT_MAX});
    EXPECT_LT(Inside().x, 20);
    EXPECT_GT(Inside().y, 30);
}

TEST_F(Panel, CollapsesToItsCaption)
{
    Open();
    const auto height = [this] { return panel->GetWindowRect().Height(); };
    EXPECT_EQ(height(), full);
    ClickCaption(minBox);
    EXPECT_EQ(height(), collapsed);
    ClickCaption(minBox);
    EXPECT_EQ(height(), full);

    desk.PressOnScreen(Corner().OffsetBy(minBox, 5));
    desk.ReleaseOnScreen(Corner().OffsetBy(title, 5));
    EXPECT_EQ(height(), full) << "released elsewhere";

    panel->SendMessage(WM_NCLBUTTONDBLCLK, HTMINBUTTON);
    panel->SendMessage(WM_NCLBUTTONDBLCLK, HTSYSMENU);
    EXPECT_EQ(height(), full);
    panel->SendMessage(WM_NCLBUTTONDBLCLK, HTCAPTION);
    EXPECT_EQ(height(), collapsed);

    panel->SendMessage(WM_SYSCOMMAND, SC_MOUSEMENU);
    const TMenu& menu = panel->GetSystemMenu();
    EXPECT_TRUE(menu.IsItemEnabled(SC_RESTORE));
    EXPECT_FALSE(menu.IsItemEnabled(SC_MINIMIZE));
    EXPECT_EQ(menu.GetItemCount(), 6) << "Restore, Move, Minimize; the next and the previous panel";
    panel->SendMessage(WM_SYSCOMMAND, SC_RESTORE);
    EXPECT_EQ(height(), full);
    panel->SendMessage(WM_CLOSE);
    EXPECT_TRUE(panel->IsWindow());
}

TEST_F(Panel, ShowsWithItsModeAndTellsItsHint)
{
    *panel >> mode1;
    host->SetMode(mode1);
    Open();
    EXPECT_TRUE(panel->IsWindowVisible());
    desk.MoveOnScreen(Corner().OffsetBy(title, 5));
    EXPECT_EQ(hint, "the panel");
    desk.Move(*band, 100, 5);
    EXPECT_EQ(hint, "the speed");

    host->SetMode(mode2);
    host->DoStep(1);
    EXPECT_FALSE(panel->IsWindowVisible());
    host->ShowPopups(false);
    host->ShowPopups(true);
    EXPECT_FALSE(panel->IsWindowVisible());
    host->SetMode(mode1);
    host->DoStep(1);
    EXPECT_TRUE(panel->IsWindowVisible());
    panel->ShowData(false);
    EXPECT_FALSE(panel->IsWindowVisible());
}

TEST_F(Panel, ControlsInItAreWorkedAndItsSimulationMayCloseMeanwhile)
{
    Open();
    desk.Click(*band, 185, 25);
    EXPECT_EQ(Take(), (TLines{"120 = 3.5 …", "3.5 chosen", "120 = 3.5", "3.5 set"}));
    EXPECT_EQ(GetActiveWindow(), panel->GetHandle());
    desk.Key(VK_RIGHT);
    EXPECT_EQ(band->Get(), 4);

    // The focus comes back to the band with the panel.
    ::SetActiveWindow(frame->GetHandle());
    ::SetActiveWindow(panel->GetHandle());
    EXPECT_EQ(GetFocus(), band->GetHandle());

    desk.Press(*band, 100, 9);
    desk.KeyDown(VK_RIGHT);
    frame.reset();
    host = nullptr;
}
