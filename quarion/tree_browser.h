#pragma once

#include "winlib/controls/list_box.h"

#include <memory>

class TNodeReference;
class TTreeFrame;
class TTreeOfNodes;

// The content tree as a list: every row is a place of the tree, indented by its depth. A press on the icon at
// the left expands or collapses it, a double click opens it.
class TTreeBrowser : public TListBox
{
public:
    // `showAll` lists the hidden places too and expands those that never are.
    TTreeBrowser(TTreeFrame* contentFrame, const TSize& size, std::shared_ptr<const TTreeOfNodes> tree,
                 bool treeLines, bool showAll);
    ~TTreeBrowser() override;
    void SetupWindow() override;
    bool Find(TEventInfo& e) override;

    struct TItem {
        TNodeReference* link;
        int depth;
        bool expanded = false;
    };
    TItem* GetItemAtIndex(int row) const; // null when there is no such row
    TItem* GetSelectedItem() const { return GetItemAtIndex(GetSelIndex()); }

    // Lists the children of `link` behind the row; answers how many it has.
    int ExpandNode(const TNodeReference& link, int depth, int row);
    void ShowHideChilds(int row);
    void ActivateItem(int row);

protected:
    void MeasureItem(MEASUREITEMSTRUCT& item) override;
    void DeleteItem(WPARAM itemData) override;
    void ODADrawEntire(DRAWITEMSTRUCT& item) override;
    void ODAFocus(DRAWITEMSTRUCT& item) override { ODADrawEntire(item); }
    void ODASelect(DRAWITEMSTRUCT& item) override { ODADrawEntire(item); }

private:
    void EvLButtonDown(uint keys, TPoint& p);
    void LbnDblClk();
    bool CanExpand(const TNodeReference& link) const;
    void DrawTreeLines(TDC& dc, const TRect& r, const TItem& item) const;

    TIcon expandedIcon_;
    TIcon collapsedIcon_;
    TTreeFrame* contentFrame_;
    std::shared_ptr<const TTreeOfNodes> tree_;
    bool iconPressed_ = false; // by the first press of a double click
    bool treeLines_;
    bool showAll_;
};
