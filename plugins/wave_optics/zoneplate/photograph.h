#pragma once

#include "plugins/shared/wave_optics/developing_picture.h"

class TPlateModel;

// The screen as a camera sees it.
class TZoneplatePhotoWin : public TDevelopingPicture
{
public:
    TZoneplatePhotoWin(TObjWindow* parent, const TPlateModel& plate);
    void RfRestart(const TEvInfoBase*) { Develop(); }

private:
    void DrawColumn(TDC& dc, int column) const override;

    const TPlateModel& plate_;
};
