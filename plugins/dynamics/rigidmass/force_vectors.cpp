#include "plugins/dynamics/rigidmass/force_vectors.h"

#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/rigidmass/resources.h"
#include "plugins/dynamics/rigidmass/sliding_model.h"
#include "plugins/shared/arrows/vector_arrow.h"
#include "qlmislib/colours.h"

namespace
{

constexpr double metresPerNewton = 0.1;

// For the label of a force along the plane, in newtons from its tip: to one side of the block, and off the
// arrows that leave its centre.
TVector BesideBlock(const TVector& force, const TVector& side)
{
    constexpr TVector middleToStart{-2.5, -1};
    return std::max(5 - force.Length(), 0.0) * force.Direction() + 6 * side + middleToStart;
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
    new TSldVectorsPoint(this);
}

void TRigidmassVectors::UpdateVectors()
{
    const TVector down{-std::cos(model_.Tilt()), -std::sin(model_.Tilt())}; // the plane
    const TVector outwards{down.y, -down.x};
    const TVector gravity{0, -model_.Weight()};
    const TVector frictionForce = model_.Friction() * down;
    const TVector externalForce = model_.externalForce * down;
    Place(weight, gravity, {1.5, -3});
    Place(normal, model_.NormalForce() * outwards, {-6, 0});
    Place(friction, frictionForce, BesideBlock(frictionForce, outwards));
    Place(downhill, Dot(gravity, down) * down, {});
    Place(external, externalForce, BesideBlock(externalForce, -outwards));
}

// In newtons. What is left of a force by rounding, as of N at 90°, is not shown.
void TRigidmassVectors::Place(int arrow, const TVector& force, const TVector& labelOffset)
{
    arrows_[arrow]->Place({{}, force, labelOffset, force.Length() > 1e-6}, newtons_);
    const TRect room = GetObjWindow()->GetRect().InflatedBy(-2, -2).OffsetBy(-GetAbsRefPoint());
    arrows_[arrow]->KeepLabelClear(room, std::span(arrows_).first(arrow));
}

void TRigidmassVectors::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtRed, 1, PS_DOT));
    const TPoint tips[] = {arrows_[normal]->GetTip(), arrows_[downhill]->GetTip(), arrows_[weight]->GetTip()};
    dc.Polyline(tips, std::size(tips));
}
