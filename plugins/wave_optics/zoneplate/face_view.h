#pragma once

#include "gliv/core/object_window.h"

#include <optional>

class TPlateModel;

// The plate seen against the light. Its region ID_PLATE tells where it is clicked.
class TZoneplateZonPlate : public TObjWindow
{
public:
    TZoneplateZonPlate(TObjWindow* parent, const TPlateModel& plate);
    void Show(TDC& dc) const override;

    static std::optional<int> ZoneAt(const TPoint& p); // none exactly between two zones

private:
    const TPlateModel& plate_;
};
