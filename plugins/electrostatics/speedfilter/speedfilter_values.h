#pragma once

#include "gliv/controls/band.h"
#include "plugins/shared/text/scientific_box.h"

struct TSpeedfilterKind;

// The speed, in a power of ten that suits the kind of particle.
class TSpeedfilterBand : public TFloatingBand
{
public:
    TSpeedfilterBand(TObjWindow* parent, int exponent);
    string GetValueString(double value) const override;
    void RfSetExponent(const TEvInfoBase* info); // int

private:
    int exponent_;
};

// Charge and mass of the chosen kind
class TSpeedfilterValues : public TScientificBox
{
public:
    TSpeedfilterValues(TObjWindow* parent, const TSpeedfilterKind& kind);

private:
    double ValueOf(int lineId) const override;
    string TextOfLine(int lineId) const override;

    const TSpeedfilterKind& kind_;
};
