#include "plugins/dynamics/pipeflow/pipeflow_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/floating_object.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/dynamics/pipeflow/flow_marks.h"
#include "plugins/dynamics/pipeflow/resources.h"
#include "plugins/dynamics/pipeflow/tube.h"
#include "plugins/dynamics/pipeflow/tube_values.h"

static const TSimulationRegistrator pipeflow(CreateSimulation<TPipeflowHost>, ID_PIPEFLOW);

namespace
{

// The diameter of a section, in even millimetres
class TMyBand : public TFloatingBand
{
public:
    TMyBand(TObjWindow* parent, int section, int diameter)
        : TFloatingBand(parent, ID_BAND_1 + section, RectOf(ID_BAND_1 + section), FORMAT_BAND_1 + section,
                        100, diameter, TPipe::narrowest, TPipe::widest, 2, 5)
    {
    }
};

} // namespace

TPipeflowHost::TPipeflowHost() : THostWindow(ID_PIPEFLOW, SizeOf(ID_PIPEFLOW), PluginModule())
{
    auto* const panel = new TFloatingObj(this, ID_PANEL, RectOf(ID_PANEL));
    auto* const values = new TTubeValues(panel, pipe_);
    auto* const tubes = new TBufWindow(this, ID_TUBES, RectOf(ID_TUBES), {});
    new TExternalRelief(tubes);

    for (int i = 0; i < pipe_.sections; ++i) {
        pipe_.SetDiameter(i, FloatOf(FLOAT_DIAMETER_1 + i));
        auto* const band = new TMyBand(panel, i, pipe_.Diameter(i));
        auto* const tube = new TTube(tubes, pipe_, i, *band);
        Bind(tube, ID_BAND_1 + i, evSet | evChoice, &TTube::RfBand);
        Bind(tube, ID_HANDLE_1 + i, evSet | evChoice, &TTube::RfHandle);
        Bind(tubes, ID_TUBE_1 + i, evSet, &TObj::RfShowAll);
        Bind(values, ID_TUBE_1 + i, evSet, &TTubeValues::RfUpdate);
    }
    for (int i = 0; i < pipe_.sections - 1; ++i)
        new TTransistor(tubes, pipe_, i);
    new TFlowMarks(tubes, pipe_);
}
