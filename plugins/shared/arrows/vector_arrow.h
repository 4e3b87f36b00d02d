#pragma once

#include "gliv/core/arrows.h"
#include "plugins/shared/graphs/world_mapping.h"

#include <span>

// A vector as it is to be drawn, in the units of a model.
struct TVectInf {
    TVector origin;
    TVector vector;
    TVector labelOffset; // from the tip to the start of the label's baseline
    bool shown = true;
};

// A thick arrow with a label near its tip, hidden until it is placed. Its owner redraws.
class TVectApp : public TThickArrow
{
public:
    TVectApp(TObj* parent, const string& label, TColor color);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;

    // `factor` stretches the vector, but not the label's offset.
    void Place(const TVectInf& vector, const TOCoorder& mapping, double factor = 1);
    void SetVisible(bool on) { EnableWork(on); }
    void SetColor(TColor color); // of the arrow; the label has its markup
    TPoint GetTip() const { return refPoint + GetVector(); }

    // After placing: moves the label sideways into the room, and up or down off the labels of other arrows of
    // the same parent, in whose coordinates the room is given.
    void KeepLabelClear(const TRect& room, std::span<TVectApp* const> others = {});
    TRect GetLabelRect() const; // in the parent's coordinates

private:
    TTextDecoration* label_; // does not work by itself: the arrow draws it
    TRect labelBox_;         // around the label's reference point
};
