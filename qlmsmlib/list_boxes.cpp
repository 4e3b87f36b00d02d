#include "qlmsmlib/list_boxes.h"

#include "qlmsmlib/dialogs.h"
#include "qlmsmlib/resources.h"
#include "qlmsmlib/wait_cursor.h"
#include "winlib/loop/application.h"

namespace
{

constexpr int simulationsId = 10;
constexpr TSize rowSize(500, 33);
constexpr int iconLeft = 5;
constexpr int titleLeft = 42;
constexpr int detailsLeft = 310;
constexpr int baseline = 20; // below the row's top

} // namespace

TSmartListBox::TSmartListBox(TWindow* parent, int id, int x, int y, int w, int h)
    : TListBox(parent, id, x, y, w, h, GetManagerModule())
{
    Attr.AccelTable = "IDA_SLISTBOX";
}

bool TSmartListBox::Find(TEventInfo& e)
{
    using W = TSmartListBox;
    static constexpr TResponse<W> table[] = {OnNotify<W, &W::EvSelect>(LBN_DBLCLK),
                                             OnCommand<W, &W::EvSelect>(CM_SELECT)};
    return Lookup(e, this, table) || TListBox::Find(e);
}

void TSmartListBox::Response(int)
{
    if (TWindow* const parent = WindowParent())
        parent->SendMessage(WM_COMMAND, static_cast<WPARAM>(Attr.Id), reinterpret_cast<LPARAM>(GetHandle()));
}

TSimulationsListBox::TSimulationsListBox(int w, int h, bool showDetails)
    : TSmartListBox(nullptr, simulationsId, 0, 0, w, h), showDetails_(showDetails)
{
    Attr.Style = (Attr.Style & ~static_cast<uint>(LBS_SORT)) | LBS_OWNERDRAWVARIABLE;
}

void TSimulationsListBox::SetupWindow()
{
    TSmartListBox::SetupWindow();
    const TApplication* const application = TApplication::Current();
    const TWaitCursor wait(application ? application->GetMainWindow() : nullptr);
    list_ = TSimulationsList::Build();
    for (int i = 0; i < list_->GetCount(); ++i)
        AddString("");
    SetSelIndex(0);
}

string TSimulationsListBox::GetFileName() const
{
    return list_->GetItem(GetSelIndex()).GetFileName();
}

int TSimulationsListBox::GetNo() const
{
    return list_->GetItem(GetSelIndex()).GetNo();
}

void TSimulationsListBox::MeasureItem(MEASUREITEMSTRUCT& item)
{
    item.itemWidth = rowSize.cx;
    item.itemHeight = rowSize.cy;
}

void TSimulationsListBox::ODADrawEntire(DRAWITEMSTRUCT& row)
{
    TDC dc(row.hDC);
    const TRect& r = row.rcItem;
    dc.FillRect(r, TBrush(row.itemState & ODS_SELECTED ? TColor::Gray : TColor::White));
    dc.FillRect(TRect(r.left, r.bottom - 1, r.right, r.bottom), TBrush(TColor::LtGray));
    if (!list_ || row.itemID >= static_cast<uint>(list_->GetCount()))
        return;
    const TSimulationsList::TItem& item = list_->GetItem(static_cast<int>(row.itemID));
    if (const TIcon* const icon = item.GetIcon())
        dc.DrawIcon(TPoint(iconLeft, r.top), *icon);
    dc.SetTextAlign(TA_BASELINE);
    dc.SetBkMode(TRANSPARENT);
    dc.SetTextColor(TColor::Black);
    dc.TextOut(titleLeft, r.top + baseline, item.GetTitle());
    if (!showDetails_)
        return;
    dc.SetTextColor(TColor::LtGray);
    dc.TextOut(
        detailsLeft, r.top + baseline,
        Format("(%s, #%d   id = \"%s\")", item.GetFileName().c_str(), item.GetNo(), item.GetSimId().c_str()));
}
