#include "winlib/frames/floating_frame.h"
#include "winlib/frames/tests/joined.h"
#include "winlib/loop/application.h"
#include "winlib/testing.h"
#include "winlib/window/window_data.h"

#include <gtest/gtest.h>

namespace
{

struct TMdiTest : testing::Test {
    TTestDesk desk;
    TTestMainWindow main;
    TMdiTest() { main.Create(); }

    TTestMDIFrame* OpenSimulation(const TSize& size = {300, 200})
    {
        auto* frame = new TTestMDIFrame(main.Manager, new TTestSimulation(size));
        frame->Create();
        return frame;
    }
    void PressBox(TFrameWindow& frame, TRect TFrameLayout::*box)
    {
        TRect r = LayOutFrame(frame, frame.WindowData().place.Size()).*box;
        TPoint p = frame.GetWindowRect().TopLeft() + TPoint(r.left + r.Width() / 2, r.top + r.Height() / 2);
        desk.PressOnScreen(p);
        desk.ReleaseOnScreen(p);
    }
    void DragFrame(TFrameWindow& frame, const TPoint& from, const TPoint& way)
    {
        TPoint start = frame.GetWindowRect().TopLeft() + from;
        desk.PressOnScreen(start);
        desk.MoveOnScreen(start + way);
        desk.ReleaseOnScreen(start + way);
    }
};

TEST_F(TMdiTest, JoinedFrameKeepsTitleAndTakesItsClientsSize)
{
    TTestMDIFrame* frame = OpenSimulation();
    EXPECT_EQ(frame->GetCaption(), "Лодка");
    EXPECT_EQ(frame->GetClientRect().Size(), TSize(300, 200));
    EXPECT_EQ(frame->GetWindowRect().Size(), TSize(308, 227));
    EXPECT_EQ(main.Manager.GetActiveMDIChild(), frame);
    EXPECT_EQ(std::count(main.Manager.WindowChildren().begin(), main.Manager.WindowChildren().end(), frame),
              1);
}

TEST_F(TMdiTest, ActivationGoesWithClicksAndWithTheMainWindow)
{
    TTestMDIFrame* first = OpenSimulation();
    TTestMDIFrame* second = OpenSimulation();
    first->Activations.clear();
    second->Activations.clear();

    desk.Click(*first->GetClientWindow(), 5, 190);
    EXPECT_EQ(main.Manager.GetActiveMDIChild(), first);
    EXPECT_EQ(first->Activations, std::vector{true});
    EXPECT_EQ(second->Activations, std::vector{false});
    EXPECT_TRUE(IsChild(first->GetHandle(), GetFocus()));

    SetActiveWindow(nullptr); // another program
    SetActiveWindow(main.GetHandle());
    EXPECT_EQ(first->Activations, (std::vector{true, false, true}));
    EXPECT_EQ(second->Activations, std::vector{false});
    EXPECT_TRUE(IsChild(first->GetHandle(), GetFocus()));

    first->ShowWindow(SW_HIDE);
    EXPECT_EQ(main.Manager.GetActiveMDIChild(), second);
    first->ShowWindow(SW_SHOW);
    EXPECT_EQ(main.Manager.GetActiveMDIChild(), first);
    first->CloseWindow();
    desk.Pump();
    EXPECT_EQ(main.Manager.GetActiveMDIChild(), second);
    EXPECT_EQ(main.Manager.MDIChildren().size(), 1u);
}

TEST(TMdiStartTest, AFrameMadeWithTheClientIsActiveAtTheStart)
{
    TTestDesk desk;
    TTestMainWindow main;
    TTestMDIFrame* content = nullptr;
    main.Manager.OpenAtSetup = [&] {
        content = new TTestMDIFrame(main.Manager, new TTestSimulation({400, 300}));
        content->Create();
    };
    main.Create();
    EXPECT_EQ(content->GetClientRect().Size(), TSize(400, 300));
    EXPECT_EQ(main.Manager.GetActiveMDIChild(), content);
    EXPECT_TRUE(content->Activations.back());
    EXPECT_TRUE(IsChild(content->GetHandle(), GetFocus()));
}

TEST_F(TMdiTest, BoxesTellBeforeTheyChangeTheState)
{
    TTestMDIFrame* frame = OpenSimulation();
    TRect normal = frame->GetWindowRect();

    PressBox(*frame, &TFrameLayout::minimizeBox);
    EXPECT_EQ(frame->SysCommands, std::vector{SC_MINIMIZE});
    EXPECT_FALSE(frame->WasIconic);
    EXPECT_TRUE(frame->IsIconic());
    EXPECT_EQ(frame->GetWindowRect().bottom,
              main.Manager.ClientToScreen({0, 0}).y + main.Manager.GetClientRect().bottom);
    EXPECT_EQ(frame->Attr.H, normal.Height());

    PressBox(*frame, &TFrameLayout::minimizeBox);
    EXPECT_EQ(frame->GetWindowRect(), normal);

    PressBox(*frame, &TFrameLayout::maximizeBox);
    EXPECT_TRUE(frame->IsZoomed());
    EXPECT_EQ(frame->GetWindowRect().Size(), main.Manager.GetClientRect().Size());
    PressBox(*frame, &TFrameLayout::maximizeBox);
    EXPECT_EQ(frame->GetWindowRect(), normal);

    PressBox(*frame, &TFrameLayout::closeBox);
    desk.Pump();
    EXPECT_TRUE(main.Manager.MDIChildren().empty());
}

TEST_F(TMdiTest, AFrameMayBeMadeMinimisedOrMaximised)
{
    for (uint state : {WS_MINIMIZE, WS_MAXIMIZE}) {
        auto* frame = new TTestMDIFrame(main.Manager, new TTestSimulation({300, 200}));
        frame->Attr.Style |= state;
        frame->Create();
        TRect inside(main.Manager.ClientToScreen({0, 0}), main.Manager.GetClientRect().Size());
        if (state == WS_MAXIMIZE)
            EXPECT_EQ(frame->GetWindowRect(), inside);
        else
            EXPECT_EQ(frame->GetWindowRect().BottomLeft(), inside.BottomLeft());
        frame->ShowWindow(SW_RESTORE);
        EXPECT_EQ(frame->GetClientRect().Size(), TSize(300, 200));
        EXPECT_EQ(frame->GetClientWindow()->GetClientRect().Size(), TSize(300, 200));
    }
}

TEST_F(TMdiTest, LettingGoBesideABoxDoesNothing)
{
    TTestMDIFrame* frame = OpenSimulation();
    TRect box = LayOutFrame(*frame, frame->GetWindowRect().Size()).closeBox;
    DragFrame(*frame, box.TopLeft() + TPoint(4, 4), {-100, 100});
    EXPECT_TRUE(frame->SysCommands.empty());
    EXPECT_EQ(GetCapture(), nullptr);
}

TEST_F(TMdiTest, MouseMovesAndSizesAFrame)
{
    TTestMDIFrame* frame = OpenSimulation();
    TRect before = frame->GetWindowRect();
    DragFrame(*frame, {100, 10}, {40, 30});
    EXPECT_EQ(frame->GetWindowRect(), before.OffsetBy(40, 30));
    EXPECT_EQ(frame->Attr.X, 40);

    before = frame->GetWindowRect();
    DragFrame(*frame, {1, 1}, {-10, -20}); // the top left corner
    EXPECT_EQ(frame->GetWindowRect(), TRect(before.left - 10, before.top - 20, before.right, before.bottom));
    DragFrame(*frame, {1, 100}, {1000, 0}); // the left edge stops at the least width
    EXPECT_EQ(frame->GetWindowRect().right, before.right);
    EXPECT_GT(frame->GetWindowRect().Width(), 100);
    EXPECT_EQ(frame->GetClientWindow()->GetClientRect(), frame->GetClientRect());
}

TEST_F(TMdiTest, SystemMenuMovesUntilTheNextPress)
{
    TTestMDIFrame* frame = OpenSimulation();
    TRect before = frame->GetWindowRect();
    desk.MoveOnScreen({200, 200});
    frame->SendMessage(WM_SYSCOMMAND, SC_MOVE);
    desk.MoveOnScreen({210, 220});
    EXPECT_EQ(frame->GetWindowRect(), before.OffsetBy(10, 20));
    desk.PressOnScreen({210, 220});
    desk.ReleaseOnScreen({210, 220});
    desk.MoveOnScreen({300, 300});
    EXPECT_EQ(frame->GetWindowRect(), before.OffsetBy(10, 20));

    desk.DoubleClick(*frame, 100, -10); // the caption
    EXPECT_TRUE(frame->IsZoomed());
    desk.DoubleClick(*frame, 100, -10);
    EXPECT_FALSE(frame->IsZoomed());
}

TEST_F(TMdiTest, DecoratedFrameKeepsItsSize)
{
    auto* frame = new TTestDecoratedFrame(main.Manager, new TTestSimulation({300, 200}));
    frame->Create();
    int tools = frame->Bar->GetDesiredSize().cy;
    TRect placed = frame->GetWindowRect();
    EXPECT_EQ(frame->GetClientRect().Size(), TSize(300, 200 + tools + 1));
    EXPECT_EQ(frame->GetClientWindow()->GetWindowRect().top, placed.top + 23 + tools + 1);
    DragFrame(*frame, {307, 100}, {50, 0});
    EXPECT_EQ(frame->GetWindowRect(), placed);
    frame->ShowWindow(SW_SHOWMAXIMIZED);
    EXPECT_EQ(frame->GetWindowRect(), placed);
}

TFloatingFrame* AddPanel(TMDIChild& frame, const TRect& place)
{
    auto* panel = new TFloatingFrame(frame.GetClientWindow(), "Панель");
    panel->MoveWindow(place.OffsetBy(frame.GetWindowRect().TopLeft()));
    panel->SetBkgndColor(TColor::LtRed);
    panel->Create();
    return panel;
}

TEST_F(TMdiTest, NewAndTiledChildrenOfFixedSizeCoverNothingWhileThereIsRoom)
{
    std::vector<TWindow*> all;
    const auto expectApart = [&] {
        const TRect room(main.Manager.ClientToScreen({}), main.Manager.GetClientRect().Size());
        for (TWindow* one : all) {
            EXPECT_EQ(one->GetWindowRect() & room, one->GetWindowRect());
            for (TWindow* other : all)
                EXPECT_TRUE(one == other || (one->GetWindowRect() & other->GetWindowRect()).IsEmpty());
        }
    };
    for (int i = 0; i < 4; ++i) {
        auto* frame = new TTestDecoratedFrame(main.Manager, new TTestSimulation({150, 110}));
        frame->Create();
        all.push_back(frame);
        if (i == 0)
            all.push_back(AddPanel(*frame, {160, 0, 300, 250}));
    }
    expectApart();
    main.Manager.CascadeChildren();
    main.Manager.TileChildren(false);
    expectApart();
}

TEST_F(TMdiTest, PanelsLieBehindTheFramesInFrontOfTheirOwn)
{
    TTestMDIFrame* owner = OpenSimulation();
    TFloatingFrame* panel = AddPanel(*owner, {310, 0, 460, 200});
    TTestMDIFrame* other = OpenSimulation();
    other->MoveWindow({360, 60, 600, 150});
    desk.Pump();
    const TPoint shared = other->ClientToScreen({5, 5});
    EXPECT_EQ(WindowFromPoint(shared), other->GetClientWindow()->GetHandle());
    EXPECT_NE(desk.ScreenPixel(shared), TColor::LtRed);
    EXPECT_EQ(desk.ScreenPixel(panel->ClientToScreen({5, 150})), TColor::LtRed);

    desk.Key(VK_F6, MK_CONTROL);
    EXPECT_EQ(main.Manager.GetActiveMDIChild(), owner);
    EXPECT_EQ(WindowFromPoint(shared), panel->GetHandle());
    EXPECT_EQ(desk.ScreenPixel(shared), TColor::LtRed);

    desk.Key(VK_F4, MK_CONTROL);
    EXPECT_EQ(main.Manager.MDIChildren(), std::vector<TMDIChild*>{other});
}

TEST_F(TMdiTest, ArrangingAndClosingAll)
{
    std::vector<TTestMDIFrame*> frames{OpenSimulation(), OpenSimulation(), OpenSimulation()};
    frames[2]->ShowWindow(SW_SHOWMINIMIZED);
    main.Manager.TileChildren(false);
    TSize room = main.Manager.GetClientRect().Size();
    EXPECT_EQ(frames[0]->Attr.W, room.cx / 2);
    EXPECT_EQ(frames[1]->Attr.X, room.cx / 2);
    EXPECT_EQ(frames[0]->Attr.H, room.cy - 27);
    main.Manager.TileChildren(true);
    EXPECT_EQ(frames[0]->Attr.W, room.cx);
    EXPECT_EQ(frames[1]->Attr.Y, frames[0]->Attr.H);
    main.Manager.CascadeChildren();
    EXPECT_EQ(frames[1]->Attr.X, 23);
    for (int i = 0; i < 6; ++i)
        frames.push_back(OpenSimulation());
    main.Manager.ActivateChild(*frames[0]);
    main.Manager.CascadeChildren();
    for (TWindow* frame : main.Manager.MDIChildren())
        EXPECT_EQ(WindowFromPoint(frame->GetWindowRect().TopLeft().OffsetBy(50, 10)), frame->GetHandle());

    main.SendMessage(WM_COMMAND, CM_CLOSECHILDREN);
    EXPECT_TRUE(main.Manager.MDIChildren().empty());
    desk.Pump();
    EXPECT_EQ(main.Manager.WindowChildren().size(), 0u);
}

TEST_F(TMdiTest, ANewClientTakesThePlaceOfTheOld)
{
    TTestMDIFrame* frame = OpenSimulation();
    TWindow* old = frame->GetClientWindow();
    auto* fresh = new TTestSimulation({300, 200});
    EXPECT_EQ(frame->SetClientWindow(fresh), old);
    EXPECT_TRUE(fresh->IsWindow());
    EXPECT_TRUE(old->IsWindow());
    old->Destroy();
    delete old;
    EXPECT_EQ(frame->GetClientWindow(), fresh);
    delete fresh;
    EXPECT_EQ(frame->GetClientWindow(), nullptr);
}

TEST_F(TMdiTest, ScrollBarsMoveTheClient)
{
    TTestMDIFrame* frame = OpenSimulation();
    frame->Attr.Style |= WS_HSCROLL | WS_VSCROLL;
    frame->Scroller = std::make_unique<TScroller>(frame, 1, 1, 0, 0);
    frame->Scroller->SetRange(0, 100);
    EXPECT_EQ(frame->GetClientRect().Size(), TSize(284, 200));
    TRect bar = LayOutFrame(*frame, frame->GetWindowRect().Size()).verticalBar;
    DragFrame(*frame, bar.TopLeft() + TPoint(8, 20), {0, 500});
    EXPECT_EQ(frame->Scroller->YPos, 100);
    EXPECT_EQ(frame->GetClientWindow()->Attr.Y, -100);
    for (int position = 0; position <= 100; ++position) { // a thumb that is only pressed stays
        frame->Scroller->ScrollTo(0, position);
        DragFrame(*frame, bar.TopLeft() + TPoint(8, 100), {0, 0});
        EXPECT_EQ(frame->Scroller->YPos, position);
    }
    frame->Scroller->ScrollTo(0, 0);
    const TPoint arrow = frame->GetWindowRect().TopLeft() + TPoint(bar.left + 8, bar.bottom - 8);
    desk.PressOnScreen(arrow);
    EXPECT_EQ(frame->Scroller->YPos, 16);
    desk.Advance(1000); // held
    EXPECT_EQ(frame->Scroller->YPos, 100);
    desk.ReleaseOnScreen(arrow);
    frame->Scroller->ScrollTo(0, 0);
    desk.Advance(1000);
    EXPECT_EQ(frame->Scroller->YPos, 0);

    desk.PressOnScreen(arrow);
    frame->Scroller.reset(); // while it is held
    FrameChanged(*frame);
    desk.Advance(1000);
    desk.ReleaseOnScreen(arrow);
    EXPECT_FALSE(GetCapture());
    EXPECT_EQ(frame->GetClientRect().Size(), TSize(300, 200));
}

} // namespace
