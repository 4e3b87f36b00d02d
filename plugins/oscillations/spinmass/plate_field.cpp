#include "plugins/oscillations/spinmass/plate_field.h"

#include "gliv/controls/band.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/spinmass/moments.h"
#include "plugins/oscillations/spinmass/resources.h"

using TCorners = TSHTPlateField::TCorners;

static TPoint MiddleOf(const TCorners& face)
{
    return {(face[0].x + face[2].x) / 2, (face[0].y + face[2].y) / 2};
}

// A face as a handle, with the reference point in its middle; the field draws it.
class TSHTPlate : public TRgn
{
public:
    TSHTPlate(TObj* field, int id) : TRgn(field, id, {}) {}
    void Show(TDC&) const override {}
    TRect GetRoughRect() const override
    {
        return {corners_[0].x, corners_[2].y, corners_[2].x, corners_[0].y};
    }

    void SetCorners(const TCorners& corners)
    {
        refPoint = MiddleOf(corners);
        for (size_t i = 0; i < corners.size(); ++i)
            corners_[i] = corners[i] - refPoint;
    }

    // Inside is what lies to the left of every edge, or on it.
    bool Contains(const TPoint& p) const override
    {
        for (size_t i = 0; i < corners_.size(); ++i) {
            const TPoint edge = corners_[(i + 1) % corners_.size()] - corners_[i];
            const TPoint way = p - corners_[i];
            if (double(edge.x) * way.y > double(edge.y) * way.x)
                return false;
        }
        return true;
    }

private:
    TCorners corners_;
};

TSHTPlateField::TSHTPlateField(TObjWindow* parent, const TFieldIds& ids, TFloatingBand& a, TFloatingBand& b,
                               TFloatingBand& c)
    : TObjectField(parent, ids, alongC), a_(a), b_(b), c_(c)
{
    const int leastDepth = Pixels(a.Min()) / 4;
    const int mostDepth = Pixels(a.Max()) / 4;
    top_ = AddFace(ID_TOP_FACE, ID_TOP_DRAG,
                   TRect(0, -Pixels(c.Max()) / 2, 0, -Pixels(c.Min()) / 2).InflatedBy(15, 2));
    front_ = AddFace(ID_FRONT_FACE, ID_FRONT_DRAG,
                     TRect(-mostDepth, leastDepth, -leastDepth, mostDepth).InflatedBy(10, 10));
    right_ = AddFace(ID_RIGHT_FACE, ID_RIGHT_DRAG,
                     TRect(Pixels(b.Min()) / 2, 0, Pixels(b.Max()) / 2, 0).InflatedBy(2, 15));
    PlaceHandles();
}

// `room` counts from the centre.
TSHTPlate* TSHTPlateField::AddFace(int id, int dragId, const TRect& room)
{
    auto* const face = new TSHTPlate(this, id);
    new TInRectDND(face, dragId, room.OffsetBy(centre_));
    return face;
}

double TSHTPlateField::GetMoment() const
{
    return BoxMoment(Mass(), Metres(axis_ == alongA ? c_ : a_), Metres(axis_ == alongB ? c_ : b_));
}

double TSHTPlateField::PixelsPerCentimetre() const
{
    return scale_ / (2 * a_.Max());
}

// The depth is drawn at half its size, up and to the right.
TSHTPlateField::TFaces TSHTPlateField::Faces() const
{
    const int depth = Pixels(a_.Get()) / 4;
    const int halfWidth = Pixels(b_.Get()) / 2;
    const int halfHeight = Pixels(c_.Get()) / 2;
    const TPoint middle = centre_.OffsetBy(-depth, depth);
    const TRect front = TRect(middle, middle).InflatedBy(halfWidth, halfHeight);
    const TRect back = front.OffsetBy(2 * depth, -2 * depth);
    return {.top = {front.TopLeft(), front.TopRight(), back.TopRight(), back.TopLeft()},
            .front = {front.BottomLeft(), front.BottomRight(), front.TopRight(), front.TopLeft()},
            .right = {front.BottomRight(), back.BottomRight(), back.TopRight(), front.TopRight()}};
}

void TSHTPlateField::PlaceHandles()
{
    const TFaces faces = Faces();
    top_->SetCorners(faces.top);
    front_->SetCorners(faces.front);
    right_->SetCorners(faces.right);
}

void TSHTPlateField::RfDragFront(const TEvInfoBase* info)
{
    Resize(a_, 4 * (EvValue<TPoint>(info).y - centre_.y) / PixelsPerCentimetre());
}

void TSHTPlateField::RfDragRight(const TEvInfoBase* info)
{
    Resize(b_, 2 * (EvValue<TPoint>(info).x - centre_.x) / PixelsPerCentimetre());
}

void TSHTPlateField::RfDragTop(const TEvInfoBase* info)
{
    Resize(c_, 2 * (centre_.y - EvValue<TPoint>(info).y) / PixelsPerCentimetre());
}

TPoint TSHTPlateField::AxisRear() const
{
    if (axis_ == alongA)
        return ObliqueAxisRear();
    return axis_ == alongB ? centre_.OffsetBy(-scale_ / 2 - 5, 0) : centre_.OffsetBy(0, scale_ / 2);
}

// The axis comes out of the middle of a face, right after that face is drawn.
void TSHTPlateField::DrawBody(TDC& dc) const
{
    constexpr int aside = 20; // of the dimension lines
    constexpr int labelHeight = 17;
    const auto [top, front, right] = Faces();
    DrawRearAxis(dc, AxisRear());

    SelectColor(dc, TColor::LtGray);
    dc.Rectangle({front[3], front[1]});
    DrawDimensionH2(dc, TextOf(TEXT_B), front[0], front[1], TColor::White,
                    std::min(aside, Height() - labelHeight - front[0].y), 0);
    if (axis_ == alongA)
        DrawRotationAxis3(dc, ObliqueAxisFront(), MiddleOf(front), axisColor_, arrowColor_);

    SelectColor(dc, GetBkColor() == TColor::Black ? TColor(64, 64, 64) : TColor::Black);
    dc.Polygon(top.data(), top.size());
    if (axis_ == alongC)
        DrawRotationAxis(dc, centre_.OffsetBy(0, -scale_ / 2), MiddleOf(top), axisColor_, arrowColor_);

    SelectColor(dc, TColor::Gray);
    dc.Polygon(right.data(), right.size());
    DrawDimensionV2(dc, TextOf(TEXT_A), right[0], right[1], TColor::White, aside, 2);
    DrawDimensionV2(dc, TextOf(TEXT_C), right[1], right[2], TColor::White, aside, -3);
    if (axis_ == alongB)
        DrawRotationAxis2(dc, centre_.OffsetBy(scale_ / 2 + 5, 0), MiddleOf(right), axisColor_, arrowColor_);
}
