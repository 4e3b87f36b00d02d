#include "plugins/shared/graphs/graph_box.h"

#include "gliv/core/curves.h"
#include "winlib/values/numbers.h"

#include <algorithm>

namespace
{

constexpr int margin = 22; // around the plot
constexpr int curveWidth = 2;
constexpr int markerSize = 5;

} // namespace

// A cell has an even number of pixels: the rulers are divided in halves of it.
TGraphBox::TSpan::TSpan(const TAxis& axis, int room) : start(axis.start), width(axis.end - axis.start)
{
    const int cells = std::max(TruncInt(width / axis.gridStep), 1);
    cellPixels = std::max((room - 2 * margin) / (2 * cells), 1) * 2;
    pixels = cellPixels * cells;
}

int TGraphBox::TSpan::Pixel(double value) const
{
    return TruncInt(std::clamp<double>((value - start) * pixels / width, -farAway, farAway));
}

int TGraphBox::TSpan::ZeroPixel() const
{
    return start < 0 && start + width > 0 ? Pixel(0) : 0;
}

TGraphBox::TGraphBox(TObjWindow* parent, int id, const TRect& rect, const TAxis& x, const TAxis& y,
                     const TColors& colors, int pixelStep, TMarking marking)
    : TBufWindow(parent, id, rect, {margin, rect.Height() - margin}), x_(x, rect.Width()),
      y_(y, rect.Height()), colors_(colors), pixelStep_(pixelStep),
      points_(std::max(x_.pixels / pixelStep + 1, 2)), drawnCount_(static_cast<int>(points_.size())),
      markerStart_(x.start), markerEnd_(x.end)
{
    const TPoint origin(x_.ZeroPixel(), -y_.ZeroPixel());
    xAxis_ = new THAxisDecoration(this, origin, x.title, x.start, x.end, x.gridStep / 2,
                                  {x_.cellPixels / 2, 1}, 0);
    yAxis_ = new TVAxisDecoration(this, origin, y.title, y.start, y.end, y.gridStep / 2,
                                  {y_.cellPixels / 2, 1}, rfReversed | rfOtherSide);
    marker_ = new TStateMarker(this, id, {}, colors.marker, markerSize);
    if (marking == withoutMarker)
        *marker_ >> modeNothing;
    new TReliefDecoration(this, rsField, false);
}

void TGraphBox::SetupObj()
{
    TBufWindow::SetupObj();
    UpdateLayout();
}

double TGraphBox::XOfPoint(int index) const
{
    return x_.start + index * pixelStep_ * x_.width / x_.pixels;
}

void TGraphBox::UpdateLayout()
{
    for (int i = 0; i < std::ssize(points_); ++i)
        points_[i] = {i * pixelStep_, PointAt(XOfPoint(i)).y};
    marker_->refPoint = PointAt(markerEnd_);
}

void TGraphBox::ValueToIndex(double x)
{
    const int all = static_cast<int>(points_.size());
    const bool isInside = x >= x_.start && x < x_.start + x_.width;
    drawnCount_ = isInside ? 2 : all;
    while (drawnCount_ < all && x > XOfPoint(drawnCount_))
        ++drawnCount_;
}

int TGraphBox::SetPointPixels(double from, double to)
{
    markerStart_ = from;
    markerEnd_ = to;
    marker_->refPoint = PointAt(to);
    return marker_->refPoint.x;
}

void TGraphBox::SetMarkerPosition(double fraction)
{
    const double part = fraction >= 0 ? std::min(fraction, 1.0) : 0;
    marker_->refPoint = PointAt(markerStart_ + (markerEnd_ - markerStart_) * part);
    if (!GetSetupNumber() || !marker_->IsVisible())
        return;
    const TObjDCPtr dc(marker_);
    marker_->SmartRestore(*dc);
    marker_->Show(*dc);
}

void TGraphBox::RfSetMarkerPosition(const TEvInfoBase* info)
{
    SetMarkerPosition(EvValue<double>(info));
}

void TGraphBox::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(colors_.grid));
    for (int x = 0; x <= x_.pixels; x += x_.cellPixels)
        DrawLine(dc, {x, 0}, {x, -y_.pixels});
    for (int y = 0; y <= y_.pixels; y += y_.cellPixels)
        DrawLine(dc, {x_.pixels, -y}, {0, -y});
    dc.SelectObject(TPen(colors_.curve, curveWidth));
    dc.Polyline(points_.data(), drawnCount_);
}
