#include "plugins/quantum/barrier/barrier_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/output_box.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/registration.h"
#include "plugins/quantum/barrier/barrier_graph.h"
#include "plugins/quantum/barrier/resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/shared/text/scientific_box.h"

static const TSimulationRegistrator barrier(CreateSimulation<TBarrierHostWindow>, ID_BARRIER);

namespace
{

class TBarrierOutput : public TOutputBox
{
public:
    TBarrierOutput(TObjWindow* parent, const TTunnelling& tunnelling)
        : TOutputBox(parent, ID_OUTPUT, RectOf(PLACE_OUTPUT)), tunnelling_(tunnelling)
    {
    }
    void DrawOutputText(TDC& dc) const override
    {
        constexpr TPoint start{55, 20};
        const double transmission = tunnelling_.Transmission();
        if (transmission >= 0.1)
            return PrintValue(dc, start, FORMAT_T, transmission);
        // Rounded first, or the mantissa could be printed as 10.00.
        const TScientificForm form(TypedNumber(Format("%.2e", transmission)));
        PrintValue(dc, start, FORMAT_SMALL_T, form.mantissa, form.exponent);
    }

private:
    const TTunnelling& tunnelling_;
};

} // namespace

TBarrierHostWindow::TBarrierHostWindow() : THostWindow(ID_BARRIER, SizeOf(ID_BARRIER), PluginModule())
{
    auto* const window = new TBufWindow(this, ID_GRAPH, RectOf(ID_GRAPH), {});
    auto* const demon = new TBarrierDemon(AddBarrierGraph(window));
    new TReliefDecoration(window, rsField, false); // last: in a resonance the curve runs out of the window

    const TTunnelling& tunnelling = demon->Tunnelling();
    auto* const output = new TBarrierOutput(this, tunnelling);
    AddBand(ID_WIDTH, FORMAT_WIDTH, tunnelling.width, 0.5, 5, 0.1);
    AddBand(ID_ENERGY, FORMAT_ENERGY, tunnelling.energy, 1, 20, 1);
    AddBand(ID_HEIGHT, FORMAT_HEIGHT, tunnelling.height, -10, 20, 1);

    Bind(demon, ID_WIDTH, evSet | evChoice, &TBarrierDemon::RfSetWidth);
    Bind(demon, ID_ENERGY, evSet | evChoice, &TBarrierDemon::RfSetEnergy);
    Bind(demon, ID_HEIGHT, evSet | evChoice, &TBarrierDemon::RfSetHeight);
    Bind(output, ID_DEMON, evSet, &TOutputBox::RfUpdate);
}

void TBarrierHostWindow::AddBand(int id, int formatId, double value, double min, double max, double step)
{
    new TFloatingBand(this, id, RectOf(id), formatId, 90, value, min, max, step, 4);
}
