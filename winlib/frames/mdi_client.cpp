#include "winlib/frames/command_enabler.h"
#include "winlib/frames/frame_tracking.h"
#include "winlib/frames/free_place.h"
#include "winlib/frames/mdi.h"
#include "winlib/window/state.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace
{

constexpr int iconWidth = 170;
constexpr int cascadeStep = 23; // a caption with its border

int IconHeight(const TWindow& child)
{
    TRect frame;
    AdjustWindowRect(frame, child.Attr.Style);
    return frame.Height();
}

// Minimised children stand side by side from the lower left corner on, further rows above.
TRect IconPlace(const TSize& room, const TMDIChild& child, int place)
{
    int height = IconHeight(child);
    int inRow = std::max(1, room.cx / iconWidth);
    TPoint corner(place % inRow * iconWidth, room.cy - height * (place / inRow + 1));
    return {corner, TSize(iconWidth, height)};
}

// How far a window of the cascade stands from the corner, to the right and down. Many stand closer.
int CascadeShift(int roomHeight, int place, int count)
{
    return place * std::min(cascadeStep, roomHeight / 4 / std::max(1, count - 1));
}

void RestoreChild(TMDIChild& child)
{
    if (child.IsZoomed())
        child.SendMessage(WM_SYSCOMMAND, SC_RESTORE);
}

// Answers the rectangle around all that the child takes there.
TRect MoveToFreePlace(TMDIChild& child, TFreePlace& free, TFreePlace::TPrefer prefer)
{
    const std::vector<TRect> footprint = child.Footprint();
    const TPoint corner = free.Find(footprint, prefer);
    free.Take(footprint, corner);
    child.MoveWindow({corner, child.GetWindowRect().Size()});
    TRect around;
    for (const TRect& part : footprint)
        around |= part.OffsetBy(corner);
    return around;
}

// Up to 3 children stand in one line (vertically: side by side), more in a grid.
void Tile(const std::vector<TMDIChild*>& children, const TRect& area, bool horizontally)
{
    const int count = static_cast<int>(children.size());
    const int lines = static_cast<int>(std::sqrt(count)); // rows, or columns when tiling horizontally
    const int across = horizontally ? area.Width() : area.Height();
    const int along = horizontally ? area.Height() : area.Width();
    for (int i = 0, line = 0; line < lines; ++line) {
        const int inLine = count / lines + (line >= lines - count % lines);
        for (int place = 0; place < inLine; ++place, ++i) {
            const TRect r(along * place / inLine, across * line / lines, along * (place + 1) / inLine,
                          across * (line + 1) / lines);
            const TRect tile = horizontally ? TRect(r.top, r.left, r.bottom, r.right) : r;
            children[i]->MoveWindow(tile.OffsetBy(area.TopLeft()));
        }
    }
}

// The greater of the strips beside and below what is taken; empty when neither is of use.
TRect RestOf(const TRect& area, const TRect& taken)
{
    constexpr int leastSide = 200;
    const auto use = [](const TRect& r) {
        return std::min(r.Width(), r.Height()) < leastSide ? 0 : r.Width() * r.Height();
    };
    const TRect beside(taken.right, area.top, area.right, area.bottom);
    const TRect below(area.left, taken.bottom, area.right, area.bottom);
    return use(below) > use(beside) ? below : use(beside) > 0 ? beside : TRect();
}

} // namespace

TMDIClient::TMDIClient(TModule* module)
{
    Init(nullptr, nullptr, module);
    Attr.Style = WS_CHILD | WS_VISIBLE | WS_BORDER;
    SetBkgndColor(GetSysColor(TSysColor::AppWorkspace));
}

bool TMDIClient::Find(TEventInfo& e)
{
    using W = TMDIClient;
    static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmCascade>(CM_CASCADECHILDREN),
                                             OnCommand<W, &W::CmTileVertically>(CM_TILECHILDREN),
                                             OnCommand<W, &W::CmTileHorizontally>(CM_TILECHILDRENHORIZ),
                                             OnCommand<W, &W::CmArrangeIcons>(CM_ARRANGEICONS),
                                             OnCommand<W, &W::CmCloseChildren>(CM_CLOSECHILDREN),
                                             OnEnable<W, &W::CeNeedsChild>(CM_CASCADECHILDREN),
                                             OnEnable<W, &W::CeNeedsChild>(CM_TILECHILDREN),
                                             OnEnable<W, &W::CeNeedsChild>(CM_TILECHILDRENHORIZ),
                                             OnEnable<W, &W::CeNeedsChild>(CM_ARRANGEICONS),
                                             OnEnable<W, &W::CeNeedsChild>(CM_CLOSECHILDREN)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TMDIClient::CeNeedsChild(TCommandEnabler& enabler)
{
    enabler.Enable(!MDIChildren().empty());
}

LRESULT TMDIClient::DefWindowProc(const TMsg& msg)
{
    auto* child = dynamic_cast<TMDIChild*>(GetWindowPtr(reinterpret_cast<HWND>(msg.wParam)));
    switch (msg.message) {
    case WM_NCCREATE: // children that are created with it need room
        if (WindowParent() && WindowParent()->GetHandle()) {
            TSize room = WindowParent()->GetClientRect().Size();
            Attr.X = Attr.Y = 0;
            Attr.W = room.cx;
            Attr.H = room.cy;
        }
        break;
    case WM_MDIACTIVATE:
        if (child)
            ActivateChild(*child);
        return 0;
    case WM_CHILDSHOWN:
        if (msg.lParam && child && std::exchange(child->wantsPlace_, false))
            PlaceNewChild(*child);
        if (msg.lParam && child)
            ActivateChild(*child);
        else if (!msg.lParam && reinterpret_cast<HWND>(msg.wParam) == activeChild_)
            ChildGone(activeChild_);
        return 0;
    case WM_SETFOCUS:
        if (::IsWindow(activeChild_))
            ::SetFocus(activeChild_);
        return 0;
    case WM_SIZE:
        ArrangeIcons();
        for (TMDIChild* zoomed : MDIChildren())
            if (zoomed->IsZoomed())
                zoomed->PlaceByState(*this);
        return 0;
    }
    return TWindow::DefWindowProc(msg);
}

TMDIChild* TMDIClient::GetActiveMDIChild() const
{
    return dynamic_cast<TMDIChild*>(GetWindowPtr(activeChild_));
}

std::vector<TMDIChild*> TMDIClient::MDIChildren() const
{
    std::vector<TMDIChild*> living;
    for (TWindow* window : WindowChildren())
        if (auto* child = dynamic_cast<TMDIChild*>(window); child && child->GetHandle())
            living.push_back(child);
    return living;
}

std::vector<TMDIChild*> TMDIClient::OpenChildren() const
{
    std::vector<TMDIChild*> open = MDIChildren();
    std::erase_if(open,
                  [](TMDIChild* child) { return !(child->Attr.Style & WS_VISIBLE) || child->IsIconic(); });
    return open;
}

bool TMDIClient::IsMainActive() const
{
    TWindow* main = TopLevelOf(WindowParent());
    return main && main->GetHandle() && main->GetHandle() == GetActiveWindow();
}

void TMDIClient::ActivateChild(TMDIChild& child)
{
    HWND handle = child.GetHandle();
    if (!handle)
        return;
    child.BringWindowToTop();
    HWND old = std::exchange(activeChild_, handle);
    if (!IsMainActive())
        return;
    if (old != handle) {
        ::SendMessage(old, WM_NCACTIVATE, false);
        ::SendMessage(handle, WM_NCACTIVATE, true);
    }
    HWND focus = GetFocus();
    if (activeChild_ == handle && focus != handle && !IsChild(handle, focus))
        ::SetFocus(handle);
}

// In the order of opening, in a ring.
void TMDIClient::ActivateNextChild(TMDIChild& from, bool back)
{
    std::vector<TMDIChild*> ring = MDIChildren();
    std::erase_if(ring,
                  [&from](TMDIChild* child) { return child != &from && !HasStyle(*child, WS_VISIBLE); });
    const auto place = std::ranges::find(ring, &from) - ring.begin();
    TMDIChild& next = *ring[(place + (back ? ring.size() - 1 : 1)) % ring.size()];
    ActivateChild(next);
    next.SetFocus(); // it may have been in a panel
}

TMDIChild* TMDIClient::TopmostChild(bool minimized, HWND except) const
{
    const std::vector<TWindow*>& stack = WindowData().stack;
    for (auto window = stack.rbegin(); window != stack.rend(); ++window)
        if (auto* child = dynamic_cast<TMDIChild*>(*window); child && (child->Attr.Style & WS_VISIBLE) &&
                                                             child->IsIconic() == minimized &&
                                                             child->GetHandle() != except)
            return child;
    return nullptr;
}

// The active child was hidden, minimised or destroyed: the topmost open one follows it, else a minimised one.
void TMDIClient::ChildGone(HWND child)
{
    TMDIChild* next = TopmostChild(false, child);
    TWindow* gone = GetWindowPtr(child);
    if (!next && gone && (gone->Attr.Style & WS_VISIBLE))
        return; // minimised like all others
    if (!next)
        next = TopmostChild(true, child);
    if (next) {
        ActivateChild(*next);
        return;
    }
    activeChild_ = nullptr;
    if (IsMainActive()) {
        ::SendMessage(child, WM_NCACTIVATE, false);
        if (IsChild(child, GetFocus()) || GetFocus() == child)
            SetFocus();
    }
}

void TMDIClient::SettleFirstPlace(TMDIChild& child)
{
    TSize room = GetClientRect().Size();
    TWindowAttr& attr = child.Attr;
    child.wantsPlace_ = attr.X == CW_USEDEFAULT || attr.Y == CW_USEDEFAULT;
    if (child.wantsPlace_)
        attr.X = attr.Y = 0; // its size and its panels are known only when it is set up
    if (attr.W == CW_USEDEFAULT)
        attr.W = room.cx * 3 / 4;
    if (attr.H == CW_USEDEFAULT)
        attr.H = room.cy * 3 / 4;
}

// The help viewer, for one, stays in front of the main window.
TFreePlace TMDIClient::FreePlace() const
{
    TFreePlace free(ArrangingArea());
    for (TWindow* native : Desktop().natives)
        if (native->WindowData().kind == TWindowKind::Main && native != NativeOf(WindowParent()) &&
            native->IsWindowVisible() && !native->IsIconic())
            free.Avoid(native->GetWindowRect().OffsetBy(-ClientToScreen({})));
    return free;
}

void TMDIClient::PlaceNewChild(TMDIChild& child)
{
    if (child.IsIconic() || child.IsZoomed())
        return;
    TFreePlace free = FreePlace();
    for (TMDIChild* other : OpenChildren())
        if (other != &child)
            free.Take(other->Footprint(), other->WindowData().place.TopLeft());
    MoveToFreePlace(child, free, TFreePlace::TPrefer::Left);
}

bool TMDIClient::CloseChildren()
{
    std::vector<TMDIChild*> children = MDIChildren();
    for (TMDIChild* child : children)
        if (!child->CanClose())
            return false;
    std::vector<HWND> handles;
    for (TMDIChild* child : children)
        handles.push_back(child->GetHandle());
    for (HWND handle : handles)
        if (TWindow* child = GetWindowPtr(handle))
            child->Destroy();
    return true;
}

void TMDIClient::CascadeChildren()
{
    TRect area = ArrangingArea();
    int place = 0;
    TMDIChild* active = GetActiveMDIChild();
    std::vector<TMDIChild*> open = OpenChildren();
    // The active one stays in front: from an earlier place it would cover the captions after it.
    std::ranges::stable_partition(open, [active](TMDIChild* child) { return child != active; });
    for (TMDIChild* child : open) {
        RestoreChild(*child);
        int shift = CascadeShift(area.Height(), place++, static_cast<int>(open.size()));
        child->MoveWindow(TRect(TPoint(shift, shift), TSize(area.Width() * 3 / 4, area.Height() * 3 / 4)));
        child->BringWindowToTop();
    }
    if (active)
        ActivateChild(*active);
    ArrangeIcons();
}

// Children of a fixed size go where they cover least, the others share the rest.
void TMDIClient::TileChildren(bool horizontally)
{
    TMDIChild* active = GetActiveMDIChild();
    const auto prefer = horizontally ? TFreePlace::TPrefer::Left : TFreePlace::TPrefer::Top;
    TFreePlace free = FreePlace();
    TRect taken;
    std::vector<TMDIChild*> sizable;
    for (TMDIChild* child : OpenChildren()) {
        RestoreChild(*child);
        if (HasFixedSize(*child))
            taken |= MoveToFreePlace(*child, free, prefer);
        else
            sizable.push_back(child);
    }
    const TRect rest = taken.IsEmpty() ? ArrangingArea() : RestOf(ArrangingArea(), taken);
    if (!rest.IsEmpty())
        Tile(sizable, rest, horizontally);
    else
        for (TMDIChild* child : sizable)
            MoveToFreePlace(*child, free, prefer);
    if (active)
        ActivateChild(*active);
    ArrangeIcons();
}

void TMDIClient::ArrangeIcons()
{
    TSize room = GetClientRect().Size();
    int place = 0;
    for (TMDIChild* child : MDIChildren())
        if (child->IsIconic())
            PlaceWindow(*child, IconPlace(room, *child, place++));
}

TRect TMDIClient::FreeIconPlace(const TMDIChild& child) const
{
    TSize room = GetClientRect().Size();
    std::vector<TMDIChild*> others = MDIChildren();
    for (int place = 0;; ++place) {
        TRect r = IconPlace(room, child, place);
        bool taken = std::any_of(others.begin(), others.end(), [&](TMDIChild* other) {
            return other != &child && other->IsIconic() && other->WindowData().place.Touches(r);
        });
        if (!taken)
            return r;
    }
}

TRect TMDIClient::ArrangingArea() const
{
    TRect area = GetClientRect();
    for (TMDIChild* child : MDIChildren())
        if (child->IsIconic())
            area.bottom = std::min(area.bottom, GetClientRect().bottom - IconHeight(*child));
    return area;
}
