#pragma once

#include "gliv/core/object_window.h"
#include "gliv_ext/gliv_td/ideal_gas.h"
#include "gliv_ext/gliv_td/rect_gas_container.h"

#include <optional>

// What is told of the selected molecule
inline constexpr TEvent evPathPoint = 0x10;       // with a pixel of the vessel, a TPoint
inline constexpr TEvent evVelocityChanged = 0x40; // it has hit something
inline constexpr TEvent evSpeedChanged = 0x80;    // with m/s, an int

inline constexpr int vesselInset = 2; // in its window

// Gray molecules, and the selected one in the gas's colour with the arrow of its velocity.
class TKineticIdealGas : public TIdealGas
{
public:
    using TIdealGas::TIdealGas;
    void Draw(TDC& dc) const override;
    const TMolecule& Selected() const { return molecules[0]; }
};

// Tells where the selected molecule hits the walls. Its window steps it.
class TKineticContainer : public TRectGasContainer
{
public:
    TKineticContainer(TObj* parent, const TRect& rect);
    void InteractWithWalls(TGasBase::TMolecule& molecule) override;
    void DoStep(TDC&) override {}
    void StepGas(TDC& dc); // into a context of its window
    const TGasBase::TMolecule& Selected() const { return gas_->Selected(); }

    void RfRestart(const TEvInfoBase*);             // new molecules, the selected one in the next colour
    void RfSetTemperature(const TEvInfoBase* info); // double

private:
    TKineticIdealGas* gas_;
    int colorIndex_ = 0;
};

// Steps the gas and tells what has become of the selected molecule.
class TKineticGasWindow : public TBufWindow
{
public:
    explicit TKineticGasWindow(TObjWindow* parent);
    void Show(TDC&) const override {} // vessel and frame cover it
    void DoStep(TDC& dc) override;

    void RfResetFirstChange(const TEvInfoBase*) { lastVelocity_.reset(); }

    TKineticContainer* const vessel;

private:
    const TRgn* relief_;
    std::optional<TPoint> lastVelocity_; // none: the molecule is new, and its first velocity is no hit
};
