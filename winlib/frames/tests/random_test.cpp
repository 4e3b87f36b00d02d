#include "winlib/controls/buttons.h"
#include "winlib/controls/dialog.h"
#include "winlib/controls/dialog_template.h"
#include "winlib/controls/edit.h"
#include "winlib/controls/list_box.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/frames/frame_events.h"
#include "winlib/frames/tests/joined.h"
#include "winlib/testing.h"
#include "winlib/values/numbers.h"

#include <gtest/gtest.h>

namespace
{

int Below(int limit)
{
    return Rand() % limit;
}

template <class T, size_t N>
T AnyOf(const T (&choices)[N])
{
    return choices[Below(N)];
}

// Every control, whatever they stand in. The group box and the list are theirs to find again.
void FillWithControls(TWindow& window)
{
    auto* group = new TGroupBox(&window, 20, "&Set", 4, 4, 90, 50);
    new TRadioButton(&window, 21, "&First", 10, 15, 60, 15, group);
    new TRadioButton(&window, 22, "&Second", 10, 32, 60, 15, group);
    new TCheckBox(&window, 23, "&Third", 10, 60, 60, 16);
    new TEdit(&window, 30, "имя", 4, 80, 90, 20, 9);
    auto* list = new TListBox(&window, 40, 100, 4, 90, 60);
    for (int i = 0; i < 12; ++i)
        list->AddString(std::to_string(i));
    new TScrollBar(&window, 50, 100, 70, 90, 16, true);
    new TButton(&window, IDOK, "&OK", 100, 90, 40, 20, true);
    new TButton(&window, IDCANCEL, "&No", 145, 90, 40, 20);
}

class TTestDialog : public TDialog
{
public:
    explicit TTestDialog(TWindow* parent) : TDialog(parent, Content()) { FillWithControls(*this); }

private:
    static TDialogTemplate Content()
    {
        TDialogTemplate content;
        content.style = WS_POPUP | WS_CAPTION | WS_SYSMENU;
        content.size = {200, 120};
        return content;
    }
};

// Anything that hands can do to windows, in any order. What controls tell changes them, closes frames and
// opens dialogs. The sanitizers find what the expectations don't.
class TRandomInputTest : public testing::Test
{
protected:
    class TBusySimulation : public TTestSimulation
    {
    public:
        explicit TBusySimulation(TRandomInputTest& test) : TTestSimulation({200, 120}), test_(test)
        {
            FillWithControls(*this);
        }
        LRESULT EvCommand(uint id, HWND control, uint notification) override
        {
            if (TWindow* told = GetWindowPtr(control))
                test_.ChangeSomething(*this, *told);
            return TTestSimulation::EvCommand(id, control, notification);
        }

    private:
        TRandomInputTest& test_;
    };

    void ChangeSomething(TWindow& simulation, TWindow& control)
    {
        auto* list = dynamic_cast<TListBox*>(&control);
        switch (Below(16)) {
        case 0:
            control.EnableWindow(false);
            break;
        case 1:
            control.ShowWindow(SW_HIDE);
            break;
        case 2:
            if (list)
                list->DeleteString(Below(5));
            break;
        case 3:
            if (list)
                list->InsertString("new", Below(5));
            break;
        case 4:
            control.SetCaption(std::to_string(Below(1000)));
            break;
        case 5:
            if (control.Attr.Id == IDCANCEL)
                simulation.WindowParent()->CloseWindow();
            break;
        case 6:
            if (dialogs_ < 3)
                OpenDialog();
            break;
        default:
            for (TWindow* child : std::vector(simulation.WindowChildren())) {
                child->EnableWindow(true);
                child->ShowWindow(SW_SHOW);
            }
        }
    }

    void OpenDialog()
    {
        ++dialogs_;
        desk.WorkDialog([this](TDialog& dialog) {
            HWND handle = dialog.GetHandle();
            for (int i = 0; i < 40 && IsWindow(handle); ++i)
                GiveInput();
        });
        TTestDialog(GetWindowPtr(GetActiveWindow())).Execute();
        --dialogs_;
    }

    void GiveInput()
    {
        constexpr int keys[] = {VK_TAB,  VK_RETURN, VK_ESCAPE, VK_SPACE, VK_LEFT, VK_DOWN, VK_HOME,
                                VK_NEXT, VK_DELETE, VK_BACK,   VK_MENU,  'A',     'V',     'X'};
        TPoint p(Below(840), Below(640));
        if (TWindow* focus = GetWindowPtr(GetFocus()); focus && Below(2))
            p = focus->ClientToScreen({Below(200), Below(120)});
        switch (Below(12)) {
        case 0:
        case 1:
        case 2:
            desk.PressOnScreen(p);
            break;
        case 3:
        case 4:
        case 5:
            desk.ReleaseOnScreen(p);
            break;
        case 6:
            desk.MoveOnScreen(p);
            break;
        case 7:
        case 8:
            desk.Key(AnyOf(keys), Below(3) ? 0 : MK_CONTROL);
            break;
        case 9:
            desk.AltKey(static_cast<char32_t>('a' + Below(26)));
            break;
        case 10:
            desk.Type("ж1");
            break;
        default:
            desk.Advance(Below(300));
        }
    }

    void CommandFrames()
    {
        constexpr int commands[] = {2001,
                                    700,
                                    CM_CASCADECHILDREN,
                                    CM_TILECHILDREN,
                                    CM_TILECHILDRENHORIZ,
                                    CM_ARRANGEICONS,
                                    CM_CLOSECHILDREN};
        constexpr uint system[] = {SC_MINIMIZE, SC_MAXIMIZE, SC_RESTORE,  SC_CLOSE,
                                   SC_MOVE,     SC_SIZE,     SC_MOUSEMENU};
        std::vector<TMDIChild*> children = main.Manager.MDIChildren();
        switch (Below(8)) {
        case 0:
        case 1:
            if (children.size() < 6)
                (new TTestMDIFrame(main.Manager, new TBusySimulation(*this)))->Create();
            break;
        case 2:
            if (children.size() < 6)
                (new TTestDecoratedFrame(main.Manager, new TBusySimulation(*this)))->Create();
            break;
        case 3:
            if (Below(5) == 0)
                MenuBarChosen(main.GetHandle(), AnyOf(commands));
            break;
        case 4:
        case 5:
            if (!children.empty())
                children[Below(static_cast<int>(children.size()))]->SendMessage(WM_SYSCOMMAND, AnyOf(system));
            break;
        case 6:
            SetActiveWindow(Below(3) ? main.GetHandle() : nullptr);
            break;
        default:
            PopupMenuClosed(Below(2) ? static_cast<int>(SC_RESTORE) : 0);
        }
    }

    TTestDesk desk;
    TTestMainWindow main;

private:
    int dialogs_ = 0; // open now
};

TEST_F(TRandomInputTest, FramesAndControlsStandWhateverIsDoneToThem)
{
    main.Create();
    TTestPanel panel(&main, TRect(300, 200, 400, 260));
    panel.Create();
    for (int i = 0; i < 20000; ++i) {
        if (Below(3) == 0)
            CommandFrames();
        else
            GiveInput();
        if (TWindow* focus = GetWindowPtr(GetFocus())) {
            ASSERT_EQ(TopLevelOf(focus)->GetHandle(), GetActiveWindow()) << i;
        }
        if (TMDIChild* active = main.Manager.GetActiveMDIChild()) {
            ASSERT_TRUE(active->IsWindowVisible()) << i;
        } else {
            for (TMDIChild* child : main.Manager.MDIChildren())
                ASSERT_TRUE(!child->IsWindowVisible()) << i;
        }
    }
    EXPECT_TRUE(main.IsWindow());
}

} // namespace
