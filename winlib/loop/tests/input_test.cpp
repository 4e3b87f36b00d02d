#include "winlib/loop/application.h"
#include "winlib/window/tests/probe.h"

namespace
{

class LoopInput : public testing::Test
{
protected:
    LoopInput()
    {
        top.Create();
        desk.Pump();
        TProbe::TakeLog();
    }
    void WatchMouse(std::initializer_list<TProbe*> windows)
    {
        for (TProbe* w : windows)
            w->OnMessage = [w](const TMsg& m) {
                if (m.message >= WM_MOUSEMOVE && m.message <= WM_RBUTTONDBLCLK) {
                    TPoint p = UnpackPoint(m.lParam);
                    w->Note(Format("%03X %d (%d, %d)", m.message, static_cast<int>(m.wParam), p.x, p.y));
                }
            };
    }

    TTestDesk desk;
    TProbe top{"top", nullptr, {100, 100, 500, 400}, WS_VISIBLE};
    TProbe* outer = new TProbe("outer", &top, {10, 10, 110, 110});
    TProbe* inner = new TProbe("inner", outer, {10, 10, 60, 60});
};

} // namespace

TEST_F(LoopInput, DisabledWindowsLeaveTheMouseToTheAncestorAboveThem)
{
    WatchMouse({&top, outer, inner});
    desk.Move(*inner, 5, 6);
    inner->EnableWindow(false);
    desk.Move(*inner, 5, 6);
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"inner 200 0 (5, 6)", "outer 200 0 (15, 16)"}));
    EXPECT_EQ(WindowFromPoint(GetCursorPos()), outer->GetHandle());
    inner->EnableWindow(true);
    outer->EnableWindow(false);
    desk.Move(*inner, 5, 6);
    EXPECT_EQ(TProbe::TakeLog(), TLog{"top 200 0 (25, 26)"});
    top.EnableWindow(false);
    desk.Move(*inner, 7, 7);
    EXPECT_EQ(TProbe::TakeLog(), TLog{});
    EXPECT_EQ(WindowFromPoint({2000, 2000}), nullptr);
}

TEST_F(LoopInput, CaptureTakesTheMouseUntilItIsReleasedOrHidden)
{
    WatchMouse({&top, outer, inner});
    inner->SetCapture();
    desk.MoveOnScreen({0, 50});
    EXPECT_EQ(TProbe::TakeLog(), TLog{"inner 200 0 (-120, -70)"});
    outer->ShowWindow(SW_HIDE);
    EXPECT_EQ(GetCapture(), nullptr);
    outer->SetCapture();
    outer->Destroy();
    EXPECT_EQ(GetCapture(), nullptr);
}

TEST_F(LoopInput, ASecondPressIsADoubleClickInsteadOfAPress)
{
    WatchMouse({inner});
    desk.DoubleClick(*inner, 5, 5);
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"inner 200 0 (5, 5)", "inner 201 1 (5, 5)", "inner 202 0 (5, 5)",
                                       "inner 203 1 (5, 5)", "inner 202 0 (5, 5)"}));
    desk.Press(*inner, 5, 5);
    desk.Press(*inner, 5, 5, 2);
    desk.Release(*inner, 5, 5);
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"inner 201 1 (5, 5)", "inner 204 3 (5, 5)", "inner 202 2 (5, 5)"}));
}

TEST_F(LoopInput, KeysReachTheFocusWindowAndTellWhetherTheyAreDown)
{
    inner->Watched = {WM_KEYDOWN, WM_KEYUP, WM_CHAR};
    outer->Watched = {WM_KEYDOWN};
    inner->SetFocus();
    bool shift = false;
    inner->OnMessage = [&](const TMsg& m) {
        if (m.message == WM_KEYDOWN && m.wParam == 'A')
            shift = GetKeyState(VK_SHIFT) < 0;
    };
    desk.Key('A', MK_SHIFT);
    EXPECT_TRUE(shift);
    EXPECT_EQ(TProbe::TakeLog(),
              (TLog{"inner 100 16", "inner 100 65", "inner 102 65", "inner 101 65", "inner 101 16"}));
    EXPECT_EQ(GetAsyncKeyState('A'), 1);
    EXPECT_EQ(GetAsyncKeyState('A'), 0);
    desk.KeyDown(VK_LEFT);
    EXPECT_LT(GetAsyncKeyState(VK_LEFT), 0);
    inner->EnableWindow(false);
    TProbe::TakeLog();
    desk.KeyDown(VK_LEFT, true);
    EXPECT_EQ(TProbe::TakeLog(), TLog{"outer 100 37"});
}

TEST_F(LoopInput, ShortcutTablesAreAskedFromTheFocusWindowUpwards)
{
    struct TWithTable : TProbe {
        using TProbe::TProbe;
        LRESULT EvCommand(uint id, HWND control, uint) override
        {
            Note(Format("command %u %d", id, control != nullptr));
            return 0;
        }
    };
    auto* window = new TWithTable("table", &top, {200, 0, 300, 100});
    window->SetModule(&TModule::Program());
    window->Attr.AccelTable = 100;
    auto* child = new TProbe("child", window, {0, 0, 50, 50});
    window->Create();
    child->Watched = {WM_KEYDOWN};
    child->SetFocus();
    TProbe::TakeLog();
    desk.Key(VK_TAB, MK_CONTROL);
    desk.Key(VK_TAB, MK_CONTROL | MK_SHIFT);
    desk.Key(VK_F5);
    desk.Key(VK_TAB);
    std::erase_if(TProbe::Log(), [](const string& s) { return s.ends_with(" 16") || s.ends_with(" 17"); });
    EXPECT_EQ(TProbe::TakeLog(),
              (TLog{"table command 496 0", "table command 752 0", "child 100 116", "child 100 9"}));
}

TEST_F(LoopInput, AModalLevelKeepsTheMouseAndKeysFromTheOthers)
{
    TProbe dialog("dialog", nullptr, {600, 100, 700, 200}, WS_VISIBLE);
    dialog.Create();
    WatchMouse({&top, &dialog});
    top.Watched = {WM_CLOSE};
    {
        TModalLevel level(dialog);
        desk.Click(top, 300, 200);
        EXPECT_EQ(GetActiveWindow(), dialog.GetHandle());
        desk.Move(dialog, 5, 5);
        EXPECT_LT(std::count_if(TProbe::Log().begin(), TProbe::Log().end(),
                                [](const string& s) { return s.starts_with("top"); }),
                  1);
        EXPECT_TRUE(top.IsWindowEnabled());
    }
    TProbe::TakeLog();
    desk.Click(top, 300, 200);
    EXPECT_EQ(TProbe::TakeLog().size(), 3u);
}

TEST_F(LoopInput, AModalLevelLeavesTheHeldMouseItsReleaseOnly)
{
    TProbe dialog("dialog", nullptr, {600, 100, 700, 200}, WS_VISIBLE);
    dialog.Create();
    desk.Press(top, 300, 200);
    top.SetCapture();
    TProbe::TakeLog();
    WatchMouse({&top, &dialog});
    {
        TModalLevel level(dialog);
        desk.Move(top, 310, 200); // what it does on a move may have failed and opened the dialog
        desk.Release(top, 310, 200);
        desk.Click(dialog, 5, 5);
    }
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"top 202 0 (310, 200)", "dialog 200 0 (5, 5)", "dialog 201 1 (5, 5)",
                                       "dialog 202 0 (5, 5)"}));
}
