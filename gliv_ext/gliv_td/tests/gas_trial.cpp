#include "gliv_ext/gliv_td/energy_chart.h"
#include "gliv_ext/gliv_td/ideal_gas.h"
#include "gliv_ext/gliv_td/pressure_arrow.h"
#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "gliv_ext/gliv_td/thermometer.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"

// A simulation with one of everything.
struct TGasTrial : THostWindow {
    TGasTrial() : THostWindow(100, {200, 160}, PluginModule())
    {
        auto* const window = new TBufWindow(this, 110, {5, 5, 130, 155}, {});
        auto* const vessel = new TRectGasContainer(window, 120, window->GetRect());
        new TIdealGas(vessel, 100, 32, 4);
        auto* const arrow = new TPressureArrow(vessel, 121, {60, 40});
        arrow->length = 30;
        arrow->SetUpdateMode(modeAll);
        new TQUABarChart(this, 130, {210, 20});
        new TThermometer(this, 140, {135, 5, 195, 155}, 141, 300, 100, 500, 50, 8);
    }
};

static const TSimulationRegistrator trial(CreateSimulation<TGasTrial>, 100);
