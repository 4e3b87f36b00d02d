#include "winlib/frames/command_route.h"

#include "winlib/frames/bars.h"
#include "winlib/frames/command_enabler.h"
#include "winlib/frames/frame_events.h"
#include "winlib/frames/mdi.h"
#include "winlib/host/host.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

namespace
{

std::vector<TWindow*>& CommandUsers()
{
    static std::vector<TWindow*> users;
    return users;
}

// The windows that a command of the frame's menu or bars passes, the frame being the last.
std::vector<TWindow*> CommandWay(TFrameWindow& frame)
{
    HWND focus = GetFocus();
    TWindow* window = focus != frame.GetHandle() && IsChild(frame.GetHandle(), focus) ? GetWindowPtr(focus)
                                                                                      : frame.CommandTarget();
    std::vector<TWindow*> way;
    for (; window && window != &frame; window = window->WindowParent())
        way.push_back(window);
    way.push_back(&frame);
    return way;
}

void UpdateMenu(TFrameWindow& frame, TMenu& menu, const TMenu& part)
{
    for (const TMenu::TItem& item : part.Items())
        if (item.popup)
            UpdateMenu(frame, menu, *item.popup);
        else if (!item.IsSeparator())
            menu.EnableItem(item.id, IsCommandEnabled(frame, item.id));
}

} // namespace

void RememberCommandUser(TWindow& window)
{
    ForgetCommandUser(window);
    CommandUsers().push_back(&window);
}

void ForgetCommandUser(TWindow& window)
{
    std::erase(CommandUsers(), &window);
}

TFrameWindow* FrameAround(TWindow* window)
{
    while (window && !window->WindowData().frame)
        window = window->WindowParent();
    return window ? window->WindowData().frame : nullptr;
}

bool RouteCommand(TFrameWindow& frame, uint id)
{
    for (TWindow* window : CommandWay(frame)) {
        TEventInfo entry{TEventKind::command, id};
        if (!window->Find(entry))
            continue;
        if (IsCommandEnabled(frame, id))
            window->TWindow::EvCommand(id, nullptr, 0);
        return true;
    }
    return false;
}

bool IsCommandEnabled(TFrameWindow& frame, uint id)
{
    std::vector<TWindow*> way = CommandWay(frame);
    for (TWindow* window : way) {
        TEventInfo entry{TEventKind::enabler, id};
        if (!window->Find(entry))
            continue;
        TCommandEnabler enabler(id);
        entry.handler(entry.object,
                      {window->GetHandle(), WM_COMMAND, id, reinterpret_cast<LPARAM>(&enabler)});
        if (enabler.IsHandled())
            return enabler.IsEnabled();
    }
    return std::any_of(way.begin(), way.end(), [id](TWindow* window) {
        TEventInfo entry{TEventKind::command, id};
        return window->Find(entry);
    });
}

void UpdateCommands()
{
    const std::vector<TWindow*>& living = CommandUsers(); // an enabler may end one
    for (TWindow* user : std::vector(living)) {
        if (std::find(living.begin(), living.end(), user) == living.end() || !user->GetHandle())
            continue;
        if (auto* bar = dynamic_cast<TControlBar*>(user)) {
            bar->UpdateButtons();
            continue;
        }
        TFrameWindow& frame = *user->WindowData().frame;
        TMenu& menu = *frame.GetMenuBar();
        int before = menu.Version();
        UpdateMenu(frame, menu, menu);
        if (menu.Version() != before && frame.WindowData().kind == TWindowKind::Main)
            Host().SetMenuBar(frame.WindowData().native, &menu);
    }
}

void MenuBarChosen(HWND frame, int command)
{
    SendMessage(frame, WM_COMMAND, static_cast<WPARAM>(command));
}

void MenuBarSelected(HWND frame, int command)
{
    auto* decorated = dynamic_cast<TDecoratedMDIFrame*>(GetWindowPtr(frame));
    if (decorated && decorated->TracksMenuSelection())
        decorated->ShowCommandHint(command);
}
