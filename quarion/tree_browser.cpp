#include "quarion/tree_browser.h"

#include "quarion/node_tree.h"
#include "quarion/resources.h"
#include "quarion/tree_frame.h"
#include "winlib/window/desktop.h"

namespace
{

constexpr int listId = 10;
constexpr int rowHeight = 34;
constexpr int iconSize = 32;
constexpr int iconLeft = 5;
constexpr int iconColumn = 42; // the place of the icon that expands and collapses
constexpr int indent = 34;     // of every level
constexpr int stub = indent / 2;

} // namespace

TTreeBrowser::TTreeBrowser(TTreeFrame* contentFrame, const TSize& size,
                           std::shared_ptr<const TTreeOfNodes> tree, bool treeLines, bool showAll)
    : TListBox(nullptr, listId, 0, 0, size.cx, size.cy), expandedIcon_(TModule::Program(), ICON_EXPANDED),
      collapsedIcon_(TModule::Program(), ICON_COLLAPSED), contentFrame_(contentFrame), tree_(std::move(tree)),
      treeLines_(treeLines), showAll_(showAll)
{
    Attr.Style |= LBS_OWNERDRAWVARIABLE;
}

TTreeBrowser::~TTreeBrowser()
{
    ClearList();
}

void TTreeBrowser::SetupWindow()
{
    TListBox::SetupWindow();
    ExpandNode(*tree_->GetRoot(), 0, -1);
}

bool TTreeBrowser::Find(TEventInfo& e)
{
    using W = TTreeBrowser;
    static constexpr TResponse<W> table[] = {On<W, &W::EvLButtonDown>(WM_LBUTTONDOWN),
                                             OnNotify<W, &W::LbnDblClk>(LBN_DBLCLK)};
    return Lookup(e, this, table) || TListBox::Find(e);
}

TTreeBrowser::TItem* TTreeBrowser::GetItemAtIndex(int row) const
{
    return reinterpret_cast<TItem*>(GetItemData(row));
}

void TTreeBrowser::DeleteItem(WPARAM itemData)
{
    delete reinterpret_cast<TItem*>(itemData);
}

bool TTreeBrowser::CanExpand(const TNodeReference& link) const
{
    return link.HasChilds() && (showAll_ || link.GetView() != TNodeRecord::NeverExpanded);
}

int TTreeBrowser::ExpandNode(const TNodeReference& link, int depth, int row)
{
    for (int i = 0; i < link.GetChilds(); ++i) {
        TNodeReference* const child = link.GetChild(i);
        if (showAll_ || child->GetView() != TNodeRecord::Hidden)
            InsertString("", ++row, reinterpret_cast<WPARAM>(new TItem{child, depth}));
    }
    return link.GetChilds();
}

void TTreeBrowser::ShowHideChilds(int row)
{
    TItem* const item = GetItemAtIndex(row);
    if (!item || !CanExpand(*item->link))
        return;
    item->expanded = !item->expanded;
    SendMessage(WM_SETREDRAW, false);
    if (item->expanded)
        ExpandNode(*item->link, item->depth + 1, row);
    else
        for (const TItem* next; (next = GetItemAtIndex(row + 1)) && next->depth > item->depth;)
            DeleteString(row + 1);
    SendMessage(WM_SETREDRAW, true);
}

void TTreeBrowser::ActivateItem(int row)
{
    const TItem* const item = GetItemAtIndex(row);
    if (item && item->link->Activate())
        ShowHideChilds(row);
}

void TTreeBrowser::EvLButtonDown(uint, TPoint& p)
{
    const int row = ItemFromPoint(p);
    const TItem* const item = GetItemAtIndex(row);
    iconPressed_ = p.x < iconColumn && item && CanExpand(*item->link);
    DefaultProcessing();
    if (iconPressed_)
        ShowHideChilds(row);
}

void TTreeBrowser::LbnDblClk()
{
    if (!iconPressed_)
        ActivateItem(GetSelIndex());
    DefaultProcessing();
}

void TTreeBrowser::MeasureItem(MEASUREITEMSTRUCT& item)
{
    item.itemHeight = rowHeight;
}

void TTreeBrowser::ODADrawEntire(DRAWITEMSTRUCT& draw)
{
    const auto& item = *reinterpret_cast<const TItem*>(draw.itemData);
    TDC dc(draw.hDC);
    TRect r = draw.rcItem;
    dc.FillRect(r, TBrush(contentFrame_->GetBackColor()));
    if (CanExpand(*item.link))
        dc.DrawIcon(TPoint(r.left + iconLeft, r.top + (r.Height() - iconSize) / 2),
                    item.expanded ? expandedIcon_ : collapsedIcon_);
    r.left += iconColumn + indent * item.depth;
    if (treeLines_)
        DrawTreeLines(dc, r, item);

    TRect text = r;
    TNodeDescription::SetTextRect(text);
    const bool selected = draw.itemState & ODS_SELECTED;
    if (selected)
        dc.FillRect(text, TBrush(GetSysColor(COLOR_HIGHLIGHT)));
    dc.SetBkMode(TRANSPARENT);
    dc.SetTextColor(GetSysColor(selected ? COLOR_HIGHLIGHTTEXT : COLOR_WINDOWTEXT));
    item.link->GetDescription()->Show(dc, r);
    if (draw.itemState & ODS_FOCUS)
        dc.DrawFocusRect(text);
}

// A stub to the node, and the lines of all levels above that go on below this row.
void TTreeBrowser::DrawTreeLines(TDC& dc, const TRect& r, const TItem& item) const
{
    if (item.depth == 0)
        return;
    const int middle = r.top + r.Height() / 2;
    int x = r.left - stub;
    dc.SelectObject(TPen(GetSysColor(COLOR_BTNSHADOW)));
    dc.MoveTo(x, middle);
    dc.LineTo(r.left, middle);
    const TNodeReference* link = item.link;
    for (int level = item.depth; level > 0; --level, x -= indent, link = link->GetParent()) {
        const bool isLast = link == link->GetParent()->GetLastChild();
        if (isLast && level < item.depth)
            continue;
        dc.MoveTo(x, r.top);
        dc.LineTo(x, isLast ? middle : r.bottom);
    }
    dc.RestorePen();
}
