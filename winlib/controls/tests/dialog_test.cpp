#include "winlib/controls/buttons.h"
#include "winlib/controls/dialog.h"
#include "winlib/controls/dialog_template.h"
#include "winlib/controls/edit.h"
#include "winlib/controls/file_dialog.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/controls/tests/stage.h"
#include "winlib/loop/boxes.h"

namespace
{

class TNameDialog : public TDialog
{
public:
    TNameDialog(TWindow* parent, int resource) : TDialog(parent, resource) {}
    void SetupWindow() override
    {
        Name = new TEdit(this, 30, 5 + 1);
        TDialog::SetupWindow();
        Name->SetCaption("abc");
    }
    TEdit* Name = nullptr;
};

class DialogTest : public testing::TestWithParam<int>
{
};

TEST_P(DialogTest, StandsAsTheResourceSays)
{
    TTestDesk desk;
    TStage stage;
    stage.Create();
    TNameDialog dialog(&stage, GetParam());
    EXPECT_EQ(dialog.GetCaption(), "Окно");
    dialog.Create();
    EXPECT_EQ(dialog.GetClientRect(), TRect(0, 0, 300, 195));

    // The object stands in the resource's place, and in its order.
    EXPECT_EQ(dialog.ControlWithId(30), dialog.Name);
    EXPECT_EQ(dialog.Name->Attr.X, 66);
    EXPECT_EQ(dialog.Name->Attr.Y, 81);
    EXPECT_EQ(dialog.Name->Attr.W, 150);
    EXPECT_EQ(dialog.Name->Attr.H, 19);
    EXPECT_EQ(GetFocus(), dialog.ControlWithId(21)->GetHandle());
    desk.Key(VK_TAB);
    EXPECT_EQ(GetFocus(), dialog.Name->GetHandle());

    auto* second = dynamic_cast<TCheckBox*>(dialog.ControlWithId(22));
    desk.Click(*second, 5, 5);
    desk.Click(*dialog.ControlWithId(21), 5, 5);
    EXPECT_FALSE(second->GetCheck());
    EXPECT_EQ(dialog.ControlWithId(70)->Attr.W, TIcon::System(IDI_QUESTION).Size().cx);
    dialog.Destroy();
}

TEST_P(DialogTest, AnswersWhatClosedIt)
{
    TTestDesk desk;
    TStage stage;
    stage.Create();
    const struct {
        int key;
        int answer;
    } cases[] = {{VK_RETURN, IDOK}, {VK_ESCAPE, IDCANCEL}};
    for (const auto& c : cases) {
        desk.WorkDialog([&](TDialog& dialog) {
            dialog.ControlWithId(30)->SetFocus();
            desk.Key(c.key);
        });
        EXPECT_EQ(TNameDialog(&stage, GetParam()).Execute(), c.answer);
    }
    desk.WorkDialog([&](TDialog&) {
        const auto now = GetTickCount();
        desk.Advance(100); // only as far as it is told, whatever is idle
        desk.Pump();
        EXPECT_EQ(GetTickCount(), now + 100);
        desk.AltKey(U'о');
    });
    EXPECT_EQ(TNameDialog(&stage, GetParam()).Execute(), IDCANCEL);
    EXPECT_EQ(desk.UnpreparedDialogs(), 0);
}

TEST_P(DialogTest, StandsInTheMiddleOfItsOwnerButOnTheScreen)
{
    TTestDesk desk;
    TStage stage;
    stage.Create();
    for (const TPoint& corner : {TPoint(300, 200), TPoint(950, 700), TPoint(-350, -250)}) {
        stage.MoveWindow(TRect(corner, TSize(400, 300)));
        TNameDialog dialog(&stage, GetParam());
        dialog.Create();
        const TRect r = dialog.GetWindowRect();
        EXPECT_EQ(r & TRect(0, 0, 1024, 768), r);
        EXPECT_EQ(r.left - 300 == 700 - r.right, corner.x == 300);
    }
}

INSTANTIATE_TEST_SUITE_P(OldAndExtended, DialogTest, testing::Values(100, 101));

TEST(DialogTemplate, ShortenedOnesAreRefused)
{
    for (int id : {100, 101}) {
        const auto bytes = TModule::Program().FindResource(id, RT_DIALOG).bytes;
        ASSERT_TRUE(TDialogTemplate::Read(bytes));
        for (size_t length = 0; length + 4 < bytes.size(); length++)
            EXPECT_FALSE(TDialogTemplate::Read(bytes.first(length))) << length;
    }
    TTestDesk desk;
    EXPECT_THROW(TDialog(nullptr, 999), xmsg);
}

TEST(MessageBox, AsksTheDesk)
{
    TTestDesk desk;
    desk.AnswerBox(IDNO);
    EXPECT_EQ(MessageBox(nullptr, "Сохранить?", nullptr, MB_YESNO | MB_ICONQUESTION), IDNO);
    ASSERT_EQ(desk.Boxes().size(), 1u);
    EXPECT_EQ(desk.Boxes()[0].text, "Сохранить?");
    desk.AnswerFile("/a/b.skt");
    EXPECT_EQ(ChooseFile(nullptr, {}), "/a/b.skt");
}

// Opens a message box in a handler, as programs do, and presses keys while it is open.
class TAsking : public TStage
{
public:
    using TPresses = std::vector<std::function<void()>>;
    TAsking(uint buttons, TPresses presses) : buttons_(buttons), presses_(std::move(presses)) {}
    bool Find(TEventInfo& e) override
    {
        using W = TAsking;
        static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmAsk>(100), On<W, &W::EvTimer>(WM_TIMER)};
        return Lookup(e, this, table) || TStage::Find(e);
    }
    int Answer = 0;
    size_t Pressed = 0;

private:
    void CmAsk()
    {
        SetTimer(1, 10);
        Answer = MessageBox(GetHandle(), "Сохранить?", "Эскиз", buttons_);
        KillTimer(1);
    }
    void EvTimer(uint)
    {
        if (Pressed < presses_.size())
            presses_[Pressed++]();
        else
            GetWindowPtr(GetActiveWindow())->Destroy(0); // still open: no answer
    }
    uint buttons_;
    TPresses presses_;
};

TEST(MessageBox, KeysAnswerIt)
{
    TTestDesk desk;
    SetAnswerDesk(nullptr); // the box itself opens
    const auto enter = [&] { desk.Key(VK_RETURN); };
    const auto escape = [&] { desk.Key(VK_ESCAPE); };
    const auto no = [&] { desk.AltKey(U'н'); };
    const struct {
        const char* what;
        uint buttons;
        TAsking::TPresses presses;
        int answer;
    } cases[] = {{"the first button is the default", MB_YESNO, {enter}, IDYES},
                 {"an access letter", MB_YESNOCANCEL, {no}, IDNO},
                 {"its key under a Latin layout", MB_YESNOCANCEL, {[&] { desk.Key('Y'); }}, IDNO},
                 {"Esc cancels", MB_YESNOCANCEL, {escape}, IDCANCEL},
                 {"Esc takes a single button", MB_OK, {escape}, IDOK},
                 {"there is no way out between Yes and No", MB_YESNO, {escape, no}, IDNO}};
    for (const auto& c : cases) {
        TAsking asking(c.buttons, c.presses);
        asking.Create();
        asking.PostMessage(WM_COMMAND, 100);
        desk.Pump();
        EXPECT_EQ(asking.Answer, c.answer) << c.what;
        EXPECT_EQ(asking.Pressed, c.presses.size()) << c.what;
    }
}

} // namespace
