#include "winlib/frames/frame_tracking.h"
#include "winlib/frames/mdi.h"
#include "winlib/window/desktop.h"
#include "winlib/window/panels.h"
#include "winlib/window/window_data.h"

TMDIChild::TMDIChild() = default;

TMDIChild::TMDIChild(TMDIClient& parent, const char* title, TWindow* client, bool shrinkToClient,
                     TModule* module)
{
    InitMDIChild(parent, title, client, shrinkToClient, module);
}

void TMDIChild::InitMDIChild(TMDIClient& parent, const char* title, TWindow* client, bool shrinkToClient,
                             TModule* module)
{
    TWindow::Init(&parent, title, module);
    TFrameWindow::Init(client, shrinkToClient);
    Attr.Style |= WS_CHILD;
    DeleteOnClose();
}

TMDIClient* TMDIChild::MDIParent() const
{
    return dynamic_cast<TMDIClient*>(WindowParent());
}

void TMDIChild::SetupWindow()
{
    TFrameWindow::SetupWindow();
    if (TMDIClient* client = MDIParent()) // it may have been made minimised or maximised
        PlaceByState(*client);
}

std::vector<TRect> TMDIChild::Footprint() const
{
    const TRect own = GetWindowRect();
    std::vector<TRect> parts{TRect(TPoint(), own.Size())};
    for (const TWindow* panel : PanelsOfFrame(*this))
        parts.push_back(panel->GetWindowRect().OffsetBy(-own.TopLeft()));
    return parts;
}

void TMDIChild::PlaceByState(const TMDIClient& client)
{
    TRect place(TPoint(Attr.X, Attr.Y), TSize(Attr.W, Attr.H));
    if (IsIconic()) {
        place = client.FreeIconPlace(*this);
    } else if (IsZoomed()) {
        MINMAXINFO info = AskMinMaxInfo(*this);
        place = TRect(info.ptMaxPosition, info.ptMaxSize);
    }
    PlaceWindow(*this, place);
}

void TMDIChild::ChangeMDIState(uint state)
{
    TMDIClient* client = MDIParent();
    if (!client || !TakeState(*this, state))
        return;
    PlaceByState(*client);
    if (state != WS_MINIMIZE)
        client->ActivateChild(*this);
    else if (client->GetActiveMDIChild() == this)
        client->ChildGone(GetHandle());
}

LRESULT TMDIChild::DefWindowProc(const TMsg& msg)
{
    TMDIClient* client = MDIParent();
    if (!client)
        return TFrameWindow::DefWindowProc(msg);
    switch (msg.message) {
    case WM_NCCREATE:
        TFrameWindow::DefWindowProc(msg);
        client->SettleFirstPlace(*this);
        return 0;
    case WM_SYSCOMMAND:
        switch (msg.wParam & ~0xFu) {
        case SC_MINIMIZE:
            ChangeMDIState(WS_MINIMIZE);
            return 0;
        case SC_MAXIMIZE:
            ChangeMDIState(WS_MAXIMIZE);
            return 0;
        case SC_RESTORE:
            ChangeMDIState(IsIconic() && WindowData().wasMaximized ? WS_MAXIMIZE : 0);
            return 0;
        }
        break;
    case WM_MOUSEACTIVATE:
    case WM_SETFOCUS:
        client->ActivateChild(*this);
        break;
    }
    return TFrameWindow::DefWindowProc(msg);
}
