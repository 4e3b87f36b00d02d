#pragma once

#include "gliv/core/arrows.h"
#include "qlmislib/colours.h"

#include <optional>

// Labels that can be read among dense lines: a pixel of ground is cleared around their letters.

void DrawHaloText(TDC& dc, const string& text, const TPoint& at, TColor color, uint align,
                  TColor halo = TColour::bkg);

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

// At the tip of an arrow; it stays in the window when the tip leaves it.
class THaloArrowLabel : public TArrowTextDecoration
{
public:
    THaloArrowLabel(TArrowDecorationBase* arrow, const string& text);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override; // with the cleared ground; empty while the arrow is too short

private:
    const TArrowDecorationBase& labelled_;
};
