#pragma once

#include "qlmislib/pointers.h"
#include "winlib/values/geometry.h"

class TDC;
class TGasContainer;

// Molecules count in fine units, this many to a pixel.
inline constexpr int finePerPixel = 32;

// A flat gas in a vessel. It becomes the vessel's gas when it is made, and the vessel deletes it.
class TGasBase
{
public:
    // Fine units in the vessel's own coordinates, y downwards; velocities per step.
    struct TMolecule {
        int x = 0;
        int y = 0;
        int vx = 0;
        int vy = 0;
        int kind = 0; // for plug-ins that mix gases

        TPoint Pixel() const { return {x >> 5, y >> 5}; } // rounded down, left of the vessel too
        double Speed() const;
        void TurnInwards(const TSize& box); // at the walls of a box of pixels whose corner is (0, 0)
    };

    explicit TGasBase(TGasContainer* container);
    virtual ~TGasBase();
    TGasBase(const TGasBase&) = delete;

    virtual void Reset() = 0; // a new random state
    virtual void Draw(TDC& dc) const = 0;
    virtual void CalcNext() = 0; // one step

    TGasContainer* const container;
};

// The vessel as its gas sees it. Points and rectangles are in pixels.
class TGasContainer
{
public:
    virtual bool ContainsGas(const TPoint& p) const = 0; // for one pixel of the rough rectangle at least
    virtual TRect GetRoughRectGas() const = 0;           // holds the whole vessel; not empty
    virtual void InteractWithWalls(TGasBase::TMolecule& molecule) = 0; // after each of its moves

    void SetNewGas(TGasBase* newGas); // takes it over
    void ResetGas();
    void ShowGas(TDC& dc) const;
    void DoStepGas(TDC& dc);

    THoldingPtr<TGasBase> gas;
    bool gasOn = false; // else the gas neither moves nor is drawn

protected:
    ~TGasContainer() = default; // a vessel is deleted as an object of the tree
};
