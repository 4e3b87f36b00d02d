#include "winlib/draw/context.h"
#include "winlib/draw/pixels.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <cstring>

namespace
{

// Dashes are bound to the logical coordinate that runs along the line, so that a curve of many short lines is
// dashed like one long line, and overdrawing meets the same pixels.
bool IsDash(int penStyle, int along)
{
    if (penStyle == PS_DOT)
        return (along & 1) == 0;
    constexpr int on = 6;
    constexpr int period = 9;
    const int phase = along % period;
    return (phase < 0 ? phase + period : phase) < on;
}

template <class TInk>
void PaintRun(std::uint32_t* row, int left, int right, TInk ink)
{
    for (int x = left; x < right; ++x)
        ink(row[x]);
}

void PaintRun(std::uint32_t* row, int left, int right, TCopyInk ink)
{
    constexpr int longRun = 16;
    if (right - left >= longRun)
        FillPixels(row + left, right - left, ink.pixel);
    else
        PaintRun<TCopyInk>(row, left, right, ink);
}

void PaintPattern(std::uint32_t* row, int y, int left, int right, const TPatternPixels& pattern, int rop2,
                  std::uint32_t mask)
{
    for (int x = left; x < right; ++x) {
        const bool set = pattern.brush.IsSet(x, y);
        if (set || !pattern.leavesGaps)
            WithInk(set ? pattern.set : pattern.gap, rop2, mask, [&](auto ink) { ink(row[x]); });
    }
}

void PaintStamp(std::uint32_t* corner, const TStamp::TPixels& pixels, std::uint32_t pixel)
{
    const std::array<std::uint32_t, 4> four{pixel, pixel, pixel, pixel};
    const int* place = pixels.places.data();
    const int* const end = place + pixels.places.size();
    for (const int* const singles = place + pixels.fours; place != singles; ++place)
        std::memcpy(corner + *place, four.data(), sizeof four);
    for (; place != end; ++place)
        corner[*place] = pixel;
}

} // namespace

void TPainter::Line(const TPoint& from, const TPoint& to, TLineWalk::TEnd end)
{
    const TPenData& pen = *state_.settings.pen;
    const TRect box(std::min(from.x, to.x), std::min(from.y, to.y), std::max(from.x, to.x) + 1,
                    std::max(from.y, to.y) + 1);
    if (!Sees(box))
        return;
    TSurface& surface = *state_.surface;
    const std::uint32_t pixel = state_.PixelFor(pen.color);
    const std::uint32_t mask = state_.PixelMask();
    const int rop2 = state_.settings.rop2;
    EachPart(box, [&](const TRect& part) {
        TLineWalk walk;
        if (!walk.Begin(from, to, end, part))
            return;
        if (pen.HasGaps()) {
            const std::uint32_t gap = state_.PixelFor(state_.settings.bkColor);
            const bool paintGaps = state_.settings.bkMode != TRANSPARENT;
            const int shift = walk.steep ? state_.Offset().y : state_.Offset().x;
            for (int left = walk.count; left > 0; --left, walk.Next()) {
                const bool on = IsDash(pen.style, walk.along - shift);
                if (on || paintGaps)
                    WithInk(on ? pixel : gap, rop2, mask,
                            [&](auto ink) { ink(surface.Row(walk.Y())[walk.X()]); });
            }
            return;
        }
        WithInk(pixel, rop2, mask, [&](auto ink) {
            const std::ptrdiff_t stride = surface.Stride();
            const std::ptrdiff_t alongStep = walk.steep ? stride : 1;
            const std::ptrdiff_t acrossStep = (walk.steep ? 1 : stride) * walk.acrossStep;
            std::uint32_t* at = surface.Row(walk.Y()) + walk.X();
            if (walk.errorStep == 0) {
                if (!walk.steep)
                    PaintRun(at, 0, walk.count, ink);
                else
                    for (int i = 0; i < walk.count; ++i, at += stride)
                        ink(*at);
                return;
            }
            std::int64_t error = walk.error;
            for (int left = walk.count;;) {
                ink(*at);
                if (--left == 0)
                    return;
                at += alongStep;
                error += walk.errorStep;
                if (error >= walk.errorLimit) {
                    error -= walk.errorLimit;
                    at += acrossStep;
                }
            }
        });
    });
}

void TPainter::Spans(const TSpans& spans, const TRect& bounds, std::uint32_t pixel, int rop2)
{
    TSurface& surface = *state_.surface;
    EachPart(bounds, [&](const TRect& part) {
        WithInk(pixel, rop2, state_.PixelMask(), [&](auto ink) {
            for (const TSpan& span : spans) {
                if (span.y < part.top || span.y >= part.bottom)
                    continue;
                PaintRun(surface.Row(span.y), std::max(span.left, part.left),
                         std::min(span.right, part.right), ink);
            }
        });
    });
}

void TPainter::Spans(const TSpans& spans, const TRect& bounds, const TBrushData& brush, int rop2)
{
    if (brush.kind == TBrushData::TKind::Null)
        return;
    if (brush.kind == TBrushData::TKind::Solid) {
        Spans(spans, bounds, state_.PixelFor(brush.color), rop2);
        return;
    }
    TSurface& surface = *state_.surface;
    const TPatternPixels pattern(state_, brush);
    EachPart(bounds, [&](const TRect& part) {
        for (const TSpan& span : spans)
            if (span.y >= part.top && span.y < part.bottom)
                PaintPattern(surface.Row(span.y), span.y, std::max(span.left, part.left),
                             std::min(span.right, part.right), pattern, rop2, state_.PixelMask());
    });
}

void TPainter::DashedSpans(const TSpans& spans, const TRect& bounds, const TPoint& centre)
{
    const TPenData& pen = *state_.settings.pen;
    const std::uint32_t on = state_.PixelFor(pen.color);
    const std::uint32_t gap = state_.PixelFor(state_.settings.bkColor);
    const bool paintGaps = state_.settings.bkMode != TRANSPARENT;
    const TPoint shift = state_.Offset();
    EachPart(bounds, [&](const TRect& part) {
        for (const TSpan& span : spans) {
            if (span.y < part.top || span.y >= part.bottom)
                continue;
            std::uint32_t* row = state_.surface->Row(span.y);
            for (int x = std::max(span.left, part.left); x < std::min(span.right, part.right); ++x) {
                const bool steep = std::abs(x - centre.x) > std::abs(span.y - centre.y);
                const bool dash = IsDash(pen.style, steep ? span.y - shift.y : x - shift.x);
                if (dash || paintGaps)
                    WithInk(dash ? on : gap, state_.settings.rop2, state_.PixelMask(),
                            [&](auto ink) { ink(row[x]); });
            }
        }
    });
}

void TPainter::Fill(const TRect& r, std::uint32_t pixel, int rop2)
{
    TSurface& surface = *state_.surface;
    EachPart(r, [&](const TRect& part) {
        WithInk(pixel, rop2, state_.PixelMask(), [&](auto ink) {
            for (int y = part.top; y < part.bottom; ++y)
                PaintRun(surface.Row(y), part.left, part.right, ink);
        });
    });
}

void TPainter::Fill(const TRect& r, const TBrushData& brush, int rop2)
{
    if (brush.kind == TBrushData::TKind::Null || !Sees(r))
        return;
    if (brush.kind == TBrushData::TKind::Solid) {
        Fill(r, state_.PixelFor(brush.color), rop2);
        return;
    }
    const TPatternPixels pattern(state_, brush);
    EachPart(r, [&](const TRect& part) {
        for (int y = part.top; y < part.bottom; ++y)
            PaintPattern(state_.surface->Row(y), y, part.left, part.right, pattern, rop2, state_.PixelMask());
    });
}

void TPainter::Pixel(const TPoint& p, std::uint32_t pixel)
{
    const TRect box(p, TSize(1, 1));
    if (!SeesAllOf(box)) {
        Fill(box, pixel);
        return;
    }
    state_.surface->Row(p.y)[p.x] = pixel;
    state_.surface->Touch(box);
}

void TPainter::PlainFigure(TShape shape, const TRect& box)
{
    if (!Sees(box))
        return;
    const TPlainInk& ink = state_.PlainInk();
    const std::vector<TFigureRow>& rows = FigureRows(shape, box, Inside());
    const auto paint = [&](const TFigureRow& row, auto run) {
        if (ink.outlined) {
            run(row.first, row.innerFirst, TCopyInk{ink.outline});
            run(row.innerEnd, row.end, TCopyInk{ink.outline});
        }
        if (ink.filled)
            run(row.innerFirst, row.innerEnd, TCopyInk{ink.inner});
    };
    EachPart(box, [&](const TRect& part) {
        if (part == box) {
            for (const TFigureRow& row : rows)
                paint(row, [pixels = state_.surface->Row(box.top + row.y) + box.left](
                               int first, int end, TCopyInk pixel) { PaintRun(pixels, first, end, pixel); });
            return;
        }
        for (const TFigureRow& row : rows) {
            const int y = box.top + row.y;
            if (y < part.top || y >= part.bottom)
                continue;
            paint(row, [&, pixels = state_.surface->Row(y)](int first, int end, TCopyInk pixel) {
                PaintRun(pixels, std::max(box.left + first, part.left), std::min(box.left + end, part.right),
                         pixel);
            });
        }
    });
}

bool PaintSmallFigure(TDCState& state, TShape shape, const TRect& logical)
{
    const TPlainInk& ink = state.PlainInk();
    if (logical.IsEmpty() || !ink.inside.Contains(logical))
        return false;
    const TSize size = logical.Size();
    if (size.cx > TStamp::largest || size.cy > TStamp::largest)
        return false;
    state.FetchAhead();
    TSurface& surface = *state.surface;
    const TRect box = logical.OffsetBy(ink.offset);
    std::uint32_t* const corner = surface.Row(box.top) + box.left;
    const TStamp& stamp = StampOf(shape, size, surface.Stride());
    if (ink.outlined)
        PaintStamp(corner, stamp.outline, ink.outline);
    if (ink.filled)
        PaintStamp(corner, stamp.inner, ink.inner);
    surface.Touch(box);
    return true;
}

// The same pixels as those of TLineWalk, without a decision between one and the next: the distance across is
// kept in 2⁻³² pixels and rounded up, which for the lengths allowed here never reaches the next half.
bool PaintSeenLine(TDCState& state, const TPoint& from, const TPoint& to)
{
    const TPlainInk& ink = state.PlainInk();
    if (!ink.outlined || !ink.inside.Contains(from) || !ink.inside.Contains(to))
        return false;
    const int dx = to.x - from.x;
    const int dy = to.y - from.y;
    const bool steep = std::abs(dy) > std::abs(dx);
    const int along = steep ? dy : dx;
    const int length = std::abs(along);
    constexpr int longest = 1 << 15;
    if (length > longest)
        return false;
    state.FetchAhead();
    if (length == 0)
        return true;
    TSurface& surface = *state.surface;
    const std::ptrdiff_t stride = surface.Stride();
    const std::ptrdiff_t alongStep = steep ? stride : 1;
    const std::ptrdiff_t acrossStep = steep ? 1 : stride;
    const bool backwards = along < 0;
    const std::int64_t rise = static_cast<std::int64_t>(backwards ? -1 : 1) * (steep ? dx : dy);
    const std::int64_t slope = ((rise << 32) + (rise > 0 ? length - 1 : 0)) / length;
    const TPoint start = (backwards ? to : from) + ink.offset;
    std::uint32_t* at = surface.Row(start.y) + start.x;
    std::int64_t across = std::int64_t(1) << 31;
    if (backwards) {
        at += alongStep;
        across += slope;
    }
    const std::uint32_t pixel = ink.outline;
    for (int left = length; left > 0; --left, at += alongStep, across += slope)
        at[(across >> 32) * acrossStep] = pixel;
    const TPoint end = (backwards ? from : to) + ink.offset;
    surface.Touch({std::min(start.x, end.x), std::min(start.y, end.y), std::max(start.x, end.x) + 1,
                   std::max(start.y, end.y) + 1});
    return true;
}
