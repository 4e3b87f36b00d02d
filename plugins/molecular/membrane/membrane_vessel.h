#pragma once

#include "plugins/molecular/membrane/divided_vessel.h"
#include "plugins/shared/molecular/two_gases.h"

using TMembrIdealGas = TTwoKindGas;

// The vessel, with its membrane as a dashed line.
class TMembrContainer : public TTwoGasVessel
{
public:
    TMembrContainer(TObj* parent, int id, const TRect& rect);
    bool Contains(const TPoint& p) const override { return walls_.Contains(p); }
    void InteractWithWalls(TMolecule& molecule) override { walls_.Reflect(molecule); }
    void Show(TDC& dc) const override; // without molecules
    void DoStep(TDC& dc) override;

    void RfSetPermeable(const TEvInfoBase* info); // int: 0 red, 1 green

private:
    void DrawMembrane(TDC& dc) const;

    TDividedVessel walls_;
};

class TMembrGasWindow : public TBufWindow
{
public:
    explicit TMembrGasWindow(TObjWindow* parent);
    TMembrContainer* const vessel;
};

// Its middle line stands for the membrane, and stays while the process is stopped.
class TMembrDiagramWindow : public TTwoGasDiagram
{
public:
    TMembrDiagramWindow(TObjWindow* parent, const TMembrContainer& vessel);
    void Show(TDC& dc) const override;
};
