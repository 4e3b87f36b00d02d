#include "gliv/controls/button_sets.h"

#include "gliv/core/host_window.h"
#include "gliv/core/meta_text.h"
#include "qlmislib/colours.h"
#include "qlmislib/environment.h"
#include "qlmislib/resources.h"

static constexpr int captionHeight = 14;

TObjGroupBox::TObjGroupBox(TObjWindow* parent, int id, const TRect& rect, const char* text,
                           TReliefStyle style, bool framed)
    : TGroupBox(parent, id, text, rect.left, rect.top, rect.Width(), rect.Height()), TObjControl(parent, id),
      style_(style), framed_(framed)
{
}

TObjGroupBox::~TObjGroupBox() = default;

void TObjGroupBox::SetupWindow()
{
    TGroupBox::SetupWindow();
    SetupObj();
}

TRect TObjGroupBox::GetInnerRect() const
{
    TRect r(0, 0, Attr.W, Attr.H);
    if (framed_)
        r = r.InflatedBy(-2, -2);
    if (HasCaption())
        r.top = captionHeight;
    return r;
}

void TObjGroupBox::PaintControl(TDC& dc)
{
    TRect all = GetClientRect();
    Paint(dc, false, all);
}

// The caption stands in a gap of the frame.
void TObjGroupBox::Paint(TDC& dc, bool, TRect&)
{
    const TBrush ground(TColour::host);
    TRect frame = GetClientRect();
    dc.FillRect(frame, ground);
    if (HasCaption())
        frame.top = captionHeight / 2;
    if (framed_)
        DrawRelief(dc, frame, style_, false);
    if (!HasCaption())
        return;

    TMetaTextEngine text(GetCaption());
    text.SetMetaTextFontsSet(TMetaTextEngine::fsButton2);
    text.SetMetaTextUniformColor(IsWindowEnabled() ? TColour::enabledBtn : TColour::disabledBtn);
    const int left = framed_ ? 11 : 0;
    const int gap = framed_ ? 4 : 0;
    const int right = left + text.GetBox(dc, TPoint()).Width();
    dc.FillRect({left - gap, 0, right + gap, captionHeight}, ground);
    dc.SetBkMode(TRANSPARENT);
    text.Draw(dc, {left, 0}, 0);
}

TGroupBoxWithItems::TGroupBoxWithItems(TObjWindow* parent, int id, const TRect& rect, int selected,
                                       int columns, bool framed, const TSize& margins, TModule* module)
    : TObjGroupBox(parent, id, rect, LoadStringA(id + 1, parent->OrHostModule(module)).c_str(),
                   TButtonStyle::style == 1 ? rsFrame : rsGroove, framed),
      TIntegerPropertyBase(parent->GetHost(), id, parent->OrHostModule(module), false), selection_(selected),
      columns_(std::max(columns, 1)), margins_(framed ? margins : TSize()), givenHeight_(rect.Height())
{
}

bool TGroupBoxWithItems::Find(TEventInfo& e)
{
    using W = TGroupBoxWithItems;
    static constexpr TResponse<W> table[] = {On<W, &W::EvEnable>(WM_ENABLE),
                                             On<W, &W::EvShowWindow>(WM_SHOWWINDOW)};
    return Lookup(e, this, table) || TObjGroupBox::Find(e);
}

TObjSwitchBase* TGroupBoxWithItems::GetItem(int index) const
{
    return index >= 0 && index < GetItemCount() ? setItems_[index] : nullptr;
}

int TGroupBoxWithItems::IdFromIndex(int index) const
{
    const TObjSwitchBase* const item = GetItem(index);
    return item ? item->GetId() : -1;
}

int TGroupBoxWithItems::IndexFromId(int id) const
{
    const auto hasId = [id](const TObjSwitchBase* item) { return item->GetId() == id; };
    const auto found = std::ranges::find_if(setItems_, hasId);
    return found == setItems_.end() ? -1 : static_cast<int>(found - setItems_.begin());
}

TRect TGroupBoxWithItems::GetItemsRect() const
{
    return GetInnerRect().InflatedBy(-margins_.cx, -margins_.cy);
}

void TGroupBoxWithItems::AddItem(TObjSwitchBase* item, bool place)
{
    if (item->GetCheck())
        selection_ = GetItemCount();
    setItems_.push_back(item);
    if (place)
        SetupSize();
}

void TGroupBoxWithItems::DisableAutoHeight()
{
    autoHeight_ = false;
    Attr.H = givenHeight_;
    SetupSize();
}

// Column by column; the last one takes all that is left.
void TGroupBoxWithItems::SetupSize()
{
    const int count = GetItemCount();
    if (count == 0)
        return;
    const TRect space = GetItemsRect();
    const int rows = count > columns_ ? (count - 1) / columns_ + 1 : 1;
    const int width = space.Width() / columns_;
    int lowest = space.top;
    int y = space.top;
    for (int i = 0; i < count; ++i) {
        const int column = std::min(i / rows, columns_ - 1);
        if (i == column * rows)
            y = space.top;
        const int height = autoHeight_ ? setItems_[i]->Attr.H : space.Height() / rows;
        const TPoint corner(Attr.X + space.left + column * width, Attr.Y + y);
        setItems_[i]->MoveWindow(TRect(corner, TSize(width, height)));
        y += height;
        lowest = std::max(lowest, y);
    }
    if (autoHeight_)
        MoveWindow(TRect(TPoint(Attr.X, Attr.Y), TSize(Attr.W, Attr.H + lowest - space.bottom)));
}

// Before the items have windows: they begin as the set does.
void TGroupBoxWithItems::SetupWindow()
{
    for (TObjSwitchBase* item : setItems_) {
        if (IsGrayedNow())
            item->Gray(true);
        if (item->IsGrayedNow())
            item->Attr.Style |= WS_DISABLED;
        if (Attr.Style & WS_VISIBLE) // a hidden parent hides them anyway
            continue;
        item->EnableWork(false);
        item->Attr.Style &= ~WS_VISIBLE;
    }
    TObjGroupBox::SetupWindow();
}

// If the focus returns to the set, the chosen item gets it.
template <class F>
void TGroupBoxWithItems::ForItemsChosenFirst(F action)
{
    TObjSwitchBase* const chosen = GetItem(selection_);
    if (chosen)
        action(chosen);
    for (size_t i = 0; i < setItems_.size(); ++i)
        if (setItems_[i] != chosen)
            action(setItems_[i]);
}

void TGroupBoxWithItems::EvEnable(bool enable)
{
    DefaultProcessing();
    ForItemsChosenFirst([enable](TObjSwitchBase* item) { item->Gray(!enable); });
}

void TGroupBoxWithItems::EvShowWindow(bool show, uint)
{
    DefaultProcessing();
    ForItemsChosenFirst([show](TObjSwitchBase* item) { item->EnableWork(show); });
}

// An item has been checked, by a click or by SetState, which has stored the selection and tells it itself.
void TGroupBoxWithItems::SelectionChanged(int itemId)
{
    TObjGroupBox::SelectionChanged(itemId);
    const int index = IndexFromId(itemId);
    if (index < 0 || index == selection_)
        return;
    selection_ = index;
    Tell(evDefault);
}

void TGroupBoxWithItems::SetState(int index, TEvent event)
{
    TObjSwitchBase* const item = GetItem(index);
    if (!item || index == selection_)
        return;
    selection_ = index;
    item->SetCheck(true);
    Tell(event);
}

void TGroupBoxWithItems::RfSetState(const TEvInfoBase* info)
{
    SetState(EvValue<int>(info), info->event);
}

void TGroupBoxWithItems::Tell(TEvent event)
{
    const int index = selection_; // a handler may change it
    GetHost()->IPChanged(GetId(), static_cast<short>(index), true);
    RaiseEvent(event, TEvInfo<int>(index));
}

void TGroupBoxWithItems::Set(short value)
{
    if (CanSet())
        SetState(value, evSet);
}

TRadioBtnSet::TRadioBtnSet(TObjWindow* parent, int id, const TRect& rect, int count, int selected,
                           int columns, bool framed, TModule* module)
    : TGroupBoxWithItems(parent, id, rect, selected, columns, framed, {4, 0}, module)
{
    for (int i = 0; i < count; ++i)
        new TObjRadioButton(this, id + 2 + i, i == selected, module);
}

TToolBtnSet::TToolBtnSet(TObjWindow* parent, int id, const TRect& rect, int count, int selected, int columns,
                         bool framed, TModule* module)
    : TGroupBoxWithItems(parent, id, rect, selected, columns, framed, {3, 3}, module)
{
    for (int i = 0; i < count; ++i)
        new TObjToolButton(this, id + 2 + i, i == selected, module);
}
