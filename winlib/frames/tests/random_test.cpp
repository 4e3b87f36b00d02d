#include "winlib/frames/frame_events.h"
#include "winlib/frames/tests/joined.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

#include <random>

namespace
{

// Anything that hands can do to frames, in any order. The sanitizers find what the expectations don't.
TEST(TRandomInputTest, FramesStandWhateverIsDoneToThem)
{
    TTestDesk desk;
    TTestMainWindow main;
    main.Create();
    TTestPanel panel(&main, TRect(300, 200, 400, 260));
    panel.Create();
    std::mt19937 random(6);
    auto below = [&random](int limit) { return static_cast<int>(random() % static_cast<unsigned>(limit)); };
    const int commands[] = {2001,
                            700,
                            CM_CASCADECHILDREN,
                            CM_TILECHILDREN,
                            CM_TILECHILDRENHORIZ,
                            CM_ARRANGEICONS,
                            CM_CLOSECHILDREN};
    const uint system[] = {SC_MINIMIZE, SC_MAXIMIZE, SC_RESTORE, SC_CLOSE, SC_MOVE, SC_SIZE, SC_MOUSEMENU};

    for (int i = 0; i < 6000; ++i) {
        std::vector<TMDIChild*> children = main.Manager.MDIChildren();
        TPoint p(below(840), below(640));
        switch (int choice = below(12); choice) {
        case 0:
            if (children.size() < 6 && i % 2)
                (new TTestMDIFrame(main.Manager, new TTestSimulation({200, 100})))->Create();
            else if (children.size() < 6)
                (new TTestDecoratedFrame(main.Manager, new TTestSimulation({200, 100})))->Create();
            break;
        case 1:
        case 2:
        case 3:
            desk.PressOnScreen(p);
            break;
        case 4:
        case 5:
        case 6:
            desk.ReleaseOnScreen(p);
            break;
        case 7:
            if (below(5) == 0)
                MenuBarChosen(main.GetHandle(), commands[below(std::size(commands))]);
            break;
        case 8:
            if (!children.empty())
                children[static_cast<size_t>(below(static_cast<int>(children.size())))]->SendMessage(
                    WM_SYSCOMMAND, system[below(std::size(system))]);
            break;
        case 9:
            SetActiveWindow(below(3) ? main.GetHandle() : nullptr);
            PopupMenuClosed(below(2) ? static_cast<int>(SC_RESTORE) : 0);
            break;
        case 10:
            desk.Key(below(2) ? VK_TAB : VK_RETURN);
            break;
        default:
            desk.MoveOnScreen(p);
        }
        if (TMDIChild* active = main.Manager.GetActiveMDIChild()) {
            ASSERT_TRUE(active->IsWindowVisible()) << i;
        } else {
            for (TMDIChild* child : main.Manager.MDIChildren())
                ASSERT_TRUE(!child->IsWindowVisible()) << i;
        }
    }
    EXPECT_TRUE(main.IsWindow());
}

} // namespace
