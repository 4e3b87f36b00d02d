#include "plugins/dynamics/rigidmass/incline_scheme.h"

#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/rigidmass/force_vectors.h"
#include "plugins/dynamics/rigidmass/resources.h"
#include "plugins/dynamics/rigidmass/rigidmass_host.h"
#include "plugins/shared/arrows/vector_arrow.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/vector.h"

namespace
{

// Of the angle's mark and its label, in metres
constexpr double arcRadius = 1.2;
constexpr double labelRadius = 1.5;

// 8 m wide, with the pivot of the plane 1.5 m from the left and 3 m above the bottom.
TWCoorder MappingOf(const TRect& window)
{
    const double scale = window.Width() / 8.0;
    return {window, scale, {-1.5, window.Height() / scale - 3}};
}

// The ground, the plane and the angle between them.
class TSldIncline : public TRgnDecoration
{
public:
    TSldIncline(TObj* parent, const TSldModel& model, const TOCoorder& mapping)
        : TRgnDecoration(parent, {}), model_(model), mapping_(mapping)
    {
    }
    void Show(TDC& dc) const override;

private:
    const TSldModel& model_;
    TOCoorder mapping_;
};

void TSldIncline::Show(TDC& dc) const
{
    const double tilt = model_.Tilt();
    const TPoint groundEnd = mapping_.Point({model_.planeLength, 0});
    const TPoint planeEnd = mapping_.Point(model_.planeLength * Towards(tilt));
    const TPoint corners[] = {groundEnd, mapping_.origin, planeEnd};

    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::green, 2));
    dc.Polyline(corners, std::size(corners));
    dc.SelectObject(TPen(TColour::green));
    if (tilt >= 0.05)
        dc.Arc({mapping_.Point({-arcRadius, arcRadius}), mapping_.Point({arcRadius, -arcRadius})}, groundEnd,
               planeEnd.OffsetBy(0, 6));
    if (tilt > 0.2)
        PrintText(dc, mapping_.Point(labelRadius * Towards(tilt / 2)).OffsetBy(0, 3), TEXT_ANGLE);
}

} // namespace

// The block. Its reference point is its centre; the plane is drawn over it, and the forces over both.
class TSldTheBody : public TRgnDecoration
{
public:
    TSldTheBody(TObj* parent, const TSldModel& model, const TOCoorder& mapping)
        : TRgnDecoration(parent, ID_BODY, {}), model_(model), mapping_(mapping),
          incline_(new TSldIncline(parent, model, mapping))
    {
        incline_->EnableWork(false);
        UpdatePosition();
    }
    void Show(TDC& dc) const override;
    void UpdatePosition();
    std::vector<TStroke> Scenery() const; // block, plane, ground and angle, from its centre

private:
    const TSldModel& model_;
    TOCoorder mapping_;
    TSldIncline* incline_;
    TPoint corners_[4];
};

void TSldTheBody::UpdatePosition()
{
    constexpr double length = 1; // metres
    constexpr double thickness = 0.5;
    const TVector uphill = Towards(model_.Tilt());
    const TVector along = length / 2 * uphill;
    const TVector across = thickness / 2 * Across(uphill);
    refPoint = mapping_.Point(model_.Position() * uphill + across);
    int i = 0;
    for (const TVector& corner : {-along - across, along - across, along + across, across - along})
        corners_[i++] = mapping_.Offset(corner);
}

std::vector<TStroke> TSldTheBody::Scenery() const
{
    std::vector<TStroke> lines;
    for (int i = 0; i < 4; ++i)
        lines.push_back({corners_[i], corners_[(i + 1) % 4]});
    const auto polar = [this](double radius, double angle) {
        return mapping_.Point(radius * Towards(angle)) - refPoint;
    };
    const double tilt = model_.Tilt();
    const TPoint label = polar(labelRadius, tilt / 2);
    lines.push_back({label, label.OffsetBy(4, 0), 4});
    for (const double side : {0.0, tilt}) {
        lines.push_back({polar(0, side), polar(model_.planeLength, side)});
        lines.push_back({polar(arcRadius, side), polar(arcRadius, tilt / 2), 3}); // half of the arc
    }
    return lines;
}

void TSldTheBody::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::LtBlue));
    dc.SelectObject(TBrush(TColor::LtBlue));
    dc.Polygon(corners_, std::size(corners_));
    incline_->ShowInPlace(dc);
}

TRigidmassTable::TRigidmassTable(TObjWindow* parent, const TSldModel& model)
    : TBufWindow(parent, ID_SCHEME, RectOf(ID_SCHEME), {}), mapping_(MappingOf(GetRect())),
      body_(new TSldTheBody(this, model, mapping_)), vectors_(new TRigidmassVectors(body_, model, mapping_))
{
    new TReliefDecoration(this, rsField, false);
    *vectors_ >> (modeTilting | modeReady | modeTiltingPaused);
    vectors_->UpdateVectors(body_->Scenery());
}

void TRigidmassTable::RfMotion(const TEvInfoBase*)
{
    body_->UpdatePosition();
    ShowAll();
}

void TRigidmassTable::RfParams(const TEvInfoBase*)
{
    body_->UpdatePosition();
    vectors_->UpdateVectors(body_->Scenery());
    ShowAll();
}
