#pragma once

#include "gliv/controls/floating_object.h"

class TObjCheckBox;
class TPlateModel;

// A check box for each zone: checked means closed.
class TZoneplateFloatingObj : public TFloatingObj
{
public:
    TZoneplateFloatingObj(THostWindow* host, const TPlateModel& plate);
    void RfToggleZone(const TEvInfoBase* info); // a TPoint of the face view

private:
    std::vector<TObjCheckBox*> boxes_;
};
