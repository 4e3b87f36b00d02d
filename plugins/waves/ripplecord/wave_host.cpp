#include "plugins/waves/ripplecord/wave_host.h"

#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugins/waves/ripplecord/wave_area.h"

TWaveHost::TWaveHost(int id) : THostWindow(id, SizeOf(id), PluginModule()) {}

void TWaveHost::AddButtons(int runId, int initId)
{
    (new TRunButton(this, runId, RectOf(runId), true))->SetGrayMode(modeRunning);
    (new TInitButton(this, initId, RectOf(initId)))->SetGrayMode(modeReady);
    Bind(this, runId, evDefault, &TWaveHost::RfRun);
    Bind(this, initId, evDefault, &TWaveHost::RfInit);
}

void TWaveHost::AddChoice(int id, int firstMedium)
{
    (new TRadioBtnSet(this, id, RectOf(id), 3, firstMedium))->SetGrayMode(modeRunning);
    Bind(this, id, evDefault, &TWaveHost::RfSetMedium);
    SetMedium(firstMedium);
}

void TWaveHost::AddArea(TWaveArea* area, TMode medium)
{
    *area >> medium;
    Bind(area, TObj::GetId(), evDefault, &TWaveArea::RfSetStopped);
}

// The choice turns gray only with the step after a start: until then the start passes to the new medium.
void TWaveHost::RfSetMedium(const TEvInfoBase* info)
{
    const bool isStarted = GetRequestedMode() & modeRunning;
    if (isStarted)
        RfInit(info);
    SetMedium(EvValue<int>(info));
    if (isStarted)
        RfRun(info);
}

void TWaveHost::RfRun(const TEvInfoBase*)
{
    SetMode(modeRunning | CurrentMedium());
    RaiseEvent(evDefault, TEvInfo<int>(0));
}

void TWaveHost::RfInit(const TEvInfoBase*)
{
    RaiseEvent(evDefault, TEvInfo<int>(1));
    SetMode(modeReady | CurrentMedium());
}
