#include "winlib/window/tests/probe.h"

namespace
{

struct THolder : TProbe {
    using TProbe::TProbe;
    bool holds = false;
    bool HoldFocusHWnd(HWND losing, HWND gaining) override
    {
        auto name = [](HWND h) { return h ? GetWindowPtr(h)->GetCaption() : string("none"); };
        Note("asked " + name(losing) + " " + name(gaining));
        return holds;
    }
};

class WindowFocus : public testing::Test
{
protected:
    WindowFocus()
    {
        TProbe::TakeLog();
        top.Create();
        desk.Pump();
        for (TProbe* w :
             {static_cast<TProbe*>(&top), static_cast<TProbe*>(left), static_cast<TProbe*>(right), a, b})
            w->Watched = {WM_SETFOCUS, WM_KILLFOCUS, WM_NCACTIVATE};
        TProbe::TakeLog();
    }
    string Number(TWindow& w) { return std::to_string(reinterpret_cast<std::uintptr_t>(w.GetHandle())); }

    TTestDesk desk;
    THolder top{"top", nullptr, {100, 100, 500, 400}, WS_VISIBLE};
    THolder* left = new THolder("left", &top, {0, 0, 100, 100});
    THolder* right = new THolder("right", &top, {100, 0, 200, 100});
    TProbe* a = new TProbe("a", left, {0, 0, 50, 50}, WS_CHILD | WS_VISIBLE | WS_TABSTOP);
    TProbe* b = new TProbe("b", right, {0, 0, 50, 50}, WS_CHILD | WS_VISIBLE | WS_TABSTOP);
};

} // namespace

TEST_F(WindowFocus, AncestorsAreAskedBeforeTheTwoMessages)
{
    a->SetFocus();
    TProbe::TakeLog();
    b->SetFocus();
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"left asked a b", "top asked a b", "right asked a b",
                                       "a 008 " + Number(*b), "b 007 " + Number(*a)}));
    left->holds = right->holds = true;
    SetFocus(nullptr);
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"right asked b none", "b 008 0"}));
    EXPECT_EQ(GetFocus(), nullptr);
}

TEST_F(WindowFocus, ActivationComesBeforeTheFocusAndPassesOnWhenAWindowGoes)
{
    TProbe other("other", nullptr, {600, 100, 800, 300}, WS_VISIBLE);
    other.Watched = {WM_SETFOCUS, WM_KILLFOCUS, WM_NCACTIVATE};
    a->SetFocus();
    TProbe::TakeLog();
    other.Create();
    EXPECT_EQ(TProbe::TakeLog(),
              (TLog{"other set up", "top 086 0", "other 086 1", "left asked a other", "top asked a other",
                    "a 008 " + Number(other), "other 007 " + Number(*a)}));
    desk.Click(*b, 5, 5);
    EXPECT_EQ(GetActiveWindow(), top.GetHandle());
    SetActiveWindow(other.GetHandle());

    bool wasActive = false;
    other.OnMessage = [&](const TMsg& msg) {
        if (msg.message == WM_SHOWWINDOW)
            wasActive = GetActiveWindow() == other.GetHandle();
    };
    other.ShowWindow(SW_HIDE);
    EXPECT_TRUE(wasActive);
    EXPECT_EQ(GetActiveWindow(), top.GetHandle());
    other.ShowWindow(SW_SHOW);
    other.Destroy();
    EXPECT_EQ(GetActiveWindow(), top.GetHandle());
}

TEST_F(WindowFocus, TabItemsGoInARingOverVisibleEnabledChildren)
{
    auto* c = new TProbe("c", left, {50, 0, 60, 10}, WS_CHILD | WS_VISIBLE | WS_TABSTOP);
    auto* d = new TProbe("d", left, {60, 0, 70, 10}, WS_CHILD | WS_VISIBLE | WS_TABSTOP);
    c->Create();
    d->Create();
    HWND parent = left->GetHandle();
    EXPECT_EQ(GetNextDlgTabItem(parent, a->GetHandle()), c->GetHandle());
    EXPECT_EQ(GetNextDlgTabItem(parent, a->GetHandle(), true), d->GetHandle());
    c->EnableWindow(false);
    EXPECT_EQ(GetNextDlgTabItem(parent, a->GetHandle()), d->GetHandle());
    EXPECT_EQ(GetNextDlgTabItem(parent, d->GetHandle()), a->GetHandle());
    d->ShowWindow(SW_HIDE);
    EXPECT_EQ(GetNextDlgTabItem(parent, a->GetHandle()), a->GetHandle());
    EXPECT_EQ(GetNextDlgTabItem(parent, nullptr, true), a->GetHandle());
}
