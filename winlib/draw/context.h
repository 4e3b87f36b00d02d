#pragma once

#include "winlib/draw/dc.h"
#include "winlib/draw/figures.h"
#include "winlib/draw/object_data.h"
#include "winlib/draw/region.h"
#include "winlib/draw/surface.h"

#include <algorithm>
#include <optional>

enum class TWindowPart { Client, Whole };

// The everyday settings made ready for painting: colours are copied, the pen is thin and unbroken or none,
// the brush plain or none.
struct TPlainInk {
    bool isUsed = false; // otherwise the rest means nothing
    bool outlined = false;
    bool filled = false;
    std::uint32_t outline = 0;
    std::uint32_t inner = 0;
    TPoint offset; // from logical points to the surface
    TRect inside;  // what may be painted, in logical points; empty when it is no rectangle
};

// What is behind a drawing context's handle. Three systems of points meet here: logical ones, pixels of the
// context (0, 0 being the corner of the client area) and pixels of the surface.
struct TDCState : THasHandle<TDCState> {
    // What SaveDC keeps.
    struct TSettings {
        TSettings();

        std::shared_ptr<TPenData> pen;
        std::shared_ptr<TBrushData> brush;
        std::shared_ptr<TFontData> font;
        TColor textColor = TColor::Black;
        TColor bkColor = TColor::White;
        int bkMode = OPAQUE;
        uint textAlign = TA_LEFT | TA_TOP;
        int rop2 = R2_COPYPEN;
        int polyFillMode = ALTERNATE;
        TPoint position;
        TPoint viewportOrg;
        TPoint windowOrg;
        std::optional<TRegion> clip; // pixels of the context
    };

    TDCState() = default;
    TDCState(HWND drawnWindow, TWindowPart drawnPart);

    void Attach(std::shared_ptr<TSurface> bitmap); // null: drawing is dropped

    // What may be painted, on the surface. Follows the size of the window.
    const TRegion& Visible()
    {
        if (surface && surface->Bounds() != surfaceBounds_)
            Refit();
        return visible_;
    }
    void ClipChanged();
    const TPlainInk& PlainInk()
    {
        Visible();
        if (!plainInkKnown_)
            FindPlainInk();
        return plainInk_;
    }
    void InkChanged() { plainInkKnown_ = false; } // pen, brush, raster operation, origins or the clip

    // Before every figure. Simulations draw on their pictures in the same order again and again: while one is
    // drawn on, the next one comes near the processor, a little with each figure. Otherwise nearly every row
    // of every figure would wait for memory there.
    void FetchAhead()
    {
        if (!foresees_)
            Foresee();
        constexpr int cacheLine = 64; // bytes
        constexpr int lines = 6;
        if (ahead_.begin >= ahead_.end)
            return;
        for (int i = 0; i < lines; ++i, ahead_.begin += cacheLine)
            __builtin_prefetch(reinterpret_cast<const void*>(ahead_.begin), 1);
    }

    TPoint Offset() const { return settings.viewportOrg - settings.windowOrg + corner; }
    TPoint ToSurface(const TPoint& logical) const
    {
        const TPoint offset = Offset();
        return {Cut(logical.x, offset.x), Cut(logical.y, offset.y)};
    }
    TRect ToSurface(const TRect& logical) const
    {
        return {ToSurface(logical.TopLeft()), ToSurface(logical.BottomRight())};
    }

    std::uint32_t PixelFor(TColor color) const
    {
        return surface->IsMonochrome() ? IsLight(color) : PixelOf(color);
    }
    std::uint32_t PixelMask() const { return surface->IsMonochrome() ? 1 : 0xFFFFFF; }

    TSettings settings;
    std::vector<TSettings> saved;
    std::shared_ptr<TSurface> surface;
    TPoint corner; // pixel (0, 0) of the context on the surface
    TRect limits;  // what of the surface is the context's own

private:
    static int Cut(std::int64_t coordinate, std::int64_t offset)
    {
        return static_cast<int>(std::clamp<std::int64_t>(coordinate + offset, -farthest, farthest));
    }
    void Refit();
    void FindPlainInk();
    void Foresee();

    HWND window_ = nullptr;
    TWindowPart part_ = TWindowPart::Client;
    TRect surfaceBounds_;
    TRegion visible_;
    TPlainInk plainInk_;
    bool plainInkKnown_ = false;
    bool foresees_ = false;
    TSurface::TMemory ahead_; // what is still to be fetched
};

// A brush as pixels of one surface.
struct TPatternPixels {
    TPatternPixels(const TDCState& state, const TBrushData& fill)
        : brush(fill), set(state.PixelFor(fill.color)),
          gap(state.PixelFor(fill.hatch ? state.settings.bkColor : fill.background)),
          leavesGaps(fill.hatch && state.settings.bkMode == TRANSPARENT)
    {
    }
    std::uint32_t At(int x, int y) const { return brush.IsSet(x, y) ? set : gap; }

    const TBrushData& brush;
    std::uint32_t set;
    std::uint32_t gap;
    bool leavesGaps;
};

// Paints on one surface, within what a context may paint, and notes what changed.
class TPainter
{
public:
    explicit TPainter(TDCState& state) : state_(state), visible_(state.Visible()) { state.FetchAhead(); }

    const TRect& Inside() const { return visible_.Box(); }
    bool Sees(const TRect& r) const { return visible_.Box().Touches(r); }

    void Line(const TPoint& from, const TPoint& to, TLineWalk::TEnd end); // the pen, 1 wide
    void Spans(const TSpans& spans, const TRect& bounds, std::uint32_t pixel, int rop2);
    void Spans(const TSpans& spans, const TRect& bounds, const TBrushData& brush, int rop2);
    void DashedSpans(const TSpans& spans, const TRect& bounds,
                     const TPoint& centre); // the pen along an outline
    void Fill(const TRect& r, std::uint32_t pixel, int rop2 = R2_COPYPEN);
    void Fill(const TRect& r, const TBrushData& brush, int rop2 = R2_COPYPEN);

    void Pixel(const TPoint& p, std::uint32_t pixel);

    void PlainFigure(TShape shape, const TRect& box); // with plain ink

    bool SeesAllOf(const TRect& r) const { return visible_.IsBox() && visible_.Box().Contains(r); }

    // Calls paint(const TRect&) for every rectangle of `r` that may be painted.
    template <class F>
    void EachPart(const TRect& r, F paint)
    {
        for (const TRect& part : visible_.Parts()) {
            const TRect seen = part & r;
            if (seen.IsEmpty())
                continue;
            paint(seen);
            state_.surface->Touch(seen);
        }
    }

private:
    TDCState& state_;
    const TRegion& visible_;
};

// The quick way for what simulations draw most, in plain ink and seen as a whole. False: it isn't such, and
// nothing is painted.
bool PaintSmallFigure(TDCState& state, TShape shape, const TRect& logical);
bool PaintSeenLine(TDCState& state, const TPoint& from, const TPoint& to); // without the last pixel

// How a colour meets the pixels that are there: bit (2·pen + destination) of `rop2` − 1.
struct TCopyInk {
    std::uint32_t pixel;
    void operator()(std::uint32_t& target) const { target = pixel; }
};
struct TXorInk {
    std::uint32_t pixel;
    void operator()(std::uint32_t& target) const { target ^= pixel; }
};
struct TAnyInk {
    std::uint32_t pixel;
    std::uint32_t mask;
    int table;
    void operator()(std::uint32_t& target) const
    {
        const std::uint32_t d = target;
        std::uint32_t result = 0;
        if (table & 1)
            result |= ~pixel & ~d;
        if (table & 2)
            result |= ~pixel & d;
        if (table & 4)
            result |= pixel & ~d;
        if (table & 8)
            result |= pixel & d;
        target = result & mask;
    }
};

template <class F>
void WithInk(std::uint32_t pixel, int rop2, std::uint32_t mask, F paint)
{
    if (rop2 == R2_COPYPEN)
        paint(TCopyInk{pixel});
    else if (rop2 == R2_XORPEN)
        paint(TXorInk{pixel});
    else
        paint(TAnyInk{pixel, mask, rop2 - 1});
}
