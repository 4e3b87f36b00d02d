#include "winlib/draw/context.h"

#include <algorithm>
#include <cmath>
#include <utility>

// The figures of a drawing context: outlines with the pen, insides with the brush.

namespace
{

using TEnd = TLineWalk::TEnd;

TRect BoxOf(const TPoint& a, const TPoint& b)
{
    return {std::min(a.x, b.x), std::min(a.y, b.y), std::max(a.x, b.x) + 1, std::max(a.y, b.y) + 1};
}

TSpans& EmptySpans()
{
    thread_local TSpans spans;
    spans.Clear();
    return spans;
}

// An outline drawn with a wide pen: the runs of all discs, each pixel painted once whatever the raster
// operation.
class TWideOutline
{
public:
    TWideOutline(TDCState& state, TPainter& painter)
        : state_(state), painter_(painter), disc_(state.settings.pen->width), spans_(EmptySpans())
    {
    }

    void AddLine(const TPoint& from, const TPoint& to)
    {
        const TRect box = Reach(BoxOf(from, to));
        if (!painter_.Sees(box))
            return;
        disc_.AddLine(from, to, painter_.Inside(), spans_);
        Cover(box);
    }

    void AddRuns(const TSpans& runs, const TRect& box)
    {
        for (const TSpan& run : runs)
            disc_.AddRun(run, spans_);
        Cover(Reach(box));
    }

    void Paint()
    {
        if (state_.settings.rop2 != R2_COPYPEN)
            spans_.Merge();
        if (!bounds_.IsEmpty())
            painter_.Spans(spans_, bounds_, state_.PixelFor(state_.settings.pen->color),
                           state_.settings.rop2);
    }

    // Where pixels of an outline may lie whose discs reach into the visible part.
    TRect Around(const TRect& r) const
    {
        return {r.left - disc_.Behind(), r.top - disc_.Behind(), r.right + disc_.Before(),
                r.bottom + disc_.Before()};
    }

private:
    TRect Reach(const TRect& r) const
    {
        return {r.left - disc_.Before(), r.top - disc_.Before(), r.right + disc_.Behind(),
                r.bottom + disc_.Behind()};
    }
    void Cover(const TRect& box) { bounds_ = bounds_.IsEmpty() ? box : bounds_ | box; }

    TDCState& state_;
    TPainter& painter_;
    TDisc disc_;
    TSpans& spans_;
    TRect bounds_;
};

void DrawLines(TDCState& state, const TPoint* points, int count, bool closed)
{
    const TPenData& pen = *state.settings.pen;
    TPainter painter(state);
    if (pen.IsNull() || painter.Inside().IsEmpty() || count < 1)
        return;
    const int lines = closed ? count : count - 1;
    const auto end = [&](int i) { return state.ToSurface(points[i + 1 < count ? i + 1 : 0]); };
    if (pen.width == 1) {
        for (int i = 0; i < lines; ++i)
            painter.Line(state.ToSurface(points[i]), end(i), TEnd::Excluded);
        return;
    }
    TWideOutline outline(state, painter);
    for (int i = 0; i < lines; ++i)
        outline.AddLine(state.ToSurface(points[i]), end(i));
    outline.Paint();
}

// The four sides of a rectangle `width` wide, inside it, each pixel once. The ink is a pixel or a brush.
template <class TInk>
void FillRing(TPainter& painter, const TRect& r, int width, const TInk& ink, int rop2)
{
    if (2 * width >= r.Width() || 2 * width >= r.Height()) {
        painter.Fill(r, ink, rop2);
        return;
    }
    painter.Fill({r.left, r.top, r.right, r.top + width}, ink, rop2);
    painter.Fill({r.left, r.bottom - width, r.right, r.bottom}, ink, rop2);
    painter.Fill({r.left, r.top + width, r.left + width, r.bottom - width}, ink, rop2);
    painter.Fill({r.right - width, r.top + width, r.right, r.bottom - width}, ink, rop2);
}

// Where the middle of an outline runs so that the whole pen stays inside the box.
TRect InsideFrame(const TRect& box, const TPenData& pen)
{
    if (pen.style != PS_INSIDEFRAME)
        return box;
    const int before = pen.width / 2;
    const int behind = pen.width - 1 - before;
    return {box.left + before, box.top + before, box.right - behind, box.bottom - behind};
}

TPoint CentreOf(const TRect& box)
{
    const auto middle = [](int a, int b) { return (a + b) >> 1; };
    return {middle(box.left, box.right), middle(box.top, box.bottom)};
}

void DrawWideOutline(TDCState& state, TPainter& painter, const TRect& box, const TSector& sector)
{
    const TPenData& pen = *state.settings.pen;
    const TRect middle = InsideFrame(box, pen);
    if (middle.IsEmpty()) { // the pen fills the whole box
        TSpans& spans = EmptySpans();
        AddEllipse(box, sector, painter.Inside(), &spans, &spans);
        painter.Spans(spans, box, state.PixelFor(pen.color), state.settings.rop2);
        return;
    }
    TWideOutline outline(state, painter);
    TSpans runs;
    AddEllipse(middle, sector, outline.Around(painter.Inside()), &runs, nullptr);
    outline.AddRuns(runs, middle);
    outline.Paint();
}

enum class TInside { Filled, Open };

// An ellipse or a part of it: its inner pixels with the brush, its outline with the pen.
void DrawRound(TDCState& state, TPainter& painter, const TRect& box, const TSector& sector, TInside inside)
{
    const TPenData& pen = *state.settings.pen;
    const TBrushData& brush = *state.settings.brush;
    const bool filled = inside == TInside::Filled && brush.kind != TBrushData::TKind::Null;
    const bool thin = pen.width == 1 && !pen.IsNull();
    thread_local TSpans inner;
    inner.Clear();
    TSpans& outline = EmptySpans();
    AddEllipse(box, sector, painter.Inside(), thin ? &outline : nullptr, filled ? &inner : nullptr);
    if (filled)
        painter.Spans(inner, box, brush, state.settings.rop2);
    if (thin && pen.HasGaps())
        painter.DashedSpans(outline, box, CentreOf(box));
    else if (thin)
        painter.Spans(outline, box, state.PixelFor(pen.color), state.settings.rop2);
    else if (!pen.IsNull())
        DrawWideOutline(state, painter, box, sector);
}

// Whether anything of a figure in the box, drawn with this pen, can be seen.
bool SeesFigure(const TDCState& state, const TPainter& painter, const TRect& box)
{
    const int width = state.settings.pen->width;
    return !box.IsEmpty() && painter.Sees(box.InflatedBy(width, width));
}

// A ray as a direction. The middle is a pixel of a box with odd sides and a corner of pixels otherwise.
TPoint Direction(const TRect& box, const TPoint& through)
{
    return through - CentreOf(box);
}

// The pixel where the ray meets the outline of the ellipse.
TPoint Meeting(const TRect& box, const TPoint& direction)
{
    const TPoint centre = CentreOf(box);
    const double a = (box.Width() - 1) / 2.0;
    const double b = (box.Height() - 1) / 2.0;
    const double length = std::hypot(direction.x / std::max(a, 0.5), direction.y / std::max(b, 0.5));
    if (length == 0)
        return {box.right - 1, centre.y};
    const double middleX = (box.left + box.right - 1) / 2.0;
    const double middleY = (box.top + box.bottom - 1) / 2.0;
    return {static_cast<int>(std::floor(middleX + direction.x / length + 0.5)),
            static_cast<int>(std::floor(middleY + direction.y / length + 0.5))};
}

} // namespace

void TDC::MoveTo(const TPoint& p)
{
    state_->settings.position = p;
}

TPoint TDC::GetCurrentPosition() const
{
    return state_->settings.position;
}

void TDC::LineTo(const TPoint& p)
{
    const TPoint line[] = {std::exchange(state_->settings.position, p), p};
    if (!PaintSeenLine(*state_, line[0], line[1]))
        DrawLines(*state_, line, 2, false);
}

void TDC::Polyline(const TPoint* points, int count)
{
    DrawLines(*state_, points, count, false);
}

void TDC::Polygon(const TPoint* points, int count)
{
    if (count < 2)
        return;
    TPainter painter(*state_);
    const TBrushData& brush = *state_->settings.brush;
    if (brush.kind != TBrushData::TKind::Null && !painter.Inside().IsEmpty()) {
        thread_local std::vector<TPoint> corners;
        corners.clear();
        TRect bounds = BoxOf(state_->ToSurface(points[0]), state_->ToSurface(points[0]));
        for (int i = 0; i < count; ++i) {
            corners.push_back(state_->ToSurface(points[i]));
            const TPoint& p = corners.back();
            bounds = {std::min(bounds.left, p.x), std::min(bounds.top, p.y), std::max(bounds.right, p.x),
                      std::max(bounds.bottom, p.y)};
        }
        TSpans& spans = EmptySpans();
        if (painter.Sees(bounds))
            AddPolygon(corners, state_->settings.polyFillMode == WINDING, painter.Inside(), spans);
        painter.Spans(spans, bounds, brush, state_->settings.rop2);
    }
    DrawLines(*state_, points, count, true);
}

void TDC::Rectangle(const TRect& logical)
{
    if (PaintSmallFigure(*state_, TShape::Rectangle, logical))
        return;
    const TRect r = state_->ToSurface(logical.Normalized());
    TPainter painter(*state_);
    if (state_->PlainInk().isUsed) {
        painter.PlainFigure(TShape::Rectangle, r);
        return;
    }
    if (!SeesFigure(*state_, painter, r))
        return;
    const TPenData& pen = *state_->settings.pen;
    const int rop2 = state_->settings.rop2;
    const bool inside = pen.style == PS_INSIDEFRAME && pen.width > 1;
    const int ring = inside ? pen.width : 1;
    if (2 * ring < r.Width() && 2 * ring < r.Height())
        painter.Fill(r.InflatedBy(-ring, -ring), *state_->settings.brush, rop2);
    if (pen.IsNull())
        return;
    if (pen.width == 1 && !pen.HasGaps()) {
        FillRing(painter, r, 1, state_->PixelFor(pen.color), rop2);
    } else if (inside) {
        FillRing(painter, r, pen.width, state_->PixelFor(pen.color), rop2);
    } else {
        const TPoint near = r.TopLeft() - state_->Offset();
        const TPoint far = r.BottomRight() - state_->Offset() - TPoint(1, 1);
        const TPoint corners[] = {near, {far.x, near.y}, far, {near.x, far.y}};
        DrawLines(*state_, corners, 4, true);
    }
}

void TDC::Ellipse(const TRect& logical)
{
    if (PaintSmallFigure(*state_, TShape::Ellipse, logical))
        return;
    const TRect box = state_->ToSurface(logical.Normalized());
    TPainter painter(*state_);
    if (state_->PlainInk().isUsed)
        painter.PlainFigure(TShape::Ellipse, box);
    else if (SeesFigure(*state_, painter, box))
        DrawRound(*state_, painter, box, TSector(), TInside::Filled);
}

void TDC::Arc(const TRect& logical, const TPoint& from, const TPoint& to)
{
    const TRect box = state_->ToSurface(logical.Normalized());
    TPainter painter(*state_);
    if (!SeesFigure(*state_, painter, box))
        return;
    const TSector sector(Direction(box, state_->ToSurface(from)), Direction(box, state_->ToSurface(to)));
    DrawRound(*state_, painter, box, sector, TInside::Open);
}

void TDC::Pie(const TRect& logical, const TPoint& from, const TPoint& to)
{
    const TRect box = state_->ToSurface(logical.Normalized());
    TPainter painter(*state_);
    if (!SeesFigure(*state_, painter, box))
        return;
    const TPoint first = Direction(box, state_->ToSurface(from));
    const TPoint last = Direction(box, state_->ToSurface(to));
    const TSector sector(first, last);
    DrawRound(*state_, painter, box, sector, TInside::Filled);
    if (sector.IsFull())
        return;
    const TPoint shift = state_->Offset();
    const TPoint sides[] = {Meeting(box, last) - shift, CentreOf(box) - shift, Meeting(box, first) - shift};
    DrawLines(*state_, sides, 3, false);
}

void TDC::FillRect(const TRect& r, const TBrush& brush)
{
    TPainter(*state_).Fill(state_->ToSurface(r), *brush.Data());
}

void TDC::FrameRect(const TRect& logical, const TBrush& brush)
{
    const TRect r = state_->ToSurface(logical);
    TPainter painter(*state_);
    if (painter.Sees(r))
        FillRing(painter, r, 1, *brush.Data(), R2_COPYPEN);
}

void TDC::InvertRect(const TRect& logical)
{
    const TRect r = state_->ToSurface(logical);
    TPainter painter(*state_);
    if (painter.Sees(r))
        painter.Fill(r, state_->PixelMask(), R2_XORPEN);
}

void TDC::DrawFocusRect(const TRect& logical)
{
    const TRect r = state_->ToSurface(logical);
    TPainter painter(*state_);
    if (r.IsEmpty() || !painter.Sees(r))
        return;
    painter.EachPart(r, [&](const TRect& part) {
        const std::uint32_t white = state_->PixelMask();
        const auto invert = [&](int x, int y) {
            if (((x - r.left + y - r.top) & 1) == 0)
                state_->surface->Row(y)[x] ^= white;
        };
        for (int y = part.top; y < part.bottom; ++y) {
            if (y == r.top || y == r.bottom - 1) {
                for (int x = part.left; x < part.right; ++x)
                    invert(x, y);
                continue;
            }
            if (part.left == r.left)
                invert(r.left, y);
            if (part.right == r.right && r.right - 1 > r.left)
                invert(r.right - 1, y);
        }
    });
}

void TDC::SetPixel(const TPoint& p, TColor color)
{
    const TPoint at = state_->ToSurface(p);
    TPainter painter(*state_);
    if (painter.Inside().Contains(at))
        painter.Pixel(at, state_->PixelFor(color));
}

TColor TDC::GetPixel(const TPoint& p) const
{
    const TPoint at = state_->ToSurface(p);
    state_->Visible(); // follows the window's size
    if (!state_->surface || !state_->limits.Contains(at))
        return TColor(0xFFFFFFFFu);
    const std::uint32_t pixel = state_->surface->Row(at.y)[at.x];
    if (state_->surface->IsMonochrome())
        return pixel ? TColor::White : TColor::Black;
    return ColorOf(pixel);
}
