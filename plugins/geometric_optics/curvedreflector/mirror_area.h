#pragma once

#include "gliv_ext/gliv_opt/opt_mirror.h"
#include "plugins/shared/rays/image_bench.h"
#include "plugins/shared/rays/scheme_pieces.h"

// A spherical mirror that faces left, with an object, its image and the rays that construct it. The curvature
// 1/R, in 1/mm, is positive for a concave mirror.
class TSpmArea : public TImageBench
{
public:
    static constexpr int minDistance = 50, maxDistance = 250;

    TSpmArea(TObjWindow* parent, double curvature);
    void RfSetCurvature(const TEvInfoBase* info); // double

private:
    void UpdateScheme() override;
    void AimRays(const TThinImager& drawn, double imageY);

    TOptRay *parallel_, *toPole_;
    TOptRay *reflected_, *fromPole_;
    TOptRay *reflectedBack_, *fromPoleBack_; // behind the mirror, towards a virtual image
    TOptMirror* mirror_;
    TCrossDecoration* focus_;
    TOptObject *object_, *image_;
};
