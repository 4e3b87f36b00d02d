#include "plugins/kinematics/rotate/rotate_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/rotate/circular_motion.h"
#include "plugins/kinematics/rotate/resources.h"
#include "plugins/shared/text/print_value.h"

TRotateSpeedValues::TRotateSpeedValues(TObjWindow* parent, const TCircularMotion& motion)
    : TOutputBox(parent, ID_SPEED_BOX, RectOf(ID_SPEED_BOX)), motion_(motion)
{
}

void TRotateSpeedValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {10, 15}, FORMAT_R, motion_.radius);
    PrintValue(dc, {10, 30}, FORMAT_V, motion_.Velocity().Length());
}

TRotateUniformmotionValues::TRotateUniformmotionValues(TObjWindow* parent, const TCircularMotion& motion)
    : TOutputBox(parent, ID_ACCELERATION_BOX, RectOf(ID_ACCELERATION_BOX)), motion_(motion)
{
}

void TRotateUniformmotionValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {5, 15}, FORMAT_AN, motion_.NormalAcceleration().Length());
    PrintValue(dc, {5, 30}, FORMAT_AT, motion_.TangentialValue());
}
