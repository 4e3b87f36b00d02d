#pragma once

#include "gliv/core/region.h"

#include <optional>

// A label that can be read among dense lines: a pixel of ground is cleared around its letters.
class THaloLabel : public TRgnDecoration
{
public:
    THaloLabel(TObj* parent, const TPoint& at, const string& text, TColor color, uint align);
    void Show(TDC& dc) const override;
    void SetHaloColor(TColor color) { haloColor_ = color; } // over a picture, in place of the ground's

private:
    string text_;
    TColor color_;
    std::optional<TColor> haloColor_;
    uint align_; // of TMetaTextEngine
};
