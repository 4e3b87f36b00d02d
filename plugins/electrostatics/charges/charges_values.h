#pragma once

#include "gliv/controls/output_box.h"

struct TThreeCharges;

// Distances and forces of the three pairs
class TChargesValues : public TOutputBox
{
public:
    TChargesValues(TObjWindow* parent, TThreeCharges& model);
    void DrawOutputText(TDC& dc) const override;

private:
    // The metres that a pixel of the picture stands for
    class TScaleProperty : public TFloatingProperty
    {
    public:
        explicit TScaleProperty(TChargesValues& box);
        void Set(double value) override;
        double Min() const override { return 0.001; }
        double Max() const override { return 1; }
        bool IsCorrect(double value) const override { return Min() <= value && value <= Max(); }

    private:
        TChargesValues& box_;
    };

    TThreeCharges& model_;
    TScaleProperty scale_{*this};
};
