#include "plugins/kinematics/shooting/shooting_values.h"

#include "plugins/kinematics/shooting/resources.h"
#include "plugins/shared/text/print_value.h"

TSHOOTINGInitialValues::TSHOOTINGInitialValues(TObjWindow* parent, const TShot& shot)
    : TOutputBox(parent, ID_INITIAL_VALUES, RectOf(ID_INITIAL_VALUES)), shot_(shot), start_(shot.Start())
{
}

void TSHOOTINGInitialValues::DrawOutputText(TDC& dc) const
{
    PrintText(dc, {10, 13}, TEXT_X0);
    PrintValue(dc, {10, 26}, FORMAT_Y0, start_.place.y);
    PrintValue(dc, {10, 39}, FORMAT_V0X, start_.velocity.x);
    PrintValue(dc, {10, 52}, FORMAT_V0Y, start_.velocity.y);
}

void TSHOOTINGInitialValues::RfTakeStart(const TEvInfoBase*)
{
    start_ = shot_.Start();
    ShowAll();
}

TSHOOTINGCurrentValues::TSHOOTINGCurrentValues(TObjWindow* parent, const TFlightState& state)
    : TOutputBox(parent, ID_CURRENT_VALUES, RectOf(ID_CURRENT_VALUES)), state_(state)
{
}

void TSHOOTINGCurrentValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {10, 13}, FORMAT_X, state_.place.x);
    PrintValue(dc, {10, 26}, FORMAT_Y, state_.place.y);
    PrintValue(dc, {10, 39}, FORMAT_VX, state_.velocity.x);
    PrintValue(dc, {10, 52}, FORMAT_VY, state_.velocity.y);
    PrintValue(dc, {10, 65}, FORMAT_TIME, state_.time);
}

void TSHOOTINGCurrentValues::RfSetState(const TEvInfoBase* info)
{
    state_ = EvValue<TFlightState>(info);
    ShowAll();
}
