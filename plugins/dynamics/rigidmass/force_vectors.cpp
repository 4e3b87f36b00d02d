#include "plugins/dynamics/rigidmass/force_vectors.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/rigidmass/resources.h"
#include "plugins/dynamics/rigidmass/sliding_model.h"
#include "plugins/shared/arrows/vector_arrow.h"
#include "qlmislib/colours.h"
#include "winlib/values/vector.h"

#include <algorithm>

namespace
{

constexpr double metresPerNewton = 0.1;

// For the label of a force along the plane, in newtons from its tip: beyond the block's end, and to one side.
TVector BesideBlock(const TVector& force, const TVector& side)
{
    constexpr TVector middleToStart{-2.5, -1};
    return std::max(9 - force.Length(), 2.0) * force.Direction() + 4 * side + middleToStart;
}

// Where all arrows start
class TSldVectorsPoint : public TRgnDecoration
{
public:
    explicit TSldVectorsPoint(TObj* parent) : TRgnDecoration(parent, {}) {}
    void Show(TDC& dc) const override { dc.FillRect({-1, -1, 1, 1}, TBrush(TColour::yellow)); }
};

} // namespace

TRigidmassVectors::TRigidmassVectors(TObj* body, const TSldModel& model, const TOCoorder& metres)
    : TRgnDecoration(body, {}), model_(model), newtons_{{}, metresPerNewton * metres.scale},
      arrows_{new TVectApp(this, TextOf(TEXT_WEIGHT), TColor::LtRed),
              new TVectApp(this, TextOf(TEXT_NORMAL), TColor::LtRed),
              new TVectApp(this, TextOf(TEXT_FRICTION), TColor::LtRed), new TVectApp(this, "", TColor::LtRed),
              new TVectApp(this, TextOf(TEXT_EXTERNAL), TColor::LtGray)}
{
    arrows_[external]->SetFrameColor(TColor::Gray); // or it would fade on white
    new TSldVectorsPoint(this);
}

void TRigidmassVectors::UpdateVectors(std::vector<TStroke> scenery)
{
    const TVector down = -Towards(model_.Tilt()); // the plane
    const TVector outwards = -Across(down);
    const TVector gravity{0, -model_.Weight()};
    const TVector frictionForce = model_.Friction() * down;
    const TVector externalForce = model_.externalForce * down;
    Place(weight, gravity, {2, 0});
    Place(normal, model_.NormalForce() * outwards, {-6, 0});
    Place(friction, frictionForce, BesideBlock(frictionForce, outwards));
    Place(downhill, Dot(gravity, down) * down, {});
    Place(external, externalForce, BesideBlock(externalForce, -outwards));

    std::ranges::copy(DottedSides(), std::back_inserter(scenery));
    const TRect room = GetObjWindow()->GetRect().InflatedBy(-3, -3).OffsetBy(-GetAbsRefPoint());
    TVectApp::ArrangeLabels(arrows_, room, std::move(scenery));
}

// In newtons. What is left of a force by rounding, as of N at 90°, is not shown.
void TRigidmassVectors::Place(int arrow, const TVector& force, const TVector& labelOffset)
{
    arrows_[arrow]->Place({{}, force, labelOffset, force.Length() > 1e-6}, newtons_);
}

std::vector<TStroke> TRigidmassVectors::DottedSides() const
{
    const TPoint sum = arrows_[downhill]->GetTip();
    return {{arrows_[normal]->GetTip(), sum}, {sum, arrows_[weight]->GetTip()}};
}

void TRigidmassVectors::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtRed, 1, PS_DOT));
    for (const TStroke& side : DottedSides())
        DrawLine(dc, side.from, side.to);
}
