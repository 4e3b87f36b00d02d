#include "winlib/controls/buttons.h"
#include "winlib/controls/edit.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/frames/tests/joined.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

// An exercise: an answer box, buttons, and a window with a control of its own between them.
class TTestExercise : public TMDIChild
{
public:
    explicit TTestExercise(TMDIClient& parent)
        : TMDIChild(parent, "Задача"), Answer(new TEdit(this, 13, "", 10, 10, 80, 20)),
          Check(new TButton(this, 10, "&Проверка", 10, 40, 70, 22, true)),
          Inner(new TTestSimulation({100, 50})), Deep(new TButton(Inner, 20, "В&нутри", 0, 0, 70, 22)),
          Label(new TStatic(this, -1, "&Ответ", 100, 10, 60, 20)),
          Close(new TButton(this, 11, "&Закрыть", 90, 40, 70, 22))
    {
        AdoptWindow(*this, *Inner);
        Attr.W = 300;
        Attr.H = 200;
        EnableKeyboardHandling();
    }
    bool Find(TEventInfo& e) override
    {
        using W = TTestExercise;
        static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmTest>(10), OnCommand<W, &W::CmTest>(IDOK),
                                                 OnCommand<W, &W::CmClose>(11)};
        return Lookup(e, this, table) || TMDIChild::Find(e);
    }
    void CmTest() { ++Tests; }
    void CmClose() { ++Closes; }

    int Tests = 0;
    int Closes = 0;
    TEdit* Answer;
    TButton* Check;
    TTestSimulation* Inner;
    TButton* Deep;
    TStatic* Label;
    TButton* Close;
};

struct TKeyboardTest : testing::Test {
    TTestDesk desk;
    TTestMainWindow main;
    TTestExercise* exercise;
    TKeyboardTest()
    {
        main.Create();
        exercise = new TTestExercise(main.Manager);
        exercise->Create();
    }
};

TEST_F(TKeyboardTest, TabPassesAllStopsDepthFirst)
{
    std::vector<HWND> order{exercise->Answer->GetHandle(), exercise->Check->GetHandle(),
                            exercise->Close->GetHandle(), exercise->Deep->GetHandle()};
    EXPECT_EQ(GetFocus(), order[0]);
    for (size_t i = 1; i <= order.size(); ++i) {
        desk.Key(VK_TAB);
        EXPECT_EQ(GetFocus(), order[i % order.size()]) << i;
    }
    for (size_t i = order.size(); i-- > 0;) {
        desk.Key(VK_TAB, MK_SHIFT);
        EXPECT_EQ(GetFocus(), order[i]) << i;
    }
    exercise->Check->EnableWindow(false);
    desk.Key(VK_TAB);
    EXPECT_EQ(GetFocus(), exercise->Close->GetHandle());
}

TEST_F(TKeyboardTest, EnterPressesTheDefault)
{
    desk.Key(VK_RETURN);
    EXPECT_EQ(exercise->Tests, 1);
    exercise->Close->SetFocus();
    desk.Key(VK_RETURN);
    EXPECT_EQ(exercise->Closes, 1);
    EXPECT_EQ(exercise->Tests, 1);
}

TEST_F(TKeyboardTest, AccessLettersPressAndName)
{
    desk.Type("з"); // typed into the box
    EXPECT_EQ(exercise->Answer->GetCaption(), "з");
    desk.AltKey(U'З');
    EXPECT_EQ(exercise->Closes, 1);
    desk.Type("п"); // no box has the focus now
    EXPECT_EQ(exercise->Tests, 1);
    desk.Type("о"); // names the next control
    EXPECT_EQ(GetFocus(), exercise->Close->GetHandle());
}

} // namespace
