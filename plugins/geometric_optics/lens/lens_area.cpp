#include "plugins/geometric_optics/lens/lens_area.h"

#include "plugins/geometric_optics/lens/resources.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr TThinImager start{.power = 0.02, .distance = 100};
constexpr double drawnIndex = 11; // a lens of real glass would look too thick
constexpr int lensHalfHeight = 80;

// Carries all that belongs to the bench. The mouse holds it by the lens.
class TLensRoot : public TRgn
{
public:
    using TRgn::TRgn;
    void Show(TDC&) const override {}
    bool Contains(const TPoint& p) const override { return lens->Contains(p); }
    TRect GetRoughRect() const override { return {}; }

    const TOptLens* lens = nullptr;
};

} // namespace

TLensArea::TLensArea(TObjWindow* parent) : TImageBench(parent, ID_AREA, start)
{
    const int axis = Height() / 2;
    auto* const root = new TLensRoot(this, ID_ROOT, {Width() / 2, axis});
    new TInRectDND(root, ID_BENCH_DRAG, {0, axis, Width() + 1, axis + 1});
    parallel_ = AddLightRay(root, ID_RAY1);
    central_ = AddLightRay(root, ID_RAY2, 700, 0.4);
    refracted_ = AddLightRay(root, ID_RAY3, 500, 0.4);
    refractedBack_ = AddGuideRay(root, ID_RAY4);
    centralBack_ = AddGuideRay(root, ID_RAY5);
    focus_ = AddFocusMark(root);
    root->lens = lens_ = AddThinLens(root, ID_LENS, lensHalfHeight);
    image_ = AddImageArrow(root, ID_IMAGE);
    object_ = AddObjectArrow(root, ID_OBJECT, objectHeight);
    new TRectPNC(root, ID_OBJECT_CLICK, {-TruncInt(start.distance), -objectHeight},
                 {-maxDistance, -axis, 1 - minDistance, axis});
    UpdateScheme();
}

void TLensArea::RfSetPower(const TEvInfoBase* info)
{
    optics_.power = EvValue<double>(info);
    Renew();
}

void TLensArea::UpdateScheme()
{
    const TThinImager drawn{optics_.power + guard, optics_.distance};
    const double imageY = -objectHeight * drawn.Magnification();

    //   1/F = (n − 1)(1/R₁ + 1/R₂)
    SetLensCurvature(lens_, optics_.power / (drawnIndex - 1));
    focus_->refPoint = OnAxis(RoundInt(-drawn.FocalLength()));
    object_->refPoint = OnAxis(TruncInt(-drawn.distance));
    image_->refPoint = OnAxis(TruncInt(drawn.ImageDistance()));
    image_->SetVector({0, TruncInt(imageY)});
    AimRays(drawn, imageY);
}

void TLensArea::AimRays(const TThinImager& drawn, double imageY)
{
    const TPoint objectTop(object_->refPoint.x, -objectHeight), onLens(0, -objectHeight);
    const double imageX = drawn.ImageDistance();
    const bool isVirtual = imageX < 0;

    StretchRay(parallel_, objectTop, onLens);
    central_->refPoint = centralBack_->refPoint = objectTop;
    central_->GoThruThePoint(0, 0);
    refracted_->refPoint = refractedBack_->refPoint = onLens;
    refractedBack_->EnableWork(isVirtual && drawn.power != 0);
    centralBack_->EnableWork(isVirtual && drawn.power > 0); // else the image lies on the ray itself

    if (drawn.IsImageAtInfinity()) {
        refracted_->GoThruThePoint(drawn.FocalLength(), 0);
        refractedBack_->SetVector(-refracted_->GetVector());
        centralBack_->SetVector(-refracted_->GetVector());
        return;
    }
    for (TOptRay* ray : {refracted_, refractedBack_, centralBack_})
        ray->GoThruThePoint(imageX, imageY);
    if (isVirtual)
        TurnRayBack(refracted_);
}
