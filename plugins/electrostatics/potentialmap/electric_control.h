#pragma once

#include "gliv/core/object_window.h"
#include "plugins/electrostatics/potentialmap/point_charges.h"

class TEleSizeDec;
class TElectricPNC;

// What the probe reads, each a double
inline constexpr TEvent evFieldStrength = 1; // in 10⁵ V/m
inline constexpr TEvent evPotential = 2;     // in 10⁵ V

// The picture: charges and their lines. It turns the settings into the host's mode. The model's origin is its
// middle.
class TElectricControl : public TBufWindow
{
public:
    explicit TElectricControl(TObjWindow* parent);

    TMode ModeWith(TMode lines) const; // that shows these lines and the present charges

    void RfSetConfiguration(const TEvInfoBase* info);   // int: 0 for one charge, 1 for two
    void RfShowForceLines(const TEvInfoBase* info);     // bool
    void RfShowEquipotentials(const TEvInfoBase* info); // bool
    void RfSetDistance(const TEvInfoBase* info);        // these three: double
    void RfSetFirstCharge(const TEvInfoBase* info);
    void RfSetSecondCharge(const TEvInfoBase* info);
    void RfProbeChoice(const TEvInfoBase* info); // TPoint
    void RfProbeRelease(const TEvInfoBase*) { RaiseReadings(0, 0); }

private:
    TPoint Middle() const { return {Width() / 2, Height() / 2}; }
    void PlaceCharges();
    void ShowChange();
    void ShowLines(TMode lines, bool on);
    void RaiseReadings(double fieldStrength, double potential);

    TPointCharges charges_;
    double distance_; // metres
    TElectricPNC* probe_;
    TEleSizeDec* dimension_;
    TObj* first_;
    TObj* second_;
};
