#include "winlib/frames/frame_events.h"
#include "winlib/frames/tests/joined.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

struct TPanelTest : testing::Test {
    TTestDesk desk;
    TTestMainWindow main;
    std::unique_ptr<TTestPanel> panel;
    TPanelTest()
    {
        main.Create();
        panel = std::make_unique<TTestPanel>(&main, TRect(300, 200, 500, 300));
        panel->Create();
    }
    TPoint Box(bool system) const
    {
        TRect outer = panel->GetWindowRect();
        return {system ? outer.left + 5 : outer.right - 5, outer.top + 5};
    }
    void ClickOnScreen(const TPoint& p)
    {
        desk.PressOnScreen(p);
        desk.ReleaseOnScreen(p);
    }
};

TEST_F(TPanelTest, StandsAroundItsClientAndTakesNoActivation)
{
    EXPECT_EQ(panel->ClientToScreen({0, 0}), TPoint(300, 200));
    EXPECT_EQ(panel->GetClientRect().Size(), TSize(200, 100));
    EXPECT_EQ(GetActiveWindow(), main.GetHandle());
    desk.Click(*panel, 50, 50);
    EXPECT_EQ(GetActiveWindow(), panel->GetHandle());
}

TEST_F(TPanelTest, MinimizeBoxCollapsesToTheCaption)
{
    ClickOnScreen(Box(false));
    EXPECT_TRUE(panel->IsCollapsed());
    EXPECT_EQ(panel->GetWindowRect().Height(), 11);
    ClickOnScreen(Box(false));
    EXPECT_EQ(panel->GetClientRect().Size(), TSize(200, 100));

    desk.PressOnScreen(Box(false));
    desk.MoveOnScreen(Box(true));
    desk.ReleaseOnScreen(Box(true));
    EXPECT_FALSE(panel->IsCollapsed());
}

TEST_F(TPanelTest, CaptionDragsThePanelUnseenByItsObjects)
{
    panel->ObjectMoves = panel->PanelMoves = 0;
    TPoint grip = panel->GetWindowRect().TopLeft() + TPoint(100, 5);
    desk.PressOnScreen(grip);
    desk.MoveOnScreen(grip + TPoint(30, 40));
    desk.ReleaseOnScreen(grip + TPoint(30, 40));
    EXPECT_EQ(panel->ClientToScreen({0, 0}), TPoint(330, 240));
    EXPECT_GT(panel->PanelMoves, 0);
    EXPECT_EQ(panel->ObjectMoves, 0);

    main.SetWindowPos(nullptr, 20, 30, 0, 0, SWP_NOSIZE | SWP_NOZORDER | SWP_NOACTIVATE);
    EXPECT_EQ(panel->ClientToScreen({0, 0}), TPoint(340, 250));
}

TEST_F(TPanelTest, SystemMenuCanBeTrimmed)
{
    TMenu& menu = panel->GetSystemMenu();
    for (uint id : {SC_SIZE, SC_MAXIMIZE, SC_CLOSE})
        EXPECT_TRUE(menu.DeleteById(static_cast<int>(id)));
    EXPECT_TRUE(menu.DeleteAt(3));
    ASSERT_EQ(menu.GetItemCount(), 3);
    EXPECT_EQ(menu.GetItemId(2), static_cast<int>(SC_MINIMIZE));

    TrackPopupMenu(menu, {0, 0}, panel->GetHandle(), nullptr, true);
    PopupMenuClosed(static_cast<int>(SC_MINIMIZE));
    EXPECT_TRUE(panel->IsCollapsed());
}

} // namespace
