#include "plugins/kinematics/boat/boat_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/kinematics/boat/boat_area.h"
#include "plugins/kinematics/boat/boat_object.h"
#include "plugins/kinematics/boat/boat_values.h"
#include "plugins/kinematics/boat/resources.h"
#include "winlib/values/angles.h"

static const TSimulationRegistrator boat(CreateSimulation<TBoatHost>, ID_SIMULATION);

// What the band shows is what counts: the value goes to its nearest mark.
static void SetToNearestMark(TFloatingBand& band, double value)
{
    const THRuler& marks = band.GetRuler();
    band.SetPosition(marks.ValueFromPos(marks.range.Clamp(marks.PosFromValue(value))), evSet);
}

TBoatHost::TBoatHost()
    : THostWindow(ID_SIMULATION, SizeOf(ID_SIMULATION), PluginModule()), field_(new TBoatArea(this))
{
    *new TRunButton(this, ID_RUN, RectOf(ID_RUN)) >> (modeInit | modePause);
    *new TStopButton(this, ID_STOP, RectOf(ID_RUN)) >> modeRun;
    (new TInitButton(this, ID_INIT, RectOf(ID_INIT)))->SetGrayMode(modeInit);
    (new TClearButton(this, ID_CLEAR, RectOf(ID_CLEAR)))->SetGrayMode(modeRun | modePause);

    const TCrossing& crossing = field_->Crossing();
    boatSpeed_ = AddBand(ID_BOAT_SPEED, FORMAT_BOAT_SPEED, crossing.boatSpeed, 2, 5, 0.1);
    current_ = AddBand(ID_CURRENT, FORMAT_CURRENT, crossing.currentSpeed, 0, 5, 0.1);
    heading_ = AddBand(ID_HEADING, FORMAT_HEADING, crossing.heading, -70, 70, 1);
    start_ = AddBand(ID_START, FORMAT_START, crossing.startX, -farthestStart, farthestStart, 1);
    auto* const values = new TBoatValues(this, crossing);

    Bind(field_, ID_RUN, evDefault, &TBoatArea::RfRun);
    Bind(field_, ID_STOP, evDefault, &TBoatArea::RfStop);
    Bind(field_, ID_INIT, evDefault, &TBoatArea::RfInit);
    Bind(field_, ID_CLEAR, evDefault, &TBoatArea::RfClear);
    Bind(field_, ID_BOAT_SPEED, evDefault, &TBoatArea::RfSetBoatSpeed);
    Bind(field_, ID_CURRENT, evDefault, &TBoatArea::RfSetRiverSpeed);
    Bind(field_, ID_HEADING, evDefault, &TBoatArea::RfSetAngle);
    Bind(field_, ID_START, evDefault, &TBoatArea::RfSetStartX);

    Bind(values, ID_FIELD, evBoatState, &TBoatValues::RfSetState);
    for (const int id : {ID_BOAT_SPEED, ID_CURRENT, ID_HEADING, ID_START})
        Bind(values, id, evSet, &TBoatValues::RfTakeStart);

    Bind(this, ID_BOAT_HANDLE, evDefault, &TBoatHost::RfBoatHandle);
    Bind(this, ID_CURRENT_HANDLE, evDefault, &TBoatHost::RfRiverHandle);
    Bind(this, ID_START_CLICK, evDefault, &TBoatHost::RfStartClick);

    SetMode(modeInit);
}

TFloatingBand* TBoatHost::AddBand(int id, int formatId, double value, double min, double max, double step)
{
    constexpr int boxWidth = 70;
    auto* const band = new TFloatingBand(this, id, RectOf(id), formatId, boxWidth, value, min, max, step, 3);
    band->SetGrayMode(modeRun | modePause);
    return band;
}

// A handle that is let go stands at the arrow's tip, whose pixel tells the heading less exactly than the
// band.
void TBoatHost::RfBoatHandle(const TEvInfoBase* info)
{
    const TPoint tip = EvValue<TPoint>(info);
    if (tip == field_->Boat().BoatVector())
        return;
    SetToNearestMark(*boatSpeed_, std::hypot(tip.x, tip.y) / arrowScale);
    SetToNearestMark(*heading_, std::atan2(tip.x, -tip.y) / degree);
}

void TBoatHost::RfRiverHandle(const TEvInfoBase* info)
{
    SetToNearestMark(*current_, EvValue<TPoint>(info).x / arrowScale);
}

void TBoatHost::RfStartClick(const TEvInfoBase* info)
{
    SetToNearestMark(*start_, EvValue<TPoint>(info).x);
}
