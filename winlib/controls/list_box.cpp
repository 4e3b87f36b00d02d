#include "winlib/controls/list_box.h"

#include "winlib/controls/relief.h"
#include "winlib/controls/scroll_track.h"
#include "winlib/window/desktop.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr int DefaultTab = 32; // dialog units
constexpr int WheelRows = 3;

int PixelsOfUnits(int dialogUnits)
{
    return dialogUnits * 6 / 4;
}

} // namespace

struct TListBox::TListData {
    struct TRow {
        string text;
        WPARAM data;
        int height; // 0: not measured yet
    };

    explicit TListData(TListBox& list)
        : hand(list, [&list](uint code, int position) { list.listData_->Scroll(list, code, position); })
    {
    }

    void Scroll(TListBox& list, uint code, int position)
    {
        list.Redraw(); // an arrow went down or up
        switch (code) {
        case SB_LINEUP:
            return list.ScrollBy(-1);
        case SB_LINEDOWN:
            return list.ScrollBy(1);
        case SB_PAGEUP:
            return list.ScrollBy(-list.RowsPerPage());
        case SB_PAGEDOWN:
            return list.ScrollBy(list.RowsPerPage());
        case SB_THUMBTRACK:
            return list.SetTopIndex(position);
        default:
            return;
        }
    }

    std::vector<TRow> rows;
    std::vector<int> tabStops; // pixels
    int selected = -1;
    int top = 0;
    int pressedRow = -1; // by the first press of a double click, which may scroll it from under the mouse
    bool pressedTwice = false;
    TScrollHand hand;
};

TListBox::TListBox(TWindow* parent, int id, int x, int y, int w, int h, TModule* module)
    : TControl(parent, id, nullptr, x, y, w, h, module), listData_(std::make_unique<TListData>(*this))
{
    Attr.Style |= WS_TABSTOP | WS_BORDER | WS_VSCROLL | LBS_NOTIFY;
}

TListBox::TListBox(TWindow* dialog, int id, TModule* module)
    : TControl(dialog, id, module), listData_(std::make_unique<TListData>(*this))
{
    Attr.Style |= WS_TABSTOP | WS_BORDER | WS_VSCROLL | LBS_NOTIFY;
}

TListBox::~TListBox() = default;

bool TListBox::IsRowOwnerDrawn() const
{
    return (Attr.Style & (LBS_OWNERDRAWFIXED | LBS_OWNERDRAWVARIABLE)) != 0;
}

bool TListBox::IsRow(int row) const
{
    return row >= 0 && row < GetCount();
}

int TListBox::GetCount() const
{
    return static_cast<int>(listData_->rows.size());
}

int TListBox::AddString(const string& text, WPARAM itemData)
{
    return InsertString(text, -1, itemData);
}

int TListBox::InsertString(const string& text, int row, WPARAM itemData)
{
    TListData& list = *listData_;
    if (row < 0 || row > GetCount())
        row = GetCount();
    list.rows.insert(list.rows.begin() + row, {text, itemData, 0});
    if (row <= list.selected)
        list.selected++;
    if (row < list.top)
        list.top++;
    Redraw();
    return row;
}

void TListBox::DeleteString(int row)
{
    if (!IsRow(row))
        return;
    TListData& list = *listData_;
    const WPARAM data = list.rows[row].data;
    list.rows.erase(list.rows.begin() + row);
    if (row == list.selected)
        list.selected = -1;
    else if (row < list.selected)
        list.selected--;
    if (row < list.top)
        list.top--;
    DeleteItem(data);
    Redraw();
}

void TListBox::ClearList()
{
    while (GetCount())
        DeleteString(GetCount() - 1);
}

string TListBox::GetString(int row) const
{
    return IsRow(row) ? listData_->rows[row].text : string();
}

WPARAM TListBox::GetItemData(int row) const
{
    return IsRow(row) ? listData_->rows[row].data : 0;
}

void TListBox::SetItemData(int row, WPARAM itemData)
{
    if (IsRow(row))
        listData_->rows[row].data = itemData;
}

void TListBox::SetTabStops(const std::vector<int>& dialogUnits)
{
    listData_->tabStops.clear();
    for (int stop : dialogUnits)
        listData_->tabStops.push_back(PixelsOfUnits(stop));
    Redraw();
}

// Rows are measured when first needed: the classes above, which answer, are complete then.
int TListBox::RowHeight(int row) const
{
    auto& item = listData_->rows[row];
    if (item.height == 0) {
        MEASUREITEMSTRUCT measure;
        measure.CtlType = ODT_LISTBOX;
        measure.CtlID = static_cast<uint>(Attr.Id);
        measure.itemID = static_cast<uint>(row);
        measure.itemHeight = static_cast<uint>(GetWindowFont().CellHeight());
        measure.itemData = item.data;
        if (IsRowOwnerDrawn())
            const_cast<TListBox*>(this)->MeasureItem(measure);
        item.height = std::clamp(static_cast<int>(measure.itemHeight), 1, 1000);
    }
    return item.height;
}

int TListBox::LastTop() const
{
    const int space = GetClientRect().Height();
    int row = GetCount();
    for (int height = 0; row > 0; row--) {
        height += RowHeight(row - 1);
        if (height > space)
            break;
    }
    return std::min(row, std::max(0, GetCount() - 1));
}

int TListBox::RowsPerPage() const
{
    return std::max(1, GetCount() - LastTop() - 1);
}

bool TListBox::HasScrollBar() const
{
    return (Attr.Style & WS_VSCROLL) && LastTop() > 0;
}

TRect TListBox::RowsArea() const
{
    TRect area = GetClientRect();
    if (HasScrollBar())
        area.right = std::max(area.left, area.right - TScrollTrack::Breadth);
    return area;
}

int TListBox::GetTopIndex() const
{
    return std::clamp(listData_->top, 0, LastTop());
}

void TListBox::SetTopIndex(int row)
{
    row = std::clamp(row, 0, LastTop());
    if (row == listData_->top)
        return;
    listData_->top = row;
    Redraw();
}

void TListBox::ScrollBy(int rows)
{
    SetTopIndex(GetTopIndex() + rows);
}

TRect TListBox::GetItemRect(int row) const
{
    if (!IsRow(row))
        return {};
    int y = 0;
    for (int i = GetTopIndex(); i < row; i++)
        y += RowHeight(i);
    for (int i = row; i < GetTopIndex(); i++)
        y -= RowHeight(i);
    const TRect area = RowsArea();
    return {area.left, y, area.right, y + RowHeight(row)};
}

int TListBox::ItemFromPoint(const TPoint& client) const
{
    int y = 0;
    for (int row = GetTopIndex(); row < GetCount(); row++) {
        y += RowHeight(row);
        if (client.y < y)
            return row;
    }
    return -1;
}

int TListBox::GetSelIndex() const
{
    return listData_->selected;
}

void TListBox::SetSelIndex(int row)
{
    const int before = listData_->selected;
    listData_->selected = IsRow(row) ? row : -1;
    if (listData_->selected != before)
        ShowSelection(before);
}

// Moves the marks from the row selected before to the one selected now, and brings that into sight.
void TListBox::ShowSelection(int before)
{
    if (!GetHandle())
        return;
    const int row = listData_->selected;
    const int top = GetTopIndex();
    if (row >= 0 && row < top) {
        SetTopIndex(row);
    } else if (row >= 0) {
        int newTop = top;
        while (newTop < row && GetItemRect(row).bottom > RowsArea().bottom) {
            SetTopIndex(++newTop);
            if (GetTopIndex() != newTop)
                break;
        }
    }
    if (GetTopIndex() != top)
        return; // all is painted anew
    if (IsFocused())
        RedrawRow(before, ODA_FOCUS);
    RedrawRow(before, ODA_SELECT);
    RedrawRow(row, ODA_SELECT);
    if (IsFocused())
        RedrawRow(row, ODA_FOCUS);
}

void TListBox::Choose(int row)
{
    if (!IsRow(row) || row == listData_->selected)
        return;
    SetSelIndex(row);
    Notify(LBN_SELCHANGE);
}

void TListBox::FocusMoved()
{
    RedrawRow(listData_->selected, ODA_FOCUS);
}

void TListBox::RedrawRow(int row, uint action)
{
    if (!Redraws() || !IsRow(row))
        return;
    if (!IsRowOwnerDrawn())
        return Redraw();
    TClientDC dc(*this);
    dc.SelectObject(GetWindowFont());
    DrawRow(dc, row, action);
}

void TListBox::DrawRow(TDC& dc, int row, uint action)
{
    const TRect r = GetItemRect(row);
    const TRect area = RowsArea();
    if (!r.Touches(area))
        return;
    const int saved = dc.SaveDC();
    dc.IntersectClipRect(r & area);
    const bool selected = row == listData_->selected;
    if (IsRowOwnerDrawn()) {
        DRAWITEMSTRUCT item;
        item.CtlType = ODT_LISTBOX;
        item.CtlID = static_cast<uint>(Attr.Id);
        item.itemID = static_cast<uint>(row);
        item.itemAction = action;
        item.itemState = (selected ? ODS_SELECTED : 0) | (selected && IsFocused() ? ODS_FOCUS : 0) |
                         (IsWindowEnabled() ? 0 : ODS_DISABLED);
        item.hwndItem = GetHandle();
        item.hDC = dc.GetHDC();
        item.rcItem = r;
        item.itemData = listData_->rows[row].data;
        DrawItem(item);
    } else {
        const bool enabled = IsWindowEnabled();
        if (selected) {
            dc.FillRect(r, TBrush(GetSysColor(enabled ? TSysColor::Highlight : TSysColor::BtnFace)));
            dc.SetTextColor(GetSysColor(TSysColor::HighlightText));
        }
        if (!enabled)
            dc.SetTextColor(GetSysColor(TSysColor::GrayText));
        DrawTextRow(dc, r, listData_->rows[row].text);
        if (selected && IsFocused())
            dc.DrawFocusRect(r);
    }
    dc.RestoreDC(saved);
}

void TListBox::DrawTextRow(TDC& dc, const TRect& r, const string& text) const
{
    dc.SetBkMode(TRANSPARENT);
    int x = 2;
    for (size_t from = 0; from <= text.size();) {
        const size_t tab = std::min(text.find('\t', from), text.size());
        const string piece = text.substr(from, tab - from);
        dc.TextOut(r.left + x, r.top, piece);
        x += dc.GetTextExtent(piece).cx;
        const auto& stops = listData_->tabStops;
        const auto next = std::ranges::find_if(stops, [x](int stop) { return stop > x; });
        const int width = PixelsOfUnits(DefaultTab);
        x = next != stops.end() ? *next : (x / width + 1) * width;
        from = tab + 1;
    }
}

void TListBox::PaintControl(TDC& dc)
{
    const TRect area = RowsArea();
    const TBrush ground = AskColors(dc, CTLCOLOR_LISTBOX);
    dc.FillRect(GetClientRect(), ground);
    for (int row = GetTopIndex(); row < GetCount() && GetItemRect(row).top < area.bottom; row++)
        DrawRow(dc, row, ODA_DRAWENTIRE);
    if (HasScrollBar())
        Track().Paint(dc, listData_->hand.Held(), IsWindowEnabled());
}

TScrollTrack TListBox::Track() const
{
    if (!HasScrollBar())
        return {};
    const TRect r = GetClientRect();
    return {{r.right - TScrollTrack::Breadth, r.top, r.right, r.bottom},
            false,
            0,
            LastTop(),
            GetTopIndex(),
            RowsPerPage() + 1};
}

bool TListBox::HandleKey(uint key)
{
    const int last = GetCount() - 1;
    const int row = listData_->selected;
    if (last < 0)
        return false;
    switch (key) {
    case VK_UP:
        Choose(std::max(0, row - 1));
        return true;
    case VK_DOWN:
        Choose(std::min(last, row + 1));
        return true;
    case VK_PRIOR:
        Choose(std::max(0, row - RowsPerPage()));
        return true;
    case VK_NEXT:
        Choose(std::min(last, row + RowsPerPage()));
        return true;
    case VK_HOME:
        Choose(0);
        return true;
    case VK_END:
        Choose(last);
        return true;
    default:
        return false;
    }
}

LRESULT TListBox::DefWindowProc(const TMsg& msg)
{
    TListData& list = *listData_;
    const bool isPress = msg.message == WM_LBUTTONDOWN || msg.message == WM_LBUTTONDBLCLK;
    if (isPress)
        SetFocus();
    if (msg.message == WM_LBUTTONDOWN)
        list.pressedRow = ItemFromPoint(UnpackPoint(msg.lParam));
    if (list.hand.Handle(msg, Track()))
        return 0;
    switch (msg.message) {
    case WM_LBUTTONDOWN:
    case WM_LBUTTONDBLCLK:
        if (list.pressedRow >= GetCount())
            list.pressedRow = -1;
        list.pressedTwice = msg.message == WM_LBUTTONDBLCLK && list.pressedRow >= 0;
        Choose(list.pressedRow);
        return 0;
    case WM_LBUTTONUP:
        if (std::exchange(list.pressedTwice, false))
            Notify(LBN_DBLCLK);
        return 0;
    case WM_MOUSEWHEEL:
        ScrollBy(-WheelRows * static_cast<int>(msg.wParam));
        return 0;
    case WM_GETDLGCODE:
        return DLGC_WANTARROWS;
    case WM_KEYDOWN:
        if (HandleKey(static_cast<uint>(msg.wParam)))
            return 0;
        break;
    case WM_SETFONT:
        for (auto& row : list.rows)
            row.height = 0;
        break;
    default:
        break;
    }
    return TControl::DefWindowProc(msg);
}
