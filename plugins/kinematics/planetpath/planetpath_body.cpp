#include "plugins/kinematics/planetpath/planetpath_body.h"

#include "gliv/core/drawing.h"
#include "plugins/kinematics/planetpath/planetpath_host.h"
#include "winlib/values/numbers.h"

namespace
{

// The sectors of a larger orbit would lie mostly outside the field. One long ellipse is let through as an
// example.
bool SuitsSectors(const TOrbit& orbit)
{
    const bool isExample = RoundInt(orbit.Distance()) == 15'400'000 && RoundInt(orbit.Speed()) == 7000;
    return orbit.MajorSemiAxis() <= 4e7 || isExample;
}

} // namespace

TPoint ToPixels(const TVector& place)
{
    return {RoundInt(place.x / metresPerPixel), RoundInt(-place.y / metresPerPixel)};
}

TPoint SpeedArrow(double speed)
{
    return {0, RoundInt(-speed / speedPerPixel)};
}

TPlanetpathBody::TPlanetpathBody(TObj* field, int id, TColor color, const TOrbit& orbit)
    : TSaveRestore(field, id, ToPixels(orbit.Start()), {-4, -4, 5, 5}), orbit_(orbit), color_(color)
{
}

bool TPlanetpathBody::CanFly() const
{
    const bool paintsSectors = GetHost()->GetRequestedMode() & (modeLaw2Stop | modeLaw2Run);
    return orbit_.IsPossible() && (!paintsSectors || SuitsSectors(orbit_));
}

void TPlanetpathBody::SetOrbit(const TOrbit& orbit)
{
    orbit_ = orbit;
    RaiseEvent(evBodyState);
}

void TPlanetpathBody::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    if (GetHost()->GetRequestedMode() & stoppedModes) {
        dc.SelectObject(TPen(TColor::LtRed, 3));
        DrawArrow(dc, -refPoint, {right, 0}, 9);
        dc.SelectObject(TPen(TColor::LtYellow, 2));
        DrawArrow(dc, {}, SpeedArrow(orbit_.Speed()), 10);
    }
    Save(dc);
    dc.SelectObject(TPen(TColor::LtBlue));
    dc.SelectObject(TBrush(color_));
    dc.Ellipse(*this);
    GetObjWindow()->AddUpdatedRect(dc, *this);
}

void TPlanetpathBody::DrawOrbit(TDC& dc) const
{
    if (!CanFly())
        return;
    const double b = orbit_.MinorSemiAxis();
    const double farEnd = 2 * orbit_.MajorSemiAxis() - orbit_.Distance();
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::White));
    dc.SelectObject(TBrush::Stock(NULL_BRUSH));
    dc.Ellipse({ToPixels({-orbit_.Distance(), b}), ToPixels({farEnd, -b}).OffsetBy(1, 1)});
}
