#pragma once

#include "gliv/core/object_window.h"
#include "plugins/shared/graphs/world_mapping.h"

#include <array>

class TBallCollision;
class TVectApp;
struct TStroke;

// The red ball's first momentum and, after the impact, the parallelogram of the two that it has become.
class TMomTbl : public TBufWindow
{
public:
    TMomTbl(TObjWindow* parent, const TBallCollision& collision);
    void Show(TDC& dc) const override;
    void RfUpdate(const TEvInfoBase*);

private:
    enum { initial, red, blue };
    void PlaceArrows();
    void PlaceAfterImpact(int arrow, const TVector& momentum);
    std::vector<TStroke> DottedSides() const;

    const TBallCollision& collision_;
    TWCoorder mapping_; // of kg·m/s
    std::array<TVectApp*, 3> arrows_;
};
