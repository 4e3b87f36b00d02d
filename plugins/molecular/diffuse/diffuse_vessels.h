#pragma once

#include "plugins/molecular/diffuse/joined_vessels.h"
#include "plugins/shared/molecular/two_gases.h"

// What the vessels tell beside their counts
inline constexpr TEvent evWidthPicked = 8; // with the width, a double
inline constexpr TEvent evTime = 16;       // another second is shown

using TDiffuseIdealGas = TTwoKindGas;

// The two vessels with their tube, whose width can be picked with the mouse while the process is stopped.
class TDiffuseContainer : public TTwoGasVessel
{
public:
    TDiffuseContainer(TObj* parent, int id, const TRect& rect);
    bool Contains(const TPoint& p) const override { return walls_.Contains(p); }
    void InteractWithWalls(TMolecule& molecule) override { walls_.Reflect(molecule); }
    void Show(TDC& dc) const override; // without molecules, the tube closed
    void DoStep(TDC& dc) override;

    int Seconds() const;

    void RfStop(const TEvInfoBase* info) override;
    void RfSetTubeWidth(const TEvInfoBase* info);  // double
    void RfPickTubeWidth(const TEvInfoBase* info); // TPoint

private:
    void DrawWalls(TDC& dc) const;

    TJoinedVessels walls_;
    int stepCount_ = 0;
};

class TDiffuseGasWindow : public TBufWindow
{
public:
    explicit TDiffuseGasWindow(TObjWindow* parent);
    TDiffuseContainer* const vessels;
};
