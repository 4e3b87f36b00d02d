#pragma once

#include "gliv/core/region.h"
#include "plugins/shared/graphs/world_mapping.h"

#include <array>

class TSldModel;
class TVectApp;
struct TStroke;

// The forces on the block, from its centre, and the parallelogram of weight and normal force.
class TRigidmassVectors : public TRgnDecoration
{
public:
    TRigidmassVectors(TObj* body, const TSldModel& model, const TOCoorder& metres);
    void Show(TDC& dc) const override;
    void UpdateVectors(std::vector<TStroke> scenery); // of which the labels keep clear

private:
    enum { weight, normal, friction, downhill, external };
    void Place(int arrow, const TVector& force, const TVector& labelOffset);
    std::vector<TStroke> DottedSides() const;

    const TSldModel& model_;
    TOCoorder newtons_;
    std::array<TVectApp*, 5> arrows_;
};
