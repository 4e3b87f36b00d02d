#include "quarion/tree_browser.h"

#include "qlmsmlib/manager.h"
#include "quarion/node_tree.h"
#include "quarion/tests/shell_desk.h"
#include "quarion/tree_frame.h"

namespace
{

constexpr int rowHeight = 34;
constexpr int onIcon = 20;
constexpr int onTitle = 120;

struct TTreeBrowserTest : TShellDesk {
    TMDISimulationManager& manager = *new TMDISimulationManager;
    TMDIFrameSM main{"Лаборатория", 0, &manager};
    TTreeFrame* frame = nullptr;

    TTreeBrowser& Open(const std::vector<TNodeRecord>& records, bool showAll = false)
    {
        WriteTree(records);
        main.Create();
        auto tree = std::make_shared<TTreeOfNodes>((desk.Directory() + "quarion.hrh").c_str());
        frame = new TTreeFrame(&manager, "Содержание", {400, 300}, tree, true, showAll);
        frame->Create();
        desk.Pump();
        return dynamic_cast<TTreeBrowser&>(*frame->GetClientWindow());
    }
    static string Rows(const TTreeBrowser& browser)
    {
        string rows;
        for (int row = 0; const auto* item = browser.GetItemAtIndex(row); ++row)
            rows += string(item->depth, '.') + item->link->GetDescription()->GetTitle() +
                    (item->expanded ? "- " : " ");
        return rows;
    }
    static int MiddleOf(int row) { return row * rowHeight + rowHeight / 2; }
};

const std::vector<TNodeRecord> sections{
    {TNodeRecord::Section, 1, 0, 0, 0, 4000, 0, 0}, {TNodeRecord::Section, 2, 1, 0, 0, 0, 0, 0},
    {TNodeRecord::Sound, 3, 2, 0, 0, 0, 0, 0},      {TNodeRecord::Sound, 4, 1, 0, 0, 0, 0, 0},
    {TNodeRecord::Section, 5, 0, 0, 0, 4001, 0, 0}, {TNodeRecord::Sound, 6, 5, 0, 0, 0, 0, 0}};

TEST_F(TTreeBrowserTest, ThePressedIconExpandsAndCollapses)
{
    TTreeBrowser& browser = Open(sections);
    EXPECT_EQ(frame->GetClientRect().Size(), TSize(400, 300));
    EXPECT_EQ(Rows(browser), "Механика Оптика ");

    desk.Click(browser, onIcon, MiddleOf(0));
    EXPECT_EQ(Rows(browser), "Механика- .Секция .Звук Оптика ");
    desk.Advance(1000);
    desk.DoubleClick(browser, onIcon, MiddleOf(1));
    EXPECT_EQ(Rows(browser), "Механика- .Секция- ..Звук .Звук Оптика ");
    desk.Show(main, "tree");
    desk.Advance(1000);
    desk.Click(browser, onIcon, MiddleOf(0)); // another row
    desk.Advance(1000);
    desk.Click(browser, onIcon, MiddleOf(0)); // the selected row
    EXPECT_EQ(Rows(browser), "Механика- .Секция .Звук Оптика ");
    EXPECT_TRUE(desk.Asked.empty());
}

TEST_F(TTreeBrowserTest, ADoubleClickOpens)
{
    TTreeBrowser& browser = Open(sections);
    desk.Click(browser, onTitle, MiddleOf(1));
    EXPECT_EQ(Rows(browser), "Механика Оптика ");
    desk.Advance(1000);
    desk.DoubleClick(browser, onTitle, MiddleOf(1));
    EXPECT_EQ(Rows(browser), "Механика Оптика- .Звук ");
    desk.Advance(1000);
    desk.DoubleClick(browser, onTitle, MiddleOf(2));
    EXPECT_EQ(desk.Asked.size(), 1u);
    desk.Advance(1000);
    desk.DoubleClick(browser, onIcon, MiddleOf(2)); // there is nothing to expand
    EXPECT_EQ(desk.Asked.size(), 2u);
    desk.Advance(1000);
    desk.DoubleClick(browser, onTitle, 290); // below the rows
    desk.Advance(1000);
    desk.DoubleClick(browser, onTitle, MiddleOf(1));
    EXPECT_EQ(Rows(browser), "Механика Оптика ");
}

TEST_F(TTreeBrowserTest, ADoubleClickOpensTheHalfSeenRowThatItScrollsUp)
{
    std::vector<TNodeRecord> records;
    for (short key = 1; key < 24; key += 2) {
        records.push_back({TNodeRecord::Section, key, 0, 0, 0, 4000, 0, 0});
        records.push_back({TNodeRecord::Sound, static_cast<short>(key + 1), key, 0, 0, 0, 0, 0});
    }
    TTreeBrowser& browser = Open(records);
    desk.DoubleClick(browser, onTitle, MiddleOf(8));
    EXPECT_TRUE(browser.GetItemAtIndex(8)->expanded);
}

TEST_F(TTreeBrowserTest, PlacesMayBeHiddenOrStayClosed)
{
    std::vector<TNodeRecord> records = sections;
    records[0].viewing = TNodeRecord::NeverExpanded;
    records[4].viewing = TNodeRecord::Hidden;
    TTreeBrowser& browser = Open(records);
    desk.Click(browser, onIcon, MiddleOf(0));
    desk.Advance(1000);
    desk.DoubleClick(browser, onTitle, MiddleOf(0));
    EXPECT_EQ(Rows(browser), "Механика ");
    EXPECT_EQ(desk.Pixel(browser, onIcon, MiddleOf(0)), TColor::White);

    TTreeBrowser& all = Open(records, true);
    desk.Click(all, onIcon, MiddleOf(0));
    EXPECT_EQ(Rows(all), "Механика- .Секция .Звук Оптика ");
}

TEST_F(TTreeBrowserTest, ClosingHides)
{
    Open(sections);
    frame->SendMessage(WM_CLOSE);
    desk.Pump();
    EXPECT_TRUE(frame->IsWindow());
    EXPECT_FALSE(frame->IsWindowVisible());
}

} // namespace
