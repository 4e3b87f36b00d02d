#pragma once

#include "gliv/core/region.h"
#include "plugins/atomic/laser/active_medium.h"

// The two levels, with a column for each atom: where it is now, and an arrow for its last transition.
class TLsIllust : public TRgnDecoration
{
public:
    TLsIllust(TObj* parent, const TActiveMedium& medium);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;

private:
    const TActiveMedium& medium_;
};

constexpr TColor ColorOfAtom(bool isExcited)
{
    return isExcited ? TColor::LtRed : TColor::LtBlue;
}
