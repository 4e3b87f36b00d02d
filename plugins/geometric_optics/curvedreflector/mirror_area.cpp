#include "plugins/geometric_optics/curvedreflector/mirror_area.h"

#include "plugins/geometric_optics/curvedreflector/resources.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int startDistance = 200;
constexpr int rayLength = 400;
constexpr int mirrorHalfHeight = 60;

//   1/F = 2/R
double PowerOf(double curvature)
{
    return 2 * curvature;
}

} // namespace

TSpmArea::TSpmArea(TObjWindow* parent, double curvature)
    : TImageBench(parent, ID_AREA, {PowerOf(curvature), startDistance})
{
    refPoint = {maxDistance, Height() / 2};
    parallel_ = AddLightRay(this, ID_RAY1);
    toPole_ = AddLightRay(this, ID_RAY2);
    reflected_ = AddLightRay(this, ID_RAY3, rayLength, 0.4);
    fromPole_ = AddLightRay(this, ID_RAY4, rayLength, 0.4);
    reflectedBack_ = AddGuideRay(this, ID_RAY5, rayLength);
    fromPoleBack_ = AddGuideRay(this, ID_RAY6, rayLength);
    mirror_ = new TOptMirror(this, ID_AREA, {}, curvature, mirrorHalfHeight);
    focus_ = AddFocusMark(this);
    object_ = AddObjectArrow(this, ID_OBJECT, objectHeight);
    image_ = AddImageArrow(this, ID_IMAGE);
    new TRectPNC(this, ID_OBJECT_CLICK, {-startDistance, -objectHeight},
                 {-maxDistance, -Height() / 2, 1 - minDistance, Height() / 2});
    UpdateScheme();
}

void TSpmArea::RfSetCurvature(const TEvInfoBase* info)
{
    mirror_->SetCurv(EvValue<double>(info));
    optics_.power = PowerOf(mirror_->curvature);
    Renew();
}

void TSpmArea::UpdateScheme()
{
    const TThinImager drawn{PowerOf(mirror_->curvature + guard), optics_.distance};
    const double imageY = -objectHeight * drawn.Magnification();

    // Both rays are reflected at x = 0: halfway between the pole and the surface at the object's height.
    mirror_->refPoint = OnAxis(RoundInt(-mirror_->GetCoordX(objectHeight) / 2));
    focus_->refPoint = OnAxis(RoundInt(-drawn.FocalLength()));
    object_->refPoint = OnAxis(TruncInt(-drawn.distance));
    image_->refPoint = OnAxis(TruncInt(-drawn.ImageDistance()));
    image_->SetVector({0, RoundInt(imageY)});
    AimRays(drawn, imageY);
}

void TSpmArea::AimRays(const TThinImager& drawn, double imageY)
{
    const TPoint objectTop(object_->refPoint.x, -objectHeight), onMirror(0, -objectHeight);
    const double imageX = -drawn.ImageDistance();
    const bool isVirtual = imageX >= 0;

    StretchRay(parallel_, objectTop, onMirror);
    StretchRay(toPole_, objectTop, {});
    fromPole_->GoThruThePoint(-drawn.distance, objectHeight);
    reflected_->refPoint = reflectedBack_->refPoint = onMirror;
    reflectedBack_->EnableWork(isVirtual);
    fromPoleBack_->EnableWork(isVirtual);

    if (drawn.IsImageAtInfinity()) {
        reflected_->GoThruThePoint(-drawn.FocalLength(), 0);
        for (TOptRay* ray : {reflectedBack_, fromPoleBack_})
            ray->SetVector(-reflected_->GetVector());
        return;
    }
    for (TOptRay* ray : {reflected_, reflectedBack_, fromPoleBack_})
        ray->GoThruThePoint(imageX, imageY);
    if (isVirtual)
        TurnRayBack(reflected_);
}
