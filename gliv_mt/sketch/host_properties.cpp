#include "gliv_mt/sketch/host_properties.h"

#include "gliv_mt/mt_module.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "winlib/window/desktop.h"

#include <utility>

static constexpr double nothingLeft = 1e-5; // ms

TGeClockPropertyObj::TGeClockPropertyObj(TObj* parent, int id, double value)
    : TFloatingPropertyObj(parent, id, value), lastTick_(::GetTickCount())
{
    SetName(MtText(id));
}

void TGeClockPropertyObj::Set(double value)
{
    lastTick_ = ::GetTickCount();
    TFloatingPropertyObj::Set(value, evDefault);
}

double TGeClockPropertyObj::TakeElapsed()
{
    const std::uint32_t now = ::GetTickCount();
    return now - std::exchange(lastTick_, now);
}

void TGeTimerPropertyObj::DoStep(TDC&)
{
    if (Get() > nothingLeft)
        Set(Get() - TakeElapsed());
}

TGeMetronomePropertyObj::TGeMetronomePropertyObj(TObj* parent, int id, double period)
    : TGeClockPropertyObj(parent, id, period), countDown_(period)
{
}

void TGeMetronomePropertyObj::Set(double period)
{
    countDown_ = period;
    TGeClockPropertyObj::Set(period);
}

void TGeMetronomePropertyObj::DoStep(TDC&)
{
    const double elapsed = TakeElapsed();
    if (countDown_ > nothingLeft) {
        countDown_ -= elapsed;
        return;
    }
    countDown_ = Get();
    dynamic_cast<TGeHostWindow&>(*GetHost()).CompleteProcessExt(beat);
}

// It finds itself by address: every sketch has buttons of the same ids.
void TGeInvokableBtnProp::Set(bool value)
{
    const auto& buttons = GetSimulation()->boolProperties;
    for (int i = 0; value && i < buttons.GetPropertiesNum(); ++i)
        if (buttons[i] == this)
            GetSimulation()->PostMessage(WM_COMMAND, TGeHostWindow::cmFirstButton + i);
}
