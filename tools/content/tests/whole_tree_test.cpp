#include "qlmsmlib/manager.h"
#include "quarion/content_context.h"
#include "quarion/main_window.h"
#include "quarion/node_tree.h"
#include "quarion/tree_browser.h"
#include "tools/content/tests/linked_program.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

// A teacher with a small laptop opens every row of the tree, and closes what it has opened.
TEST(WholeTree, EveryRowOpensWholeAndCloses)
{
    TTestDesk desk;
    const TEnvironment environment(LinkedProgram(desk.Directory()).c_str());
    SetStartDirectory(desk.Directory());
    TNodeDescription::LoadDefIcons();
    TMyMainWindow main("");
    main.MoveWindow({0, 0, 1358, 666}); // 1366 × 768 less the desktop's bar, the title and the menu
    main.Create();
    SetActiveWindow(main.GetHandle());
    desk.Advance(200);
    TMDISimulationManager& workspace = *ContentContext().client;
    auto& tree = dynamic_cast<TTreeBrowser&>(*workspace.MDIChildren().at(0)->GetClientWindow());

    int opened = 0;
    for (int row = 0; row < tree.GetCount(); ++row) {
        const TNodeReference& link = *tree.GetItemAtIndex(row)->link;
        SCOPED_TRACE(Format("row %d, %s", row, link.GetDescription()->GetTitle()));
        desk.Asked.clear();
        tree.ActivateItem(row);
        if (!tree.GetItemAtIndex(row)->expanded)
            tree.ShowHideChilds(row);
        desk.Advance(200);
        ASSERT_EQ(desk.BoxTexts(), std::vector<string>());
        if (workspace.MDIChildren().size() == 1) { // a section, or something for the help or the player
            EXPECT_NE(link.HasChilds(), !desk.Asked.empty());
            continue;
        }

        TMDIChild& child = *workspace.MDIChildren().back();
        const TPoint corner(child.Attr.X, child.Attr.Y);
        for (const TRect& part : child.Footprint())
            EXPECT_EQ(part.OffsetBy(corner) & workspace.GetClientRect(), part.OffsetBy(corner));
        desk.Show(main, "row" + std::to_string(row));
        desk.Key(VK_F4, MK_CONTROL);
        ASSERT_EQ(workspace.MDIChildren().size(), 1u);
        ++opened;
    }
    EXPECT_GE(opened, 3 * ContentContext().simulations->GetCount()) << "each has two exercises";
}
