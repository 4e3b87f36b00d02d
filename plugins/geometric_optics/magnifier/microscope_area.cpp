#include "plugins/geometric_optics/magnifier/microscope_area.h"

#include "plugins/geometric_optics/magnifier/resources.h"
#include "winlib/values/numbers.h"

#include <numbers>

namespace
{

constexpr int objectHeight = 8;
constexpr int aperture = 60, lensHalfHeight = 65;
constexpr double lensShape = 0.1; // drawn curvature times focal length

void PlaceLens(TOptLens* lens, TCrossDecoration* const (&foci)[2], double x, double focalLength)
{
    lens->refPoint = OnAxis(RoundInt(x));
    SetLensCurvature(lens, lensShape / focalLength);
    foci[0]->refPoint = OnAxis(TruncInt(x - focalLength));
    foci[1]->refPoint = OnAxis(TruncInt(x + focalLength));
}

void PlaceImage(TOptObject* image, double x, double magnification)
{
    image->refPoint = OnAxis(RoundInt(x));
    image->SetVector({0, RoundInt(objectHeight * magnification)});
}

} // namespace

TMCRArea::TMCRArea(TObjWindow* parent, const TMicroscope& start)
    : TSchemeArea(parent, ID_AREA, evValuesChanged), microscope_(start)
{
    refPoint = {50, 90};
    int id = ID_RAY1;
    for (TOptRay*& ray : falling_)
        ray = AddLightRay(this, id++);
    for (TOptRay*& ray : inTube_)
        ray = AddLightRay(this, id++);
    for (TOptRay*& ray : leaving_)
        ray = AddLightRay(this, id++, 300, 0.25);
    for (TOptRay*& ray : continued_)
        ray = AddGuideRay(this, id++);
    objective_ = AddThinLens(this, ID_OBJECTIVE, lensHalfHeight);
    eyepiece_ = AddThinLens(this, ID_EYEPIECE, lensHalfHeight);
    for (int i = 0; i < 2; ++i) {
        objectiveFoci_[i] = AddFocusMark(this);
        eyepieceFoci_[i] = AddFocusMark(this);
    }
    new TOptObject(this, ID_OBJECT, {}, {0, -objectHeight}, TColor::LtRed, TColor::LtRed, 3, 2, 60);
    objectiveImage_ = AddImageArrow(this, ID_OBJECTIVE_IMAGE);
    eyepieceImage_ = AddImageArrow(this, ID_EYEPIECE_IMAGE);
    UpdateScheme();
}

// A column passes through the object.
TSchemeGrid TMCRArea::Grid() const
{
    TSchemeGrid grid(GetRect(), 0);
    grid.firstColumn = -(refPoint.x / grid.cell * grid.cell);
    return grid;
}

void TMCRArea::UpdateScheme()
{
    const TMicroscope& m = microscope_;
    PlaceLens(objective_, objectiveFoci_, m.ObjectiveX(), m.objectiveFocus);
    PlaceLens(eyepiece_, eyepieceFoci_, m.EyepieceX(), m.eyepieceFocus);
    PlaceImage(objectiveImage_, m.EyepieceX() - m.ToEyepiece(), m.ObjectiveMagnification());
    PlaceImage(eyepieceImage_, m.EyepieceX() - m.bestVision, m.Magnification());
    BuildRays();
}

// In the tube they cross at the tip of the first image; behind it they seem to come from the tip of the
// second.
void TMCRArea::BuildRays()
{
    const double crossingY = objectHeight * microscope_.ObjectiveMagnification();
    const TPoint finalTip = eyepieceImage_->refPoint + eyepieceImage_->GetVector();
    for (int i = 0; i < beamRays; ++i) {
        const TPoint onObjective(objective_->refPoint.x, (i - 1) * aperture);
        const double slope = (crossingY - onObjective.y) / microscope_.FromObjective();
        const TPoint onEyepiece(eyepiece_->refPoint.x, RoundInt(onObjective.y + slope * microscope_.tube));
        StretchRay(falling_[i], {0, -objectHeight}, onObjective);
        StretchRay(inTube_[i], onObjective, onEyepiece);
        StretchRay(continued_[i], onEyepiece, finalTip);
        SendRay(leaving_[i], onEyepiece, continued_[i]->GetAngle() + std::numbers::pi);
    }
}

void TMCRArea::RfSetObjective(const TEvInfoBase* info)
{
    microscope_.objectiveFocus = EvValue<double>(info);
    Renew();
}

void TMCRArea::RfSetEyepiece(const TEvInfoBase* info)
{
    microscope_.eyepieceFocus = EvValue<double>(info);
    Renew();
}
