#include "plugins/waves/standingcord/standingcord_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/waves/standingcord/mode_graph.h"
#include "plugins/waves/standingcord/resources.h"
#include "plugins/waves/standingcord/string_scene.h"

static const TSimulationRegistrator normalModes(CreateSimulation<TNormStrModes>, ID_STANDINGCORD);

// The frequency follows its band while that moves; mass and tension count when theirs are let go.
TNormStrModes::TNormStrModes() : THostWindow(ID_STANDINGCORD, SizeOf(ID_STANDINGCORD), PluginModule())
{
    using S = TDrivenString;
    SetMode(1);
    AddBand(ID_MASS, FORMAT_MASS, S::firstMass, 10, 100, 1);
    AddBand(ID_TENSION, FORMAT_TENSION, S::firstTension, 1, 5, 0.1);
    TFloatingBand* const frequency =
        AddBand(ID_FREQUENCY, FORMAT_FREQUENCY, S::firstFrequency, S::minFrequency, S::maxFrequency, 0.1);
    Bind(frequency, ID_STANDINGCORD, evFrequency, &TFloatingBand::RfSetPosition);
    new TClearButton(this, ID_CLEAR, RectOf(ID_CLEAR));

    new TNSMSimulation(this);
    auto* const graph = new TNSMFreqGraf(this);
    Bind(graph, ID_MASS, evSet, &TNSMFreqGraf::RfSetMass);
    Bind(graph, ID_TENSION, evSet, &TNSMFreqGraf::RfSetTension);
    Bind(graph, ID_STANDINGCORD, evFrequency, &TNSMFreqGraf::RfSetFrequency);
    Bind(graph, ID_CLEAR, evDefault, &TNSMFreqGraf::RfClear);

    Bind(this, ID_HANDLE, evSet, &TNormStrModes::RfFrequencyDrag);
    Bind(this, ID_FREQUENCY, evSet | evChoice, &TNormStrModes::RfFrequencyBand);
}

TFloatingBand* TNormStrModes::AddBand(int id, int formatId, double value, double min, double max, double step)
{
    constexpr int boxWidth = 75;
    return new TFloatingBand(this, id, RectOf(id), formatId, boxWidth, value, min, max, step, 3);
}

void TNormStrModes::RfFrequencyBand(const TEvInfoBase* info)
{
    RaiseEvent(evFrequency, TEvInfo<double>(EvValue<double>(info)));
}

void TNormStrModes::RfFrequencyDrag(const TEvInfoBase* info)
{
    const double x = EvValue<TPoint>(info).x;
    RaiseEvent(evFrequency, TEvInfo<double>(x / TNSMFreqGraf::pixelsPerHertz));
}
