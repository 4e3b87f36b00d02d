#include "winlib/system/help_viewer.h"

#include "winlib/loop/application.h"
#include "winlib/loop/boxes.h"
#include "winlib/system/programs.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"
#include "winlib/window/window_data.h"

#include <gtest/gtest.h>

namespace
{

string LongText()
{
    string text = "# 10 Первый\nСмотрите [второй](#20).\n# 20 Второй\n";
    for (int i = 0; i < 100; ++i)
        text += "Абзац номер **" + std::to_string(i) +
                "**, и довольно длинный, чтобы занять больше одной строки, "
                "если окно не шире обычного.\n\n";
    return text;
}

} // namespace

TEST(HelpViewer, TopicsAreChosenByLinkButtonAndKeys)
{
    TTestDesk desk;
    auto* viewer = new THelpViewer(nullptr, ReadHelpText(LongText()));
    ASSERT_TRUE(viewer->Create());
    desk.Pump();
    THelpDesk& inside = viewer->Desk();
    EXPECT_EQ(inside.GetShownTopic(), 10);

    for (int x = 16; x < 400 && inside.GetShownTopic() == 10; x += 8)
        desk.Click(inside.Page(), x, 16 + 28 + 8 + 8);
    EXPECT_EQ(inside.GetShownTopic(), 20);

    desk.Key(VK_NEXT);
    EXPECT_GT(inside.Page().GetTop(), 100);
    desk.Key(VK_END);
    EXPECT_EQ(inside.Page().GetTop(), inside.Page().GetLowestTop());
    desk.Key(VK_BACK);
    EXPECT_EQ(inside.GetShownTopic(), 10);
    inside.ShowTopic(20);
    desk.Click(inside.ContentsButton(), 10, 10);
    EXPECT_EQ(inside.GetShownTopic(), 10);

    inside.ShowTopic(20);
    TWindow& bar = *inside.WindowChildren().back();
    desk.Click(bar, 8, 300);
    const int read = inside.Page().GetTop();
    EXPECT_GT(read, 100);
    inside.ShowTopic(10);
    desk.Key(VK_BACK);
    EXPECT_EQ(inside.Page().GetTop(), read);

    const HWND handle = viewer->GetHandle();
    desk.Key(VK_ESCAPE);
    EXPECT_FALSE(IsWindow(handle));
}

TEST(HelpViewer, OneForEachFileAndReadableAboveAModalDialog)
{
    TTestDesk desk;
    SetAnswerDesk(nullptr); // requests are carried out
    const string file = desk.Directory() + "Help.hlp";
    const string text = LongText();
    ASSERT_TRUE(ReplaceFile(file, text.data(), text.size()));
    TFrameWindow main(nullptr, "main");
    ASSERT_TRUE(main.Create());

    EXPECT_FALSE(WinHelp(main.GetHandle(), "missing.hlp", HELP_CONTENTS, 0));
    EXPECT_TRUE(WinHelp(main.GetHandle(), "", HELP_HELPONHELP, 0));
    WinHelp(main.GetHandle(), "missing.hlp", HELP_QUIT, 0);
    EXPECT_TRUE(FindHelpViewer("")); // how to use help is another one
    ASSERT_TRUE(WinHelp(main.GetHandle(), file.c_str(), HELP_CONTEXT, 20));
    THelpViewer* viewer = FindHelpViewer(file);
    ASSERT_TRUE(viewer);
    EXPECT_EQ(viewer->Desk().GetShownTopic(), 20);
    EXPECT_TRUE(WinHelp(main.GetHandle(), file.c_str(), HELP_CONTENTS, 0));
    EXPECT_EQ(FindHelpViewer(file), viewer);
    EXPECT_EQ(viewer->Desk().GetShownTopic(), 10);

    TFrameWindow dialog(&main, "dialog");
    dialog.WindowData().wishedKind = TWindowKind::Dialog;
    ASSERT_TRUE(dialog.Create());
    {
        const TModalLevel level(dialog);
        EXPECT_TRUE(WinHelp(dialog.GetHandle(), file.c_str(), HELP_CONTEXT, 20));
        desk.Pump();
        viewer = FindHelpViewer(file);
        ASSERT_TRUE(viewer);
        desk.Key(VK_END);
        EXPECT_GT(viewer->Desk().Page().GetTop(), 0);
        EXPECT_TRUE(WinHelp(dialog.GetHandle(), file.c_str(), HELP_QUIT, 0));
    }
    EXPECT_FALSE(FindHelpViewer(file));
    desk.Pump();
}
