#include "plugins/molecular/brown/brown_gas.h"

#include "gliv/core/counters.h"
#include "gliv/core/drawing.h"
#include "gliv_ext/gliv_td/ideal_gas.h"
#include "plugins/molecular/brown/resources.h"

static constexpr int moleculeCount = 100;
static constexpr int moleculeSpeed = 64; // fine units per step
static constexpr int stepsPerPoint = 31;
static constexpr int longestChain = 1000;

TBrownGasContainer::TBrownGasContainer(TObj* parent, int id, const TRect& rect)
    : TRectGasContainer(parent, id, rect), particle_(new TParticle(this, ID_PARTICLE)),
      stepCounter_(new TStepCounter(this))
{
    particle_->SetUpdateMode(modeAll);
    new TIdealGas(this, moleculeCount, moleculeSpeed, collisionCell);
}

void TBrownGasContainer::SetupObj()
{
    TRectGasContainer::SetupObj();
    NewParticle();
}

bool TBrownGasContainer::ContainsGas(const TPoint& p) const
{
    return TRectGasContainer::ContainsGas(p) && !particle_->Contains(p - particle_->refPoint);
}

void TBrownGasContainer::InteractWithWalls(TMolecule& molecule)
{
    motion_.Meet(molecule);
    TRectGasContainer::InteractWithWalls(molecule);
}

void TBrownGasContainer::DoStep(TDC& dc)
{
    TRectGasContainer::DoStep(dc);
    motion_.Step();
    if (!InflatedBy(-motion_.radius, -motion_.radius).Contains(motion_.Pixel()))
        return NewParticle();
    particle_->refPoint = motion_.Pixel();
    if (stepCounter_->count < stepsPerPoint)
        return;
    stepCounter_->count = 0;
    if (++pointCount_ > longestChain)
        return NewParticle();
    RaiseEvent(evChainPoint, TEvInfo<TNextChainInfo>(motion_.Displacement()));
}

void TBrownGasContainer::NewParticle()
{
    motion_ = TBrownianParticle({Width() / 2, Height() / 2});
    chainIndex_ = (chainIndex_ + 1) % std::ssize(trajectoryColors);
    particle_->refPoint = motion_.Pixel();
    particle_->color = trajectoryColors[chainIndex_];
    stepCounter_->count = 0;
    pointCount_ = 0;
    RaiseEvent(evNewChain, TEvInfo<int>(chainIndex_));
    CompleteProcess("");
}

void TBrownGasContainer::TParticle::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(color));
    dc.SelectObject(TBrush(color));
    dc.Ellipse(GetRoughRect());
}
