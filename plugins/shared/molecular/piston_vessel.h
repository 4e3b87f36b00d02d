#pragma once

#include "gliv/core/object_window.h"
#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "plugins/shared/molecular/piston.h"
#include "plugins/shared/molecular/substance.h"

class TPressureArrow;
class TStepCounter;

// What the vessel tells
inline constexpr TEvent evStateChanged = 0x20;  // the volume
inline constexpr TEvent evEnergyChanged = 0x40; // with a TQUABarChart::TState

// The jacket that keeps the temperature, with the arrows of the heat that passes it.
class TJacketWindow : public TBufWindow
{
public:
    explicit TJacketWindow(TObjWindow* parent);
};

// Moves the piston with the clock, changes the volume of the substance and the modes of the host, and draws
// molecules, liquid, piston and pressure. The molecules only illustrate: no number comes from them.
class TPistonVessel : public TRectGasContainer
{
public:
    bool Contains(const TPoint& p) const override; // under the piston
    void InteractWithWalls(TMolecule& molecule) override;
    void SetupObj() override;
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    // Pixels for the substance's present state
    virtual int LiquidHeight() const = 0;
    virtual int ArrowLength() const = 0;
    virtual int WorkBar() const = 0; // done by the gas since the start

    TSubstance& substance;

protected:
    // The right wall and the floor stand `wallInset` pixels inside the vessel's rectangle.
    TPistonVessel(TJacketWindow* window, TSubstance& compressed, int wallInset);

private:
    void RfReset(const TEvInfoBase*);
    void MovePiston();
    void ChangePhase();
    void EndPause();
    void PlacePiston();
    void TellEnergy();
    void DrawLiquid(TDC& dc) const;

    const int wallInset_;
    TPistonStroke stroke_;
    TStepCounter* pauseCounter_;
    TRgn* piston_;
    TPressureArrow* arrow_;
};
