#pragma once

#include "gliv/core/object_window.h"

class TPlateModel;

// The radii of the zones, and the intensity in the middle of the screen
class TZoneplateOutputBox : public TObjWindow
{
public:
    TZoneplateOutputBox(TObjWindow* parent, const TPlateModel& plate);
    void Show(TDC& dc) const override;

private:
    const TPlateModel& plate_;
};
