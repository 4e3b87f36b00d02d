#include "plugins/geometric_optics/eye/eye_area.h"

#include "gliv/core/films.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/geometric_optics/eye/resources.h"
#include "winlib/values/numbers.h"

namespace
{

// Pixels for a centimetre
constexpr int outsideScale = 2;
constexpr int insideScale = 51;

constexpr int eyeLensX = 47, pupilRadius = 35;
constexpr int glassesHalfHeight = 80;
constexpr int beyondLeftEdge = -250;

// How the lenses are drawn. That of the eye bulges with the square of its power, to make the change visible.
constexpr double glassesCurvaturePerDioptre = 0.0005;
constexpr double usualEyePower = 56.667, usualEyeCurvature = 0.0125;

} // namespace

TEyeArea::TEyeArea(TObjWindow* parent) : TSchemeArea(parent, ID_AREA, evFocusChanged)
{
    refPoint = {210, Height() / 2};
    new TTransparentObj(this, ID_EYEBALL, RectOf(ID_EYEBALL), modeNothing);
    int id = ID_RAY1;
    for (TOptRay*& ray : falling_)
        ray = AddLightRay(this, id++);
    for (TOptRay*& ray : behindGlasses_) {
        ray = AddLightRay(this, id++);
        ray->showPointer = false;
        *ray >> modeGlasses;
    }
    for (TOptRay*& ray : inEye_)
        ray = AddLightRay(this, id++);
    glassesLens_ = AddThinLens(this, ID_GLASSES_LENS, glassesHalfHeight);
    *glassesLens_ >> modeGlasses;
    eyeLens_ = AddThinLens(this, ID_EYE_LENS, pupilRadius);
    eyeLens_->refPoint = OnAxis(eyeLensX);
    sourceMark_ = new TAsteriskDecoration(this, {}, TColor::LtCyan);
    imageMark_ = new TAsteriskDecoration(this, {}, TColor::LtCyan);
    UpdateScheme();
    sourceDrag_ = new TRectPNC(
        this, ID_SOURCE_CLICK, sourceMark_->refPoint,
        {-outsideScale * maxDistance, -Height() / 2, 1 - outsideScale * minDistance, Height() / 2});
}

void TEyeArea::UpdateScheme()
{
    const double strain = sight_.EyePower() / usualEyePower;
    SetLensCurvature(glassesLens_, sight_.glassesPower * glassesCurvaturePerDioptre);
    SetLensCurvature(eyeLens_, usualEyeCurvature * strain * strain);
    sourceMark_->refPoint = OnAxis(RoundInt(-outsideScale * sight_.Distance()));
    imageMark_->refPoint = OnAxis(RoundInt(eyeLensX + insideScale * sight_.ImageDistance()));
    BuildRays();
}

void TEyeArea::BuildRays()
{
    for (const int i : {0, 1}) {
        const int side = i == 0 ? -1 : 1;
        const TPoint onGlasses(0, side * HeightAtGlasses()), onEyeLens(eyeLensX, side * pupilRadius);
        if (!sight_.hasGlasses)
            StretchRay(falling_[i], sourceMark_->refPoint, onEyeLens);
        else if (sight_.isAtInfinity)
            StretchRay(falling_[i], {beyondLeftEdge, onGlasses.y}, onGlasses);
        else
            StretchRay(falling_[i], sourceMark_->refPoint, onGlasses);
        StretchRay(behindGlasses_[i], onGlasses, onEyeLens);
        StretchRay(inEye_[i], onEyeLens, imageMark_->refPoint);
    }
}

// Behind the glasses a ray runs to the rim of the pupil, along the line through the image that they make.
// That lies before them, in the outer scale, or behind them, in the inner one.
int TEyeArea::HeightAtGlasses() const
{
    const double divergence = sight_.Divergence();
    const double pixelsPerMetre = 100 * (divergence > 0 ? outsideScale : insideScale);
    return RoundInt(pupilRadius / (1 + eyeLensX * divergence / pixelsPerMetre));
}

// In whole centimetres, as the band shows them.
void TEyeArea::RfSetSourcePoint(const TEvInfoBase* info)
{
    sight_.nearDistance = -EvValue<TPoint>(info).x / outsideScale;
    Renew();
    RaiseEvent(evSourceMoved, TEvInfo<double>(sight_.nearDistance));
}

void TEyeArea::RfSetSourcePos(const TEvInfoBase* info)
{
    sight_.nearDistance = EvValue<double>(info);
    Renew();
}

void TEyeArea::RfSetInfinity(const TEvInfoBase* info)
{
    sight_.isAtInfinity = EvValue<bool>(info);
    const bool isMovable = !sight_.isAtInfinity;
    sourceDrag_->EnableWork(isMovable);
    RaiseEvent(evSourceMovable, TEvInfo<bool>(isMovable));
    Renew();
}

void TEyeArea::RfSetGlasses(const TEvInfoBase* info)
{
    sight_.hasGlasses = EvValue<bool>(info);
    GetHost()->SetMode(sight_.hasGlasses ? modeGlasses : modeNoGlasses);
    Renew();
}

void TEyeArea::RfSetGlassesPower(const TEvInfoBase* info)
{
    sight_.glassesPower = EvValue<double>(info);
    Renew();
}

void TEyeArea::RfSetEyeType(const TEvInfoBase* info)
{
    sight_.eyeType = static_cast<TSight::TEyeType>(std::clamp<int>(EvValue<int>(info), 0, TSight::hyperopic));
    Renew();
}

void TEyeArea::RfSetAccomodType(const TEvInfoBase* info)
{
    sight_.accommodation =
        static_cast<TSight::TAccommodation>(std::clamp<int>(EvValue<int>(info), 0, TSight::automatic));
    Renew();
}
