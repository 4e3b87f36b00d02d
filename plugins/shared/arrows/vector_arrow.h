#pragma once

#include "gliv/core/arrows.h"
#include "plugins/shared/graphs/world_mapping.h"

#include <span>
#include <vector>

// A vector as it is to be drawn, in the units of a model.
struct TVectInf {
    TVector origin;
    TVector vector;
    TVector labelOffset; // from the tip to the start of the label's baseline
    bool shown = true;
};

// A straight piece of a picture, in pixels
struct TStroke {
    TPoint from;
    TPoint to;
    int halfWidth = 1;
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

    // After placing arrows of one parent, in whose coordinates all is given: moves each label to the nearest
    // place in the room where it covers no arrow, no earlier label and none of the strokes.
    static void ArrangeLabels(std::span<TVectApp* const> arrows, const TRect& room,
                              std::vector<TStroke> strokes);

private:
    TRect GetLabelRect() const; // in the parent's coordinates

    TTextDecoration* label_; // does not work by itself: the arrow draws it
    TRect labelBox_;         // around the label's reference point
};
