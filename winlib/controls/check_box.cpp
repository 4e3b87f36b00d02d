#include "winlib/controls/buttons.h"
#include "winlib/controls/relief.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

#include <algorithm>

namespace
{

constexpr int MarkSize = 13; // of the box or the ring
constexpr int CaptionLeft = 18;

// A tick seven pixels wide and two strokes thick.
void DrawTick(TDC& dc, const TPoint& at, TColor color)
{
    constexpr int top[] = {2, 3, 4, 3, 2, 1, 0};
    const TBrush brush(color);
    for (int i = 0; i < 7; i++)
        dc.FillRect({at + TPoint(i, top[i]), TSize(1, 3)}, brush);
}

void DrawRadioMark(TDC& dc, const TPoint& at, bool checked, TColor ground, TColor mark)
{
    const TRect box(at, TSize(MarkSize - 1, MarkSize - 1));
    const TPoint upperRight = box.TopRight(), lowerLeft = box.BottomLeft();
    dc.SelectObject(TPen::Stock(NULL_PEN));
    dc.SelectObject(TBrush(ground));
    dc.Ellipse(box);
    const auto ring = [&](const TRect& r, TColor upper, TColor lower) {
        dc.SelectObject(TPen(lower));
        dc.Arc(r, lowerLeft, upperRight);
        dc.SelectObject(TPen(upper));
        dc.Arc(r, upperRight, lowerLeft);
    };
    ring(box, GetSysColor(TSysColor::BtnShadow), GetSysColor(TSysColor::BtnHighlight));
    ring(box.InflatedBy(-1, -1), GetSysColor(TSysColor::WindowFrame), GetSysColor(TSysColor::BtnFace));
    if (checked) {
        dc.SelectObject(TPen(mark));
        dc.SelectObject(TBrush(mark));
        dc.Ellipse(box.InflatedBy(-4, -4));
    }
    dc.RestorePen();
    dc.RestoreBrush();
}

} // namespace

TCheckBox::TCheckBox(TWindow* parent, int id, const char* text, int x, int y, int w, int h, TGroupBox* group,
                     TModule* module)
    : TButton(parent, id, text, x, y, w, h, false, module), group_(group)
{
    Attr.Style |= BS_AUTOCHECKBOX;
    JoinGroup();
}

TCheckBox::TCheckBox(TWindow* dialog, int id, TGroupBox* group, TModule* module)
    : TButton(dialog, id, module), group_(group)
{
    Attr.Style |= BS_AUTOCHECKBOX;
    JoinGroup();
}

// One member of a set at a time is a tab stop.
void TCheckBox::JoinGroup()
{
    if (!group_)
        return;
    group_->members_.push_back(this);
    Attr.Style &= ~WS_TABSTOP;
}

TCheckBox::~TCheckBox()
{
    if (group_)
        std::erase(group_->members_, this);
}

// The tab stop of a set is its checked member, else its first one.
void TCheckBox::SetupWindow()
{
    const auto isReached = [this](const TCheckBox* member) {
        return member != this && (member->Attr.Style & WS_TABSTOP) &&
               (member->checked_ || member->IsWindow());
    };
    if (group_ && std::ranges::any_of(group_->members_, isReached))
        Attr.Style &= ~WS_TABSTOP;
    else if (group_)
        Attr.Style |= WS_TABSTOP;
    TButton::SetupWindow();
}

bool TCheckBox::IsOwnerDrawn() const
{
    return (Attr.Style & BS_CUSTOMDRAW) != 0;
}

uint TCheckBox::OwnerDrawState() const
{
    return TButton::OwnerDrawState() | (checked_ ? ODS_CHECKED : 0);
}

bool TCheckBox::IsRadio() const
{
    return group_ || (Attr.Style & BS_TYPEMASK) == BS_AUTORADIOBUTTON;
}

void TCheckBox::StoreCheck(bool on)
{
    if (checked_ == on)
        return;
    checked_ = on;
    Redraw();
    if (!on || !group_)
        return;
    for (TCheckBox* member : group_->members_)
        if (member != this) {
            member->Attr.Style &= ~WS_TABSTOP;
            member->StoreCheck(false);
        }
    Attr.Style |= WS_TABSTOP;
}

void TCheckBox::SetCheck(bool on)
{
    if (checked_ == on)
        return;
    StoreCheck(on);
    if (on && group_)
        group_->SelectionChanged(Attr.Id);
}

void TCheckBox::Clicked()
{
    SetCheck(IsRadio() || !checked_);
    TButton::Clicked();
}

LRESULT TCheckBox::DefWindowProc(const TMsg& msg)
{
    switch (msg.message) {
    case WM_LBUTTONDBLCLK: // the first click has toggled it
        SetFocus();
        Notify(BN_DOUBLECLICKED);
        return 0;
    case BM_GETCHECK:
        return checked_;
    case BM_SETCHECK:
        StoreCheck(msg.wParam != 0);
        return 0;
    case WM_GETDLGCODE:
        return group_ ? DLGC_WANTARROWS : 0;
    case WM_KEYDOWN: {
        const bool back = msg.wParam == VK_LEFT || msg.wParam == VK_UP;
        const bool forward = msg.wParam == VK_RIGHT || msg.wParam == VK_DOWN;
        TCheckBox* next = group_ && (back || forward) ? group_->MemberAfter(*this, back) : nullptr;
        if (!next)
            break;
        next->SetFocus();
        next->SendMessage(BM_CLICK);
        return 0;
    }
    default:
        break;
    }
    return TButton::DefWindowProc(msg);
}

void TCheckBox::PaintControl(TDC& dc)
{
    const TRect r = GetClientRect();
    dc.FillRect(r, AskColors(dc, CTLCOLOR_BTN));

    const TPoint at(0, (r.Height() - MarkSize) / 2);
    const bool enabled = IsWindowEnabled();
    const TColor ground = GetSysColor(enabled && !IsPressed() ? TSysColor::Window : TSysColor::BtnFace);
    const TColor mark = GetSysColor(enabled ? TSysColor::WindowText : TSysColor::BtnShadow);
    if ((Attr.Style & BS_TYPEMASK) == BS_AUTORADIOBUTTON) {
        DrawRadioMark(dc, at, checked_, ground, mark);
    } else {
        const TRect box(at, TSize(MarkSize, MarkSize));
        dc.FillRect(box, TBrush(ground));
        DrawEdge(dc, box, TEdge::Sunken);
        if (checked_)
            DrawTick(dc, at + TPoint(3, 3), mark);
    }

    constexpr uint format = DT_VCENTER | DT_SINGLELINE;
    const TRect space(CaptionLeft, r.top, r.right - 1, r.bottom);
    DrawCaption(dc, GetCaption(), space, format, enabled);
    if (IsFocused() && !GetCaption().empty())
        dc.DrawFocusRect(CaptionBox(dc, GetCaption(), space, format).InflatedBy(1, 0) & r);
}

TRadioButton::TRadioButton(TWindow* parent, int id, const char* text, int x, int y, int w, int h,
                           TGroupBox* group, TModule* module)
    : TCheckBox(parent, id, text, x, y, w, h, group, module)
{
    Attr.Style = (Attr.Style & ~BS_TYPEMASK) | BS_AUTORADIOBUTTON;
}

TRadioButton::TRadioButton(TWindow* dialog, int id, TGroupBox* group, TModule* module)
    : TCheckBox(dialog, id, group, module)
{
    Attr.Style = (Attr.Style & ~BS_TYPEMASK) | BS_AUTORADIOBUTTON;
}

TGroupBox::TGroupBox(TWindow* parent, int id, const char* text, int x, int y, int w, int h, TModule* module)
    : TControl(parent, id, text, x, y, w, h, module)
{
    Attr.Style |= BS_GROUPBOX;
    WindowData().mouseThrough = true;
}

TGroupBox::TGroupBox(TWindow* dialog, int id, TModule* module) : TControl(dialog, id, module)
{
    Attr.Style |= BS_GROUPBOX;
    WindowData().mouseThrough = true;
}

TGroupBox::~TGroupBox()
{
    for (TCheckBox* member : members_)
        member->group_ = nullptr;
}

// Below the other controls, which may have been created before; above the group boxes that are there.
void TGroupBox::SetupWindow()
{
    TControl::SetupWindow();
    if (!WindowParent())
        return;
    const auto isOther = [](TWindow* w) { return dynamic_cast<TGroupBox*>(w) == nullptr; };
    const auto& stack = WindowParent()->WindowData().stack;
    if (const auto lowest = std::ranges::find_if(stack, isOther); lowest != stack.end())
        SetWindowPos((*lowest)->GetHandle(), 0, 0, 0, 0, SWP_NOMOVE | SWP_NOSIZE | SWP_NOACTIVATE);
}

void TGroupBox::SelectionChanged(int) {}

TCheckBox* TGroupBox::MemberAfter(const TCheckBox& from, bool back) const
{
    const size_t count = members_.size();
    const size_t start = std::ranges::find(members_, &from) - members_.begin();
    for (size_t i = 1; i < count; i++) {
        TCheckBox* member = members_[(start + (back ? count - i : i)) % count];
        if (member->IsWindow() && member->IsWindowEnabled() && member->IsWindowVisible())
            return member;
    }
    return nullptr;
}

void TGroupBox::PaintControl(TDC& dc)
{
    const TRect r = GetClientRect();
    const TBrush ground = AskColors(dc, CTLCOLOR_BTN);
    dc.FillRect(r, ground);
    const int lineHeight = GetWindowFont().CellHeight();
    const string& caption = GetCaption();
    DrawEdge(dc, {r.left, caption.empty() ? r.top : r.top + lineHeight / 2, r.right, r.bottom},
             TEdge::Groove);
    if (caption.empty())
        return;
    const TRect text =
        CaptionBox(dc, caption, {r.left + 10, r.top, r.right - 10, r.top + lineHeight}, DT_SINGLELINE);
    dc.FillRect(text.InflatedBy(3, 0), ground);
    DrawCaption(dc, caption, text, DT_SINGLELINE, IsWindowEnabled());
}
