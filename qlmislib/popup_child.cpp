#include "qlmislib/popup_child.h"

#include "qlmislib/bitmaps.h"
#include "qlmislib/popup_commands.h"
#include "qlmislib/resources.h"
#include "qlmislib/simulation_frame_base.h"
#include "qlmislib/simulation_window.h"
#include "winlib/window/desktop.h"

#include <algorithm>

TPopupSWChild::TPopupSWChild(TSimulationWindow* window, const TPoint& defaultPos, int id, TModule* module)
    : TPointPropertyBase(window, id, module ? module : GetCursorsModule(), false), defaultPos_(defaultPos),
      currentPos_(defaultPos), owner_(window)
{
    TWindow::Init(nullptr, nullptr, window->GetModule());
    Attr.AccelTable = POPUP_ACCELERATORS;
    owner_->popups_.push_back(this);
}

TPopupSWChild::~TPopupSWChild()
{
    std::erase(owner_->popups_, this);
}

bool TPopupSWChild::CanShow() const
{
    return owner_->AreWindowsShown() && owner_->ArePopupsShown() && shown_ && AreDataShown();
}

bool TPopupSWChild::CanEnable() const
{
    return owner_->IsUserControlEnabled();
}

void TPopupSWChild::Set(const TPoint& position)
{
    defaultPos_ = position;
    MoveToDefaultPos();
}

void TPopupSWChild::ChangeState()
{
    UpdateVisibility();
}

void TPopupSWChild::SetCurrentPos(const TPoint& offset)
{
    currentPos_ = offset;
    Move();
}

void TPopupSWChild::Move()
{
    if (!IsWindow())
        return;
    const TPoint wished = currentPos_;
    const TPoint target = ReachablePlace(owner_->GetWindowRect().TopLeft() + wished);
    if (target == TPoint(Attr.X, Attr.Y))
        return;
    SetWindowPos(nullptr, target.x, target.y, 0, 0, SWP_NOSIZE | SWP_NOZORDER | SWP_NOACTIVATE);
    currentPos_ = wished; // it goes there when there is room
}

// A panel whose caption left the program's window could not be seen or moved: it stops at the edge.
TPoint TPopupSWChild::ReachablePlace(const TPoint& corner) const
{
    const TWindow* program = owner_;
    while (program->WindowParent())
        program = program->WindowParent();
    const TRect room = program->GetWindowRect();
    const TSize caption(GetWindowRect().Width(), ClientToScreen({}).y - GetWindowRect().top);
    return {std::clamp(corner.x, room.left, std::max(room.left, room.right - caption.cx)),
            std::clamp(corner.y, room.top, std::max(room.top, room.bottom - caption.cy))};
}

void TPopupSWChild::MoveToDefaultPos()
{
    currentPos_ = defaultPos_;
    Move();
}

void TPopupSWChild::UpdateTitle()
{
    if (const TWindow* const parent = WindowParent())
        SetCaption(parent->GetCaption());
}

bool TPopupSWChild::Create()
{
    UpdateTitle();
    const TPoint corner = owner_->GetWindowRect().TopLeft() + currentPos_;
    Attr.X = corner.x;
    Attr.Y = corner.y;
    shown_ = (Attr.Style & WS_VISIBLE) != 0;
    if (!CanShow())
        Attr.Style &= ~WS_VISIBLE;

    const bool created = TWindow::Create();
    Move();
    if (auto* const frame = dynamic_cast<TFrameWindow*>(this)) {
        TMenu& menu = frame->GetSystemMenu();
        menu.AppendSeparator();
        menu.Append(CM_NEXTPOPUP, TmpString(IDS_NEXTPOPUP, GetCursorsModule()));
        menu.Append(CM_PREVPOPUP, TmpString(IDS_PREVPOPUP, GetCursorsModule()));
    }
    if (GetPropertyName() == defaultName)
        TakeFreeName();
    if (!CanEnable())
        EnableWindow(false);
    return created;
}

void TPopupSWChild::TakeFreeName()
{
    const string format = LoadStringA(IDS_POPUPNAME, GetCursorsModule());
    string name;
    int number = 1;
    do
        name = FormatValue(format, number++);
    while (owner_->pointProperties.Find(name) != INT_MAX);
    SetName(name);
}

void TPopupSWChild::ShowWindow(int command)
{
    shown_ = command != SW_HIDE;
    TWindow::ShowWindow(CanShow() ? command : SW_HIDE);
}

void TPopupSWChild::UpdateVisibility()
{
    if (IsWindow())
        TWindow::ShowWindow(CanShow() ? SW_SHOWNOACTIVATE : SW_HIDE);
}

void TPopupSWChild::UpdateEnableing()
{
    if (IsWindow())
        EnableWindow(CanEnable());
}

bool TPopupSWChild::Find(TEventInfo& e)
{
    using W = TPopupSWChild;
    static constexpr TResponse<W> table[] = {On<W, &W::EvShowWindow>(WM_SHOWWINDOW),
                                             On<W, &W::EvEnable>(WM_ENABLE),
                                             On<W, &W::EvMove>(WM_MOVE),
                                             On<W, &W::EvNCActivate>(WM_NCACTIVATE),
                                             On<W, &W::EvSysCommand>(WM_SYSCOMMAND),
                                             OnCommand<W, &W::CmNextFrame>(CM_NEXTPOPUP),
                                             OnCommand<W, &W::CmPrevFrame>(CM_PREVPOPUP)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TPopupSWChild::EvShowWindow(bool show, uint)
{
    DefaultProcessing();
    if (!show && ::GetActiveWindow() == GetHandle() && owner_->frame)
        owner_->frame->Activate(true);
}

void TPopupSWChild::EvEnable(bool)
{
    if (CanEnable())
        DefaultProcessing();
    else
        EnableWindow(false);
}

void TPopupSWChild::EvMove(TPoint&)
{
    currentPos_ = ReachablePlace(GetWindowRect().TopLeft()) - owner_->GetWindowRect().TopLeft();
    DefaultProcessing();
    Move(); // back, when it was dragged over the edge
}

bool TPopupSWChild::DoNCActivate(bool active, bool&)
{
    if (active) {
        owner_->Activate();
        if (owner_->frame)
            owner_->frame->Activate(false);
    }
    return false; // the caption is still to be painted
}

bool TPopupSWChild::EvNCActivate(bool active)
{
    bool result = false;
    return DoNCActivate(active, result) ? result : DefaultProcessing() != 0;
}

bool TPopupSWChild::DoSysCommand(uint command, TPoint&)
{
    switch (command & ~0xFu) {
    case CM_NEXTPOPUP:
        CmNextFrame();
        return true;
    case CM_PREVPOPUP:
        CmPrevFrame();
        return true;
    default:
        return false;
    }
}

void TPopupSWChild::EvSysCommand(uint command, TPoint& p)
{
    if (!DoSysCommand(command, p))
        DefaultProcessing();
}

void TPopupSWChild::CmNextFrame()
{
    owner_->ActivateNeighbour(this, 1);
}

void TPopupSWChild::CmPrevFrame()
{
    owner_->ActivateNeighbour(this, -1);
}
