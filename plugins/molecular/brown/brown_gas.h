#pragma once

#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "plugins/molecular/brown/brownian_particle.h"

class TStepCounter;

// What the gas square tells
inline constexpr TEvent evChainPoint = 1; // with a TNextChainInfo
inline constexpr TEvent evNewChain = 2;   // with the index of its colour, an int

inline constexpr TColor trajectoryColors[] = {TColor::LtRed, TColor::LtGreen, TColor::LtBlue,
                                              TColor::LtMagenta, TColor::LtCyan};

// The gas with one particle in it, whose place is told at equal times: a chain of points. Near a wall, or
// when the chain is long, a new particle starts in the middle, which is reported as the end of a process.
class TBrownGasContainer : public TRectGasContainer
{
public:
    using TNextChainInfo = TVector; // micrometres from the middle

    TBrownGasContainer(TObj* parent, int id, const TRect& rect);
    bool ContainsGas(const TPoint& p) const override;
    void InteractWithWalls(TMolecule& molecule) override;
    void SetupObj() override;
    void DoStep(TDC& dc) override;

    void RfNewParticle(const TEvInfoBase*) { NewParticle(); }

    class TParticle : public TRgn
    {
    public:
        TParticle(TObj* parent, int id) : TRgn(parent, id, {}) {}
        void Show(TDC& dc) const override;
        bool Contains(const TPoint& p) const override { return GetRoughRect().Contains(p); }
        TRect GetRoughRect() const override { return {-7, -7, 8, 8}; }
        TColor color;
    };

private:
    void NewParticle();

    TBrownianParticle motion_;
    TParticle* particle_;
    TStepCounter* stepCounter_;
    int chainIndex_ = 0;
    int pointCount_ = 0;
};
