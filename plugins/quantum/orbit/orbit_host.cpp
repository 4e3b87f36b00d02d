#include "plugins/quantum/orbit/orbit_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv/core/decorations.h"
#include "gliv/core/films.h"
#include "gliv/core/graph_context.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/quantum/orbit/orbit_demons.h"
#include "plugins/quantum/orbit/resources.h"
#include "plugins/shared/drawing/circles.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

static const TSimulationRegistrator orbit(CreateSimulation<TOrbitHostWindow>, ID_ORBIT);

namespace
{

constexpr int firstState = 3;

// The proton, and the circle of the orbit
class TOrbitBufWin : public TBufWindow
{
public:
    TOrbitBufWin(TObjWindow* parent, int radius)
        : TBufWindow(parent, ID_PICTURE, RectOf(ID_PICTURE), {}), radius_(radius)
    {
        new TExternalRelief(this);
        new TTransparentObj(this, ID_PROTON, RectOf(ID_PROTON), modeNothing, 1);
    }
    void Show(TDC& dc) const override
    {
        TBufWindow::Show(dc);
        const TPenSaver pen(dc);
        dc.SelectObject(TPen(TColour::frg));
        DrawCircle(dc, SquareAroundPixel(PointOf(PLACE_CENTRE), radius_));
    }
    void RfSetRadius(const TEvInfoBase* info) { radius_ = EvValue<int>(info); }

private:
    int radius_;
};

} // namespace

TOrbitHostWindow::TOrbitHostWindow() : THostWindow(ID_ORBIT, SizeOf(ID_ORBIT), PluginModule())
{
    const TOrbitWave first = TOrbitWave::OfState(firstState);
    auto* const picture = new TOrbitBufWin(this, RoundInt(TOrbitDemon::PixelRadius(first)));
    auto* const wave = new TOrbitDemon(new TPolarGraphContext(picture, PointOf(PLACE_CENTRE), 1), first);
    auto* const physics = new TOrbitPhysicsDemon(this, firstState);

    auto* const states =
        new TRadioBtnSet(this, ID_STATE, RectOf(ID_STATE), 3, firstState - physics->lowestState, 3);
    *states >> (modeState | modeTransition);
    states->SetGrayMode(modeTransition);
    auto* const radius =
        new TFloatingBand(this, ID_RADIUS, RectOf(ID_RADIUS), FORMAT_RADIUS, 60, first.radius, 3, 17, 0.2, 5);
    *radius >> modeRadius;
    (new TRadioBtnSet(this, ID_MODE, RectOf(ID_MODE), 2, 1))->SetGrayMode(modeTransition);

    Bind(physics, ID_MODE, evSet, &TOrbitPhysicsDemon::RfSetMode);
    Bind(physics, ID_RADIUS, evSet | evChoice, &TOrbitPhysicsDemon::RfSetRadius);
    Bind(physics, ID_STATE, evSet, &TOrbitPhysicsDemon::RfSetState);
    Bind(radius, ID_PHYSICS, evRadius, &TFloatingBand::RfSetPosition);
    Bind(wave, ID_PHYSICS, evOrbitData, &TOrbitDemon::RfSetOrbit);
    Bind(picture, ID_WAVE, evSet, &TOrbitBufWin::RfSetRadius);

    SetMode(modeState);
}
