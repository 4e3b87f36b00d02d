#include "plugins/kinematics/boat/boat_values.h"

#include "plugins/kinematics/boat/crossing.h"
#include "plugins/kinematics/boat/resources.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/numbers.h"

TBoatValues::TBoatValues(TObjWindow* parent, const TCrossing& crossing)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), crossing_(crossing),
      speed_(crossing.Velocity().Length())
{
}

void TBoatValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {10, 16}, FORMAT_X, state_.place.x);
    PrintValue(dc, {10, 30}, FORMAT_Y, state_.place.y);
    PrintValue(dc, {10, 44}, FORMAT_SPEED, speed_);
    PrintValue(dc, {10, 58}, FORMAT_TIME, RoundInt(state_.steps * TCrossing::secondsPerStep));
}

void TBoatValues::RfSetState(const TEvInfoBase* info)
{
    state_ = EvValue<TBoatState>(info);
    ShowAll();
}

void TBoatValues::RfTakeStart(const TEvInfoBase*)
{
    state_.place = crossing_.Position();
    speed_ = crossing_.Velocity().Length();
    ShowAll();
}
