#include "winlib/frames/frame_window.h"
#include "winlib/window/tests/probe.h"

#include <climits>

namespace
{

class WindowPlaces : public testing::Test
{
protected:
    WindowPlaces() { TProbe::TakeLog(); }
    TTestDesk desk;
    TProbe top{"top", nullptr, {100, 100, 500, 400}, WS_VISIBLE};
};

} // namespace

TEST_F(WindowPlaces, ChangesAreThereBeforeTheCallReturns)
{
    auto* child = new TProbe("child", &top, {10, 20, 110, 70}, WS_CHILD | WS_VISIBLE | WS_BORDER);
    top.Create();
    child->Watched = {WM_MOVE, WM_SIZE};
    TProbe::TakeLog();
    child->SetWindowPos(nullptr, 30, 40, 100, 50, SWP_NOZORDER | SWP_NOACTIVATE);
    EXPECT_EQ(TProbe::TakeLog(), TLog{"child 003 0"});
    child->MoveWindow({30, 40, 90, 90});
    EXPECT_EQ(TProbe::TakeLog(), TLog{"child 005 0"});
    child->MoveWindow({30, 40, 90, 90});
    top.MoveWindow({0, 0, 400, 300});
    EXPECT_EQ(TProbe::TakeLog(), TLog{}); // its place in the parent is the same

    EXPECT_EQ(child->Attr.X, 30);
    EXPECT_EQ(child->Attr.W, 60);
    EXPECT_EQ(child->GetClientRect(), TRect(0, 0, 58, 48));
    EXPECT_EQ(child->GetWindowRect(), TRect(30, 40, 90, 90));
    EXPECT_EQ(child->ClientToScreen({0, 0}), TPoint(31, 41));

    for (int far : {INT_MAX, INT_MIN}) {
        child->SetWindowPos(nullptr, far, far, INT_MAX, INT_MAX, SWP_NOZORDER | SWP_NOACTIVATE);
        desk.Pump();
        EXPECT_EQ(desk.ScreenPixel({50, 60}), TColor::LtRed);
    }
    child->MoveWindow({30, 40, 90, 90});
    EXPECT_EQ(child->GetWindowRect(), TRect(30, 40, 90, 90));
}

TEST_F(WindowPlaces, FramesObeyTheirLimitsAtCreationToo)
{
    struct TLimited : TFrameWindow {
        TLimited(TWindow* parent) : TFrameWindow(parent, "limited")
        {
            Attr = {WS_CHILD | WS_VISIBLE | WS_CAPTION | WS_THICKFRAME, 0, 0, 0, 500, 20};
        }
        void EvGetMinMaxInfo(MINMAXINFO& info)
        {
            info.ptMaxTrackSize = {200, 100};
            info.ptMinTrackSize = {50, 40};
        }
        bool Find(TEventInfo& e) override
        {
            using W = TLimited;
            static constexpr TResponse<W> table[] = {On<W, &W::EvGetMinMaxInfo>(WM_GETMINMAXINFO)};
            return Lookup(e, this, table) || TFrameWindow::Find(e);
        }
    };
    auto* frame = new TLimited(&top);
    top.Create();
    EXPECT_EQ(frame->GetWindowRect().Size(), TSize(200, 40));
    EXPECT_EQ(frame->Attr.W, 200);
    frame->MoveWindow({0, 0, 10, 1000});
    EXPECT_EQ(frame->GetWindowRect().Size(), TSize(50, 100));
    EXPECT_EQ(frame->GetClientRect().Size(), TSize(42, 73));
}

TEST_F(WindowPlaces, ShowingAsksTheHandlerAndKeepsTheOwnBits)
{
    auto* child = new TProbe("child", &top, {0, 0, 50, 50});
    auto* inner = new TProbe("inner", child, {0, 0, 50, 50});
    top.Create();
    child->Watched = {WM_SHOWWINDOW, WM_ENABLE};
    inner->Watched = {WM_SHOWWINDOW, WM_ENABLE};
    TProbe::TakeLog();
    child->ShowWindow(SW_SHOW);
    child->ShowWindow(SW_HIDE);
    child->ShowWindow(SW_HIDE);
    EXPECT_FALSE(inner->IsWindowVisible());
    child->EnableWindow(false);
    EXPECT_TRUE(inner->IsWindowEnabled());
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"child 018 0", "child 00A 0"}));

    child->OnMessage = [child](const TMsg& msg) {
        if (msg.message == WM_SHOWWINDOW && msg.wParam)
            child->ShowWindow(SW_HIDE);
        if (msg.message == WM_ENABLE && msg.wParam)
            child->EnableWindow(false);
    };
    child->ShowWindow(SW_SHOW);
    EXPECT_FALSE(child->IsWindowVisible());
    child->EnableWindow(true);
    EXPECT_FALSE(child->IsWindowEnabled());
}

TEST_F(WindowPlaces, PanelsMoveWithTheNativeWindowOfTheirOwner)
{
    auto* panel = new TProbe("panel", &top, {150, 150, 250, 200}, WS_POPUP | WS_VISIBLE);
    top.Create();
    EXPECT_EQ(GetActiveWindow(), top.GetHandle());
    top.MoveWindow({110, 90, 510, 390});
    EXPECT_EQ(panel->GetWindowRect(), TRect(160, 140, 260, 190));
    EXPECT_EQ(panel->Attr.X, 160);
    EXPECT_FALSE(IsChild(top.GetHandle(), panel->GetHandle()));
    EXPECT_EQ(GetParent(panel->GetHandle()), top.GetHandle());
}

TEST_F(WindowPlaces, TheComposedPictureShowsWhatLiesAbove)
{
    auto colour = [](TProbe* probe, TColor c) {
        probe->SetBkgndColor(c);
        return probe;
    };
    auto* low = colour(new TProbe("low", &top, {0, 0, 100, 100}), TColor::LtGreen);
    auto* high = colour(new TProbe("high", &top, {50, 0, 150, 100}), TColor::LtBlue);
    colour(new TProbe("inner", low, {20, 20, 300, 40}), TColor::LtYellow);
    auto* panel = colour(new TProbe("panel", low, {140, 150, 180, 190}, WS_POPUP | WS_VISIBLE), TColor::Gray);
    top.Create();
    desk.Pump();
    struct TCase {
        int x, y;
        TColor colour;
    };
    auto expect = [&](std::initializer_list<TCase> cases) {
        for (const TCase& c : cases)
            EXPECT_EQ(desk.ScreenPixel({100 + c.x, 100 + c.y}).Value(), c.colour.Value())
                << c.x << ", " << c.y;
    };
    expect({{10, 10, TColor::LtGreen},
            {30, 30, TColor::LtYellow},
            {60, 30, TColor::LtBlue},
            {60, 60, TColor::Gray},
            {160, 30, TColor::LtRed}});
    low->BringWindowToTop();
    panel->ShowWindow(SW_HIDE);
    expect({{60, 30, TColor::LtYellow},
            {99, 30, TColor::LtYellow},
            {100, 30, TColor::LtBlue},
            {60, 60, TColor::LtGreen}});
    low->MoveWindow({0, 200, 100, 300});
    expect({{10, 10, TColor::LtRed}, {60, 30, TColor::LtBlue}, {30, 230, TColor::LtYellow}});
    high->Attr.Style &= ~WS_VISIBLE; // a style put back as a whole counts too
    expect({{60, 30, TColor::LtRed}});

    low->ShowWindow(SW_HIDE); // hidden windows may be drawn
    TClientDC(*low).FillRect({0, 0, 10, 10}, TBrush(TColor::White));
    low->ShowWindow(SW_SHOWNOACTIVATE);
    expect({{5, 205, TColor::White}, {15, 215, TColor::LtGreen}});
}
