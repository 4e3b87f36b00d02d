#pragma once

#include "winlib/controls/control.h"

struct TScrollTrack;

// Rows of text or, owner-drawn, of measured height, in the order in which they are put in. The selection
// follows its row when rows come and go, inside its notification too. LBN_SELCHANGE only tells of a real
// change by the user, and comes with the press; LBN_DBLCLK comes after the second release.
class TListBox : public TControl
{
public:
    TListBox(TWindow* parent, int id, int x, int y, int w, int h, TModule* module = nullptr);
    TListBox(TWindow* dialog, int id, TModule* module = nullptr);
    ~TListBox() override;

    const char* GetClassName() override { return "LISTBOX"; }
    LRESULT DefWindowProc(const TMsg& msg) override;

    int AddString(const string& text, WPARAM itemData = 0);             // answers the row
    int InsertString(const string& text, int row, WPARAM itemData = 0); // row −1: the end
    void DeleteString(int row);
    void ClearList();
    int GetCount() const;
    string GetString(int row) const;
    WPARAM GetItemData(int row) const;
    void SetItemData(int row, WPARAM itemData);
    int GetSelIndex() const;   // −1: none
    void SetSelIndex(int row); // no notification
    int GetTopIndex() const;
    void SetTopIndex(int row);
    TRect GetItemRect(int row) const;              // client coordinates, outside the client area too
    int ItemFromPoint(const TPoint& client) const; // −1: below the last row
    void SetTabStops(const std::vector<int>& dialogUnits);

protected:
    void PaintControl(TDC& dc) override;
    void FocusMoved() override;

private:
    struct TListData;
    bool IsRowOwnerDrawn() const;
    bool IsRow(int row) const;
    int RowHeight(int row) const;
    int LastTop() const; // the top row that shows the end of the list
    int RowsPerPage() const;
    bool HasScrollBar() const;
    TRect RowsArea() const;
    TScrollTrack Track() const;
    void DrawRow(TDC& dc, int row, uint action);
    void DrawTextRow(TDC& dc, const TRect& r, const string& text) const;
    void RedrawRow(int row, uint action);
    void ShowSelection(int before);
    void Choose(int row); // by the user
    void ScrollBy(int rows);
    bool HandleKey(uint key);
    std::unique_ptr<TListData> listData_;
};
