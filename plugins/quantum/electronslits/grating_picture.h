#pragma once

#include "plugins/quantum/electronslits/electron_diffraction.h"
#include "plugins/shared/quantum/particle_stream.h"
#include "plugins/shared/quantum/vertical_graph_context.h"

using TEDVertRectGraphContext = TVertRectGraphContext;

// The stream of electrons, the grating, the screen and the calculated curves.
class TElDifrDraw : public TParticleStreamWindow
{
public:
    explicit TElDifrDraw(TObjWindow* parent);
    void Show(TDC& dc) const override;
    void ChangeAppearance() override;

    const TElectronDiffraction& Diffraction() const { return diffraction_; }

    void RfPeriod(const TEvInfoBase* info); // double
    void RfSpeed(const TEvInfoBase* info);  // double
    void RfStop(const TEvInfoBase*);
    void RfReset(const TEvInfoBase*);

private:
    int Advance(std::vector<TPoint>& electrons) const override;
    const THitTable& Hits() const override { return hits_; }
    void RebuildPattern();
    void DrawGrating(TDC& dc) const;

    TElectronDiffraction diffraction_;
    THitTable hits_;
    const double motionFactor_;
    const double spawnFactor_;
    bool isResetWanted_ = false; // also when another button is pressed before the next step
    TEDVertRectGraphContext* graph_;
    TGraphCurve* envelope_;
    TGraphCurve* pattern_;
};
