#include "winlib/frames/bars.h"
#include "winlib/frames/mdi.h"
#include "winlib/window/window_data.h"

TMDIFrame::TMDIFrame(const char* title, const TResId& menu, TMDIClient& client, TModule* module)
{
    TWindow::Init(nullptr, title, module);
    TFrameWindow::Init(&client, false);
    if (menu)
        AssignMenu(menu);
}

TMDIClient* TMDIFrame::GetMDIClient() const
{
    return dynamic_cast<TMDIClient*>(GetClientWindow());
}

TWindow* TMDIFrame::CommandTarget()
{
    TMDIClient* client = GetMDIClient();
    TMDIChild* child = client ? client->GetActiveMDIChild() : nullptr;
    return child ? child : TFrameWindow::CommandTarget();
}

bool TMDIFrame::CanClose()
{
    if (TMDIClient* client = GetMDIClient())
        for (TMDIChild* child : client->MDIChildren())
            if (!child->CanClose())
                return false;
    return TFrameWindow::CanClose();
}

LRESULT TMDIFrame::DefWindowProc(const TMsg& msg)
{
    LRESULT result = TFrameWindow::DefWindowProc(msg);
    TMDIClient* client = msg.message == WM_NCACTIVATE ? GetMDIClient() : nullptr;
    if (TMDIChild* child = client ? client->GetActiveMDIChild() : nullptr)
        child->SendMessage(WM_NCACTIVATE, msg.wParam);
    return result;
}

TDecoratedMDIFrame::TDecoratedMDIFrame(const char* title, const TResId& menu, TMDIClient& client,
                                       bool trackMenuSelection, TModule* module)
    : TMDIFrame(title, menu, client, module), trackMenuSelection_(trackMenuSelection)
{
}

void TDecoratedMDIFrame::Insert(TWindow& decoration, TLocation location)
{
    if (decoration.WindowParent() != this)
        AdoptWindow(*this, decoration);
    decorations_.push_back({&decoration, location, decoration.Attr.H});
    PlaceDecorations();
}

// From the edges inwards in the order of insertion; the client takes the rest.
void TDecoratedMDIFrame::PlaceDecorations()
{
    if (!GetHandle() || IsIconic())
        return;
    std::erase_if(decorations_, [this](const auto& entry) {
        const std::vector<TWindow*>& children = WindowChildren();
        return std::find(children.begin(), children.end(), entry.window) == children.end();
    });
    TRect rest = GetClientRect();
    for (const auto& [window, location, fullHeight] : decorations_) {
        auto* bar = dynamic_cast<TGadgetWindow*>(window);
        int height = std::min(rest.Height(), bar ? bar->GetDesiredSize().cy : fullHeight);
        bool atTop = location == TLocation::Top;
        TRect place(rest.left, atTop ? rest.top : rest.bottom - height, rest.right,
                    atTop ? rest.top + height : rest.bottom);
        (atTop ? rest.top : rest.bottom) = atTop ? place.bottom : place.top;
        window->MoveWindow(place);
    }
    if (TWindow* client = GetClientWindow())
        client->MoveWindow(rest);
}

void TDecoratedMDIFrame::ShowCommandHint(int command)
{
    TModule* own = GetModule();
    string hint = own && command ? own->LoadText(command) : string();
    if (hint.empty() && command)
        hint = TModule::Program().LoadText(command);
    for (TWindow* child : WindowChildren())
        if (auto* status = dynamic_cast<TStatusBar*>(child))
            status->SetText(hint);
}

LRESULT TDecoratedMDIFrame::DefWindowProc(const TMsg& msg)
{
    if (msg.message != WM_SIZE)
        return TMDIFrame::DefWindowProc(msg);
    PlaceDecorations();
    return 0;
}
