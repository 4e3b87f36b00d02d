#include "plugins/geometric_optics/stargazer/telescope_area.h"

#include "plugin_frame/own_resources.h"
#include "plugins/geometric_optics/stargazer/resources.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int objectiveX = 80;
constexpr int beamHalfWidth = 60;
constexpr int objectiveHalfHeight = 80, eyepieceHalfHeight = 60;
constexpr double objectiveShape = 0.25, eyepieceShape = 0.09; // drawn curvature times focal length
constexpr int angleRadius = 55;                               // of the marks of both angles
constexpr int labelGap = 10;                                  // from a line to the middle of a letter

} // namespace

TLSArea::TLSArea(TObjWindow* parent, const TTelescope& start)
    : TSchemeArea(parent, ID_AREA, evValuesChanged), telescope_(start)
{
    refPoint = {0, Height() / 2};
    for (int i = 0; i < std::ssize(rays_); ++i)
        rays_[i] = AddLightRay(this, ID_RAY1 + i);
    objective_ = AddThinLens(this, ID_OBJECTIVE, objectiveHalfHeight);
    objective_->refPoint = OnAxis(objectiveX);
    eyepiece_ = AddThinLens(this, ID_EYEPIECE, eyepieceHalfHeight);
    focus_ = AddFocusMark(this);
    UpdateScheme();
}

void TLSArea::UpdateScheme()
{
    SetLensCurvature(objective_, objectiveShape / telescope_.objectiveFocus);
    SetLensCurvature(eyepiece_, eyepieceShape / telescope_.eyepieceFocus);
    eyepiece_->refPoint = OnAxis(TruncInt(objectiveX + telescope_.Length()));
    focus_->refPoint = OnAxis(TruncInt(objectiveX + telescope_.objectiveFocus));

    const double rise = objectiveX * std::tan(telescope_.inAngle); // from the window's edge to the objective
    for (int i = 0; i < beamRays; ++i) {
        const TPoint onObjective(objectiveX, (i - 1) * beamHalfWidth);
        const TPoint onEyepiece(eyepiece_->refPoint.x,
                                RoundInt(-telescope_.HeightAtEyepiece(-onObjective.y)));
        StretchRay(rays_[i], {0, RoundInt(onObjective.y + rise)}, onObjective);
        StretchRay(rays_[beamRays + i], onObjective, onEyepiece);
        SendRay(rays_[2 * beamRays + i], onEyepiece, telescope_.OutAngle());
    }
}

void TLSArea::Show(TDC& dc) const
{
    TSchemeArea::Show(dc);
    if (telescope_.inAngle == 0)
        return;
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(TColor::White));
    DrawInAngle(dc);
    DrawOutAngle(dc);
}

// The letter stands across the axis from the middle ray.
void TLSArea::DrawInAngle(TDC& dc) const
{
    const int x = objectiveX - angleRadius;
    DrawLine(dc, {x, 0}, {x, RoundInt(angleRadius * telescope_.inAngle)});
    PrintText(dc, {x, telescope_.inAngle > 0 ? -labelGap : labelGap}, TEXT_IN_ANGLE, TA_CENTER | TA_MIDDLE);
}

// Around the back focus of the eyepiece, and smaller where the window ends. The letter stands across the axis
// and beside the beam.
void TLSArea::DrawOutAngle(TDC& dc) const
{
    const int x = RoundInt(objectiveX + telescope_.Length() + telescope_.eyepieceFocus);
    const int radius = std::clamp(Width() - labelGap - x, labelGap, angleRadius);
    const double slope = std::tan(telescope_.OutAngle());
    const TRect circle(x - radius, -radius, x + radius + 1, radius + 1);
    const TPoint onAxis(x + 100, 0), onBeam(x + 100, -RoundInt(100 * slope));
    if (onBeam.y < 0)
        dc.Arc(circle, onAxis, onBeam);
    else if (onBeam.y > 0)
        dc.Arc(circle, onBeam, onAxis);

    const int side = slope > 0 ? 1 : -1; // of the letter; y points down
    const double beamEdge =
        -telescope_.HeightAtEyepiece(side * beamHalfWidth) - slope * (telescope_.eyepieceFocus + radius);
    const int reach = std::max(RoundInt(side * beamEdge), 0);
    PrintText(dc, {x + radius, side * (reach + labelGap)}, TEXT_OUT_ANGLE, TA_CENTER | TA_MIDDLE);
}

void TLSArea::RfSetObjective(const TEvInfoBase* info)
{
    telescope_.objectiveFocus = EvValue<double>(info);
    Renew();
}

void TLSArea::RfSetEyepiece(const TEvInfoBase* info)
{
    telescope_.eyepieceFocus = EvValue<double>(info);
    Renew();
}

void TLSArea::RfSetAngle(const TEvInfoBase* info)
{
    telescope_.inAngle = EvValue<double>(info);
    Renew();
}
