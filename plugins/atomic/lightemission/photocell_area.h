#pragma once

#include "gliv/core/object_window.h"
#include "gliv/core/region.h"
#include "plugins/atomic/lightemission/photocell.h"

// The photocell in its circuit. It keeps the values of the bands, and moves the electrons with the clock.
class TPEArea : public TBufWindow
{
public:
    explicit TPEArea(TObjWindow* parent);
    const TPhotocell& Cell() const { return cell_; }
    int Polarity() const { return polarity_; } // of the source, 1 or −1; no voltage leaves it as it is
    void ReversePolarity() { polarity_ = -polarity_; }

    void RfSetVoltage(const TEvInfoBase* info);    // double
    void RfSetIntensity(const TEvInfoBase* info);  // double
    void RfSetWavelength(const TEvInfoBase* info); // int

private:
    TPhotocell cell_;
    int polarity_ = 1;
};

// The inside of the tube.
class TPEElectrons : public TRgnDecoration
{
public:
    explicit TPEElectrons(TPEArea* area);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

private:
    const TPhotocell& cell_;
    TElectronFlow flow_;
};

// The lamp, with one ray for weak light and up to three for strong one.
class TPEColorRays : public TRgnDecoration
{
public:
    explicit TPEColorRays(TPEArea* area) : TRgnDecoration(area, {}), cell_(area->Cell()) {}
    void Show(TDC& dc) const override;

private:
    const TPhotocell& cell_;
};

// The source of the voltage: its long plate is the positive one.
class TPEUPS : public TRectRgn
{
public:
    explicit TPEUPS(TPEArea* area);
    void Show(TDC& dc) const override;

private:
    const TPEArea& area_;
};

// The slider of the potentiometer. It asks the band for a new voltage, also when the source is clicked.
class TPEResArrow : public TRectRgn
{
public:
    explicit TPEResArrow(TPEArea* area);
    void Show(TDC& dc) const override;

private:
    double PixelsPerVolt() const { return (Width() - 1) / TPhotocell::maxVoltage; }
    int Position() const;
    void RfMove(const TEvInfoBase* info); // a point
    void RfSwitchPolarity(const TEvInfoBase*);

    TPEArea& area_;
};
