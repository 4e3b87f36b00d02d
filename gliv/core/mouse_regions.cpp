#include "gliv/core/mouse_regions.h"

#include "gliv/core/geometry.h"
#include "gliv/core/host_window.h"
#include "qlmislib/bitmaps.h"
#include "winlib/window/desktop.h"

const TMouseOperatingRgn::TPointConvertor TMouseOperatingRgn::defPointConvertor;
TMouseOperatingRgn* TMouseOperatingRgn::active = nullptr;
TMouseOperatingRgn* TMouseOperatingRgn::hasCursor = nullptr;
TPoint TDragAndDrop::dDrag;

// Where hasCursor shows its cursor. By handle: a region may go together with its window.
static HWND cursorWindow = nullptr;

TMouseOperatingRgn::TMouseOperatingRgn(TObj* parent, int id, const TPointConvertor& convertor)
    : TRgn(parent, id, {}), TPointPropertyBase(GetHost(), id, GetHostModule(), false), convertor_(convertor)
{
}

TMouseOperatingRgn::~TMouseOperatingRgn()
{
    if (active == this) {
        active = nullptr;
        if (TWindow* const window = GetWindowPtr(cursorWindow))
            window->ReleaseCapture();
    }
    if (hasCursor == this)
        ShowArrow();
}

void TMouseOperatingRgn::MouseDown(const TPoint& p)
{
    TRgn::MouseDown(p);
    EndLostOperation();
    if (!(TMouseKeys::mask & MK_LBUTTON) || active || !Contains(p))
        return;
    DropCursorElsewhere();
    active = hasCursor = this;
    ShowBusyCursor();
    GetObjWindow()->SetCapture();
    DownActions(p);
}

void TMouseOperatingRgn::MouseMove(const TPoint& p)
{
    TRgn::MouseMove(p);
    EndLostOperation();
    UpdateCursorState(Contains(p));
    if (active == this)
        MoveActions(p);
}

void TMouseOperatingRgn::MouseUp(const TPoint& p)
{
    TRgn::MouseUp(p);
    if (TMouseKeys::mask & MK_LBUTTON || active != this)
        return;
    GetObjWindow()->ReleaseCapture();
    active = nullptr;
    if (Contains(p))
        ShowReadyCursor();
    else
        ShowArrow();
    UpActions(p);
}

void TMouseOperatingRgn::EndOperation()
{
    GetObjWindow()->ReleaseCapture();
    active = nullptr;
    ShowArrow();
    UpActions(GetMousePosition());
}

// Without the capture the release never comes: the window was hidden, or another one took the mouse.
void TMouseOperatingRgn::EndLostOperation()
{
    if (active && GetCapture() != active->GetObjWindow()->GetHandle())
        active->EndOperation();
}

void TMouseOperatingRgn::OnAppearance()
{
    if (IsWindowUnderMouse())
        UpdateCursorState(Contains(GetMousePosition()));
}

void TMouseOperatingRgn::OnDisappearance()
{
    if (active == this)
        EndOperation();
    else if (hasCursor == this)
        ShowArrow();
}

// The cursor follows regions that move under a resting mouse.
void TMouseOperatingRgn::DoStep(TDC&)
{
    if (!GetCapture() && TObjWindow::underMouse == GetObjWindow())
        UpdateCursorState(Contains(GetMousePosition()) && IsWindowUnderMouse());
}

// False over a control that stands in the window.
bool TMouseOperatingRgn::IsWindowUnderMouse() const
{
    const TObjWindow* window = GetObjWindow();
    return window && window->GetHandle() && WindowFromPoint(GetCursorPos()) == window->GetHandle();
}

// Of overlapping regions the one that was set up last shows its cursor.
void TMouseOperatingRgn::UpdateCursorState(bool isUnderMouse)
{
    if (active)
        return;
    DropCursorElsewhere();
    if (!isUnderMouse) {
        if (hasCursor == this)
            ShowArrow();
        return;
    }
    if (hasCursor && hasCursor->GetSetupNumber() >= GetSetupNumber())
        return;
    hasCursor = this;
    ShowReadyCursor();
}

void TMouseOperatingRgn::UpdateCursor()
{
    if (active) {
        hasCursor = active;
        active->ShowBusyCursor();
    } else if (hasCursor) {
        hasCursor->ShowReadyCursor();
    }
}

void TMouseOperatingRgn::ShowReadyCursor()
{
    ShowCursor(GetReadyCursorModule(), GetReadyCursor());
}

void TMouseOperatingRgn::ShowBusyCursor()
{
    ShowCursor(GetBusyCursorModule(), GetBusyCursor());
}

void TMouseOperatingRgn::ShowCursor(TModule* module, int id)
{
    cursorWindow = GetObjWindow()->GetHandle();
    GetObjWindow()->SetCursor(module ? module : GetCursorsModule(), id);
}

void TMouseOperatingRgn::DropCursorElsewhere() const
{
    if (hasCursor && hasCursor->GetObjWindow() != GetObjWindow())
        ShowArrow();
}

// In the window of the region that had the cursor.
void TMouseOperatingRgn::ShowArrow()
{
    if (TWindow* const window = GetWindowPtr(cursorWindow))
        window->SetCursor(nullptr, IDC_ARROW);
    cursorWindow = nullptr;
    hasCursor = nullptr;
}

void TMouseOperatingRgn::Set(const TPoint& p)
{
    if (CanSet())
        SetPosition(p, evChoice | evSet);
}

void TMouseOperatingRgn::RfSetPosition(const TEvInfoBase* info)
{
    SetPosition(EvValue<TPoint>(info), info->event);
}

void TMouseOperatingRgn::RaiseEventPassPoint(TEvent event)
{
    const TPoint position = GetPosition();
    GetHost()->PPChanged(GetId(), position, event == evSet);
    RaiseEvent(event, TEvInfo<TPoint>(position));
}

TPoint TInLineMover::GetNearestPoint(const TPoint& p) const
{
    return ::GetNearestPoint(p, firstPoint, secondPoint);
}

TPoint TInRectMover::GetNearestPoint(const TPoint& p) const
{
    return {std::max(limits.left, std::min(p.x, limits.right - 1)),
            std::max(limits.top, std::min(p.y, limits.bottom - 1))};
}

TDragAndDrop::TDragAndDrop(TRgn* target, int id, const TPointConvertor& convertor)
    : TMouseOperatingRgn(target, id, convertor), target_(target)
{
}

void TDragAndDrop::SetupObj()
{
    MoveObjectTo(GetPosition());
    TMouseOperatingRgn::SetupObj();
}

void TDragAndDrop::DownActions(const TPoint& p)
{
    dDrag = p;
}

void TDragAndDrop::MoveActions(const TPoint& p)
{
    SetPosition(GetPosition() + p - dDrag, evChoice);
}

void TDragAndDrop::UpActions(const TPoint&)
{
    RaiseEventPassPoint(evSet);
}

void TDragAndDrop::SetPosition(const TPoint& p, TEvent event)
{
    MoveObjectTo(p);
    RaiseEventPassPoint(event);
}

void TDragAndDrop::MoveObjectTo(const TPoint& p)
{
    target_->refPoint = GetConvertor().GetNearestPoint(p);
}

TInLineDND::TInLineDND(TRgn* target, int id, const TPoint& first, const TPoint& second, int)
    : TInLineMover(first, second), TDragAndDrop(target, id, *this)
{
}

void TInLineDND::SetFirstPoint(const TPoint& p)
{
    firstPoint = p;
    MoveObjectTo(GetPosition());
}

void TInLineDND::SetSecondPoint(const TPoint& p)
{
    secondPoint = p;
    MoveObjectTo(GetPosition());
}

TInRectDND::TInRectDND(TRgn* target, int id, const TRect& rect)
    : TInRectMover(rect), TDragAndDrop(target, id, *this)
{
}

void TInRectDND::SetRect(const TRect& rect)
{
    limits = rect;
    MoveObjectTo(GetPosition());
}

// For size 5 the rectangle is (−2, −2, 2, 2).
static TRect HandleRect(int size)
{
    const int half = (size - 1) / 2;
    return {-half, -half, half, half};
}

TDraggableHandle::TDraggableHandle(TObj* parent, int id, const TPoint& position, int size)
    : TDraggableHandle(parent, id, position, TMouseOperatingRgn::defPointConvertor, size)
{
}

TDraggableHandle::TDraggableHandle(TObj* parent, int id, const TPoint& position,
                                   const TMouseOperatingRgn::TPointConvertor& convertor, int size)
    : TRectRgn(parent, id, position, HandleRect(size)), dragging_(new THandle(this, id, convertor))
{
}

void TDraggableHandle::MoveSelfTo(const TPoint& p)
{
    dragging_->TDragAndDrop::MoveObjectTo(p);
}

void TDraggableHandle::SetPosition(const TPoint& p, TEvent event)
{
    dragging_->SetPosition(p, event);
}

void TDraggableHandle::RfSetPosition(const TEvInfoBase* info)
{
    dragging_->RfSetPosition(info);
}

TDraggableHandle::THandle::THandle(TDraggableHandle* handle, int id, const TPointConvertor& convertor)
    : TDragAndDrop(handle, id, convertor), handle_(handle)
{
}

void TDraggableHandle::THandle::MoveObjectTo(const TPoint& p)
{
    handle_->MoveSelfTo(p);
}

TInLineDH::TInLineDH(TObj* parent, int id, const TPoint& position, const TPoint& first, const TPoint& second,
                     int size)
    : TInLineMover(first, second), TDraggableHandle(parent, id, position, *this, size)
{
}

void TInLineDH::SetFirstPoint(const TPoint& p)
{
    firstPoint = p;
    refPoint = GetNearestPoint(refPoint);
}

void TInLineDH::SetSecondPoint(const TPoint& p)
{
    secondPoint = p;
    refPoint = GetNearestPoint(refPoint);
}

TInRectDH::TInRectDH(TObj* parent, int id, const TPoint& position, const TRect& rect, int size)
    : TInRectMover(rect), TDraggableHandle(parent, id, position, *this, size)
{
}

void TInRectDH::SetRect(const TRect& rect)
{
    limits = rect;
    refPoint = GetNearestPoint(refPoint);
}

TPointAndClick::TPointAndClick(TObj* parent, int id, const TPoint& position, const TPointConvertor& convertor)
    : TMouseOperatingRgn(parent, id, convertor), position_(position)
{
}

void TPointAndClick::SetupObj()
{
    position_ = GetConvertor().GetNearestPoint(position_);
    TMouseOperatingRgn::SetupObj();
}

bool TPointAndClick::Contains(const TPoint& p) const
{
    return GetConvertor().GetNearestPoint(p) == p;
}

void TPointAndClick::DownActions(const TPoint& p)
{
    SetPosition(p, evChoice);
}

void TPointAndClick::MoveActions(const TPoint& p)
{
    SetPosition(p, evChoice);
}

void TPointAndClick::UpActions(const TPoint&)
{
    RaiseEventPassPoint(evSet);
}

void TPointAndClick::SetPosition(const TPoint& p, TEvent event)
{
    position_ = GetConvertor().GetNearestPoint(p);
    RaiseEventPassPoint(event);
}

TRectPNC::TRectPNC(TObj* parent, int id, const TPoint& position, const TRect& rect)
    : TInRectMover(rect), TPointAndClick(parent, id, position, *this)
{
}
