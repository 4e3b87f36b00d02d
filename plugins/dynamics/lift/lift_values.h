#pragma once

#include "gliv/controls/output_box.h"
#include "plugins/dynamics/lift/lift_view.h"

// Time and velocity in one line
class TUnoLineBox : public TOutputBox
{
public:
    explicit TUnoLineBox(TObjWindow* parent);
    void DrawOutputText(TDC& dc) const override;
    void RfSetValues(const TEvInfoBase* info); // TLiftData

private:
    TLiftData values_;
};
