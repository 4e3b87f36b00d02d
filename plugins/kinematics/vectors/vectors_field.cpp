#include "plugins/kinematics/vectors/vectors_field.h"

#include "gliv/core/arrows.h"
#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "gliv/core/property_objects.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/vectors/angle_decoration.h"
#include "plugins/kinematics/vectors/net.h"
#include "plugins/kinematics/vectors/resources.h"
#include "plugins/shared/drawing/circles.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int pixelsPerUnit = 10;
constexpr int fieldUnits = 10; // from the middle to each side
constexpr int handleSize = 15;

// Units count y upwards, pixels downwards.
TPoint UnitsToPoint(const TPoint& units)
{
    return {units.x * pixelsPerUnit, -units.y * pixelsPerUnit};
}

TPoint PointToUnits(const TPoint& p)
{
    return {RoundInt(double(p.x) / pixelsPerUnit), RoundInt(double(-p.y) / pixelsPerUnit)};
}

} // namespace

TPoint TRectPointConvertor::GetNearestPoint(const TPoint& p) const
{
    return UnitsToPoint(PointToUnits(rect_.Contains(p) ? p : OnBorder(p)));
}

// Where the ray from the origin to the point leaves the rectangle
TPoint TRectPointConvertor::OnBorder(const TPoint& p) const
{
    const long long sideX = p.x < 0 ? rect_.left : rect_.right; // a script may name any point
    const long long sideY = p.y < 0 ? rect_.top : rect_.bottom;
    const long long cornerRayY = sideY * p.x / sideX; // above or below the point
    const bool leavesSideways = p.y < 0 ? cornerRayY <= p.y : cornerRayY > p.y;
    if (leavesSideways)
        return {p.x < 0 ? rect_.left : rect_.right - 1, static_cast<int>(sideX * p.y / p.x)};
    return {static_cast<int>(sideY * p.x / p.y), p.y < 0 ? rect_.top : rect_.bottom - 1};
}

TVectArea::TVectArea(TObjWindow* parent)
    : TBufWindow(parent, ID_FIELD, RectOf(ID_FIELD).InflatedBy(-2, -2), {}),
      convertor_(SquareAroundPixel({}, TVectorOperation::maxComponent * pixelsPerUnit))
{
    refPoint = {Width() / 2, Height() / 2};
    new TExternalRelief(this);

    constexpr int reach = fieldUnits * pixelsPerUnit;
    new TNet(this, {}, {-reach, -reach, reach, reach}, {pixelsPerUnit, pixelsPerUnit});
    auto* const xAxis = new THAxisDecoration(this, {}, TextOf(TEXT_AXIS_X), -fieldUnits, fieldUnits, 1,
                                             {pixelsPerUnit, 1}, 0);
    auto* const yAxis = new TVAxisDecoration(this, {}, TextOf(TEXT_AXIS_Y), -fieldUnits, fieldUnits, 1,
                                             {pixelsPerUnit, 1}, rfReversed | rfOtherSide);
    xAxis->SetBlock(&TScale::block5);
    yAxis->SetBlock(&TScale::block5);
    xAxis->SetArrow(3, 15);
    yAxis->SetArrow(3, 15);
    yAxis->skipZero = true; // the other axis has it

    handleA_ = AddHandle(AddArrow(vectors_.a, TColour::green, TEXT_A), ID_DRAG_A);
    handleB_ = AddHandle(AddArrow(vectors_.b, TColour::blue, TEXT_B), ID_DRAG_B);
    arrowC_ = AddArrow(vectors_.Result(), TColour::yellow, TEXT_C);
    new TAngleDecoration(arrowC_);
    new TAutoHider(arrowC_, ID_RESULT_VECTOR);
}

TArrowDecorationBase* TVectArea::AddArrow(const TPoint& units, TColor color, int labelId)
{
    auto* const arrow = new TThickArrow(this, {}, UnitsToPoint(units), color, color, 3, 2, 60);
    new TArrowTextDecoration(arrow, TextOf(labelId));
    return arrow;
}

// The arrow follows wherever its handle goes.
TDraggableHandle* TVectArea::AddHandle(TArrowDecorationBase* arrow, int id)
{
    Bind(arrow, id, evDefault, &TArrowDecorationBase::RfSetVector);
    return new TDraggableHandle(arrow, id, arrow->GetVector(), convertor_, handleSize);
}

void TVectArea::SetA(const TPoint& units)
{
    vectors_.a = units;
    handleA_->SetPosition(UnitsToPoint(units), evMoveA);
    UpdateResult();
}

void TVectArea::SetB(const TPoint& units)
{
    vectors_.b = units;
    handleB_->SetPosition(UnitsToPoint(units), evMoveB);
    UpdateResult();
}

void TVectArea::RfDragA(const TEvInfoBase* info)
{
    vectors_.a = PointToUnits(EvValue<TPoint>(info));
    UpdateResult();
    RaiseEvent(evSetAx, TEvInfo<double>(vectors_.a.x));
    RaiseEvent(evSetAy, TEvInfo<double>(vectors_.a.y));
}

void TVectArea::RfDragB(const TEvInfoBase* info)
{
    vectors_.b = PointToUnits(EvValue<TPoint>(info));
    UpdateResult();
    RaiseEvent(evSetBx, TEvInfo<double>(vectors_.b.x));
    RaiseEvent(evSetBy, TEvInfo<double>(vectors_.b.y));
}

void TVectArea::RfSetOperation(const TEvInfoBase* info)
{
    vectors_.isSum = EvValue<int>(info) == 0;
    UpdateResult();
}

void TVectArea::UpdateResult()
{
    arrowC_->SetVector(UnitsToPoint(vectors_.Result()));
    ShowAll();
    RaiseEvent(evSetC);
}
