#include "winlib/controls/buttons.h"

#include "winlib/controls/relief.h"
#include "winlib/frames/frame_window.h"
#include "winlib/window/desktop.h"

namespace
{

// The frame whose Enter key the button answers, else the outermost window.
TWindow* FrameOf(const TWindow& button)
{
    TWindow* outermost = nullptr;
    for (TWindow* w = button.WindowParent(); w; w = w->WindowParent()) {
        outermost = w;
        if (dynamic_cast<TFrameWindow*>(w))
            break;
    }
    return outermost;
}

} // namespace

TButton::TButton(TWindow* parent, int id, const char* text, int x, int y, int w, int h, bool isDefault,
                 TModule* module)
    : TControl(parent, id, text, x, y, w, h, module), madeDefault_(isDefault), shownDefault_(isDefault)
{
    Attr.Style |= WS_TABSTOP | (isDefault ? BS_DEFPUSHBUTTON : BS_PUSHBUTTON);
}

TButton::TButton(TWindow* dialog, int id, TModule* module) : TControl(dialog, id, module)
{
    Attr.Style |= WS_TABSTOP;
}

TButton::~TButton() = default;

void TButton::SetupWindow()
{
    if ((Attr.Style & BS_TYPEMASK) == BS_DEFPUSHBUTTON && IsPushButton())
        madeDefault_ = true;
    TControl::SetupWindow();
}

bool TButton::IsOwnerDrawn() const
{
    return (Attr.Style & BS_TYPEMASK) == BS_OWNERDRAW;
}

uint TButton::OwnerDrawState() const
{
    return TControl::OwnerDrawState() | (pressed_ ? ODS_SELECTED : 0);
}

bool TButton::IsCurrentDefault() const
{
    if (!IsPushButton())
        return false;
    const auto* focused = dynamic_cast<TButton*>(GetWindowPtr(GetFocus()));
    const bool focusDecides =
        focused && focused->IsFocused() && focused->IsPushButton() && FrameOf(*focused) == FrameOf(*this);
    return focusDecides ? focused == this : madeDefault_;
}

// Draws the buttons anew that became or ceased to be the default.
void TButton::ShowDefaults(TWindow& frame)
{
    for (TWindow* child : frame.WindowChildren()) {
        auto* button = dynamic_cast<TButton*>(child);
        if (!button) {
            if (!dynamic_cast<TFrameWindow*>(child))
                ShowDefaults(*child);
        } else if (button->shownDefault_ != button->IsCurrentDefault()) {
            button->shownDefault_ = !button->shownDefault_;
            button->Redraw();
        }
    }
}

void TButton::FocusMoved()
{
    if (!IsFocused() && heldBy_ == THeldBy::Space)
        LetGo(false);
    TControl::FocusMoved();
    if (TWindow* frame = IsPushButton() ? FrameOf(*this) : nullptr)
        ShowDefaults(*frame);
}

void TButton::ShowPressed(bool down)
{
    if (pressed_ == down)
        return;
    pressed_ = down;
    if (IsOwnerDrawn())
        DrawOwned(ODA_SELECT);
    else
        Redraw();
}

void TButton::LetGo(bool click)
{
    const bool wasMouse = heldBy_ == THeldBy::Mouse;
    const bool clicked = click && pressed_ && heldBy_ != THeldBy::Nothing;
    heldBy_ = THeldBy::Nothing;
    if (wasMouse)
        ReleaseCapture();
    ShowPressed(false);
    if (clicked)
        Clicked();
}

void TButton::Clicked()
{
    Notify(BN_CLICKED);
}

LRESULT TButton::DefWindowProc(const TMsg& msg)
{
    switch (msg.message) {
    case WM_LBUTTONDOWN:
    case WM_LBUTTONDBLCLK: {
        SetFocus();
        // Who lost the focus may have disabled or ended this button, or asked something meanwhile.
        if (!IsWindow() || !IsWindowEnabled() || !IsWindowVisible())
            return 0;
        heldBy_ = THeldBy::Mouse;
        SetCapture();
        ShowPressed(true);
        return 0;
    }
    case WM_MOUSEMOVE:
        if (heldBy_ != THeldBy::Mouse)
            break;
        if (msg.wParam & MK_LBUTTON)
            ShowPressed(GetClientRect().Contains(UnpackPoint(msg.lParam)));
        else
            LetGo(false); // the release went to a box that was open
        return 0;
    case WM_LBUTTONUP:
        if (heldBy_ == THeldBy::Mouse) {
            ShowPressed(GetClientRect().Contains(UnpackPoint(msg.lParam)));
            LetGo(true);
        }
        return 0;
    case WM_KEYDOWN:
        if (msg.wParam != VK_SPACE || heldBy_ != THeldBy::Nothing)
            break;
        heldBy_ = THeldBy::Space;
        ShowPressed(true);
        return 0;
    case WM_KEYUP:
        if (msg.wParam != VK_SPACE || heldBy_ != THeldBy::Space)
            break;
        LetGo(true);
        return 0;
    case BM_CLICK:
        if (!IsWindowEnabled() || heldBy_ != THeldBy::Nothing)
            return 0;
        heldBy_ = THeldBy::Space;
        ShowPressed(true);
        LetGo(true);
        return 0;
    case WM_ENABLE:
    case WM_SHOWWINDOW:
        if (!msg.wParam && heldBy_ != THeldBy::Nothing)
            LetGo(false);
        break;
    default:
        break;
    }
    return TControl::DefWindowProc(msg);
}

void TButton::PaintControl(TDC& dc)
{
    TRect r = GetClientRect();
    shownDefault_ = IsCurrentDefault();
    if (shownDefault_) {
        dc.FrameRect(r, TBrush(GetSysColor(TSysColor::WindowFrame)));
        r = r.InflatedBy(-1, -1);
    }
    DrawFace(dc, r, pressed_ ? TEdge::Pressed : TEdge::Raised);
    constexpr uint format = DT_CENTER | DT_VCENTER | DT_SINGLELINE;
    const TRect inside = GetClientRect().InflatedBy(-4, -4);
    const int shift = pressed_ ? 1 : 0;
    dc.IntersectClipRect(inside);
    DrawCaption(dc, GetCaption(), inside.OffsetBy(shift, shift), format, IsWindowEnabled());
    if (IsFocused())
        dc.DrawFocusRect(inside);
}
