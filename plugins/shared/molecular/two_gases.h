#pragma once

#include "gliv/core/object_window.h"
#include "gliv_ext/gliv_td/ideal_gas.h"
#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "plugins/shared/molecular/molecules.h"

// The modes of a simulation in which two gases mix
inline constexpr TMode modeRun = 2;
inline constexpr TMode modeSetup = 4; // no molecules are shown

// What their vessel tells, with the new count
inline constexpr TEvent evLeftCountChanged = 2;
inline constexpr TEvent evRightCountChanged = 4;

// Red molecules that start in the left half of the vessel, and as many green ones in the right.
class TTwoKindGas : public TIdealGas
{
public:
    TTwoKindGas(TGasContainer* vessel, int perKind);
    void Reset() override;
    void Draw(TDC& dc) const override;
};

// Steps the two gases and counts who is still at home. Whenever a count comes to one half, the end of the
// process is reported, and the process goes on. The derived class makes the gas once its walls stand.
class TTwoGasVessel : public TRectGasContainer
{
public:
    const int perKind;
    int RedLeft() const { return redLeft_; }
    int GreenRight() const { return greenRight_; }

    void RfRun(const TEvInfoBase*);
    virtual void RfStop(const TEvInfoBase*);

protected:
    TTwoGasVessel(TObj* parent, int id, const TRect& rect, int moleculesPerKind);
    bool IsRunning() const;
    void StepAndCount(TDC& dc);

private:
    void Tell(int& told, int count, TEvent event);

    int redLeft_;
    int greenRight_;
};

// Bars and numbers of both kinds in both halves, while the process runs.
class TTwoGasDiagram : public TBufWindow
{
public:
    void Show(TDC& dc) const override;

protected:
    // The formats of the two kinds have the numbers after its own.
    TTwoGasDiagram(TObjWindow* parent, int id, const TTwoGasVessel& vessel, int pixelsPerMolecule);
    void DrawMiddleLine(TDC& dc) const;

private:
    void DrawBars(TDC& dc) const;
    void RfDrawBars(const TEvInfoBase*) { DrawBars(*TObjDCPtr(this)); }

    const TTwoGasVessel& vessel_;
    const int pixelsPerMolecule_;
};

// The buttons that start and stop the process; it runs from the opening on.
void AddTwoGasButtons(TTwoGasVessel* vessel, int runId, int stopId);
