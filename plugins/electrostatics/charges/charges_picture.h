#pragma once

#include "gliv/core/object_window.h"
#include "plugins/electrostatics/charges/three_charges.h"

class TLineDecoration;
class TThickArrow;

// The three charges, the lines between them and the six forces; a step of the model's net is a pixel.
class TChargesPictWindow : public TBufWindow
{
public:
    TChargesPictWindow(TObjWindow* parent, TThreeCharges& model);

    void RfMoveCharge(const TEvInfoBase* info); // TPoint, from one of the handles
    void RfSetCharge(const TEvInfoBase* info);  // double, from one of the bands

private:
    struct TForceArrow {
        int on;
        int from;
        TThickArrow* arrow;
    };
    void AddGrids();
    void AddLinesAndArrows();
    void AddCharges();
    TPoint PlaceOf(int charge) const;
    void Arrange();

    TThreeCharges& model_;
    std::vector<TLineDecoration*> lines_; // from each charge to the next
    std::vector<TForceArrow> arrows_;
};
