#pragma once

#include "qlmsmlib/simulation_frame.h"
#include "quarion/decorated_frame.h"

// A simulation that was opened from the content tree. Without a simulation window (the user was told why) it
// is not to be created.
class TSimDecoratedFWW : public TMDISimulationFrame, public TDecoratedFWW
{
public:
    TSimDecoratedFWW(TMDISimulationManager* manager, const string& fileName, int index, TNodeReference& link);
    void Paint(TDC& dc, bool erase, TRect& rect) override { TSimulationFrameBase::Paint(dc, erase, rect); }
    bool Find(TEventInfo& e) override;
};
