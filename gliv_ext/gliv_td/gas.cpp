#include "gliv_ext/gliv_td/gas.h"

#include <cmath>

double TGasBase::TMolecule::Speed() const
{
    return std::sqrt(double(vx) * vx + double(vy) * vy);
}

static void KeepWithin(int& place, int& velocity, int pixels)
{
    if (place <= 0) {
        place = 1;
        velocity = std::abs(velocity);
    }
    if (place >= pixels * finePerPixel) {
        place = (pixels - 1) * finePerPixel;
        velocity = -std::abs(velocity);
    }
}

void TGasBase::TMolecule::TurnInwards(const TSize& box)
{
    KeepWithin(x, vx, box.cx);
    KeepWithin(y, vy, box.cy);
}

TGasBase::TGasBase(TGasContainer* container) : container(container)
{
    container->SetNewGas(this);
    container->gasOn = true;
}

TGasBase::~TGasBase() = default;

void TGasContainer::SetNewGas(TGasBase* newGas)
{
    gas.reset(newGas);
}

void TGasContainer::ResetGas()
{
    if (gas)
        gas->Reset();
}

void TGasContainer::ShowGas(TDC& dc) const
{
    if (gasOn)
        gas->Draw(dc);
}

void TGasContainer::DoStepGas(TDC& dc)
{
    if (!gasOn)
        return;
    gas->CalcNext();
    gas->Draw(dc);
}
