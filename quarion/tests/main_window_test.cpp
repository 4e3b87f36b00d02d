#include "quarion/main_window.h"

#include "qlmislib/simulation_window.h"
#include "qlmsmlib/commands.h"
#include "qlmsmlib/dialogs.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/simulation_frame.h"
#include "quarion/content_context.h"
#include "quarion/decorated_frame.h"
#include "quarion/resources.h"
#include "quarion/scrolling_picture.h"
#include "quarion/splash.h"
#include "quarion/tests/shell_desk.h"
#include "quarion/tree_browser.h"
#include "quarion/tree_frame.h"
#include "winlib/modules/profile.h"

#include <random>

namespace
{

struct TMainWindowTest : TShellDesk {
    std::unique_ptr<TMyMainWindow> main;

    void Start()
    {
        main = std::make_unique<TMyMainWindow>("Lumiant 1.1");
        main->Create();
        SetActiveWindow(main->GetHandle());
        desk.Advance(200);
    }
    TMDISimulationManager& Manager() { return *ContentContext().client; }
    void Command(uint id)
    {
        main->PostMessage(WM_COMMAND, id);
        desk.Advance(200);
    }
    bool IsEnabled(uint id) { return IsCommandEnabled(*main, id); }
    TTreeBrowser* Browser()
    {
        for (TMDIChild* child : Manager().MDIChildren())
            if (dynamic_cast<TTreeFrame*>(child))
                return dynamic_cast<TTreeBrowser*>(child->GetClientWindow());
        return nullptr;
    }
    TSimulationFrame* Opened(int index)
    {
        return index < Manager().GetFramesNum() ? Manager().GetSimulationFrame(index) : nullptr;
    }
};

TEST_F(TMainWindowTest, StartsWithoutContent)
{
    Start();
    EXPECT_EQ(desk.BoxTexts(),
              (TTexts{"Ошибка: Ошибка открытия файла данных", "Ошибка: Can't find file GLIV.DLL!",
                      "Ошибка: Ошибка открытия файла иерархии симуляций"}));
    ASSERT_TRUE(Browser());
    EXPECT_EQ(Browser()->GetCount(), 0);
    desk.DoubleClick(*Browser(), 100, 20);
    desk.Show(*main, "empty");
}

TEST_F(TMainWindowTest, TheContentsHideComeBackAndAreBuiltAnew)
{
    WriteDataFiles({});
    WriteTree({{TNodeRecord::Section, 1, 0, 0, 0, 0, 0, 0}});
    Install("good_plugin.sim");
    Start();
    EXPECT_FALSE(IsEnabled(CM_MAKELIST));
    TTreeBrowser* const first = Browser();
    first->WindowParent()->SendMessage(WM_CLOSE);
    EXPECT_TRUE(IsEnabled(CM_MAKELIST));
    Command(CM_MAKELIST);
    EXPECT_EQ(Browser(), first);
    EXPECT_TRUE(first->IsWindowVisible());

    WriteTree({{TNodeRecord::Section, 1, 0, 0, 0, 0, 0, 0}, {TNodeRecord::Section, 2, 0, 0, 0, 0, 0, 0}});
    Command(CM_CLOSECHILDREN);
    EXPECT_EQ(Browser(), nullptr);
    EXPECT_TRUE(IsEnabled(CM_MAKELIST));
    Command(CM_MAKELIST);
    ASSERT_TRUE(Browser());
    EXPECT_EQ(Browser()->GetCount(), 2);
    EXPECT_TRUE(desk.Boxes().empty());
}

TEST_F(TMainWindowTest, SimulationsOpenWithTheirButtons)
{
    WriteDataFiles({{1, "physics.hlp"}, {2, "tick.wav"}});
    WriteTree({{TNodeRecord::Simulation, 1, 0, TNodeRecord::NeverExpanded, 0, 0, 0, 4010},
               {TNodeRecord::Explanation, 2, 1, 0, 0, 0, 1, 12},
               {TNodeRecord::Link, 3, 1, 0, 0, 0, 0, 2},
               {TNodeRecord::Simulation, 4, 0, 0, 0, 0, 0, 4011},
               {TNodeRecord::Sound, 5, 4, 0, 0, 0, 2, 0}});
    Install("good_plugin.sim");
    Start();
    desk.DoubleClick(*Browser(), 120, 17);
    desk.Advance(1000);
    TSimulationFrame* const frame = Opened(0);
    ASSERT_TRUE(frame);
    EXPECT_EQ(frame->GetCaption(), "Маятник");
    desk.Show(*main, "simulation");

    // The bar, a line, and the simulation in its full size, whatever happens to the frame
    const int toolHeight = dynamic_cast<TDecoratedFWW*>(frame)->GetToolHeight();
    const TWindow& simulation = *frame->GetSimulationWindow();
    EXPECT_GT(toolHeight, 24);
    for (int command : {0, CM_TILECHILDREN, CM_CASCADECHILDREN}) {
        Command(command);
        EXPECT_EQ(frame->GetClientRect().Size(), TSize(240, 160 + toolHeight + 1));
        EXPECT_EQ(TRect(simulation.Attr.X, simulation.Attr.Y, simulation.Attr.W, simulation.Attr.H),
                  TRect(0, toolHeight + 1, 240, 160));
    }
    EXPECT_FALSE(frame->Attr.Style & WS_MAXIMIZEBOX);

    EXPECT_FALSE(IsCommandEnabled(*frame, CM_SOUND));
    EXPECT_TRUE(IsCommandEnabled(*frame, CM_EXPLAIN));
    EXPECT_FALSE(IsCommandEnabled(*frame, CM_PROBLEM));
    frame->SendMessage(WM_COMMAND, CM_EXPLAIN);
    EXPECT_EQ(desk.Asked, (TTexts{"help " + desk.Directory() + "physics.hlp 1 12"}));

    // The frame's place in the tree outlives the tree.
    Browser()->WindowParent()->Destroy();
    desk.Pump();
    Command(CM_MAKELIST);
    desk.Asked.clear();
    frame->SendMessage(WM_COMMAND, CM_EXPLAIN);
    EXPECT_EQ(desk.Asked.size(), 1u);
    desk.DoubleClick(*Browser(), 120, 17 + 34);
    ASSERT_TRUE(Opened(1));
    EXPECT_TRUE(IsCommandEnabled(*Opened(1), CM_SOUND));
}

template <class W>
W& ChildOf(TWindow& parent)
{
    for (TWindow* child : parent.WindowChildren())
        if (auto* const found = dynamic_cast<W*>(child))
            return *found;
    throw xmsg("There is no such child");
}

TEST_F(TMainWindowTest, HintsFollowTheMouseFromBarToBar)
{
    WriteDataFiles({});
    WriteTree({{TNodeRecord::Simulation, 1, 0, 0, 0, 0, 0, 4010}});
    Install("good_plugin.sim");
    Start();
    desk.DoubleClick(*Browser(), 120, 17);
    ASSERT_TRUE(Opened(0));
    const TStatusBar& hints = ChildOf<TStatusBar>(*main);
    TControlBar& toolBar = ChildOf<TControlBar>(*main);
    const TPoint exit = toolBar.GadgetWithId(CM_EXIT)->Bounds.TopLeft();
    desk.Move(ChildOf<TControlBar>(*Opened(0)), 10, 10);
    desk.Move(toolBar, exit.x + 5, exit.y + 5);
    desk.Advance(500);
    EXPECT_EQ(hints.GetText(), "Выход из Lumiant");
    desk.Move(Manager(), 700, 400);
    desk.Advance(500);
    EXPECT_EQ(hints.GetText(), "");
}

TEST_F(TMainWindowTest, SimulationsArePausedSteppedAndContinued)
{
    WriteDataFiles({});
    WriteTree({{TNodeRecord::Simulation, 1, 0, 0, 0, 0, 0, 4010}});
    Install("good_plugin.sim");
    Start();
    const auto steps = [this] {
        const auto& properties = Opened(0)->GetSimulationWindow()->integerProperties;
        return properties[properties.Find("steps")]->Get();
    };
    desk.DoubleClick(*Browser(), 120, 17);
    desk.Advance(1000);
    EXPECT_GT(steps(), 5);
    Command(CM_PAUSE);
    const int paused = steps();
    desk.Advance(1000);
    EXPECT_EQ(steps(), paused);
    EXPECT_FALSE(IsEnabled(CM_PAUSE));
    Command(CM_DOSTEP);
    EXPECT_EQ(steps(), paused + 1);
    Command(CM_CONTINUE);
    desk.Advance(1000);
    EXPECT_GT(steps(), paused + 5);
}

TEST_F(TMainWindowTest, ASimulationThatCouldNotBeMadeGetsNoFrame)
{
    WriteDataFiles({});
    Install("faulty_plugin.sim");
    WriteTree({{TNodeRecord::Simulation, 1, 0, 0, 0, 0, 0, 4099}}); // its simulations have no names
    Start();
    desk.AnswerBox(IDOK);
    desk.DoubleClick(*Browser(), 120, 17);
    EXPECT_EQ(desk.Boxes().size(), 1u);
    EXPECT_EQ(Manager().MDIChildren().size(), 1u);
}

TEST_F(TMainWindowTest, APluginThatIsGoneIsToldOnce)
{
    WriteDataFiles({});
    WriteTree({{TNodeRecord::Simulation, 1, 0, 0, 0, 0, 0, 4010}});
    Install("good_plugin.sim");
    Start();
    std::filesystem::remove(desk.Directory() + "good_plugin.sim");
    desk.DoubleClick(*Browser(), 120, 17);
    ASSERT_EQ(desk.Boxes().size(), 1u);
    EXPECT_EQ(desk.Boxes()[0].caption, "Can't run simulation");
    EXPECT_EQ(Manager().MDIChildren().size(), 1u);
}

TEST_F(TMainWindowTest, ExercisesThatMakeNoSenseStayClosed)
{
    const TExerciseRecord exercise{7, 100, 101, 100, 2.5, 0.1, 10}; // no such kind
    const std::int32_t count = 2;
    const TContainerEntry entries[] = {{1, 0, sizeof exercise}, {2, 4, sizeof exercise - 4}};
    Write("exercises.dat", string(reinterpret_cast<const char*>(&count), sizeof count) +
                               string(reinterpret_cast<const char*>(entries), sizeof entries) +
                               string(reinterpret_cast<const char*>(&exercise), sizeof exercise));
    WriteDataFiles({{1, "exercises.dat"}});
    WriteTree({{TNodeRecord::Exercise, 1, 0, 0, 0, 0, 1, 1},
               {TNodeRecord::Exercise, 2, 0, 0, 0, 0, 1, 2},
               {TNodeRecord::Exercise, 3, 0, 0, 0, 0, 1, 3}});
    Install("good_plugin.sim");
    Start();
    for (int row = 0; row < 3; ++row)
        Browser()->ActivateItem(row);
    EXPECT_EQ(Manager().MDIChildren().size(), 1u);
    EXPECT_TRUE(desk.Boxes().empty());
}

TEST_F(TMainWindowTest, DamagedContentStillOpensTheWindow)
{
    std::mt19937 random(1);
    const auto noise = [&random](int longest) {
        string bytes(random() % longest, '\0');
        for (char& byte : bytes)
            byte = random() % 3 ? '\0' : static_cast<char>(random() % 8);
        return bytes;
    };
    Install("good_plugin.sim");
    for (int round = 0; round < 40; ++round) {
        SCOPED_TRACE(round);
        Write("quarion.dfl", noise(1000));
        Write("quarion.hrh", noise(10000));
        Write("Cache.dat", noise(300));
        Start();
        ASSERT_TRUE(Browser());
        for (int row = Browser()->GetCount(); row-- > 0;)
            Browser()->ShowHideChilds(row);
        desk.Pump();
        main->Destroy();
    }
    EXPECT_TRUE(desk.Boxes().empty());
}

TEST_F(TMainWindowTest, TheWindowReturnsToItsPlace)
{
    const auto placeAtStart = [this] {
        Start();
        return TRect(TPoint(main->Attr.X, main->Attr.Y), TSize(main->Attr.W, main->Attr.H));
    };
    const TSize screen(GetSystemMetrics(TUIMetric::CxScreen), GetSystemMetrics(TUIMetric::CyScreen));
    const TRect usual = placeAtStart();
    EXPECT_NEAR(usual.Width(), screen.cx, 10); // a small screen is filled
    EXPECT_NEAR(usual.bottom, screen.cy, 10);
    EXPECT_FALSE(TMyMainWindow::WasMaximized());

    const TRect chosen(31, 47, 731, 547);
    main->MoveWindow(chosen);
    main->ShowWindow(SW_SHOWMAXIMIZED);
    main->Destroy();
    EXPECT_TRUE(TMyMainWindow::WasMaximized());
    EXPECT_EQ(placeAtStart(), chosen);
    main->Destroy();
    EXPECT_FALSE(TMyMainWindow::WasMaximized());

    TProfile profile("quarion.exe");
    const struct {
        const char* key;
        int value;
    } unusable[] = {{"x", screen.cx + 10}, {"y", -5000},      {"w", 0},
                    {"h", -2147483647},    {"x", 2147483647}, {"w", 16000},
                    {"h", screen.cy - 10}};
    for (const auto& [key, value] : unusable) {
        profile.WriteInt("x", chosen.left);
        profile.WriteInt("y", chosen.top);
        profile.WriteInt("w", chosen.Width());
        profile.WriteInt("h", chosen.Height());
        profile.WriteInt(key, value);
        EXPECT_EQ(placeAtStart(), usual) << key << " " << value;
        main->Destroy();
    }
}

TEST_F(TMainWindowTest, TheSplashWaitsForTheMainWindow)
{
    TBorvaneSplashScreen::isMainWindowBuilt = false;
    TBorvaneSplashScreen splash(DLG_SPLASH);
    EXPECT_TRUE(splash.IsWindow());
    EXPECT_EQ(splash.GetWindowRect().Size(), TSize(640, 400));
    desk.Show(splash, "splash");
    desk.Advance(2500);
    EXPECT_TRUE(splash.IsWindow());
    Start();
    EXPECT_TRUE(splash.IsWindow());
    desk.Advance(1500);
    EXPECT_FALSE(splash.IsWindow());
}

TEST_F(TMainWindowTest, ASplashWithRegionsWaitsForAClickInOne)
{
    TDravikSplashScreen splash(true);
    desk.Click(splash, 230, 220);
    EXPECT_FALSE(TDravikSplashScreen::isDismissed);
    desk.Click(splash, 300, 220);
    EXPECT_TRUE(TDravikSplashScreen::isDismissed);
    EXPECT_FALSE(splash.IsWindow());
}

TEST_F(TMainWindowTest, AStripOfPicturesRunsBackwards)
{
    TBitmap strip(TSize(8, 24));
    {
        TMemoryDC dc;
        dc.SelectObject(strip);
        dc.FillRect(TRect(0, 8, 8, 16), TBrush(TColor::LtGreen));
        dc.FillRect(TRect(0, 16, 8, 24), TBrush(TColor::LtRed));
    }
    TScrollingBmpControl film(nullptr, strip);
    film.Create();
    for (const TColor colour : {TColor::Black, TColor::LtRed, TColor::LtGreen, TColor::Black}) {
        desk.Pump();
        EXPECT_EQ(desk.Pixel(film, 4, 4), colour);
        desk.Advance(200);
    }
}

TEST_F(TMainWindowTest, DialogsTellOfTheProgram)
{
    WriteDataFiles({});
    Start();
    for (uint command : {CM_ABOUT, CM_AUTHORS}) {
        desk.WorkDialog([&](TDialog& dialog) { desk.Show(dialog, "dialog" + std::to_string(command)); });
        Command(command);
    }
    EXPECT_EQ(desk.UnpreparedDialogs(), 0);
    EXPECT_EQ(main->GetMenuBar()->GetItemCount(), 5);
}

// The program has a dialog of the same name.
TEST_F(TMainWindowTest, TheManagersAboutDialogTellsTheVersionOfAModule)
{
    TAboutDialog about(nullptr, 4100, &TModule::Program());
    about.Create();
    EXPECT_EQ(about.ControlWithId(22001)->GetCaption(), "Образец версии 1.2");
}

} // namespace
