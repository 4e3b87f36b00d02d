#pragma once

#include "gliv/core/object_window.h"
#include "plugins/electrostatics/capacity/line_drawing.h"
#include "plugins/electrostatics/capacity/plate_field.h"

class TCapacityCharge;
class TSaveRestore;

inline constexpr TEvent evField = 2; // the field at the probe has changed

// The bands' values at the start. Scripts count in these; what a band shows, in 10⁻⁸ C/m² and 10⁻⁸ C, is its
// value times 10 to the order.
inline constexpr double startDensity = 4e-6;
inline constexpr double startCharge = 5e-8;
inline constexpr int densityOrder = 5;
inline constexpr int chargeOrder = 7;

// The capacitor. The clock draws its lines, which exist only as pixels; the probe comes when they are done.
class TCapacityPictWindow : public TBufWindow
{
public:
    explicit TCapacityPictWindow(TObjWindow* parent);
    void Show(TDC& dc) const override; // the plates alone
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override;

    double Force() const; // on the probe, in newtons, with the sign of its charge

    void RfMoveCharge(const TEvInfoBase*);
    void RfSetProbeCharge(const TEvInfoBase* info); // double
    void RfSetDensity(const TEvInfoBase* info);     // double
    void RfPauseDrawing(const TEvInfoBase* info);
    void RfShowForceLines(const TEvInfoBase* info);     // bool
    void RfShowEquipotentials(const TEvInfoBase* info); // bool

private:
    double Signs() const;
    TVector ForceVector() const;
    bool IsFinished() const;
    void DrawPlates(TDC& dc) const;
    void Restart();
    void UpdateProbe();
    void RedrawProbe();

    const TPlateField field_;
    TLineDrawing lines_;
    double density_ = startDensity;
    double charge_ = startCharge;
    bool showForceLines_ = true;
    bool showEquipotentials_ = true;
    bool paused_ = false; // while the density is being chosen

    TSaveRestore* background_; // all but the probe
    TCapacityCharge* probe_;
};
