#pragma once

#include "gliv/controls/output_box.h"

class TOrbit;

// Semi-axes, eccentricity and period, in the four formats from `firstFormatId` on
class TPlanetpathValues : public TOutputBox
{
public:
    TPlanetpathValues(TObjWindow* parent, int id, int firstFormatId, const TOrbit& orbit);
    void DrawOutputText(TDC& dc) const override;

private:
    int firstFormatId_;
    const TOrbit& orbit_;
};

// The time since the start
class TPlanetpathTValue : public TOutputBox
{
public:
    explicit TPlanetpathTValue(TObjWindow* parent);
    void DrawOutputText(TDC& dc) const override;
    void RfSetTime(const TEvInfoBase* info); // a double, seconds

private:
    double seconds_ = 0;
};
