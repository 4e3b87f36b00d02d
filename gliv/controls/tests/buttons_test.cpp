#include "gliv/controls/tests/laboratory.h"

TEST_F(TLaboratory, EveryWindowControlIsWorkedByKeyboardAlone)
{
    Open();
    title->SetFocus();
    desk.Key(VK_TAB);
    Take();
    TLines order;
    for (int i = 0; i < 8; ++i) {
        order.push_back(std::to_string(GetWindowPtr(GetFocus())->Attr.Id));
        desk.Key(VK_TAB);
    }
    EXPECT_EQ(order, (TLines{"270", "200", "210", "220", "230", "243", "252", "260"}));

    run->SetFocus();
    Take();
    desk.Key(VK_SPACE);
    EXPECT_EQ(Take(), (TLines{"200 = no", "200 default"}));
    desk.Key(VK_TAB);
    desk.Key(VK_RETURN); // the button with the focus is the default one
    EXPECT_EQ(Take(), (TLines{"210 = no", "210 default"}));
    desk.Key(VK_TAB);
    desk.KeyDown(VK_SPACE);
    EXPECT_EQ(Take(), (TLines{"220 = yes", "220 choice yes"}));
    desk.KeyUp(VK_SPACE);
    EXPECT_EQ(Take(), (TLines{"220 = no", "220 set no"}));
    desk.Key(VK_TAB);
    desk.Key(VK_SPACE);
    EXPECT_EQ(Take(), (TLines{"230 = yes", "230 default yes"}));
    desk.Key(VK_TAB);
    desk.Key(VK_DOWN);
    EXPECT_EQ(Take(), (TLines{"240 = 2", "240 default 2"}));
    desk.Key(VK_TAB);
    desk.Key(VK_LEFT);
    EXPECT_EQ(Take(), (TLines{"250 = 2", "250 default 2"}));
    desk.Key(VK_TAB);
    desk.Type("X");
    EXPECT_EQ(Take(), (TLines{"260 = X …", "260 choice X"}));
    desk.Key(VK_TAB);
    EXPECT_EQ(Take(), (TLines{"260 = X", "260 set X"}));
    desk.Type("7");
    desk.Key(VK_TAB);
    EXPECT_EQ(Take(), (TLines{"270 = 7", "270 set 7"}));

    desk.AltKey(U'с'); // Cyrillic, in "{&С}тарт"
    desk.AltKey(U'w');
    EXPECT_EQ(Take(), (TLines{"200 = no", "200 default", "240 = 3", "240 default 3"}));
}

TEST_F(TLaboratory, EveryWindowControlIsWorkedByMouseAlone)
{
    Open();
    TWindow* const controls[] = {run, horn, launch, air, body->GetItem(3), tools->GetItem(1)};
    const TLines told[] = {{"200 = no", "200 default"},
                           {"210 = no", "210 default"},
                           {"220 = yes", "220 choice yes", "220 = no", "220 set no"},
                           {"230 = yes", "230 default yes"},
                           {"240 = 3", "240 default 3"},
                           {"250 = 1", "250 default 1"}};
    for (size_t i = 0; i < std::size(controls); ++i) {
        desk.Click(*controls[i], 8, 8);
        EXPECT_EQ(Take(), told[i]);
    }
    desk.Press(*run, 8, 8);
    desk.Release(*run, 200, 8);
    EXPECT_EQ(Take(), TLines());
}

TEST_F(TLaboratory, FocusAndPressesLeaveNoDirt)
{
    Open();
    for (TWindow* control :
         std::initializer_list<TWindow*>{run, horn, launch, air, body->GetItem(1), tools->GetItem(0)}) {
        title->SetFocus();
        const std::vector<TColor> before = Picture(*control);
        control->SetFocus();
        EXPECT_NE(Picture(*control), before) << control->Attr.Id;
        desk.Press(*control, 8, 8);
        desk.Move(*control, 300, 8);
        desk.Move(*control, 8, 8);
        desk.Release(*control, 300, 8);
        if (auto* property = dynamic_cast<TObjButton*>(control))
            property->Set(true);
        if (control == launch)
            launch->Set(false);
        title->SetFocus();
        EXPECT_EQ(Picture(*control), before) << control->Attr.Id;
    }
}

TEST_F(TLaboratory, ScriptsPressButtonsThatCanBeWorked)
{
    host->SetMode(1);
    *horn >> 2;
    Open();
    const std::uint32_t start = GetTickCount();
    run->Set(false);
    EXPECT_EQ(Take(), TLines());
    host->EnableUserControl(false); // while a script runs
    host->ShowWindows(false);
    run->Set(true);
    EXPECT_EQ(Take(), TLines{"200 default"});
    EXPECT_EQ(GetTickCount() - start, 250u);
    EXPECT_FALSE(run->Get());

    run->Gray(true);
    run->Set(true);
    run->Gray(false);
    run->EnableWork(false);
    run->Set(true);
    horn->Set(true); // belongs to another mode
    EXPECT_EQ(Take(), TLines());

    launch->Set(true);
    EXPECT_TRUE(launch->Get());
    launch->Set(false);
    EXPECT_EQ(Take(), (TLines{"220 choice yes", "220 set no"}));
}

TEST_F(TLaboratory, StandardButtonsAreNamedByTheirKind)
{
    const TStopButton stop(host, 900, {});
    EXPECT_EQ(stop.GetCaption(), "С{&т}оп");
    EXPECT_EQ(stop.GetPropertyName(), "stop");
    EXPECT_EQ(stop.GetHint(), "Остановить процесс");
    EXPECT_EQ(run->GetPropertyName(), "run");
    EXPECT_EQ(run->GetHint(), "Starts all over"); // the simulation's own text
    EXPECT_EQ(horn->GetPropertyName(), "horn");
}

TEST_F(TLaboratory, HintsOfControls)
{
    Open();
    const std::pair<TWindow*, const char*> hints[] = {{run, "Starts all over"},
                                                      {air, "Air resistance counts"},
                                                      {body->GetItem(2), "The body that falls"},
                                                      {title, "Name of the experiment"}};
    for (const bool grayed : {false, true})
        for (const auto& [control, text] : hints) {
            dynamic_cast<TObjWindowBase*>(control)->Gray(grayed);
            hint.clear();
            desk.Move(*control, 5, 5);
            EXPECT_EQ(hint, text) << (grayed ? "grayed" : "");
        }
}
