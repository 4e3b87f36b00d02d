#include "qlmislib/environment.h"
#include "qlmislib/message_box.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

struct MessageBox : testing::Test {
    TTestDesk desk;
    TEnvironment environment{(desk.Directory() + "/program").c_str()};
};

string ShownButtons(const TDialog& box)
{
    string buttons;
    for (const int id : {IDOK, IDCANCEL, IDYES, IDNO}) {
        const TWindow* const button = box.ControlWithId(id);
        if (button->IsWindowVisible())
            buttons += Format("%s %d; ", button->GetCaption().c_str(), button->Attr.X);
    }
    return buttons;
}

} // namespace

TEST_F(MessageBox, ShowsTheButtonsOfItsKind)
{
    // The client is 300 wide.
    const std::pair<uint, const char*> kinds[] = {
        {MB_OK, "&OK 118; "},
        {MB_OKCANCEL, "&OK 81; &Отменить 155; "},
        {MB_YESNOCANCEL, "&Отменить 192; &Да 44; &Нет 118; "},
        {MB_YESNO | MB_ICONQUESTION, "&Да 81; &Нет 155; "},
        {5, "&OK 118; "},
    };
    for (const auto& [flags, buttons] : kinds) {
        desk.WorkDialog([&, buttons = buttons](TDialog& box) {
            EXPECT_EQ(ShownButtons(box), buttons);
            EXPECT_EQ(box.GetCaption(), "Опыт");
            box.Destroy(IDOK);
        });
        QLMMessageBox(static_cast<TWindow*>(nullptr), "Маятник остановлен", "Опыт", flags);
    }
}

TEST_F(MessageBox, AnswersWhatWasPressed)
{
    const std::tuple<uint, int, int> cases[] = {
        // flags, key, answer
        {MB_OK, VK_RETURN, IDOK},           {MB_OKCANCEL, VK_ESCAPE, IDCANCEL}, {MB_YESNO, VK_RETURN, IDYES},
        {MB_YESNOCANCEL, VK_RETURN, IDYES}, {MB_YESNO, VK_ESCAPE, IDCANCEL},
    };
    for (const auto& [flags, key, answer] : cases) {
        desk.WorkDialog([&, key = key](TDialog&) { desk.Key(key); });
        EXPECT_EQ(QLMMessageBox(static_cast<HWND>(nullptr), nullptr, nullptr, flags), answer) << flags;
    }
    desk.WorkDialog([&](TDialog& box) {
        EXPECT_EQ(box.ControlWithId(101)->GetCaption(), "Error"); // there was no text
        desk.Click(*box.ControlWithId(IDNO), 5, 5);
    });
    EXPECT_EQ(QLMMessageBox(static_cast<HWND>(nullptr), nullptr, nullptr, MB_YESNO), IDNO);
}
