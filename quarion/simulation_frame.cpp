#include "quarion/simulation_frame.h"

TSimDecoratedFWW::TSimDecoratedFWW(TMDISimulationManager* manager, const string& fileName, int index,
                                   TNodeReference& link)
    : TMDISimulationFrame(manager, fileName, index), TDecoratedFWW(GetClientWindow(), link)
{
    EvaluateDefaultSize();
    Attr.Style &= ~WS_MAXIMIZEBOX;
    Scroller.reset();
}

bool TSimDecoratedFWW::Find(TEventInfo& e)
{
    return TDecoratedFWW::Find(e) || TMDISimulationFrame::Find(e);
}
