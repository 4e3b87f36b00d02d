#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/geometric_optics/curvedreflector/mirror_area.h"
#include "plugins/geometric_optics/curvedreflector/resources.h"

namespace
{

constexpr double strongest = 0.005; // curvature, in 1/mm

// The three simulations differ only in the curvatures that can be chosen.
class TSpmHostBase : public THostWindow
{
protected:
    TSpmHostBase(int id, double curvature, double least, double greatest)
        : THostWindow(id, SizeOf(id), PluginModule())
    {
        auto* const area = new TSpmArea(this, curvature);
        AddBenchControls(area, {.objectClickId = ID_OBJECT_CLICK,
                                .valuesId = ID_VALUES,
                                .firstValueText = FORMAT_IMAGE,
                                .shape = {ID_CURVATURE, FORMAT_CURVATURE, curvature, least, greatest},
                                .shapeDashes = &TScale::block5,
                                .distance = {ID_DISTANCE, FORMAT_DISTANCE, area->Optics().distance,
                                             TSpmArea::minDistance, TSpmArea::maxDistance}});
        Bind(area, ID_CURVATURE, evDefault, &TSpmArea::RfSetCurvature);
    }
};

struct TSpmHost : TSpmHostBase {
    TSpmHost() : TSpmHostBase(ID_SPHERICAL, strongest, -strongest, strongest) {}
};

struct TSpmHostConvex : TSpmHostBase {
    TSpmHostConvex() : TSpmHostBase(ID_CONVEX, -strongest, -strongest, 0) {}
};

struct TSpmHostConcave : TSpmHostBase {
    TSpmHostConcave() : TSpmHostBase(ID_CONCAVE, strongest, 0, strongest) {}
};

const TSimulationRegistrator spherical(CreateSimulation<TSpmHost>, ID_SPHERICAL);
const TSimulationRegistrator convex(CreateSimulation<TSpmHostConvex>, ID_CONVEX);
const TSimulationRegistrator concave(CreateSimulation<TSpmHostConcave>, ID_CONCAVE);

} // namespace
