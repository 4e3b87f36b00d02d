#include "winlib/controls/list_box.h"
#include "winlib/controls/simple_controls.h"
#include "winlib/controls/tests/stage.h"

namespace
{

// Rows 20 high; choosing "open" puts rows in before and after it.
class TOpeningList : public TListBox
{
public:
    explicit TOpeningList(TWindow* parent) : TListBox(parent, 7, 0, 0, 104, 104)
    {
        Attr.Style |= LBS_OWNERDRAWVARIABLE;
    }
    bool Find(TEventInfo& e) override
    {
        using W = TOpeningList;
        static constexpr TResponse<W> table[] = {OnNotify<W, &W::EvChange>(LBN_SELCHANGE)};
        return Lookup(e, this, table) || TListBox::Find(e);
    }
    void MeasureItem(MEASUREITEMSTRUCT& item) override { item.itemHeight = item.itemData == 2 ? 40 : 20; }
    void ODADrawEntire(DRAWITEMSTRUCT& item) override
    {
        TDC(item.hDC).FillRect(item.rcItem,
                               TBrush(item.itemState & ODS_SELECTED ? TColor::LtRed : TColor::LtGreen));
    }
    void ODASelect(DRAWITEMSTRUCT& item) override { ODADrawEntire(item); }
    void EvChange()
    {
        if (GetString(GetSelIndex()) == "open") {
            InsertString("above", 0);
            InsertString("below", GetSelIndex() + 1);
        }
        DefaultProcessing();
    }
};

TEST(ListBox, SelectionFollowsItsRow)
{
    TTestDesk desk;
    TStage stage;
    auto* list = new TOpeningList(&stage);
    stage.Create();
    for (const char* text : {"one", "open", "three"})
        list->AddString(text);
    list->SetItemData(0, 2); // tall
    desk.Click(*list, 5, 45);
    EXPECT_EQ(list->GetString(list->GetSelIndex()), "open");
    EXPECT_EQ(list->GetSelIndex(), 2);
    EXPECT_EQ(stage.TakeTold(), (TLines{"7:1"}));
    desk.Pump();
    EXPECT_EQ(desk.Pixel(*list, 5, 65), TColor::LtRed);
    EXPECT_EQ(desk.Pixel(*list, 5, 85), TColor::LtGreen);

    desk.Click(*list, 5, 65); // no change
    list->SetSelIndex(0);
    EXPECT_TRUE(stage.TakeTold().empty());
    desk.Pump();
    EXPECT_EQ(desk.Pixel(*list, 5, 65), TColor::LtGreen);
    list->DeleteString(0);
    EXPECT_EQ(list->GetSelIndex(), -1);
}

TEST(ListBox, DoublePressTellsAfterTheSecondRelease)
{
    TTestDesk desk;
    TStage stage;
    auto* list = new TListBox(&stage, 7, 0, 0, 100, 100);
    stage.Create();
    list->AddString("one");
    desk.Click(*list, 5, 5);
    list->SendMessage(WM_LBUTTONDBLCLK, MK_LBUTTON, PackPoint(5, 5));
    EXPECT_EQ(stage.TakeTold(), (TLines{"7:1"}));
    list->SendMessage(WM_LBUTTONUP, 0, PackPoint(5, 5));
    EXPECT_EQ(stage.TakeTold(), (TLines{"7:2"}));
    desk.DoubleClick(*list, 5, 90); // below the last row
    EXPECT_TRUE(stage.TakeTold().empty());
}

TEST(ListBox, KeysWheelAndBarScroll)
{
    TTestDesk desk;
    TStage stage;
    auto* list = new TListBox(&stage, 7, 0, 0, 104, 4 + 5 * 16);
    stage.Create();
    for (int i = 0; i < 20; i++)
        list->AddString(std::to_string(i));
    list->SetFocus();
    desk.Key(VK_END);
    EXPECT_EQ(list->GetSelIndex(), 19);
    EXPECT_EQ(list->GetTopIndex(), 15);
    desk.Key(VK_PRIOR);
    EXPECT_EQ(list->GetSelIndex(), 15);
    list->SendMessage(WM_MOUSEWHEEL, 1, PackPoint(5, 5));
    EXPECT_EQ(list->GetTopIndex(), 12);
    desk.Press(*list, 95, 5); // the upper arrow, held
    EXPECT_EQ(list->GetTopIndex(), 11);
    desk.Advance(520);
    EXPECT_LT(list->GetTopIndex(), 10);
    desk.Release(*list, 95, 5);
    const int top = list->GetTopIndex();
    desk.Advance(500);
    EXPECT_EQ(list->GetTopIndex(), top);
    desk.Drag(*list, {95, 20 + 36 * top / 15}, {95, 300}); // the thumb
    EXPECT_EQ(list->GetTopIndex(), 15);
    EXPECT_EQ(list->GetSelIndex(), 15);
}

TEST(ScrollBar, MovesWhenTheParentLetsIt)
{
    TTestDesk desk;
    TStage stage;
    auto* bar = new TScrollBar(&stage, 7, 0, 0, 200, 16, true);
    stage.Create();
    bar->SetRange(10, 75);
    bar->SetScrollPosition(76);
    EXPECT_EQ(bar->GetScrollPosition(), 75);
    desk.Click(*bar, 5, 5);
    EXPECT_EQ(bar->GetScrollPosition(), 74);
    desk.Click(*bar, 30, 5);
    EXPECT_EQ(bar->GetScrollPosition(), 64);
    desk.Key(VK_HOME);
    EXPECT_EQ(bar->GetScrollPosition(), 10);
    desk.Drag(*bar, {20, 5}, {195, 5});
    EXPECT_EQ(bar->GetScrollPosition(), 75);
}

} // namespace
