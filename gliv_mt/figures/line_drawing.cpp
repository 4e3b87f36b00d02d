#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/figures/intersection.h"
#include "gliv_mt/figures/line.h"
#include "gliv_mt/figures/plane.h"

#include <optional>

void TGeLine::DoShow(TDC& dc) const
{
    {
        const TGeInk ink(dc, GetColor(true), GetPenWidth(TGePlane::ftLine), GetStyle().penStyle);
        if (type_ == ltInfinite)
            ShowInfinite(dc);
        else if (type_ == ltRay)
            ShowRay(dc);
        else
            ShowIntercept(dc);
    }
    if (GetName().empty())
        return;
    bool found = false;
    const TRect label = GetTextRect(found);
    if (!found)
        return;
    DrawTextWithHalo(dc, GetBoldText(GetName()), GetRectCenter(label), GetColor(true), geLabelAlign);
    GetPlane()->NoteDrawn(dc, label);
}

int TGeLine::GetWindowReach() const
{
    const TRect window = GetPlane()->GetWindowRect();
    return window.Width() + window.Height();
}

TPoint TGeLine::GetWindowStroke() const
{
    return PointFrom(GetWindowReach(), GetPlane()->GetTurnAngle() + angle_);
}

TDAPoint TGeLine::GetOwnWindowCenter() const
{
    return ToOwnFrame(GetPlane()->GetPosition(GetRectCenter(GetPlane()->GetWindowRect())));
}

void TGeLine::ShowInfinite(TDC& dc) const
{
    const TGePlane& plane = *GetPlane();
    const TDAPoint centre = GetOwnWindowCenter();
    if (std::abs(centre.y) * plane.GetScale() > GetWindowReach())
        return;
    const TPoint foot = plane.GetPoint(PointAt(centre.x));
    DrawLine(dc, foot - GetWindowStroke(), foot + GetWindowStroke());
    plane.NoteDrawn(dc, plane.GetWindowRect());
}

void TGeLine::ShowRay(TDC& dc) const
{
    const TGePlane& plane = *GetPlane();
    const TPoint origin = plane.GetPoint(GetRefPoint());
    if (plane.GetWindowRect().Contains(origin)) {
        DrawLine(dc, origin, origin + GetWindowStroke());
        if (!ends_.first)
            DrawThickPoint(dc, GetColor(true), origin, GetPenWidth(TGePlane::ftLine));
    } else {
        const TDAPoint centre = GetOwnWindowCenter();
        const double reach = GetWindowReach() / plane.GetScale();
        if (std::abs(centre.y) > reach || centre.x < -reach)
            return;
        DrawLine(dc, plane.GetPoint(PointAt(std::max(centre.x - reach, 0.0))),
                 plane.GetPoint(PointAt(centre.x + reach)));
    }
    plane.NoteDrawn(dc, plane.GetWindowRect());
}

void TGeLine::ShowIntercept(TDC& dc) const
{
    const TPoint ends[] = {GetPlane()->GetPoint(GetRefPoint()), GetPlane()->GetPoint(second_)};
    const int width = GetPenWidth(TGePlane::ftLine);
    DrawLine(dc, ends[0], ends[1]);
    for (const int n : {1, 2})
        if (!ends_.IsDeleted(n))
            DrawThickPoint(dc, GetColor(true), ends[n - 1], width);
    GetPlane()->NoteDrawn(dc, BoundingBox(ends).InflatedBy(width + 1, width + 1));
}

// Above the line, on the side where there is room. A right angle belongs to the quadrant before it.
int TGeLine::GetTextPosSide() const
{
    constexpr double margin = 1e-5;
    const double quadrants = (ReduceAngle(0, angle_) - margin) / (geHalfTurn / 2);
    return static_cast<int>(quadrants) % 2 == 0 ? -1 : 1;
}

TRect TGeLine::GetWndFrameForText() const
{
    const int dx = GetTextSize().cx / 2 + 2;
    const int dy = GetTextSize().cy / 2 + 2;
    return GetPlane()->GetWindowRect().InflatedBy(-dx, -dy).OffsetBy(-GetTextPosSide() * dx, dy);
}

TGeLine TGeLine::CreateInfiniteLine(const TPoint& a, const TPoint& b) const
{
    return {GetPlane()->GetPosition(a), GetPlane()->GetPosition(b), ltInfinite};
}

bool TGeLine::AddLineToTextInter(TGeIntersection& crossings, const TGeLine& edge) const
{
    if (crossings.GetSet().GetSuperBase().Contains(edge))
        return false;
    crossings += edge;
    return true;
}

TGeIntersection TGeLine::GetTextInter() const
{
    const TRect frame = GetWndFrameForText();
    const TPoint corners[] = {frame.BottomLeft(), frame.BottomRight(), frame.TopRight(), frame.TopLeft()};
    TGeIntersection crossings(*this, false);
    for (int i = 0; i < 4; ++i)
        AddLineToTextInter(crossings, CreateInfiniteLine(corners[i], corners[(i + 1) % 4]));
    return crossings;
}

TPoint TGeLine::GetTextSnapPoint(bool& found) const
{
    TRect frame = GetWndFrameForText();
    ++frame.right;
    ++frame.bottom;
    const TDAPoint middle = (GetRefPoint() + second_) * 0.5;
    // A segment takes the place nearest to its middle, the others the one farthest along.
    const auto merit = [&](const TDAPoint& p) {
        return type_ == ltIntercept ? -LengthOf(p - middle) : ToOwnFrame(p).x;
    };
    std::optional<TDAPoint> best;
    const auto offer = [&](const TDAPoint& p) {
        if (frame.Contains(GetPlane()->GetPoint(p)) && (!best || merit(p) > merit(*best)))
            best = p;
    };
    if (type_ == ltIntercept)
        offer(middle);
    if (!best)
        for (const auto& crossing : GetTextInter().GetPieces())
            offer(crossing->GetRefPoint());
    found = best.has_value();
    return best ? GetPlane()->GetPoint(*best) : TPoint();
}

TRect TGeLine::GetTextRect(bool& found) const
{
    const TPoint place = GetTextSnapPoint(found);
    if (!found)
        return {};
    const TSize size = GetTextSize() + TSize(4, 4);
    return TRect(place.OffsetBy(GetTextPosSide() * size.cx, -size.cy), place).Normalized();
}
