#include "quarion/tree_frame.h"

#include "qlmsmlib/manager.h"
#include "quarion/tree_browser.h"
#include "winlib/window/desktop.h"

TTreeFrame::TTreeFrame(TMDISimulationManager* manager, const string& title, const TSize& browserSize,
                       std::shared_ptr<const TTreeOfNodes> tree, bool treeLines, bool showAll)
    : TManagedMDIChild(manager, title,
                       new TTreeBrowser(this, browserSize, std::move(tree), treeLines, showAll), true)
{
    SetBackground();
}

bool TTreeFrame::Find(TEventInfo& e)
{
    using W = TTreeFrame;
    static constexpr TResponse<W> table[] = {On<W, &W::EvSysColorChange>(WM_SYSCOLORCHANGE),
                                             On<W, &W::EvClose>(WM_CLOSE)};
    return Lookup(e, this, table) || TManagedMDIChild::Find(e);
}

void TTreeFrame::SetBackground()
{
    backColor_ = GetSysColor(COLOR_WINDOW);
    SetBkgndColor(backColor_);
}

void TTreeFrame::EvSysColorChange()
{
    SetBackground();
    GetClientWindow()->Invalidate();
}

void TTreeFrame::EvClose()
{
    ShowWindow(SW_HIDE);
}
