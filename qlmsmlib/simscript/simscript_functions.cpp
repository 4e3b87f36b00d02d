#include "qlmsmlib/simscript/simscript_reader.h"

#include "qlmislib/simulation_window.h"
#include "winlib/rc.h"
#include "winlib/values/numbers.h"
#include "winlib/window/desktop.h"

#include <algorithm>

const TSimScriptReader::TFunction* TSimScriptReader::FindSimulationFunction(const string& name)
{
    static const TFunction functions[] = {
        {"do_step", "", "do_step", &TSimScriptReader::CallDoStep},
        {"pause", "", "pause", &TSimScriptReader::CallPause},
        {"show", "b", "show", &TSimScriptReader::CallShow},
        {"user", "b", "user", &TSimScriptReader::CallUser},
        {"wait_event", "", "wait_event", &TSimScriptReader::CallWaitEvent},
        {"wait", "f", "wait", &TSimScriptReader::CallWait},
    };
    const auto* function = std::ranges::find(functions, name, &TFunction::name);
    return function == std::end(functions) ? nullptr : function;
}

const TSimScriptReader::TFunction* TSimScriptReader::FindPropertyFunction(const string& name)
{
    static const TFunction show = {"show", "", "showprop", &TSimScriptReader::CallShowProperty};
    static const TFunction hide = {"hide", "", "hideprop", &TSimScriptReader::CallHideProperty};
    return name == show.name ? &show : name == hide.name ? &hide : nullptr;
}

void TSimScriptReader::CallDoStep(TSSStorage&)
{
    state_.yields = true;
}

// The simulation stands still while the box is open, and the script goes on at once.
void TSimScriptReader::CallPause(TSSStorage&)
{
    struct TSuspension {
        explicit TSuspension(TScriptReaderBase& r) : reader(r) { reader.Suspend(true); }
        ~TSuspension() { reader.Suspend(false); }
        TScriptReaderBase& reader;
    } suspension(*this);
    MessageBox(GetSimulation()->GetHandle(), "Press OK to continue...", "Pause in SimScript",
               MB_OK | MB_ICONSTOP);
}

void TSimScriptReader::CallShow(TSSStorage& storage)
{
    GetSimulation()->ShowWindows(storage.Pop<bool>());
}

void TSimScriptReader::CallUser(TSSStorage& storage)
{
    GetSimulation()->EnableUserControl(storage.Pop<bool>());
}

void TSimScriptReader::CallWaitEvent(TSSStorage&)
{
    WaitEvent();
    state_.yields = true;
}

void TSimScriptReader::CallWait(TSSStorage& storage)
{
    WaitTimeOut(TruncInt(storage.Pop<double>()));
    state_.yields = true;
}

void TSimScriptReader::CallShowProperty(TSSStorage& storage)
{
    currentProperty_->ShowData(true);
    storage.Drop();
}

void TSimScriptReader::CallHideProperty(TSSStorage& storage)
{
    currentProperty_->ShowData(false);
    storage.Drop();
}
