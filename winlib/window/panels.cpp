#include "winlib/window/panels.h"

#include "winlib/window/state.h"

#include <map>

TWindow* FrameOfPanel(const TWindow& panel)
{
    for (TWindow* owner = panel.WindowParent(); owner; owner = WindowAround(*owner))
        if (owner->WindowData().frame && WindowAround(*owner))
            return owner;
    return nullptr;
}

std::vector<TWindow*> PanelsOfFrame(const TWindow& frame)
{
    TWindow* const native = NativeOf(frame.WindowParent());
    std::vector<TWindow*> panels = native ? native->WindowData().panels : std::vector<TWindow*>();
    std::erase_if(panels, [&frame](const TWindow* panel) { return FrameOfPanel(*panel) != &frame; });
    return panels;
}

// Answers how many windows stand in front of the panel's frame.
static int CutFramesInFront(TSeenPanel& seen)
{
    const TWindow* const frame = FrameOfPanel(*seen.panel);
    if (!frame)
        return -1;
    const TWindow& workspace = *frame->WindowParent();
    const TRect inside = workspace.GetClientRect();
    const TPoint origin = ClientOrigin(workspace);
    const std::vector<TWindow*>& stack = workspace.WindowData().stack;
    int count = 0;
    for (auto other = stack.rbegin(); other != stack.rend() && *other != frame; ++other, ++count)
        if (HasStyle(**other, WS_VISIBLE))
            seen.uncovered.Exclude(((*other)->WindowData().place & inside).OffsetBy(origin));
    return count;
}

std::vector<TSeenPanel> PanelsWithin(const TWindow& native, const TRect& screen)
{
    std::multimap<int, TSeenPanel> byDepth;
    const std::vector<TWindow*>& panels = native.WindowData().panels;
    for (auto panel = panels.rbegin(); panel != panels.rend(); ++panel) {
        const TRect place = (*panel)->WindowData().place & screen;
        if (!HasStyle(**panel, WS_VISIBLE) || place.IsEmpty())
            continue;
        TSeenPanel seen{*panel, TRegion(place)};
        const int depth = CutFramesInFront(seen);
        if (!seen.uncovered.IsEmpty())
            byDepth.emplace(depth, std::move(seen));
    }
    std::vector<TSeenPanel> ordered;
    for (auto& [depth, seen] : byDepth)
        ordered.push_back(std::move(seen));
    return ordered;
}
