#pragma once

#include "gliv/controls/output_box.h"

class TCapacityPictWindow;

// The force on the probe
class TCapacityValues : public TOutputBox
{
public:
    TCapacityValues(TObjWindow* parent, const TCapacityPictWindow& picture);
    void DrawOutputText(TDC& dc) const override;

private:
    const TCapacityPictWindow& picture_;
};
