#include "qlmsmlib/commands.h"
#include "qlmsmlib/dialogs.h"
#include "qlmsmlib/position_saver.h"
#include "qlmsmlib/resources.h"
#include "qlmsmlib/tests/manager_desk.h"
#include "winlib/controls/list_box.h"
#include "winlib/modules/profile.h"

namespace
{

using DialogsTest = TManagerDesk;

string TextOf(const TDialog& dialog, int id)
{
    return dialog.ControlWithId(id)->GetCaption();
}

TEST_F(DialogsTest, SettingsAreTakenOverWithOkOnly)
{
    desk.WorkDialog([&](TDialog& dialog) {
        EXPECT_TRUE(TCustomizeSimulationsDialog::isOpen);
        EXPECT_EQ(TextOf(dialog, IDC_SPEEDTEXT), "20 frames/s");
        desk.Show(dialog, "customize");
        dialog.ControlWithId(IDC_SPEED)->SetFocus();
        desk.Key(VK_RIGHT);
        EXPECT_EQ(TextOf(dialog, IDC_SPEEDTEXT), "21 frames/s");
        dialog.CmCancel();
    });
    Command(CM_CUSTOMIZESIMULATIONS);
    EXPECT_FALSE(TCustomizeSimulationsDialog::isOpen);
    EXPECT_EQ(manager.GetInterval(), 50);

    desk.WorkDialog([&](TDialog& dialog) {
        auto& speed = dynamic_cast<TScrollBar&>(*dialog.ControlWithId(IDC_SPEED));
        speed.SetScrollPosition(40);
        dynamic_cast<TCheckBox&>(*dialog.ControlWithId(IDC_RUNICONIC)).SetCheck(false);
        dialog.CmOk();
    });
    Command(CM_CUSTOMIZESIMULATIONS);
    EXPECT_EQ(manager.GetInterval(), 25);
    EXPECT_EQ(TSMCustomValues::GetSpeed(), 40u);
    EXPECT_FALSE(manager.IsRunningIconic());
}

TEST_F(DialogsTest, AboutTellsOfTheActiveSimulation)
{
    Command(CM_ABOUTSIMULATION); // none is there: no dialog
    EXPECT_EQ(desk.UnpreparedDialogs(), 0);

    Open("good_plugin.sim", 0);
    desk.WorkDialog([&](TDialog& dialog) { EXPECT_EQ(TextOf(dialog, IDC_SIMCOPYRIGHT), "not available"); });
    Command(CM_ABOUTSIMULATION);

    Open("good_plugin.sim", 1);
    desk.WorkDialog([&](TDialog& dialog) {
        EXPECT_EQ(TextOf(dialog, IDC_SIMTITLE), "Маятник");
        EXPECT_EQ(TextOf(dialog, IDC_SIMID), "ph.pendulum");
        EXPECT_EQ(TextOf(dialog, IDC_SIMFILE), "good_plugin.sim");
        EXPECT_EQ(TextOf(dialog, IDC_SIMSIZE), "240 x 160");
        EXPECT_EQ(TextOf(dialog, IDC_SIMCOPYRIGHT), "© Кафедра физики");
        desk.Show(dialog, "about");
        desk.WorkDialog([&](TDialog& properties) {
            auto& list = dynamic_cast<TListBox&>(*properties.ControlWithId(IDC_PROPERTYLIST));
            EXPECT_EQ(list.GetString(0), "\tshow/hide\t_windows");
            EXPECT_EQ(list.GetString(1), "\tinteger\tticks");
            desk.Show(properties, "properties");
        });
        dialog.EvCommand(IDC_PROPERTIES, nullptr, 0);
    });
    Command(CM_ABOUTSIMULATION);
    EXPECT_EQ(desk.UnpreparedDialogs(), 0);
}

TEST(PositionSaverTest, PlacesAreRememberedAndReturnOntoTheScreen)
{
    const TTestDesk desk;
    const TSize screen(GetSystemMetrics(TUIMetric::CxScreen), GetSystemMetrics(TUIMetric::CyScreen));
    {
        TWinPositionSaver window("windows", "help", TRect(10, 20, 310, 220));
        EXPECT_EQ(window.Attr.W, 300);
        window.Create();
        window.SetWindowPos(nullptr, screen.cx + 5, 40, 200, 100, 0);
        window.Destroy();
    }
    const TWinPositionSaver again("windows", "help", TRect(10, 20, 310, 220));
    EXPECT_EQ(again.Attr.X, screen.cx - 200);
    EXPECT_EQ(again.Attr.Y, 40);
    const TWinPositionSaver fresh("windows", "other");
    EXPECT_EQ(fresh.Attr.X, CW_USEDEFAULT);
    EXPECT_EQ(fresh.Attr.W, 0);
}

} // namespace
