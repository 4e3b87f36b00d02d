#include "gliv/core/counters.h"
#include "gliv/core/property_objects.h"
#include "gliv/core/tests/test_simulation.h"
#include "winlib/controls/buttons.h"
#include "winlib/values/numbers.h"
#include "winlib/window/desktop.h"

#include <functional>

namespace
{

constexpr int idHost = 100, idPanel = 110, idButton = 111, idA = 120, idB = 121;
constexpr TMode mode1 = 1, mode2 = 2;

using TLines = std::vector<string>;

// Writes down what happens to it.
struct TProbe : TRectRgn {
    TProbe(TObj* parent, int id, const TRect& rect, TLines& lines, const char* objectName)
        : TRectRgn(parent, id, rect), log(lines), name(objectName)
    {
    }
    void Show(TDC& dc) const override
    {
        log.push_back(name + " shows");
        dc.FillRect(*this, TBrush(colour));
    }
    void DoStep(TDC& dc) override
    {
        log.push_back(name + " steps");
        if (onStep)
            onStep();
        TRectRgn::DoStep(dc);
    }
    void ChangeAppearance() override { log.push_back(name + " changes"); }
    void OnAppearance() override { log.push_back(name + " appears"); }
    void OnDisappearance() override { log.push_back(name + " disappears"); }
    void MouseDown(const TPoint& p) override
    {
        TRectRgn::MouseDown(p);
        if (Contains(p))
            log.push_back(Format("%s pressed at %d, %d", name.c_str(), p.x, p.y));
    }

    TLines& log;
    string name;
    TColor colour = TColor::LtRed;
    std::function<void()> onStep;
};

// A control: a window and an object that draws itself.
struct TTestButton : TButton, TObjWindowBase {
    TTestButton(TObjWindow* parent, int id, const TRect& r)
        : TButton(parent, id, "", r.left, r.top, r.Width(), r.Height()),
          TObjWindowBase(parent, id, this, nullptr, TPoint())
    {
    }
    void SetupWindow() override
    {
        TButton::SetupWindow();
        SetupObj();
    }
    void Show(TDC&) const override {}
    bool HasFocus() const { return GetHandle() && ::GetFocus() == GetHandle(); }
};

struct Tree : TSimulationTest {
    TObjWindow* panel = new TObjWindow(host, idPanel, {100, 50, 250, 150}, {10, 20});

    TProbe* Probe(TObj* parent, const char* name, const TRect& rect = {0, 0, 20, 20}, int id = idA)
    {
        return new TProbe(parent, id, rect, log, name);
    }
    void SwitchTo(TMode mode)
    {
        host->SetMode(mode);
        host->DoStep(1);
    }
};

struct TListener {
    explicit TListener(THostWindow* host, TLines& lines) : host_(host), log(lines) {}
    THostWindow* GetHost() const { return host_; }
    void RfNumber(const TEvInfoBase* info)
    {
        log.push_back(
            Format("%g from %d as %d", EvValue<double>(info), info->sender->GetId(), int(info->event)));
    }
    void RfPlain(const TEvInfoBase* info)
    {
        log.push_back(Format("from %d as %d", info->sender->GetId(), int(info->event)));
        if (onPlain)
            std::exchange(onPlain, nullptr)();
    }
    THostWindow* host_;
    TLines& log;
    std::function<void()> onPlain;
};

} // namespace

TEST_F(Tree, EventsReachTheHandlersOfTheirIdAndKind)
{
    TProbe* const a = Probe(host, "A", {}, idA);
    TProbe* const b = Probe(host, "B", {}, idB);
    TListener listener(host, log);
    Bind(&listener, idA, evSet, &TListener::RfPlain);
    Bind(&listener, idA, evChoice, &TListener::RfNumber);
    Bind(&listener, idA, evDefault, &TListener::RfPlain);
    Bind(&listener, idB, evDefault, &TListener::RfPlain);
    Open();
    Bind(&listener, idA, evDefault, &TListener::RfPlain); // too late

    a->RaiseEvent(evNothing);
    a->RaiseEvent(evChoice, TEvInfo<double>(2.5));
    EXPECT_EQ(Take(), (TLines{"2.5 from 120 as 2", "from 120 as 2"}));

    // A handler raises a further event with the same shared record.
    listener.onPlain = [b] { b->RaiseEvent(evChoice); };
    a->RaiseEvent(evSet);
    EXPECT_EQ(Take(), (TLines{"from 120 as 1", "from 121 as 2", "from 120 as 1"}));
    EXPECT_EQ(TEvInfoBase::defaultEvInfo.sender, nullptr);
    EXPECT_EQ(TEvInfoBase::defaultEvInfo.event, evDefault);
}

TEST_F(Tree, ObjectsStepAndDrawWhereAndWhenTheyAreVisible)
{
    TProbe* const outer = Probe(host, "outer", {20, 30, 60, 70});
    TProbe* const inner = Probe(outer, "inner", {5, 5, 15, 15});
    inner->colour = TColor::LtBlue;
    inner->SetUpdateMode(mode2);
    *outer >> mode1 >> mode2;
    Probe(host, "other")->operator>>(mode2);
    TProbe* const inPanel = Probe(panel, "in panel", {0, 0, 10, 10});
    auto* const steps = new TStepCounter(outer);
    auto* const ticks = new TTimeCounter(inPanel);
    host->SetMode(mode1);
    Open();

    EXPECT_GT(outer->GetSetupNumber(), 0);
    EXPECT_GT(inner->GetSetupNumber(), outer->GetSetupNumber());
    EXPECT_GT(host->GetSetupNumber(), panel->GetSetupNumber());
    EXPECT_EQ(int(inner->GetAppearance()), 3) << "never where its parent is not";
    EXPECT_EQ(desk.Pixel(*host, 20, 30), TColor::LtRed);
    EXPECT_EQ(desk.Pixel(*host, 25, 35), TColor::LtBlue);
    EXPECT_EQ(desk.Pixel(*host, 0, 0), host->GetBkColor());
    EXPECT_EQ(desk.Pixel(*panel, 10, 20), TColor::LtRed);
    EXPECT_EQ(desk.Pixel(*panel, 9, 20), panel->GetBkColor());

    host->DoStep(3);
    EXPECT_EQ(Take(), (TLines{"outer steps", "inner steps", "in panel steps"}));
    EXPECT_EQ(steps->count, 1);
    EXPECT_EQ(ticks->count, 3);

    outer->EnableWork(false);
    EXPECT_EQ(Take(), (TLines{"inner disappears", "outer disappears"}));
    host->DoStep(1);
    EXPECT_EQ(steps->count, 1);
    Take();

    // The old mode alone is asked whether an object was there.
    SwitchTo(mode2);
    EXPECT_EQ(Take(), (TLines{"in panel steps", "outer disappears", "inner disappears", "other appears",
                              "in panel shows", "in panel changes"}));
    outer->EnableWork(true);
    EXPECT_EQ(Take(), (TLines{"inner appears", "outer appears"}));
    host->DoStep(1);
    EXPECT_EQ(Take(), (TLines{"outer steps", "inner steps", "inner shows", "other steps", "in panel steps"}));

    host->SetMode(mode1);
    host->SetMode(mode2);
    host->DoStep(1);
    EXPECT_EQ(host->GetPreviousMode(), mode1);
}

TEST_F(Tree, AStepMayAddObjectsSetTheModeAndAskTheUser)
{
    TProbe* const a = Probe(host, "A");
    TProbe* const b = Probe(host, "B");
    host->SetMode(mode1);
    Open();

    a->onStep = [&] {
        host->SetMode(mode2);
        EXPECT_EQ(host->GetMode(), mode1) << "until the step ends";
        for (int i = 0; i < 20; ++i)
            new TStepCounter(host);
        new TObjWindow(host, 150, {0, 0, 10, 10}, {});
    };
    b->onStep = [&] {
        desk.WorkDialog([&](TDialog& box) {
            log.push_back(box.GetCaption());
            host->DoStep(7); // the next tick comes while the box is open
            EXPECT_EQ(host->GetTickCount(), 1);
            box.SendMessage(WM_COMMAND, IDYES);
        });
        log.push_back(Format("answer %d", b->MessageBox(190, 191, MB_YESNO)));
    };
    host->DoStep(1);
    EXPECT_EQ(Take(), (TLines{"A steps", "B steps", "Question", "answer 6", "A changes", "B changes"}));
    EXPECT_EQ(host->GetMode(), mode2);

    a->onStep = nullptr;
    b->onStep = [] { throw xmsg("a fault"); };
    EXPECT_THROW(host->DoStep(1), xmsg);
    b->onStep = nullptr;
    Take();
    host->DoStep(1);
    EXPECT_EQ(Take(), (TLines{"A steps", "B steps"})) << "a failed step does not end the simulation";
}

TEST_F(Tree, TheHighestRegionAnswersTheMouse)
{
    TProbe* const a = Probe(panel, "A", {0, 0, 40, 40}, idA);
    TProbe* const b = Probe(panel, "B", {20, 0, 60, 40}, idB);
    Probe(a, "child", {5, 5, 10, 10}, 999);
    struct TCover : TRgnDecoration {
        using TRgnDecoration::TRgnDecoration;
        void Show(TDC&) const override {}
        bool Contains(const TPoint&) const override { return true; }
    };
    new TCover(panel, TPoint());
    *b >> mode1;
    auto* const button = new TTestButton(host, idButton, {10, 150, 60, 170});
    new THintRgn(button);
    Open();

    const auto hintAt = [this](TWindow& window, int x, int y) {
        desk.Move(window, x, y);
        return hint;
    };
    EXPECT_EQ(hintAt(*panel, 12, 22), "region A");
    EXPECT_EQ(hintAt(*panel, 17, 27), "region A") << "of a child without one";
    EXPECT_EQ(hintAt(*panel, 35, 22), "region B");
    EXPECT_EQ(hintAt(*panel, 70, 22), "the panel") << "the right edge is outside";
    EXPECT_EQ(hintAt(*host, 2, 2), "the simulation");
    button->EnableWindow(false);
    EXPECT_EQ(hintAt(*button, 2, 2), "the button") << "through its parent window";

    desk.Press(*panel, 35, 27);
    desk.Release(*panel, 35, 27);
    EXPECT_EQ(Take(), (TLines{"B pressed at 5, 7", "A pressed at 25, 7"}));
    desk.Click(*panel, 140, 90, 2);
    EXPECT_EQ(Take(), (TLines{"more on 110"}))
        << "the first object that is done: the cover has the panel's id";

    // The hint follows what moves under a resting mouse.
    desk.Move(*panel, 35, 22);
    SwitchTo(mode2);
    host->DoStep(1);
    EXPECT_EQ(hint, "region A");
    b->refPoint.x = 0;
    SwitchTo(mode1);
    host->DoStep(1);
    EXPECT_EQ(hint, "region B");

    EXPECT_EQ(host->GetParentIdOf(idB), idPanel);
    EXPECT_EQ(host->GetParentIdOf(idHost), 0);
    EXPECT_EQ(host->GetParentIdOf(999), 0) << "only direct regions are found";
    EXPECT_EQ(a->GetRoughRectAll(), TRect(0, 0, 40, 40));
}

TEST_F(Tree, WindowsFollowModeAndWork)
{
    auto* const inner = new TObjWindow(panel, 112, {10, 10, 50, 50}, {});
    auto* const button = new TTestButton(inner, idButton, {0, 0, 20, 20});
    *panel >> mode1;
    *button >> mode2 >> mode1;
    host->SetMode(mode2);
    Open();
    EXPECT_FALSE(panel->IsWindowVisible());
    EXPECT_EQ(host->Size(), TSize(300, 200));

    SwitchTo(mode1);
    EXPECT_TRUE(button->IsWindowVisible());
    panel->EnableWork(false);
    EXPECT_FALSE(panel->IsWindowVisible());
    EXPECT_TRUE(host->IsWindowVisible());

    // What changes in a hidden window is right when it comes back.
    inner->EnableWork(false);
    panel->EnableWork(true);
    EXPECT_TRUE(panel->IsWindowVisible());
    EXPECT_FALSE(inner->IsWindowVisible());
    panel->EnableWork(false);
    inner->EnableWork(true);
    panel->EnableWork(true);
    EXPECT_TRUE(button->IsWindowVisible());
    inner->ShowWindow(SW_HIDE); // by the simulation itself
    panel->EnableWork(false);
    panel->EnableWork(true);
    EXPECT_FALSE(inner->IsWindowVisible());
    inner->ShowWindow(SW_SHOW);

    SwitchTo(mode2);
    EXPECT_FALSE(panel->IsWindowVisible());
    panel->SetRect({5, 6, 105, 66});
    panel->SetSize({80, 40});
    EXPECT_EQ(panel->GetRect(), TRect(-10, -20, 70, 20));
    EXPECT_EQ(panel->Attr.X, 5);
}

TEST_F(Tree, WhatChangedInAHiddenWindowIsSeenWhenItAppears)
{
    auto* const below = new TObjWindow(panel, 112, {0, 0, 40, 40}, {});
    TProbe* const probe = Probe(below, "probe");
    Open();
    panel->EnableWork(false);
    probe->colour = TColor::LtBlue;
    panel->EnableWork(true);
    EXPECT_EQ(desk.Pixel(*below, 5, 5), TColor::LtBlue);
}

TEST_F(Tree, AWindowThatDisappearsUncoversWhatIsThereNow)
{
    *Probe(host, "below", {90, 40, 110, 60}) >> mode2;
    *panel >> mode1;
    host->SetMode(mode1);
    Open();
    SwitchTo(mode2);
    desk.Pump();
    EXPECT_EQ(desk.Pixel(*host, 100, 50), TColor::LtRed);
    EXPECT_EQ(desk.Pixel(*host, 99, 50), host->GetBkColor()) << "a change of mode alone draws nothing here";
}

TEST_F(Tree, TheFocusLeavesWhatIsHiddenOrGrayed)
{
    auto* const first = new TTestButton(host, 141, {0, 0, 20, 20});
    auto* const second = new TTestButton(host, 142, {30, 0, 50, 20});
    auto* const inPanel = new TTestButton(panel, 143, {0, 0, 20, 20});
    second->SetGrayMode(mode2);
    host->SetMode(mode1);
    Open();

    ::SetFocus(first->GetHandle());
    first->Gray(true);
    EXPECT_FALSE(first->IsWindowEnabled());
    EXPECT_TRUE(second->HasFocus());
    SwitchTo(mode2);
    EXPECT_FALSE(second->IsWindowEnabled());
    EXPECT_EQ(::GetFocus(), host->GetHandle()) << "nobody else can take it";
    first->Gray(false);
    EXPECT_TRUE(first->HasFocus());
    SwitchTo(mode1);
    EXPECT_TRUE(second->IsWindowEnabled());
    EXPECT_TRUE(first->HasFocus());

    // Of a window with the focus somewhere inside.
    ::SetFocus(inPanel->GetHandle());
    panel->EnableWork(false);
    EXPECT_TRUE(first->HasFocus());

    // While another window is active, the frame remembers.
    TWindow* const other = new TSimulationFrameBase;
    other->Create();
    ::SetActiveWindow(other->GetHandle());
    first->EnableWork(false);
    EXPECT_FALSE(second->HasFocus());
    ::SetActiveWindow(frame->GetHandle());
    EXPECT_TRUE(second->HasFocus());
    delete other;
}

// Whatever happens in whatever order, also in hidden windows: the windows agree with their objects, and the
// focus is where the user sees it.
TEST_F(Tree, WindowsAgreeWithTheirObjectsAfterAnyChanges)
{
    std::vector<TObjWindowBase*> all{panel};
    for (int i = 0; i < 12; ++i) {
        TObjWindow* const parent = i % 3 ? all[i / 3]->GetObjWindow() : host;
        if (i % 2 && i < 8)
            all.push_back(new TObjWindow(parent ? parent : host, 200 + i, {i, i, 90, 90}, {}));
        else
            all.push_back(new TTestButton(parent ? parent : host, 200 + i, {i * 7, 0, i * 7 + 20, 20}));
        all.back()->SetAppearance(1 + Rand() % 7);
        all.back()->SetGrayMode(Rand() % 3 ? 0 : Rand() % 8);
    }
    host->SetMode(1);
    Open();
    for (int step = 0; step < 3000; ++step) {
        TObjWindowBase* const one = all[Rand() % all.size()];
        switch (const bool on = Rand() % 2; Rand() % 5) {
        case 0:
            one->EnableWork(on);
            break;
        case 1:
            one->Gray(on);
            break;
        case 2:
            SwitchTo(1 << Rand() % 3);
            break;
        case 3: {
            const TRect place = one->GetOwnWindow()->GetWindowRect();
            desk.PressOnScreen(place.TopLeft() + TPoint(3, 3));
            desk.ReleaseOnScreen(place.TopLeft() + TPoint(3, 3));
            break;
        }
        default:
            host->DoStep(1);
        }
        bool focusIsSeen = true;
        for (const TObjWindowBase* object : all) {
            bool expected = true;
            for (const TObjWindowBase* w = object; w; w = w->GetParentObjWindow())
                expected &= w->IsVisible();
            const TWindow& window = *object->GetOwnWindow();
            ASSERT_EQ(window.IsWindowVisible(), expected) << object->GetId() << " at " << step;
            if (expected) {
                ASSERT_EQ(window.IsWindowEnabled(), !object->IsGrayedNow())
                    << object->GetId() << " at " << step;
            }
            const bool holdsFocus =
                ::GetFocus() == window.GetHandle() || ::IsChild(window.GetHandle(), ::GetFocus());
            focusIsSeen &= !holdsFocus || (expected && !object->IsGrayedNow());
        }
        ASSERT_TRUE(focusIsSeen) << step;
    }
}

TEST_F(Tree, ABufferedWindowShowsWhatChanged)
{
    struct TBuffered : TBufWindow {
        using TBufWindow::TBufWindow;
        // What is copied after these rectangles were drawn, told by the pixels that reach the window.
        int Copied(std::initializer_list<TRect> drawn)
        {
            {
                TClientDC screen(*this);
                screen.FillRect(GetClientRect(), TBrush(TColor::White));
            }
            {
                TObjDCPtr dc(this);
                dc->FillRect(GetRect(), TBrush(TColor::Black));
                for (const TRect& r : drawn)
                    AddUpdatedRect(*dc, r);
            }
            TClientDC screen(*this);
            int count = 0;
            for (int y = 0; y < Height(); ++y)
                for (int x = 0; x < Width(); ++x)
                    count += screen.GetPixel({x, y}) == TColor::Black;
            return count;
        }
    };
    auto* const window = new TBuffered(host, 145, {0, 0, 100, 100}, {50, 50});
    TProbe* const probe = Probe(window, "probe", {0, 0, 10, 10});
    Open();
    EXPECT_EQ(desk.Pixel(*window, 50, 50), TColor::LtRed);
    EXPECT_EQ(desk.Pixel(*window, 49, 50), window->GetBkColor());

    EXPECT_EQ(window->Copied({{0, 0, 10, 10}, {20, 0, 30, 10}}), 200) << "far apart";
    EXPECT_EQ(window->Copied({{0, 0, 10, 10}, {15, 0, 25, 10}}), 250) << "cheaper together";
    EXPECT_EQ(window->Copied({{}, {5, 5, 5, 9}}), 0);
    EXPECT_EQ(window->Copied({{-50, -50, -40, -40},
                              {30, -50, 40, -40},
                              {-50, 30, -40, 40},
                              {30, 30, 40, 40},
                              {-10, -10, 0, 0},
                              {10, -50, 20, -40}}),
              700)
        << "the sixth joins the one that it costs least";

    TFilledWindowShadow* const shadow =
        new TFilledWindowShadow(new TObjWindow(window, 146, {70, 70, 90, 90}, {}), TColor::LtBlue);
    shadow->SetupObj();
    shadow->ShowAll();
    EXPECT_EQ(desk.Pixel(*window, 70, 70), TColor::LtBlue);

    // Guards nest, and a repaint in between copies the picture as it is.
    {
        TObj::TObjDCPtr outer(window);
        const TPoint origin = outer->GetViewportOrg();
        {
            TObj::TObjDCPtr inner(probe);
            inner->FillRect({0, 0, 5, 5}, TBrush(TColor::LtGreen));
            window->AddUpdatedRoughRect(*inner, probe);
        }
        EXPECT_EQ(outer->GetViewportOrg(), origin);
        EXPECT_NE(desk.Pixel(*window, 50, 50), TColor::LtGreen);
    }
    EXPECT_EQ(desk.Pixel(*window, 50, 50), TColor::LtGreen);

    window->SetSize({120, 110});
    desk.Pump();
    EXPECT_EQ(window->GetBuffer()->Size(), TSize(120, 110));
    EXPECT_EQ(desk.Pixel(*window, 119, 109), window->GetBkColor());
    EXPECT_EQ(desk.Pixel(*window, 50, 50), TColor::LtRed);
}

TEST_F(Tree, PropertyObjectsStoreReportAndRaise)
{
    auto* const speed = new TFloatingPropertyObj(host, 130, 1.5);
    auto* const label = new TStringPropertyObj(host, 134, "first");
    TListener listener(host, log);
    Bind(&listener, 130, evDefault, &TListener::RfNumber);
    Bind(speed, idA, evDefault, &TFloatingPropertyObj::RfSet);
    TProbe* const source = Probe(host, "A");
    host->eventDevice = this;
    speed->Set(2.0);
    EXPECT_EQ(Take(), (TLines{"130 = 2"})) << "nobody hears events before the set-up";
    Open();

    host->floatingProperties[host->floatingProperties.Find("speed")]->Set(3);
    EXPECT_EQ(Take(), (TLines{"130 = 3", "3 from 130 as -1"}));
    source->RaiseEvent(evChoice, TEvInfo<double>(4));
    EXPECT_EQ(Take(), (TLines{"130 = 4", "4 from 130 as 2"}));
    speed->Set(5, evNothing);
    EXPECT_EQ(Take(), (TLines{"130 = 5"}));
    label->Set("second");
    EXPECT_EQ(label->Get(), "second");
}

TEST_F(Tree, SwitchesHideAndGrayObjects)
{
    TProbe* const probe = Probe(panel, "probe", {0, 0, 10, 10});
    auto* const button = new TTestButton(host, idButton, {0, 0, 20, 20});
    new TAutoHider(probe, 135);
    new TAutoGrayer(button, 136);
    struct TDrawn : TAutoObjBase {
        using TAutoObjBase::TAutoObjBase;
    } onButton(button, 0, nullptr);
    Open();

    TShowHideBase* const vectors = host->showHideItems[host->showHideItems.Find("vectors")];
    vectors->ShowData(false);
    EXPECT_EQ(Take(), (TLines{"probe disappears"}));
    EXPECT_EQ(desk.Pixel(*panel, 10, 20), panel->GetBkColor());
    vectors->ShowData(true);
    EXPECT_EQ(desk.Pixel(*panel, 10, 20), TColor::LtRed);

    TBoolPropertyBase* const locked = host->boolProperties[host->boolProperties.Find("locked")];
    locked->Set(true);
    EXPECT_TRUE(locked->Get());
    EXPECT_FALSE(button->IsWindowEnabled());
    onButton.ShowData(false); // a control has no window to redraw
    button->ShowAll();
    EXPECT_EQ(button->GetMousePosition(), TPoint());
}

TEST_F(Tree, AllOfItGoesWithTheFrame)
{
    struct TCounted : TProbe {
        using TProbe::TProbe;
        ~TCounted() override
        {
            log.push_back(Format("%s dies in mode %d", name.c_str(), int(objHost_->GetMode())));
        }
    };
    new TCounted(panel, idA, {}, log, "A");
    new TCounted(host, idB, {}, log, "B");
    delete Probe(host, "early");
    delete new TObjWindow(host, 150, {}, {});
    host->SetMode(mode2);
    Open();
    desk.Move(*panel, 5, 5);
    EXPECT_EQ(TObjWindow::underMouse, panel);
    host->CompleteProcess(idHost);
    EXPECT_EQ(Take(), (TLines{"complete experiment"}));
    host = nullptr;
    frame->CloseWindow();
    EXPECT_EQ(TObjWindow::underMouse, nullptr);
    EXPECT_EQ(Take(), (TLines{"A dies in mode 2"}));
    frame.reset();
    EXPECT_EQ(Take(), (TLines{"B dies in mode 2"}));

    // One that never had a window.
    host = new THostWindow(idHost, {300, 200}, &TModule::Program());
    new TCounted(new TObjWindow(host, idPanel, {}, {}), idA, {}, log, "A");
    delete std::exchange(host, nullptr);
    EXPECT_EQ(Take(), (TLines{"A dies in mode -1"}));
}
