#pragma once

#include "winlib/draw/dc.h"
#include "winlib/draw/figures.h"
#include "winlib/draw/object_data.h"
#include "winlib/draw/region.h"
#include "winlib/draw/surface.h"

#include <algorithm>
#include <optional>

enum class TWindowPart { Client, Whole };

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
    ~TDCState();

    void Attach(std::shared_ptr<TSurface> bitmap); // null: drawing is dropped

    // What may be painted, on the surface. Follows the size of the window.
    const TRegion& Visible()
    {
        if (surface && surface->Bounds() != surfaceBounds_)
            Refit();
        return visible_;
    }
    void ClipChanged();

    // The first figure brings a busy picture near the processor. Otherwise nearly every row of every figure
    // waits for memory: many other windows were drawn since the last time. For a few figures it would cost
    // more than they do.
    void CountFigure()
    {
        if (figures_++ == 0 && surface && surface->IsBusy)
            FetchPicture();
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
    void FetchPicture() const;

    HWND window_ = nullptr;
    TWindowPart part_ = TWindowPart::Client;
    TRect surfaceBounds_;
    TRegion visible_;
    unsigned figures_ = 0;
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
    explicit TPainter(TDCState& state) : state_(state), visible_(state.Visible()) { state.CountFigure(); }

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

    // The everyday figure: copied colours, a thin unbroken pen or none, a plain brush or none.
    bool IsPlain() const;
    void PlainFigure(TShape shape, const TRect& box);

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
    void PaintStamp(const TStamp& stamp, const TRect& box);
    void PaintRows(TShape shape, const TRect& box);

    TDCState& state_;
    const TRegion& visible_;
};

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
