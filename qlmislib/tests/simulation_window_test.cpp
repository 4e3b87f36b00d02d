#include "qlmislib/bitmaps.h"
#include "qlmislib/popup_child.h"
#include "qlmislib/resources.h"
#include "qlmislib/simulation_frame_base.h"
#include "qlmislib/simulation_window.h"
#include "winlib/controls/buttons.h"
#include "winlib/frames/floating_frame.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

namespace
{

// Writes down what a simulation tells its host.
struct TRecorder : TEventDeviceBase, THintDeviceBase {
    void CompleteProcess(TSimulationWindow*, const string& text) override { Note("complete " + text); }
    void FPChanged(TSimulationWindow*, int id, double v, bool f) override { Note(id, Format("%g", v), f); }
    void IPChanged(TSimulationWindow*, int id, short v, bool f) override { Note(id, Format("%d", v), f); }
    void PPChanged(TSimulationWindow*, int id, const TPoint& v, bool f) override
    {
        Note(id, Format("(%d, %d)", v.x, v.y), f);
    }
    void BPChanged(TSimulationWindow*, int id, bool v, bool f) override { Note(id, v ? "yes" : "no", f); }
    void SPChanged(TSimulationWindow*, int id, const string& v, bool f) override { Note(id, v, f); }
    void PrintHint(const string& text) override { Note("hint " + text); }

    void Note(int id, const string& value, bool final)
    {
        Note(Format("%d %s%s", id, value.c_str(), final ? "" : " …"));
    }
    void Note(const string& line) { lines.push_back(line); }

    std::vector<string> Take() { return std::exchange(lines, {}); }
    std::vector<string> lines;
};

using TLines = std::vector<string>;

struct TSimulation : TSimulationWindow {
    TSimulation(TModule* plugin, TRecorder& recorder) : TSimulationWindow(1000, plugin), log(recorder)
    {
        Attr.W = 400;
        Attr.H = 300;
    }
    void DoStep(int) override {}
    TSize Size() const override { return {400, 300}; }
    int GetPossibilities() const override { return 4; }
    void OnActivate(bool on) override { log.Note(on ? "active" : "inactive"); }
    void OnRun(bool on) override { log.Note(on ? "runs" : "stands"); }
    bool SaveOnClosing() override { return keepsOpen; }

    TRecorder& log;
    bool keepsOpen = false;
};

struct TPanel : TFloatingFrame, TPopupSWChild {
    TPanel(TSimulationWindow* window, const TPoint& place, int id = 0, TModule* module = nullptr)
        : TFloatingFrame(window, "", nullptr, false, 58), TPopupSWChild(window, place, id, module)
    {
        Attr.W = 120;
        Attr.H = 80;
    }
    bool Find(TEventInfo& e) override { return TPopupSWChild::Find(e) || TFloatingFrame::Find(e); }
};

struct TFrame : TSimulationFrameBase {
    explicit TFrame(TSimulationWindow* window)
    {
        TWindow::Init(nullptr, "Маятник", nullptr);
        TFrameWindow::Init(window, true);
        simulationWindow_ = window;
        window->frame = this;
        Attr.X = 50;
        Attr.Y = 60;
    }
    bool IsOrdinaryFrame() const override { return false; }
};

struct SimulationWindow : testing::Test {
    TTestDesk desk;
    TModule plugin{DirectoryOf(TModule::Program().GetFileName()) + "sample_plugin.sim"};
    TRecorder log;
    std::unique_ptr<TFrame> frame;
    TSimulation* window = new TSimulation(&plugin, log);

    void Open()
    {
        window->hintDevice = &log;
        window->eventDevice = &log;
        frame = std::make_unique<TFrame>(window);
        ASSERT_TRUE(frame->Create());
        ::SetActiveWindow(frame->GetHandle());
        desk.Pump();
        log.Take();
    }
    TPoint Offset(const TWindow& panel) const
    {
        return panel.GetWindowRect().TopLeft() - window->GetWindowRect().TopLeft();
    }
    ~SimulationWindow() override
    {
        if (!frame)
            delete window;
    }
};

} // namespace

TEST_F(SimulationWindow, PropertiesAreFoundByNameAndReportTheirChanges)
{
    TFloatingProperty mass(window, 1200, &plugin, false, 1.5);
    TIntegerProperty count(window, 1201, &plugin, false);
    TPointProperty place(window, 1202, &plugin, false);
    TBoolProperty visible(window, 1203, &plugin, false);
    TStringProperty label(window, 1204, &plugin, false);
    auto vectors = std::make_unique<TShowHideBase>(window, 1205, &plugin, false);
    TFloatingProperty unnamed(window, 1299, &plugin, false);

    mass.Set(2); // nobody listens yet
    window->eventDevice = &log;
    EXPECT_EQ(window->floatingProperties[window->floatingProperties.Find("mass")], &mass);
    EXPECT_EQ(window->floatingProperties[window->floatingProperties.Find("?name")], &unnamed);
    EXPECT_EQ(window->floatingProperties.Find("count"), INT_MAX); // of another kind
    EXPECT_EQ(window->floatingProperties[INT_MAX], nullptr);
    EXPECT_EQ(window->floatingProperties[-1], nullptr);

    mass.Set(0.25);
    count.Set(-7);
    place.Set(TPoint(3, -4));
    visible.Set(true);
    label.Set("вес");
    EXPECT_EQ(log.Take(), (TLines{"1200 0.25", "1201 -7", "1202 (3, -4)", "1203 yes", "1204 вес"}));

    const int shown = window->showHideItems.GetPropertiesNum();
    vectors->ShowData(false);
    EXPECT_FALSE(vectors->AreDataShown());
    vectors.reset();
    EXPECT_EQ(window->showHideItems.GetPropertiesNum(), shown - 1);
    EXPECT_EQ(window->showHideItems.Find("vectors"), INT_MAX);

    EXPECT_TRUE(TShowHideBase::IsNameLegal("_a1"));
    for (const char* name : {"", "1a", "a-b", "масса"})
        EXPECT_FALSE(TShowHideBase::IsNameLegal(name)) << name;
}

TEST_F(SimulationWindow, BuiltInPropertiesTellOfThePlugin)
{
    const auto text = [this](const char* name) {
        TStringPropertyBase* property = window->stringProperties[window->stringProperties.Find(name)];
        property->Set("other");
        EXPECT_FALSE(property->CanSet());
        return property->Get();
    };
    EXPECT_EQ(text("_title"), "Маятник");
    EXPECT_EQ(text("_SIMID"), "phys.pendulum");
    EXPECT_EQ(text("_copyright"), "© Кафедра физики");
    EXPECT_EQ(window->pointProperties[window->pointProperties.Find("_size")]->Get(), TPoint(400, 300));
    window->boolProperties[window->boolProperties.Find("_user")]->Set(false);
    EXPECT_FALSE(window->IsUserControlEnabled());
    window->showHideItems[window->showHideItems.Find("_windows")]->ShowData(false);
    EXPECT_FALSE(window->AreWindowsShown());
}

TEST_F(SimulationWindow, PanelsFollowTheWindow)
{
    TPointProperty taken(window, 1206, &plugin, false); // "frame2"
    auto* const first = new TPanel(window, TPoint(270, 10));
    auto* const second = new TPanel(window, TPoint(270, 100));
    auto* const named = new TPanel(window, TPoint(270, 200), 1202, &plugin);
    Open();
    EXPECT_EQ(first->GetPropertyName(), "frame1");
    EXPECT_EQ(second->GetPropertyName(), "frame3");
    EXPECT_EQ(named->GetPropertyName(), "place");
    EXPECT_EQ(first->GetCaption(), window->GetCaption());

    frame->SetWindowPos(nullptr, 90, 110, 0, 0, SWP_NOSIZE | SWP_NOZORDER);
    EXPECT_EQ(Offset(*first), TPoint(270, 10));
    first->SetWindowPos(nullptr, 300, 320, 0, 0, SWP_NOSIZE | SWP_NOZORDER); // the user drags it
    const TPoint dragged = Offset(*first);
    EXPECT_EQ(first->GetCurrentPos(), dragged);
    frame->SetWindowPos(nullptr, 20, 30, 0, 0, SWP_NOSIZE | SWP_NOZORDER);
    EXPECT_EQ(Offset(*first), dragged);
    second->Set(TPoint(10, 20));
    EXPECT_EQ(Offset(*second), TPoint(10, 20));
    window->EvCommand(1008, nullptr, 0);
    EXPECT_EQ(Offset(*first), TPoint(270, 10));

    // Outside the program's window it could not be reached.
    first->SetCurrentPos(TPoint(420, 10));
    EXPECT_EQ(Offset(*first), TPoint(280, 10));
    frame->SetWindowPos(nullptr, 0, 0, 600, 300, SWP_NOMOVE | SWP_NOZORDER);
    window->MovePopups();
    EXPECT_EQ(Offset(*first), TPoint(420, 10)) << "now there is room";
    const TRect program = frame->GetWindowRect();
    first->SetWindowPos(nullptr, program.right - 2, program.top - 9, 0, 0, SWP_NOSIZE | SWP_NOZORDER);
    EXPECT_EQ(first->GetWindowRect().TopLeft(), TPoint(program.right - 120, program.top));

    delete second; // leaves the list: nothing below may touch it
    EXPECT_EQ(window->GetPopups(), (std::vector<TPopupSWChild*>{first, named}));
    window->BringPopupsToTop();
}

TEST_F(SimulationWindow, PanelsAreShownOnlyWhenAllAgree)
{
    auto* const panel = new TPanel(window, TPoint(420, 10));
    auto* const closed = new TPanel(window, TPoint(420, 100));
    closed->Attr.Style &= ~WS_VISIBLE;
    window->ShowPopups(false);
    Open();
    EXPECT_FALSE(panel->IsWindowVisible());
    window->ShowPopups(true);
    EXPECT_TRUE(panel->IsWindowVisible());
    EXPECT_FALSE(closed->IsWindowVisible());

    panel->ShowData(false);
    EXPECT_FALSE(panel->IsWindowVisible());
    panel->ShowData(true);
    EXPECT_TRUE(panel->IsWindowVisible());

    window->ShowWindows(false);
    panel->ShowWindow(SW_SHOW);
    window->ShowWindow(SW_SHOW);
    EXPECT_FALSE(panel->IsWindowVisible() || window->IsWindowVisible());
    window->ShowWindows(true);
    EXPECT_TRUE(panel->IsWindowVisible() && window->IsWindowVisible());
}

TEST_F(SimulationWindow, CtrlTabGoesRoundTheVisiblePanels)
{
    auto* const first = new TPanel(window, TPoint(10, 10));
    auto* const hidden = new TPanel(window, TPoint(10, 100));
    hidden->Attr.Style &= ~WS_VISIBLE;
    auto* const last = new TPanel(window, TPoint(150, 100));
    new TButton(window, 5, "Пуск", 300, 10, 60, 20);
    Open();
    window->Activate();
    log.Take();

    const std::pair<uint, std::vector<TWindow*>> rounds[] = {
        {MK_CONTROL, {first, last, frame.get(), first}},
        {MK_CONTROL | MK_SHIFT, {frame.get(), last, first, frame.get()}}};
    for (const auto& [modifiers, windows] : rounds)
        for (const TWindow* next : windows) {
            desk.Key(VK_TAB, modifiers);
            EXPECT_EQ(::GetActiveWindow(), next->GetHandle());
            EXPECT_TRUE(window->HasFocus());
        }
    EXPECT_EQ(log.Take(), TLines()); // the simulation stayed the active one

    // The same commands stand in the frame's system menu, once.
    window->SetupWindow();
    TMenu& menu = frame->GetSystemMenu();
    EXPECT_EQ(menu.GetItemText(menu.GetItemCount() - 3), "&Следующая панель\tCtrl+TAB");
    EXPECT_EQ(menu.GetItemId(menu.GetItemCount() - 4), 0);
    EXPECT_EQ(menu.GetItemId(menu.GetItemCount() - 5), static_cast<int>(SC_CLOSE));
    frame->SendMessage(WM_SYSCOMMAND, 496 + 3);
    EXPECT_EQ(::GetActiveWindow(), first->GetHandle());
    first->ShowWindow(SW_HIDE);
    EXPECT_EQ(::GetActiveWindow(), frame->GetHandle());
}

TEST_F(SimulationWindow, WithoutUserControlNothingEnablesIt)
{
    const string hint = "hint Пользовательское управление симуляцией временно выключено";
    auto* const panel = new TPanel(window, TPoint(420, 10));
    auto* const button = new TButton(window, 5, "Пуск", 10, 10, 60, 20);
    auto* const grey = new TButton(window, 6, "Стоп", 10, 40, 60, 20);
    grey->Attr.Style |= WS_DISABLED;
    Open();

    window->EnableUserControl(false);
    EXPECT_EQ(log.Take(), TLines{hint});
    window->EnableWindow(true);
    panel->EnableWindow(true);
    EXPECT_FALSE(window->IsWindowEnabled() || panel->IsWindowEnabled());
    EXPECT_TRUE(button->IsWindowEnabled()); // its own bit stays
    desk.Move(*window, 200, 200);
    EXPECT_EQ(log.Take(), TLines{hint});

    window->EnableUserControl(true);
    EXPECT_TRUE(window->IsWindowEnabled() && panel->IsWindowEnabled());
    EXPECT_FALSE(grey->IsWindowEnabled());
    EXPECT_EQ(::GetFocus(), button->GetHandle());
}

TEST_F(SimulationWindow, OneIsTheActiveOne)
{
    Open();
    TRecorder otherLog;
    TSimulation other(&plugin, otherLog);
    other.Activate();
    EXPECT_EQ(log.Take(), TLines{"inactive"});
    window->Activate();
    window->Activate();
    EXPECT_EQ(otherLog.Take(), (TLines{"active", "inactive"}));
    EXPECT_EQ(log.Take(), TLines{"active"});
    TSimulationWindow::UpdateActivation();
    EXPECT_EQ(TSimulationWindow::active, window);
    window->Run(true);
    window->Run(false);
    EXPECT_EQ(log.Take(), TLines{"stands"});

    other.Activate();
    TSimulationWindow::UpdateActivation(); // it has no focus
    EXPECT_EQ(TSimulationWindow::active, nullptr);
}

TEST_F(SimulationWindow, ClosesWithItsPanelsWhenNothingIsToBeSaved)
{
    new TPanel(window, TPoint(10, 10));
    new TPanel(window, TPoint(10, 100));
    Open();
    window->keepsOpen = true;
    frame->SendMessage(WM_SYSCOMMAND, SC_CLOSE);
    desk.Pump();
    EXPECT_TRUE(frame->IsWindow());
    window->keepsOpen = false;
    frame->SendMessage(WM_SYSCOMMAND, SC_CLOSE);
    desk.Pump();
    EXPECT_FALSE(frame->IsWindow());
    EXPECT_EQ(TSimulationWindow::active, nullptr);
    EXPECT_EQ(log.Take(), TLines{"inactive"});
}

TEST_F(SimulationWindow, AFailingConstructorLeavesNothingBehind)
{
    struct TFailing : TSimulation {
        TFailing(TModule* plugin, TRecorder& recorder) : TSimulation(plugin, recorder)
        {
            new TPanel(this, TPoint(10, 10));
            new TButton(this, 5, "Пуск", 300, 10, 60, 20);
            LoadPoint(1, plugin); // there is none
        }
    };
    EXPECT_THROW(TFailing(&plugin, log), TXInvalidStruct);
}

TEST_F(SimulationWindow, RendersWhatIsSeen)
{
    auto* const button = new TButton(window, 5, "", 100, 50, 60, 20);
    Open();
    window->UpdateWindow();
    TClientDC(*window).SetPixel(TPoint(7, 8), TColor::LtRed);
    TClientDC(*button).SetPixel(TPoint(1, 2), TColor::LtGreen);
    TBitmap picture(TSize(500, 400));
    TMemoryDCx dc(&picture, TPoint());
    window->RenderView(dc, TPoint(20, 30));
    EXPECT_EQ(dc.GetPixel(TPoint(27, 38)), TColor::LtRed);
    EXPECT_EQ(dc.GetPixel(TPoint(121, 82)), TColor::LtGreen);
}
