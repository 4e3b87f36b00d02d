#pragma once

#include "gliv/core/graph_context.h"
#include "plugins/quantum/barrier/tunnelling.h"

class TGraphCurve;

// Grid, axes and the arrow of the incident particle. Arguments are in 10⁻¹² cm, values in MeV.
TRectGraphContext* AddBarrierGraph(TObjWindow* window);

// The profile of the potential, and the level of the particle's energy.
class TPotGraph : public TRgnDecoration, public TGraphElement
{
public:
    TPotGraph(TGraphContextBase* graph, const TTunnelling& tunnelling);
    void Show(TDC& dc) const override;

private:
    const TTunnelling& tunnelling_;
};

// The letters of the level, the barrier and the incident amplitude, which are read over all lines.
class TBarrierLabels : public TRgnDecoration, public TGraphElement
{
public:
    TBarrierLabels(TGraphContextBase* graph, const TTunnelling& tunnelling);
    void Show(TDC& dc) const override;

private:
    const TTunnelling& tunnelling_;
};

// Keeps the model and the curve of Re ψ. After each change it raises evSet and redraws the window.
class TBarrierDemon : public TEmptyObj
{
public:
    explicit TBarrierDemon(TGraphContextBase* graph); // adds profile, curve and labels to the graph

    const TTunnelling& Tunnelling() const { return tunnelling_; }

    void RfSetWidth(const TEvInfoBase* info); // double
    void RfSetEnergy(const TEvInfoBase* info);
    void RfSetHeight(const TEvInfoBase* info);

private:
    void Recalculate();
    void Update();

    TTunnelling tunnelling_;
    TGraphCurve* curve_;
};
