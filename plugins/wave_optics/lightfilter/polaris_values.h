#pragma once

#include "gliv/controls/output_box.h"

class TFloatingBand;

// The angle between the axes, and Malus's law
class TPolarisValues : public TOutputBox
{
public:
    TPolarisValues(TObjWindow* parent, const TFloatingBand& polariser, const TFloatingBand& analyser);
    void DrawOutputText(TDC& dc) const override;

private:
    const TFloatingBand& polariser_;
    const TFloatingBand& analyser_;
};
