#include "winlib/controls/edit.h"
#include "winlib/controls/tests/stage.h"

namespace
{

struct EditTest : testing::Test {
    TTestDesk desk;
    TStage stage;
    TEdit* edit = new TEdit(&stage, 7, "", 10, 10, 80, 24, 10 + 1);

    void SetUp() override
    {
        stage.Create();
        edit->SetFocus();
    }
    void SelectAndPress(const char* text, int from, int to, int key, uint modifiers)
    {
        edit->SetCaption(text);
        edit->SelectText(from, to);
        desk.Key(key, modifiers);
    }
};

TEST_F(EditTest, TypesAndTellsOfEachChange)
{
    desk.Type("Щёлк!");
    EXPECT_EQ(edit->GetCaption(), "Щёлк!");
    desk.Type(" 1234567");
    EXPECT_EQ(edit->GetCaption(), "Щёлк! 1234"); // ten characters
    EXPECT_EQ(stage.TakeTold().size(), 10u);
    edit->SetCaption("by code, and longer");
    EXPECT_EQ(stage.TakeTold(), (TLines{"7:768"}));
    EXPECT_EQ(edit->GetCaption(), "by code, and longer");
}

TEST_F(EditTest, KeysEditAndSelect)
{
    const struct {
        const char* text;
        int from, to, key;
        uint modifiers;
        const char* after;
        int selectedFrom, selectedTo;
    } cases[] = {
        {"масса", 2, 2, VK_BACK, 0, "мсса", 1, 1},
        {"масса", 0, 0, VK_BACK, 0, "масса", 0, 0},
        {"масса", 2, 2, VK_DELETE, 0, "маса", 2, 2},
        {"масса", 1, 4, VK_DELETE, 0, "ма", 1, 1},
        {"масса", 4, 1, VK_BACK, 0, "ма", 1, 1},
        {"масса", 1, 4, VK_LEFT, 0, "масса", 1, 1},
        {"масса", 1, 4, VK_RIGHT, 0, "масса", 4, 4},
        {"масса", 2, 2, VK_RIGHT, MK_SHIFT, "масса", 2, 3},
        {"масса", 2, 2, VK_HOME, MK_SHIFT, "масса", 0, 2},
        {"масса", 2, 2, 'A', MK_CONTROL, "масса", 0, 5},
        {"два слова", 0, 0, VK_RIGHT, MK_CONTROL, "два слова", 4, 4},
        {"два слова", 9, 9, VK_BACK, MK_CONTROL, "два ", 4, 4},
    };
    for (const auto& c : cases) {
        SelectAndPress(c.text, c.from, c.to, c.key, c.modifiers);
        int from = 0, to = 0;
        edit->GetSelectedText(from, to);
        EXPECT_EQ(edit->GetCaption(), c.after) << c.text << " " << c.key;
        EXPECT_EQ(std::pair(from, to), std::pair(c.selectedFrom, c.selectedTo)) << c.text << " " << c.key;
    }
}

TEST_F(EditTest, CopiesCutsAndPastesWithinTheLimit)
{
    SelectAndPress("сила тока", 0, 4, 'C', MK_CONTROL);
    SelectAndPress("12345678", 8, 8, 'V', MK_CONTROL);
    EXPECT_EQ(edit->GetCaption(), "12345678си");
    SelectAndPress("сила тока", 4, -1, 'X', MK_CONTROL);
    EXPECT_EQ(edit->GetCaption(), "сила");
    SelectAndPress("ab", 0, 2, 'V', MK_CONTROL);
    EXPECT_EQ(edit->GetCaption(), " тока");
}

TEST_F(EditTest, MouseSelectsAndTheCaretStaysInSight)
{
    edit->SetCaption("a longer text than fits into the box");
    desk.Key(VK_END);
    desk.Press(*edit, 74, 10); // the caret is seen at the right edge, so the last letters are under the mouse
    desk.Release(*edit, 74, 10);
    int from = 0, to = 0;
    edit->GetSelectedText(from, to);
    EXPECT_GE(from, 34);
    desk.Key(VK_HOME);
    desk.Drag(*edit, {0, 10}, {edit->GetWindowFont().TextWidth("a long"), 10});
    edit->GetSelectedText(from, to);
    EXPECT_EQ(std::pair(from, to), std::pair(0, 6));
    desk.Key(VK_DELETE);
    EXPECT_EQ(edit->GetCaption(), "er text than fits into the box");
}

TEST_F(EditTest, TheCaretBlinksOnlyWithTheFocus)
{
    const auto isCaretSeen = [this] {
        desk.Pump();
        return desk.Pixel(*edit, 0, 10) == TColor::Black;
    };
    desk.Key(VK_HOME);
    EXPECT_TRUE(isCaretSeen());
    desk.Advance(600);
    EXPECT_FALSE(isCaretSeen());
    desk.Advance(500);
    EXPECT_TRUE(isCaretSeen());
    ::SetFocus(nullptr);
    EXPECT_FALSE(isCaretSeen());
}

} // namespace
