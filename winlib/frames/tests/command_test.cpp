#include "winlib/frames/frame_events.h"
#include "winlib/frames/tests/joined.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

struct TCommandTest : testing::Test {
    TTestDesk desk;
    TTestMainWindow main;
    TCommandTest() { main.Create(); }

    TTestDecoratedFrame* OpenSimulation()
    {
        auto* frame = new TTestDecoratedFrame(main.Manager, new TTestSimulation({300, 200}));
        frame->Create();
        return frame;
    }
    void ClickButton(TControlBar& bar, int id)
    {
        TRect r = bar.GadgetWithId(id)->Bounds;
        desk.Click(bar, r.left + 5, r.top + 5);
    }
};

TEST_F(TCommandTest, MenusAreReadFromResources)
{
    const TMenu& menu = *main.GetMenuBar();
    ASSERT_EQ(menu.GetItemCount(), 3);
    EXPECT_EQ(menu.GetItemText(1), "&Модель");
    EXPECT_EQ(menu.GetItemId(1), -1);
    const TMenu& model = *menu.Items()[1].popup;
    ASSERT_EQ(model.GetItemCount(), 4);
    EXPECT_EQ(model.GetItemText(0), "&Остановить\tF5");
    EXPECT_EQ(model.GetItemId(1), 0);
    EXPECT_TRUE(model.Items()[1].IsSeparator());
    EXPECT_EQ(TMenu(TModule::Program(), 101).GetItemCount(), 0);
}

TEST_F(TCommandTest, EnablersDecideThenHandlers)
{
    desk.Advance(200);
    const TMenu& menu = *main.GetMenuBar();
    EXPECT_TRUE(menu.IsItemEnabled(CM_EXIT));
    EXPECT_TRUE(menu.IsItemEnabled(2001));
    EXPECT_FALSE(menu.IsItemEnabled(700));
    EXPECT_FALSE(menu.IsItemEnabled(799));
    EXPECT_FALSE(menu.IsItemEnabled(CM_CASCADECHILDREN));

    TTestDecoratedFrame* frame = OpenSimulation();
    desk.Advance(200);
    EXPECT_TRUE(menu.IsItemEnabled(700));
    EXPECT_TRUE(menu.IsItemEnabled(CM_CASCADECHILDREN));

    auto* simulation = dynamic_cast<TTestSimulation*>(frame->GetClientWindow());
    MenuBarChosen(main.GetHandle(), 700);
    EXPECT_EQ(simulation->OwnCommands, 1);
    MenuBarChosen(main.GetHandle(), 2001);
    EXPECT_FALSE(main.Manager.IsRunning);
    desk.Advance(200);
    EXPECT_FALSE(menu.IsItemEnabled(2001));
}

// Whatever tests ran before.
TEST(TEnablerTest, RunOnTheFirstIdleTurnOfEveryDesk)
{
    for (int i = 0; i < 2; ++i) {
        TTestDesk desk;
        TTestMainWindow main;
        main.Create();
        desk.Pump();
        EXPECT_FALSE(main.GetMenuBar()->IsItemEnabled(799));
    }
}

TEST_F(TCommandTest, ButtonsGiveTheirFramesCommands)
{
    TTestDecoratedFrame* frame = OpenSimulation();
    desk.Advance(200);
    ClickButton(*main.Tools, 2001);
    EXPECT_FALSE(main.Manager.IsRunning);
    main.Manager.IsRunning = true; // the button has not heard of it yet
    desk.Advance(200);

    ClickButton(*frame->Bar, 1003);
    EXPECT_EQ(frame->Sounds, 1);
    frame->HasSound = false;
    RouteCommand(*frame, 1003); // checked again before it runs
    EXPECT_EQ(frame->Sounds, 1);
    desk.Advance(200);
    ClickButton(*frame->Bar, 1003);
    EXPECT_EQ(frame->Sounds, 1);
}

TEST_F(TCommandTest, StatusBarTellsWhatCommandsDo)
{
    TRect button = main.Tools->GadgetWithId(2001)->Bounds;
    desk.Move(*main.Tools, button.left + 3, button.top + 3);
    EXPECT_EQ(main.Status->GetText(), "Остановить все модели");
    desk.Move(main.Manager, 100, 100);
    desk.Advance(200);
    EXPECT_EQ(main.Status->GetText(), "");
    MenuBarSelected(main.GetHandle(), 2000);
    EXPECT_EQ(main.Status->GetText(), "Работа с моделями");
    MenuBarSelected(main.GetHandle(), 0);
    EXPECT_EQ(main.Status->GetText(), "");
}

TEST_F(TCommandTest, BarsGetTheirHeightBack)
{
    auto* const bar = new TStatusBar(&main);
    bar->Attr.H = 300; // only a desktop lets the window get lower than the usual bar
    bar->Create();
    main.Insert(*bar, TLocation::Bottom);
    main.MoveWindow({10, 20, 810, 220});
    main.MoveWindow({10, 20, 810, 620});
    EXPECT_EQ(bar->Attr.H, 300);
}

TEST_F(TCommandTest, ExitClosesTheMainWindow)
{
    OpenSimulation();
    MenuBarChosen(main.GetHandle(), CM_EXIT);
    EXPECT_FALSE(main.IsWindow());
}

} // namespace
