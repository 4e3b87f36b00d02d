#pragma once

#include "plugins/molecular/nonideal/real_gas.h"
#include "plugins/shared/molecular/isotherm_graph.h"
#include "plugins/shared/molecular/piston_vessel.h"

// The parts of a compression, with the scales of the real gas.

using TRG_GasWindow = TJacketWindow;

class TRG_Container : public TPistonVessel
{
public:
    TRG_Container(TRG_GasWindow* window, TRealGas& realGas) : TPistonVessel(window, realGas, 1) {}
    int LiquidHeight() const override;
    int ArrowLength() const override;
    int WorkBar() const override;
};

// With the boundary of the two-phase region.
class TRG_Graph : public TIsothermGraph
{
public:
    TRG_Graph(TObjWindow* parent, const TRealGas& realGas);
    void Show(TDC& dc) const override;

private:
    void DrawUnderIsotherm(TDC& dc) const override;
};

class TRG_Values : public TCompressionValues
{
public:
    TRG_Values(TObjWindow* parent, const TRealGas& realGas);
};
