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

TPipeflowHost::TPipeflowHost() : THostWindow(ID_PIPEFLOW, SizeOf(ID_PIPEFLOW), PluginModule())
{
    auto* const panel = new TFloatingObj(this, ID_PANEL, RectOf(ID_PANEL));
    auto* const values = new TTubeValues(panel, pipe_);
    auto* const tubes = new TBufWindow(this, ID_TUBES, RectOf(ID_TUBES), {});
    new TExternalRelief(tubes);

    for (int i = 0; i < pipe_.sections; ++i) {
        pipe_.SetDiameter(i, FloatOf(FLOAT_DIAMETER_1 + i));
        auto* const band = new TFloatingBand(panel, ID_BAND_1 + i, RectOf(ID_BAND_1 + i), FORMAT_BAND_1 + i,
                                             100, pipe_.Diameter(i), pipe_.narrowest, pipe_.widest, 2, 5);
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
