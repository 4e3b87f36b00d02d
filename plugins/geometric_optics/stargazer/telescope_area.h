#pragma once

#include "plugins/geometric_optics/stargazer/telescope.h"
#include "plugins/shared/rays/scheme_area.h"
#include "plugins/shared/rays/scheme_pieces.h"

inline constexpr TEvent evValuesChanged = 16;

// Three rays of a distant point on their way through the telescope. A pixel is a millimetre.
class TLSArea : public TSchemeArea
{
public:
    TLSArea(TObjWindow* parent, const TTelescope& start);
    void Show(TDC& dc) const override;
    const TTelescope& Telescope() const { return telescope_; }

    void RfSetObjective(const TEvInfoBase* info); // double
    void RfSetEyepiece(const TEvInfoBase* info);
    void RfSetAngle(const TEvInfoBase* info);

private:
    static constexpr int beamRays = 3;

    void UpdateScheme() override;
    void DrawInAngle(TDC& dc) const;
    void DrawOutAngle(TDC& dc) const;

    TTelescope telescope_;
    TOptRay* rays_[3 * beamRays];
    TOptLens *objective_, *eyepiece_;
    TCrossDecoration* focus_;
};
