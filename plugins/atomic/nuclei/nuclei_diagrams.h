#pragma once

#include "gliv/core/geometry.h"
#include "gliv/core/region.h"
#include "plugins/atomic/nuclei/nucleus.h"

// A dot for each stable nuclide. While a stable nucleus lives, its dot is marked; the window redraws at each
// change of mode.
class TNuclideDiagram : public TRectRgn
{
public:
    TNuclideDiagram(TObj* parent, int id, const TNucleus& nucleus);
    void Show(TDC& dc) const override;

private:
    virtual TPoint PlaceOf(const TNuclide& nuclide) const = 0;

    const TNucleus& nucleus_;
};

// The binding energy per nucleon against the mass number
class TNuEnergyDiag : public TNuclideDiagram
{
public:
    using TNuclideDiagram::TNuclideDiagram;
    static constexpr TFraction pixelsPerMeV{137, 10};

private:
    TPoint PlaceOf(const TNuclide& nuclide) const override;
};

// Neutrons against protons
class TNuStableDiag : public TNuclideDiagram
{
public:
    using TNuclideDiagram::TNuclideDiagram;

private:
    TPoint PlaceOf(const TNuclide& nuclide) const override { return {nuclide.z, Height() - nuclide.n}; }
};
