#pragma once

#include "gliv/core/tests/test_simulation.h"

// Notes the events of objects among the reports to the host: "3.5 chosen", "3.5 set", "3.5 both".
class TPaintedTest : public TSimulationTest
{
public:
    THostWindow* GetHost() const { return host; }
    template <class T>
    void RfNote(const TEvInfoBase* info)
    {
        const char* const event = info->event == evChoice ? "chosen" : info->event == evSet ? "set" : "both";
        log.push_back(Format("%g %s", double(EvValue<T>(info)), event));
        if (onEvent)
            onEvent(info->event);
    }
    std::function<void(TEvent)> onEvent;

protected:
    // Time passes while the simulation runs.
    void Run(int ms)
    {
        for (; ms > 0; ms -= 10) {
            desk.Advance(10);
            host->DoStep(1);
        }
    }
};
