#include "gliv/core/decorations.h"

#include "gliv/core/geometry.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"

#include <algorithm>
#include <limits>

// Reliefs

TReliefDecoration::TReliefDecoration(TObjWindow* window, TReliefStyle style, bool fill)
    : TReliefDecoration(window, window->GetRect(), style, fill)
{
}

TReliefDecoration::TReliefDecoration(TObj* parent, const TRect& rect, TReliefStyle style, bool fill)
    : TRgnDecoration(parent, TPoint()), fill_(fill), style_(style), reliefRect_(rect)
{
}

void TReliefDecoration::Show(TDC& dc) const
{
    DrawRelief(dc, reliefRect_, style_, fill_);
    GetObjWindow()->AddUpdatedRect(dc, reliefRect_);
}

// Windows stand in client coordinates, decorations count from the parent's reference point.
static TRect RectAround(const TObjWindow& window)
{
    const TRect rect(TPoint(window.Attr.X, window.Attr.Y), window.Size());
    return rect.InflatedBy(2, 2).OffsetBy(-window.GetParentObjWindow()->refPoint);
}

TExternalRelief::TExternalRelief(TObjWindow* window)
    : TReliefDecoration(window->GetParentObjWindow(), RectAround(*window), rsField, false)
{
}

// Marks of a point

TColorDecorationBase::TColorDecorationBase(TObj* parent, const TPoint& refPoint, TColor markColor)
    : TRgnDecoration(parent, refPoint), color(markColor)
{
}

void TColorDecorationBase::RfSetColor(const TEvInfoBase* info)
{
    color = EvValue<TColor>(info);
}

void TCrossDecoration::Show(TDC& dc) const
{
    GetObjWindow()->AddUpdatedRect(dc, GetRoughRect());
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(color));
    DrawCross(dc, TPoint(), halfSize);
}

TRect TCrossDecoration::GetRoughRect() const
{
    const int d = static_cast<int>(halfSize);
    return {-d, -d, d + 1, d + 1};
}

void TCrossDecoration::RfSetD(const TEvInfoBase* info)
{
    halfSize = std::max(EvValue<int>(info), 0);
}

void TAsteriskDecoration::Show(TDC& dc) const
{
    GetObjWindow()->AddUpdatedRect(dc, GetRoughRect());
    DrawAsterisk(dc, TPoint(), color);
}

// Lines

TPenDecorationBase::TPenDecorationBase(TObj* parent, const TPoint& refPoint, TColor color, int width,
                                       int style)
    : TRgnDecoration(parent, refPoint)
{
    SetPen(color, width, style);
}

void TPenDecorationBase::SetPen(TColor color, int width, int style)
{
    logPen_ = {style, {width, width}, color};
    pen_ = std::make_unique<TPen>(color, width, style);
}

void TPenDecorationBase::RfSetLogPen(const TEvInfoBase* info)
{
    logPen_ = EvValue<TLogPen>(info);
    pen_ = std::make_unique<TPen>(logPen_.color, logPen_.width.x, logPen_.style);
}

void TPenDecorationBase::RfSetColor(const TEvInfoBase* info)
{
    SetPen(EvValue<TColor>(info));
}

TLineDecoration::TLineDecoration(TObj* parent, const TPoint& begin, const TPoint& end, TColor color,
                                 int width, int style)
    : TPenDecorationBase(parent, begin, color, width, style), endPoint(end - begin)
{
}

void TLineDecoration::Show(TDC& dc) const
{
    const TPenSaver saver(dc);
    dc.SelectObject(GetPen());
    dc.MoveTo(0, 0);
    dc.LineTo(endPoint);
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

TRect TLineDecoration::GetRoughRect() const
{
    const TPoint& width = GetLogPen().width;
    return TRect(TPoint(), CutFarPoint(endPoint)).Normalized().InflatedBy(width.x, width.y);
}

void TLineDecoration::RfSetBeginPoint(const TEvInfoBase* info)
{
    RfSetRefPoint(info);
}

void TLineDecoration::RfSetEndPoint(const TEvInfoBase* info)
{
    endPoint = EvValue<TPoint>(info) - refPoint;
}

TPolylineDecoration::TPolylineDecoration(TObj* parent, const TPoint& refPoint, const TPoint* points,
                                         uint count, TColor color, int width, int style, uint growth)
    : TPenDecorationBase(parent, refPoint, color, width, style)
{
    points_.reserve(std::max(count, growth + 1));
    for (uint i = 0; i < count; ++i)
        Add(points[i]);
}

void TPolylineDecoration::Show(TDC& dc) const
{
    const TPenSaver saver(dc);
    dc.SelectObject(GetPen());
    if (points_.size() > 1) {
        dc.Polyline(points_.data(), static_cast<int>(points_.size()));
    } else if (!points_.empty()) {
        const bool endIsDrawn = GetLogPen().width.x > 1; // thin lines leave it out
        dc.MoveTo(points_[0]);
        dc.LineTo(points_[0].OffsetBy(0, endIsDrawn ? 0 : 1));
    }
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
    pendingCount_ = 0;
}

TRect TPolylineDecoration::GetRoughRect() const
{
    return GetRoughRect(0, static_cast<uint>(points_.size()));
}

TRect TPolylineDecoration::GetRoughRect(uint first, uint count) const
{
    if (count == 0)
        return {0, 0, 1, 1};
    const int reach = GetLogPen().width.x / 2; // of a wide pen beyond the points
    return BoundingBox({&points_[first], count}).InflatedBy(reach, reach);
}

TPoint TPolylineDecoration::GetNearestPoint(const TPoint& p) const
{
    TPoint nearest = points_.empty() ? p : points_[0];
    double smallest = std::numeric_limits<double>::infinity();
    for (std::size_t i = 1; i < points_.size(); ++i) {
        const TPoint candidate = ::GetNearestPoint(p, points_[i - 1], points_[i]);
        const double dx = double(candidate.x) - p.x;
        const double dy = double(candidate.y) - p.y;
        const double distance = dx * dx + dy * dy;
        if (distance < smallest) {
            smallest = distance;
            nearest = candidate;
        }
    }
    return nearest;
}

void TPolylineDecoration::Flush()
{
    points_.clear();
    pendingCount_ = 0;
}

void TPolylineDecoration::Add(const TPoint& p)
{
    points_.push_back(p);
    ++pendingCount_;
}

void TPolylineDecoration::ShowLastChains(TDC& dc) const
{
    const uint size = static_cast<uint>(points_.size());
    const uint count = std::min(pendingCount_ + 1, size);
    if (count < 2)
        return;
    const uint first = size - count;
    const TPenSaver saver(dc);
    dc.SelectObject(GetPen());
    dc.Polyline(&points_[first], static_cast<int>(count));
    GetObjWindow()->AddUpdatedRect(dc, GetRoughRect(first, count));
    pendingCount_ = 0;
}

void TPolylineDecoration::ShowLastChains() const
{
    const TObjDCPtr dc(this);
    ShowLastChains(*dc);
}

void TPolylineDecoration::RfAdd(const TEvInfoBase* info)
{
    Add(EvValue<TPoint>(info));
}

void TPolylineDecoration::RfFlush(const TEvInfoBase*)
{
    Flush();
}

void TPolylineDecoration::RfShowLastChains(const TEvInfoBase*)
{
    ShowLastChains();
}

// Text

TTextDecoration::TTextDecoration(TObj* parent, const TPoint& refPoint, const string& text, bool aligned,
                                 uint align)
    : TRgnDecoration(parent, refPoint), text_(text), aligned_(aligned), align_(align)
{
}

void TTextDecoration::Show(TDC& dc) const
{
    TMetaTextEngine engine(text_);
    if (aligned_)
        engine.Draw(dc, TPoint(), align_);
    else
        engine.Draw(dc, TPoint());
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

TRect TTextDecoration::GetRoughRect() const
{
    const TObjDCPtr dc(this);
    const TMetaTextEngine engine(text_);
    return aligned_ ? engine.GetBox(*dc, TPoint(), align_) : engine.GetBox(*dc, TPoint());
}

void TTextDecoration::RfSetText(const TEvInfoBase* info)
{
    SetText(EvValue<const char*>(info));
}

void TTextDecoration::RfSetString(const TEvInfoBase* info)
{
    SetText(EvValue<string>(info));
}
