#include "qlmislib/popup_child.h"
#include "qlmsmlib/commands.h"
#include "qlmsmlib/devices.h"
#include "qlmsmlib/simscript/script_reader.h"
#include "qlmsmlib/tests/manager_desk.h"
#include "winlib/frames/command_enabler.h"
#include "winlib/modules/tests/in_memory.h"

#include <ctime>
#include <utility>

namespace
{

struct FramesTest : TManagerDesk {
    bool IsLoaded(const string& plugin) const { return IsInMemory(TEnvironment::GetStartPath() + plugin); }
};

using TLines = std::vector<string>;

TEST_F(FramesTest, FramesAreNumberedAndKeepTheirSize)
{
    TMDISimulationFrame* const first = Open("good_plugin.sim", 0);
    TMDISimulationFrame* const second = Open("good_plugin.sim", 0);
    TMDISimulationFrame* const third = Open("good_plugin.sim", 0);
    TMDISimulationFrame* const other = Open("good_plugin.sim", 1);
    EXPECT_EQ(first->GetCaption(), "Лодка");
    EXPECT_EQ(third->GetCaption(), "Лодка:3");
    EXPECT_EQ(third->GetSimulationWindow()->GetCaption(), "Лодка:3");
    EXPECT_EQ(other->GetCaption(), "Маятник");
    EXPECT_EQ(manager.GetActiveSimulationFrame(), other);
    desk.Advance(2000);
    desk.Show(*main, "frames");

    second->CloseWindow();
    EXPECT_EQ(Open("good_plugin.sim", 0)->GetInstanceNumber(), 4);
    EXPECT_EQ(manager.GetFramesNum(), 4);

    const TRect normal = third->GetWindowRect();
    EXPECT_EQ(third->GetClientRect().Size(), TSize(240, 160));
    third->SendMessage(WM_SYSCOMMAND, SC_MAXIMIZE);
    EXPECT_TRUE(third->IsZoomed());
    EXPECT_EQ(third->GetWindowRect(), normal);
    Command(CM_CLOSECHILDREN);
    desk.Pump();
    EXPECT_EQ(manager.GetFramesNum(), 0);
    EXPECT_FALSE(IsLoaded("good_plugin.sim"));
    EXPECT_EQ(Open("good_plugin.sim", 0)->GetInstanceNumber(), 1);
}

TEST_F(FramesTest, TilingLeavesRoomForAPanelThatTheEdgeHeldBack)
{
    TMDISimulationFrame* const first = Open("good_plugin.sim", 0);
    TMDISimulationFrame* const second = Open("good_plugin.sim", 0);
    TPopupSWChild* const panel = first->GetSimulationWindow()->GetPopups().front();
    panel->SetCurrentPos({250, 20});
    first->SetWindowPos(nullptr, 640, 0, 0, 0, SWP_NOSIZE | SWP_NOZORDER);
    EXPECT_EQ(panel->GetWindowRect().right, main->GetWindowRect().right);
    manager.TileChildren(false);
    EXPECT_GE(panel->GetWindowRect().left, first->GetWindowRect().right);
    EXPECT_FALSE(panel->GetWindowRect().Touches(second->GetWindowRect()));
}

TEST_F(FramesTest, RunCommandsSayWhoIsStepped)
{
    TMDISimulationFrame* const first = Open("good_plugin.sim", 0);
    TMDISimulationFrame* const second = Open("good_plugin.sim", 1);
    const auto advance = [&] {
        const int before[] = {Count(first, "ticks"), Count(second, "ticks")};
        desk.Advance(500);
        return std::pair(Count(first, "ticks") - before[0], Count(second, "ticks") - before[1]);
    };
    const auto enabled = [&](uint command) { return IsCommandEnabled(*main, command); };
    EXPECT_EQ(advance(), std::pair(10, 10));

    Command(CM_RUNACTIVE);
    EXPECT_EQ(advance(), std::pair(0, 10));
    first->GetSimulationWindow()->EnableUserControl(false); // as for one that a script drives
    EXPECT_EQ(advance(), std::pair(10, 10));
    EXPECT_TRUE(enabled(CM_RUNALL) && !enabled(CM_RUNACTIVE));
    Command(CM_RUNALL);

    Command(CM_PAUSE);
    EXPECT_TRUE(enabled(CM_CONTINUE) && enabled(CM_DOSTEP) && !enabled(CM_PAUSE));
    EXPECT_EQ(advance(), std::pair(0, 0));
    Command(CM_DOSTEP);
    Command(CM_CONTINUE);
    EXPECT_EQ(advance(), std::pair(10, 10)); // what passed in the pause is not made up for

    manager.RunIconic(false);
    TWindow* const panel = first->GetSimulationWindow()->WindowChildren().front();
    EXPECT_TRUE(panel->IsWindowVisible());
    first->SendMessage(WM_SYSCOMMAND, SC_MINIMIZE);
    EXPECT_FALSE(panel->IsWindowVisible());
    EXPECT_EQ(advance(), std::pair(0, 10));
    manager.RunIconic(true);
    EXPECT_EQ(advance(), std::pair(10, 10));
    first->SendMessage(WM_SYSCOMMAND, SC_RESTORE);
    EXPECT_TRUE(panel->IsWindowVisible());
}

TEST_F(FramesTest, TicksThatComeDuringAStepAreRememberedNotRun)
{
    struct TBox : TEventDeviceBase { // as if the step showed a message box for half a second
        explicit TBox(TTestDesk& d) : desk(d) {}
        void IPChanged(TSimulationWindow* window, int, short, bool) override
        {
            if (std::exchange(open, false)) {
                desk.Advance(500);
                mayClose = window->frame->CanClose();
            }
        }
        TTestDesk& desk;
        bool open = true;
        bool mayClose = true;
    } box(desk);
    manager.SetEventDevice(&box);
    TMDISimulationFrame* const frame = Open("good_plugin.sim", 0);
    const std::uint32_t start = GetTickCount();
    desk.Advance(50);
    EXPECT_FALSE(box.mayClose);
    EXPECT_EQ(Count(frame, "steps"), 1);
    desk.Advance(50);
    EXPECT_EQ(Count(frame, "steps"), 2);
    EXPECT_GE(GetTickCount() - start, 600u);
    EXPECT_EQ(Count(frame, "ticks"), static_cast<int>(GetTickCount() - start) / 50);
    EXPECT_TRUE(frame->CanClose());
}

TEST_F(FramesTest, TenRunAtEightyTicksASecond)
{
    manager.SetInterval(1000 / 80);
    std::vector<TMDISimulationFrame*> frames;
    for (int i = 0; i < 10; ++i)
        frames.push_back(Open("good_plugin.sim", i % 2));
    const std::clock_t start = std::clock();
    desk.Advance(3000);
    EXPECT_LT(std::clock() - start, 3 * CLOCKS_PER_SEC);
    for (const TMDISimulationFrame* frame : frames) {
        EXPECT_EQ(Count(frame, "ticks"), 250);
        EXPECT_EQ(Count(frame, "steps"), 250);
    }
}

TEST_F(FramesTest, PluginsThatFailToOpenAreToldAndLeaveNothingBehind)
{
    using TXInvalid = TSimulationClass::TXInvalidSimulationModule;
    TMDISimulationFrame* const good = Open("good_plugin.sim", 0);
    EXPECT_THROW(Open("missing.sim", 0), TXInvalid);
    EXPECT_THROW(Open("good_plugin.rc", 0), TXInvalid);
    EXPECT_EQ(desk.Boxes().size(), 2u);
    EXPECT_EQ(desk.Boxes().back().caption, "Can't run simulation");
    EXPECT_THROW(Open("partial_plugin.sim", 0), TXInvalid);
    EXPECT_EQ(desk.Boxes().size(), 2u);

    desk.AnswerBox(IDCANCEL);
    EXPECT_THROW(Open("faulty_plugin.sim", 0), xmsg);
    EXPECT_EQ(desk.BoxTexts().back(), "Error: Can't create simulation due to xmsg thrown:\nno such resource\n"
                                      "Press OK to continue or CANCEL to rethrow.");
    EXPECT_THROW(Open("faulty_plugin.sim", 3), xmsg); // its set-up fails
    desk.Pump();
    EXPECT_FALSE(IsLoaded("faulty_plugin.sim"));
    EXPECT_EQ(manager.WindowChildren().size(), 1u);
    EXPECT_EQ(manager.GetFramesNum(), 1);

    desk.AnswerBox(IDOK);
    TMDISimulationFrame* const empty = Open("faulty_plugin.sim", 0);
    EXPECT_EQ(empty->GetSimulationWindow(), nullptr);
    EXPECT_EQ(empty->GetClientRect().Size(), TSize(200, 100));
    desk.Advance(100);
    empty->SendMessage(WM_SYSCOMMAND, SC_MINIMIZE);
    empty->SendMessage(WM_SYSCOMMAND, SC_RESTORE);
    EXPECT_EQ(Count(good, "ticks"), 2);
}

TEST_F(FramesTest, AFailingStepIsToldOnceAndTheOthersGoOn)
{
    TMDISimulationFrame* const faulty = Open("faulty_plugin.sim", 1);
    TMDISimulationFrame* const good = Open("good_plugin.sim", 0);
    desk.Advance(500);
    EXPECT_EQ(desk.BoxTexts(), TLines{"Exeption has been thrown: division by zero"});
    EXPECT_EQ(Count(faulty, "steps"), 1);
    EXPECT_GE(Count(good, "ticks"), 9);
    EXPECT_TRUE(faulty->CanClose());

    for (const uint command : {CM_CONTINUE, CM_RUNALL, CM_RUNACTIVE}) {
        faulty->Activate(true);
        Command(command);
        desk.Advance(200);
    }
    Command(CM_PAUSE);
    Command(CM_DOSTEP);
    EXPECT_EQ(Count(faulty, "steps"), 5);
    EXPECT_EQ(desk.Boxes().size(), 5u);
}

TEST_F(FramesTest, AForeignExceptionInAStepEmptiesTheFrame)
{
    TMDISimulationFrame* const faulty = Open("faulty_plugin.sim", 2);
    TMDISimulationFrame* const good = Open("good_plugin.sim", 0);
    desk.Advance(500);
    EXPECT_EQ(desk.Boxes().size(), 1u); // the loop's
    EXPECT_EQ(faulty->GetSimulationWindow(), nullptr);
    EXPECT_TRUE(faulty->WindowChildren().empty());
    EXPECT_EQ(manager.GetFramesNum(), 2);
    EXPECT_GE(Count(good, "ticks"), 9);
    EXPECT_TRUE(IsLoaded("faulty_plugin.sim"));
    faulty->CloseWindow();
    desk.Pump();
    EXPECT_FALSE(IsLoaded("faulty_plugin.sim"));
}

TEST_F(FramesTest, ASimulationThatFailsBehindItsOwnMessageBoxIsDeletedAfterwards)
{
    struct TBusy : TWindow, THintDeviceBase, TEventDeviceBase {
        explicit TBusy(TTestDesk& d) : desk(d) {}
        bool Find(TEventInfo& e) override
        {
            using W = TBusy;
            static constexpr TResponse<W> table[] = {On<W, &W::EvUser>(WM_USER)};
            return Lookup(e, this, table) || TWindow::Find(e);
        }
        LRESULT EvUser(uint, long) // as if it were the simulation's own handler
        {
            EXPECT_ANY_THROW(simulation->DoStep(1));
            EXPECT_EQ(hint, "");
            EXPECT_TRUE(simulation->IsWindow()) << "its controls would be gone too";
            return 0;
        }
        void IPChanged(TSimulationWindow*, int, short, bool) override
        {
            if (std::exchange(open, false))
                desk.Advance(100);
        }
        void PrintHint(const string& text) override { hint = text; }
        TTestDesk& desk;
        TSimulationWindow* simulation = nullptr;
        bool open = true;
        string hint;
    } busy(desk);
    manager.SetEventDevice(&busy);
    manager.SetHintDevice(&busy);
    TMDISimulationFrame* const frame = Open("faulty_plugin.sim", 2);
    busy.simulation = frame->GetSimulationWindow();
    busy.Create();
    busy.SendMessage(WM_USER);
    EXPECT_EQ(frame->GetSimulationWindow(), nullptr);
    desk.Pump();
    EXPECT_EQ(busy.hint, "gone");
    EXPECT_TRUE(frame->WindowChildren().empty());
}

TEST_F(FramesTest, AFailedRestartKeepsTheOldSimulationOrNone)
{
    TMDISimulationFrame* const frame = Open("faulty_plugin.sim", 4);
    desk.AnswerBox(IDCANCEL);
    EXPECT_THROW(manager.RestartAllSimulations(), xmsg);
    desk.Advance(100);
    EXPECT_EQ(Count(frame, "ticks"), 2);
    desk.AnswerBox(IDOK);
    manager.RestartAllSimulations();
    EXPECT_EQ(frame->GetSimulationWindow(), nullptr);
    EXPECT_TRUE(frame->WindowChildren().empty());
    desk.Advance(100);

    TMDISimulationFrame* const lingering = Open("faulty_plugin.sim", 5); // its end fails
    EXPECT_THROW(lingering->CreateSimulation(), xmsg);
    EXPECT_TRUE(lingering->WindowChildren().empty());
}

struct TTestReader : TScriptReaderBase {
    explicit TTestReader(bool& aliveFlag) : TScriptReaderBase(""), alive(aliveFlag) { alive = true; }
    ~TTestReader() override { alive = false; }
    void ExecuteScript() override {}
    const char* GetScriptSimId() const override { return ""; }
    bool& alive;
};

TEST_F(FramesTest, ARestartReplacesTheSimulationInPlace)
{
    bool readerAlive = false;
    TMDISimulationFrame* const frame = Open("good_plugin.sim", 0, new TTestReader(readerAlive));
    manager.SetInterval(50);
    desk.SetTicks(GetTickCount() + 200);
    desk.Advance(100);
    const TRect place = frame->GetWindowRect();
    EXPECT_EQ(Count(frame, "ticks"), Count(frame, "steps")); // the reader steps by one tick
    EXPECT_FALSE(frame->GetSimulationWindow()->IsUserControlEnabled());

    manager.RestartAllSimulations();
    EXPECT_FALSE(readerAlive);
    EXPECT_EQ(Count(frame, "ticks"), 0);
    EXPECT_EQ(frame->WindowChildren().size(), 1u);
    EXPECT_EQ(frame->GetClientWindow(), frame->GetSimulationWindow());
    EXPECT_TRUE(frame->GetSimulationWindow()->IsUserControlEnabled());
    EXPECT_EQ(frame->GetWindowRect(), place);
    EXPECT_EQ(frame->GetInstanceNumber(), 1);
    EXPECT_EQ(manager.GetActiveSimulationFrame(), frame);
    EXPECT_EQ(frame->GetSystemMenu().GetItemId(frame->GetSystemMenu().GetItemCount() - 1), 1008);
    desk.Advance(500);
    EXPECT_EQ(Count(frame, "ticks"), 10);

    frame->SendMessage(WM_SYSCOMMAND, SC_MINIMIZE);
    manager.RestartAllSimulations();
    EXPECT_FALSE(frame->GetSimulationWindow()->ArePopupsShown());
    desk.Pump();
}

TEST_F(FramesTest, ASeparateFrameScrollsWhenItIsSmaller)
{
    struct TScrolled : TSeparateSimulationFrame {
        using TSeparateSimulationFrame::TSeparateSimulationFrame;
        bool Find(TEventInfo& e) override
        {
            using W = TScrolled;
            static constexpr TResponse<W> table[] = {On<W, &W::EvSize>(WM_SIZE)};
            return Lookup(e, this, table) || TSeparateSimulationFrame::Find(e);
        }
    };
    auto* const frame = new TScrolled(nullptr, &manager, "good_plugin.sim", 0);
    frame->Create();
    desk.Pump();
    const TSize full = frame->GetWindowRect().Size();
    EXPECT_EQ(frame->GetClientRect().Size(), TSize(240, 160));
    frame->SetWindowPos(nullptr, 0, 0, full.cx - 40, full.cy, SWP_NOMOVE | SWP_NOZORDER);
    const TSize inside = frame->GetClientRect().Size();
    EXPECT_EQ(frame->Scroller->XRange, 240 - inside.cx);
    EXPECT_EQ(frame->Scroller->YRange, 160 - inside.cy);
    frame->Scroller->ScrollTo(30, 0);
    EXPECT_EQ(frame->GetSimulationWindow()->Attr.X, -30);
    desk.Show(*frame, "separate");
    frame->SetWindowPos(nullptr, 0, 0, full.cx, full.cy, SWP_NOMOVE | SWP_NOZORDER);
    EXPECT_EQ(frame->GetClientRect().Size(), TSize(240, 160));
    EXPECT_EQ(frame->GetSimulationWindow()->Attr.X, 0);
    frame->CloseWindow();
    desk.Pump();
    EXPECT_EQ(manager.GetFramesNum(), 0);
}

TEST_F(FramesTest, EverythingEndsInOrderWithTheMainWindow)
{
    struct THints : THintDeviceBase {
        void PrintHint(const string& text) override { lines.push_back(text); }
        TLines lines;
    } hints;
    manager.SetHintDevice(&hints);
    Open("good_plugin.sim", 0);
    Open("good_plugin.sim", 1)->SendMessage(WM_SYSCOMMAND, SC_MINIMIZE);
    new TMDISimulationFrame(&manager, "good_plugin.sim", 0); // never created
    (new TSeparateSimulationFrame(nullptr, &manager, "good_plugin.sim", 1))->Create();
    manager.SetInterval(20);
    main.reset();
    EXPECT_EQ(hints.lines, (TLines{"gone", "gone", "gone", "gone"}));
    EXPECT_EQ(TSimulationWindow::active, nullptr);
    EXPECT_EQ(TSMCustomValues::GetSpeed(), 50u);
    desk.Advance(200);
    EXPECT_FALSE(IsLoaded("good_plugin.sim"));
}

TEST(BroadcastTest, DevicesHearAsOftenAsTheyAreRegistered)
{
    struct TListener : TEventDeviceBase {
        void IPChanged(TSimulationWindow*, int, short, bool) override { ++heard; }
        int heard = 0;
    } listener;
    TBroadcastingEventDevice broadcast;
    broadcast.IPChanged(nullptr, 1, 2, true);
    broadcast.Register(&listener);
    broadcast.Register(&listener);
    broadcast.IPChanged(nullptr, 1, 2, true);
    broadcast.Unregister(&listener);
    broadcast.IPChanged(nullptr, 1, 2, true);
    EXPECT_EQ(listener.heard, 3);
}

} // namespace
