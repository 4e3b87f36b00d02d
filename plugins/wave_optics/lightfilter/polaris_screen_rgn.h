#pragma once

#include "gliv/core/region.h"

struct TPolaroidPair;

// The screen, seen obliquely: as bright as the amplitude of the light on it.
class TPolarisScreenRgn : public TRgn
{
public:
    TPolarisScreenRgn(TObj* parent, const TPolaroidPair& pair);
    void Show(TDC& dc) const override;
    bool Contains(const TPoint& p) const override;
    TRect GetRoughRect() const override { return rect_; }

private:
    const TPolaroidPair& pair_;
    const TRect rect_;
};
