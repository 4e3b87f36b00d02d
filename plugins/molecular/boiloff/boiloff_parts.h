#pragma once

#include "plugins/molecular/boiloff/vapour.h"
#include "plugins/shared/molecular/isotherm_graph.h"
#include "plugins/shared/molecular/piston_vessel.h"

// The parts of a compression, with the scales of the vapour.

using TEC_GasWindow = TJacketWindow;

class TEC_Container : public TPistonVessel
{
public:
    TEC_Container(TEC_GasWindow* window, TWaterVapour& vapour)
        : TPistonVessel(window, vapour, 0), vapour_(vapour)
    {
    }
    int LiquidHeight() const override;
    int ArrowLength() const override;
    int WorkBar() const override;

private:
    const TWaterVapour& vapour_;
};

class TEC_Graph : public TIsothermGraph
{
public:
    TEC_Graph(TObjWindow* parent, const TWaterVapour& vapour);
};

class TEC_Values : public TCompressionValues
{
public:
    TEC_Values(TObjWindow* parent, const TWaterVapour& vapour);
};
