#pragma once

#include "gliv/core/object_window.h"
#include "plugins/wave_optics/zoneplate/plate_model.h"

// Keeps the plate, and draws it edge on with the graph of the light on the screen. Raises evSet when the
// plate or the wavelength has changed.
class TZoneplateBigWindow : public TObjWindow
{
public:
    TZoneplateBigWindow(TObjWindow* parent, int wavelength);
    void Show(TDC& dc) const override;
    const TPlateModel& Plate() const { return plate_; }

    void RfCloseZone(const TEvInfoBase* info);     // bool, from the zone's check box
    void RfSetWavelength(const TEvInfoBase* info); // int

private:
    void TellChange();
    double PixelsPerIntensity() const;
    void DrawPlate(TDC& dc) const;
    void DrawGraph(TDC& dc) const;

    TPlateModel plate_;
};
