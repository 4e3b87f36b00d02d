#include "plugins/kinematics/rotate/rotate_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/rotate/circular_motion.h"
#include "plugins/kinematics/rotate/resources.h"

static void PrintValue(TDC& dc, const TPoint& at, int formatId, double value)
{
    TMetaTextEngine(FormatValue(TextOf(formatId), value)).Draw(dc, at);
}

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
