#pragma once

#include "gliv/core/object_window.h"
#include "gliv_ext/gliv_td/ideal_gas.h"
#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "plugins/molecular/speedspread/maxwell.h"

// Gray molecules. Those near the marked speed are green, as many at most as the law expects in the interval.
class TMX_Gas : public TIdealGas
{
public:
    TMX_Gas(TGasContainer* vessel, const TMaxwellGas& law);
    void Draw(TDC& dc) const override;
    void TakeTemperature(); // with new molecules

    double markedSpeed; // m/s

private:
    const TMaxwellGas& law_;
};

// It draws nothing but the molecules; the ground is its window's.
class TMX_Container : public TRectGasContainer
{
public:
    TMX_Container(TObj* parent, const TMaxwellGas& law);
    void InteractWithWalls(TGasBase::TMolecule& molecule) override;
    void Show(TDC&) const override {}
    void DoStep(TDC& dc) override;

    bool IsRunning() const;

    void RfRun(const TEvInfoBase*);
    void RfChoose(const TEvInfoBase*);
    void RfSetSpeed(const TEvInfoBase* info) { gas_->markedSpeed = EvValue<double>(info); }
    void RfSetTemperature(const TEvInfoBase*) { gas_->TakeTemperature(); }

private:
    TMX_Gas* gas_;
};

class TMX_GasWindow : public TBufWindow
{
public:
    TMX_GasWindow(TObjWindow* parent, const TMaxwellGas& law);
    void ChangeAppearance() override {} // the last picture stays during the choice
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    TMX_Container* const vessel;
};
