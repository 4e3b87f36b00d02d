#include "plugins/kinematics/uniformmotion/uniformmotion_values.h"

#include "plugins/kinematics/uniformmotion/accelerated_motion.h"
#include "plugins/kinematics/uniformmotion/resources.h"
#include "plugins/shared/text/print_value.h"

TUniformmotionOutputValues::TUniformmotionOutputValues(TObjWindow* parent, const TAcceleratedMotion& motion)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), motion_(motion)
{
}

void TUniformmotionOutputValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {5, 15}, FORMAT_T, motion_.time);
    PrintValue(dc, {5, 30}, FORMAT_V, motion_.Velocity());
    PrintValue(dc, {95, 15}, FORMAT_X, motion_.Coordinate());
    PrintValue(dc, {95, 30}, FORMAT_S, motion_.Path());
}
