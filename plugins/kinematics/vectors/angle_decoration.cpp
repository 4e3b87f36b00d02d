#include "plugins/kinematics/vectors/angle_decoration.h"

#include "gliv/core/geometry.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/vectors/resources.h"
#include "plugins/shared/drawing/circles.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"

TAngleDecoration::TAngleDecoration(TArrowDecorationBase* arrow) : TRgnDecoration(arrow, {}), arrow_(*arrow) {}

void TAngleDecoration::Show(TDC& dc) const
{
    constexpr int arcRadius = 15;
    constexpr int letterRadius = 20;
    const TPoint vector = arrow_.GetVector();
    if (vector == TPoint())
        return;
    const double angle = Angle(vector, 0);
    if (angle != 0) { // an arc between equal rays would be a whole circle
        const TPenSaver pen(dc);
        dc.SelectObject(TPen(TColour::frGray));
        dc.Arc(SquareAround({}, arcRadius), {arcRadius, 0}, vector);
    }
    PrintText(dc, PointFrom(letterRadius, angle / 2), TEXT_ANGLE, TA_CENTER | TA_MIDDLE);
}
