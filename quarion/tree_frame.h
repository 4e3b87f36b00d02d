#pragma once

#include "qlmsmlib/simulation_frame.h"
#include "winlib/values/color.h"

#include <memory>

class TTreeOfNodes;

// The window with the content tree. Closing only hides it.
class TTreeFrame : public TManagedMDIChild
{
public:
    TTreeFrame(TMDISimulationManager* manager, const string& title, const TSize& browserSize,
               std::shared_ptr<const TTreeOfNodes> tree, bool treeLines, bool showAll);
    bool Find(TEventInfo& e) override;
    TColor GetBackColor() const { return backColor_; }

private:
    void SetBackground();
    void EvSysColorChange();
    void EvClose();
    TColor backColor_;
};
