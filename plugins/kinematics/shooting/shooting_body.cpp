#include "plugins/kinematics/shooting/shooting_body.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/shooting/resources.h"
#include "plugins/kinematics/shooting/shot.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

namespace
{

constexpr int headSize = 9;

// All that the body and its arrows can cover. The longest one points down, at the end of the highest fall.
TRect Reach()
{
    const int thrown = RoundInt(arrowScale * TShot::maxSpeed);
    const TShot highest{TShot::maxSpeed, 90, TShot::maxHeight};
    return {-2, -thrown, thrown + 1, RoundInt(arrowScale * highest.Landing().velocity.Length()) + 1};
}

} // namespace

TSHOOTINGBody::TSHOOTINGBody(TObj* field) : TSaveRestore(field, ID_BODY, {}, Reach()) {}

void TSHOOTINGBody::Aim(const TPoint& place, const TVector& velocity, TColor color)
{
    Fly(place, velocity);
    moving_ = false;
    color_ = color;
}

void TSHOOTINGBody::Fly(const TPoint& place, const TVector& velocity)
{
    refPoint = place;
    arrow_ = ScreenOffset(arrowScale * velocity);
    moving_ = true;
}

// An image that the stroboscope leaves must not lie on the window's frame.
void TSHOOTINGBody::Show(TDC& dc) const
{
    Save(dc);
    dc.SaveDC();
    dc.IntersectClipRect(GetObjWindow()->GetRect().InflatedBy(-2, -2).OffsetBy(-refPoint));
    Draw(dc);
    dc.RestoreDC();
    GetObjWindow()->AddUpdatedRect(dc, *this);
}

void TSHOOTINGBody::Draw(TDC& dc) const
{
    dc.SelectObject(TPen(color_));
    dc.SelectObject(TBrush(color_));
    dc.Ellipse(disc);
    if (moving_)
        DrawComponents(dc);
    else if (std::abs(arrow_.y) > 3)
        DrawAngle(dc);
    dc.SelectObject(TPen(TColour::blue));
    DrawArrow(dc, {}, arrow_, headSize);
}

void TSHOOTINGBody::DrawComponents(TDC& dc) const
{
    dc.SelectObject(TPen(TColour::bkGray));
    DrawArrow(dc, {}, {0, arrow_.y}, headSize);
    DrawArrow(dc, {}, {arrow_.x, 0}, headSize);
}

void TSHOOTINGBody::DrawAngle(TDC& dc) const
{
    constexpr TPoint horizontal{10, 0};
    dc.SelectObject(TPen(TColour::frGray, 1, PS_DASH));
    DrawLine(dc, {}, horizontal);
    dc.SelectObject(TPen(TColour::frGray));
    dc.Arc({-7, -7, 8, 8}, horizontal, arrow_);
    PrintText(dc, {12, -3}, TEXT_ANGLE);
}
