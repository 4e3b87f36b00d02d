#include "gliv/core/curves.h"

#include "gliv/core/object_window.h"
#include "gliv/functions/nodes.h"
#include "qlmislib/colours.h"

#include <algorithm>
#include <cmath>

namespace
{

// A square of odd side around the reference point.
TRect MarkerRect(int size)
{
    const int half = (size - 1) / 2;
    return {-half, -half, half + 1, half + 1};
}

} // namespace

TGraphCurve::TGraphCurve(TGraphContextBase* context, TColor color, int width, int style, uint growth)
    : TPolylineDecoration(context, {0, 0}, nullptr, 0, color, width, style), TGraphElement(context)
{
    positions_.reserve(growth + 1);
}

// The nearest by argument: what is dragged along the curve follows the mouse sideways.
TPoint TGraphCurve::GetNearestPoint(const TPoint& p) const
{
    if (positions_.empty())
        return p;
    const double first = positions_.front().argument;
    const double last = std::max(first, positions_.back().argument);
    const double argument = std::clamp(GetGraphContext()->GetArg(p), first, last);
    return GetGraphContext()->GetPoint({argument, GetValOf(argument)});
}

void TGraphCurve::Flush()
{
    TPolylineDecoration::Flush();
    positions_.clear();
    nextArg_ = beginArg_;
}

int TGraphCurve::FindNearestGEQ(double argument) const
{
    const auto isBelow = [](const TGraphPosition& p, double argument) { return p.argument < argument; };
    const auto found = std::lower_bound(positions_.begin(), positions_.end(), argument, isBelow);
    return static_cast<int>(found - positions_.begin());
}

double TGraphCurve::ArgAfter(const TGraphPosition& p) const
{
    return p.argument + std::abs(GetGraphContext()->GetBestArgStep(p));
}

void TGraphCurve::Insert(const TGraphPosition& p)
{
    if (p.argument >= nextArg_)
        nextArg_ = ArgAfter(p);
    if (std::isnan(p.argument) || std::isnan(p.value))
        return;
    const TPoint point = GetGraphContext()->GetPoint(p);
    const int index = FindNearestGEQ(p.argument);
    const bool isNew = index == std::ssize(positions_) || points_[index] != point;
    if (isNew) {
        positions_.insert(positions_.begin() + index, p);
        points_.insert(points_.begin() + index, point);
    } else {
        positions_[index] = p;
    }
}

void TGraphCurve::AddPointAtEnd(const TGraphPosition& p)
{
    if (std::isnan(p.argument))
        return;
    nextArg_ = ArgAfter(p);
    if (std::isnan(p.value))
        return;
    Add(GetGraphContext()->GetPoint(p));
    positions_.push_back(p);
}

double TGraphCurve::GetValOf(double argument) const
{
    if (positions_.empty())
        return 0;
    const int index = FindNearestGEQ(argument);
    if (index == 0)
        return positions_.front().value;
    if (index == std::ssize(positions_))
        return positions_.back().value;
    const TGraphPosition& a = positions_[index - 1];
    const TGraphPosition& b = positions_[index];
    return a.value + (argument - a.argument) * (b.value - a.value) / (b.argument - a.argument);
}

void TGraphCurve::Render(const TFuncBase<double, double>& function, double from, double to, double stepFactor)
{
    constexpr int mostPoints = 1 << 16; // far more than are seen, should the range have no end
    double x = from;
    for (int i = 0; x < to && i < mostPoints; ++i) {
        const TGraphPosition p{x, function(x)};
        Insert(p);
        const double next = x + std::abs(GetGraphContext()->GetBestArgStep(p)) * stepFactor;
        if (!(next > x))
            break;
        x = next;
    }
    Insert({to, function(to)});
}

void TGraphCurve::Render(double (*function)(double), double from, double to, double stepFactor)
{
    Render(TDirectFunc<double, double>(function, DefinedEverywhere, ""), from, to, stepFactor);
}

void TGraphCurve::RfSetBeginArg(const TEvInfoBase* info)
{
    beginArg_ = EvValue<double>(info);
}

void TGraphCurve::RfAddAtEnd(const TEvInfoBase* info)
{
    AddPointAtEnd({nextArg_, EvValue<double>(info)});
}

void TGraphCurve::RfInsert(const TEvInfoBase* info)
{
    Insert(EvValue<TGraphPosition>(info));
}

TStateMarker::TStateMarker(TObj* parent, int id, const TPoint& refPoint, TColor color, int size)
    : TSaveRestore(parent, id, refPoint, MarkerRect(size)), fillColor(color)
{
}

void TStateMarker::Show(TDC& dc) const
{
    Save(dc);
    Draw(dc);
}

void TStateMarker::Draw(TDC& dc) const
{
    const TPenSaver penSaver(dc);
    const TBrushSaver brushSaver(dc);
    dc.SelectObject(TPen(TColour::frg));
    dc.SelectObject(TBrush(fillColor));
    dc.Rectangle(*this);
    GetObjWindow()->AddUpdatedRect(dc, *this);
}

void TStateMarker::RfSetColor(const TEvInfoBase* info)
{
    fillColor = EvValue<TColor>(info);
}

TGraphMarker::TGraphMarker(TGraphContextBase* context, int id, const TGraphPosition& position, TColor color,
                           int size)
    : TStateMarker(context, id, context->GetPoint(position), color, size), TGraphElement(context)
{
}

TGraphPosition TGraphMarker::GetPosition() const
{
    return GetGraphContext()->GetPosition(refPoint);
}

void TGraphMarker::SetPosition(const TGraphPosition& position)
{
    refPoint = GetGraphContext()->GetPoint(position);
}

void TGraphMarker::RfSetPosition(const TEvInfoBase* info)
{
    SetPosition(EvValue<TGraphPosition>(info));
}

TCurveMarker::TCurveMarker(const TGraphCurve* curve, int id, double argument, TColor color, int size)
    : TGraphMarker(curve->GetGraphContext(), id, {argument, 0}, color, size), curve_(curve)
{
}

// The curve may have been tabulated since this marker was made.
void TCurveMarker::SetupObj()
{
    TGraphMarker::SetupObj();
    SetArg(GetPosition().argument);
}

void TCurveMarker::SetArg(double argument)
{
    SetPosition({argument, curve_->GetValOf(argument)});
}

void TCurveMarker::RfSetArg(const TEvInfoBase* info)
{
    SetArg(EvValue<double>(info));
}
