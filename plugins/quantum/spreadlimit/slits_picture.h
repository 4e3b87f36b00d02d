#pragma once

#include "plugins/quantum/spreadlimit/slit_diffraction.h"
#include "plugins/shared/quantum/particle_stream.h"
#include "plugins/shared/quantum/vertical_graph_context.h"

// The graph of intensity; with one slit it bears the uncertainty relation.
class TUnVertRectGraphContext : public TVertRectGraphContext
{
public:
    TUnVertRectGraphContext(TObj* parent, const TPoint& origin, const TSlitDiffraction& slits);
    void Show(TDC& dc) const override;

private:
    const TSlitDiffraction& slits_;
};

// The stream of particles, the slits, the screen and the calculated curve. It chooses the modes.
class TUnDrawWin : public TParticleStreamWindow
{
public:
    explicit TUnDrawWin(TObjWindow* parent);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override;

    void RfSlitCount(const TEvInfoBase* info); // int: 0 for one slit
    void RfWidth(const TEvInfoBase* info);     // double
    void RfRun(const TEvInfoBase*);
    void RfStop(const TEvInfoBase*);
    void RfReset(const TEvInfoBase*);

private:
    int Advance(std::vector<TPoint>& particles) const override;
    const THitTable& Hits() const override { return hits_; }
    void RebuildPattern();
    void StartAnew();

    void DrawSlits(TDC& dc) const;
    void DrawWidth(TDC& dc, int top, int bottom) const;
    void DrawSeparation(TDC& dc) const;
    void DrawAngleSides(TDC& dc) const;
    void DrawAngle(TDC& dc) const;
    void DrawMomentum(TDC& dc) const;
    void DrawFan(TDC& dc) const;
    TPoint FirstMinimum() const;
    int FanHalfHeight() const;
    TRect FanRect() const;

    TSlitDiffraction slits_;
    THitTable hits_;
    TMode slitMode_;            // as chosen; the picture follows with the next change of mode
    bool isRunStarted_ = false; // the screen holds the dots of a run that can go on
    TUnVertRectGraphContext* graph_;
    TGraphCurve* curve_;
};
