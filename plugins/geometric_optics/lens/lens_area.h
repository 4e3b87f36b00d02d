#pragma once

#include "plugins/shared/rays/image_bench.h"
#include "plugins/shared/rays/scheme_pieces.h"

// A thin lens with an object, its image and the rays that construct it. All of it is dragged by the lens.
class TLensArea : public TImageBench
{
public:
    static constexpr int minDistance = 20, maxDistance = 300;

    explicit TLensArea(TObjWindow* parent);
    void RfSetPower(const TEvInfoBase* info); // double, in 1/mm

private:
    TSchemeGrid Grid() const override { return {GetRect(), Height() / 2}; }
    void UpdateScheme() override;
    void AimRays(const TThinImager& drawn, double imageY);

    TOptRay *parallel_, *central_, *refracted_;
    TOptRay *refractedBack_, *centralBack_; // towards a virtual image
    TCrossDecoration* focus_;
    TOptLens* lens_;
    TOptObject *image_, *object_;
};
