#include "winlib/draw/context.h"

#include <algorithm>
#include <cstring>

// Copies between surfaces and within one.

namespace
{

// Bit (4·pattern + 2·source + destination) of bits 16 to 23 of a raster operation, for all bits of a pixel.
class TOperation
{
public:
    explicit TOperation(std::uint32_t code) : table_(code >> 16 & 0xFF) {}

    bool NeedsPattern() const { return (table_ >> 4) != (table_ & 0xF); }
    bool NeedsSource() const { return (table_ >> 2 & 0x33) != (table_ & 0x33); }

    std::uint32_t operator()(std::uint32_t p, std::uint32_t s, std::uint32_t d) const
    {
        std::uint32_t result = 0;
        for (int i = 0; i < 8; ++i)
            if (table_ >> i & 1)
                result |= (i & 4 ? p : ~p) & (i & 2 ? s : ~s) & (i & 1 ? d : ~d);
        return result;
    }

private:
    std::uint32_t table_;
};

void Combine(std::uint32_t* to, const std::uint32_t* from, int count, std::uint32_t operation,
             std::uint32_t mask)
{
    const auto each = [&](auto combine) {
        for (int i = 0; i < count; ++i)
            to[i] = combine(from[i], to[i]);
    };
    switch (operation) {
    case SRCCOPY:
        std::memcpy(to, from, static_cast<std::size_t>(count) * sizeof *to);
        break;
    case SRCAND:
        each([](std::uint32_t s, std::uint32_t d) { return s & d; });
        break;
    case SRCPAINT:
        each([](std::uint32_t s, std::uint32_t d) { return s | d; });
        break;
    case SRCINVERT:
        each([](std::uint32_t s, std::uint32_t d) { return s ^ d; });
        break;
    default:
        each([&, any = TOperation(operation)](std::uint32_t s, std::uint32_t d) {
            return any(0, s, d) & mask;
        });
    }
}

// Turns pixels of one kind of surface into those of the other.
class TConversion
{
public:
    TConversion(const TDCState& from, const TDCState& to)
        : fromMonochrome_(from.surface->IsMonochrome()), toMonochrome_(to.surface->IsMonochrome()),
          ground_(PixelOf(from.settings.bkColor)), zero_(PixelOf(to.settings.textColor)),
          one_(PixelOf(to.settings.bkColor))
    {
    }
    bool IsNeeded() const { return fromMonochrome_ != toMonochrome_; }
    std::uint32_t operator()(std::uint32_t pixel) const
    {
        if (!IsNeeded())
            return pixel;
        if (toMonochrome_)
            return (pixel & 0xFFFFFF) == ground_;
        return pixel ? one_ : zero_;
    }

private:
    bool fromMonochrome_;
    bool toMonochrome_;
    std::uint32_t ground_;
    std::uint32_t zero_;
    std::uint32_t one_;
};

// Paints `r` of the target; row(y, left, count, out) gives the source's pixels for it, already converted.
template <class F>
void PaintRows(TDCState& state, const TRect& r, std::uint32_t operation, bool upwards, F row)
{
    thread_local std::vector<std::uint32_t> line;
    const TOperation any(operation);
    const bool withPattern = any.NeedsPattern();
    TPainter(state).EachPart(r, [&](const TRect& part) {
        line.resize(part.Width());
        for (int i = 0; i < part.Height(); ++i) {
            const int y = upwards ? part.bottom - 1 - i : part.top + i;
            std::uint32_t* to = state.surface->Row(y) + part.left;
            row(y, part.left, part.Width(), line.data());
            if (!withPattern) {
                Combine(to, line.data(), part.Width(), operation, state.PixelMask());
                continue;
            }
            const TPatternPixels pattern(state, *state.settings.brush);
            for (int x = 0; x < part.Width(); ++x)
                to[x] = any(pattern.At(part.left + x, y), line[x], to[x]) & state.PixelMask();
        }
    });
}

TSurface CopyOf(const TSurface& surface, const TRect& r)
{
    TSurface copy(r.Size(), surface.IsMonochrome());
    for (int y = 0; y < r.Height(); ++y)
        std::copy_n(surface.Row(r.top + y) + r.left, r.Width(), copy.Row(y));
    return copy;
}

// The mean of some pixels whose top byte is the opacity.
std::uint32_t MeanOf(const TSurface& picture, const TRect& r)
{
    std::uint64_t opacities = 0;
    std::uint64_t colours[3] = {};
    for (int y = r.top; y < r.bottom; ++y) {
        for (int x = r.left; x < r.right; ++x) {
            const std::uint32_t pixel = picture.Row(y)[x];
            opacities += pixel >> 24;
            for (int i = 0; i < 3; ++i)
                colours[i] += static_cast<std::uint64_t>(pixel >> 8 * i & 0xFF) * (pixel >> 24);
        }
    }
    if (opacities == 0)
        return 0;
    const auto count = static_cast<std::uint64_t>(r.Width()) * r.Height();
    std::uint64_t mean = opacities / count << 24;
    for (int i = 0; i < 3; ++i)
        mean |= colours[i] / opacities << 8 * i;
    return static_cast<std::uint32_t>(mean);
}

std::uint32_t Blend(std::uint32_t over, std::uint32_t under)
{
    const std::uint32_t opacity = over >> 24;
    std::uint32_t mixed = 0;
    for (const int shift : {0, 8, 16}) {
        const std::uint32_t sum =
            (over >> shift & 0xFF) * opacity + (under >> shift & 0xFF) * (255 - opacity);
        mixed |= (sum + 127) / 255 << shift;
    }
    return mixed;
}

// Each target pixel shows the mean of the part of the picture that falls on it.
void DrawPicture(TDCState& state, const TRect& to, const TSurface& picture)
{
    TPainter painter(state);
    if (to.IsEmpty() || !painter.Sees(to))
        return;
    const auto place = [](int step, int steps, int size) {
        return static_cast<int>(static_cast<std::int64_t>(step) * size / steps);
    };
    const bool monochrome = state.surface->IsMonochrome();
    painter.EachPart(to, [&](const TRect& part) {
        for (int y = part.top; y < part.bottom; ++y) {
            const int top = place(y - to.top, to.Height(), picture.Height());
            const int bottom = place(y - to.top + 1, to.Height(), picture.Height());
            std::uint32_t* row = state.surface->Row(y);
            for (int x = part.left; x < part.right; ++x) {
                const int left = place(x - to.left, to.Width(), picture.Width());
                const int right = place(x - to.left + 1, to.Width(), picture.Width());
                const std::uint32_t pixel =
                    MeanOf(picture, {left, top, std::max(right, left + 1), std::max(bottom, top + 1)});
                if (!monochrome)
                    row[x] = Blend(pixel, row[x]);
                else if (pixel >> 24 >= 128)
                    row[x] = state.PixelFor(ColorOf(pixel));
            }
        }
    });
}

} // namespace

void TDC::BitBlt(const TRect& to, const TDC& source, const TPoint& from, std::uint32_t operation)
{
    if (!TOperation(operation).NeedsSource()) {
        PatBlt(to, operation);
        return;
    }
    TDCState& target = *state_;
    TDCState& origin = *source.state_;
    target.Visible();
    origin.Visible();
    if (!target.surface || !origin.surface)
        return;
    const TRect box = target.ToSurface(to);
    const TPoint shift = box.TopLeft() - origin.ToSurface(from); // from a source pixel to its place
    const TRect r = box & origin.limits.OffsetBy(shift);
    if (r.IsEmpty())
        return;

    const TConversion convert(origin, target);
    const bool same = target.surface == origin.surface;
    if (operation == SRCCOPY && !same && !convert.IsNeeded()) {
        TPainter(target).EachPart(r, [&](const TRect& part) {
            for (int y = part.top; y < part.bottom; ++y)
                std::copy_n(origin.surface->Row(y - shift.y) + part.left - shift.x, part.Width(),
                            target.surface->Row(y) + part.left);
        });
        return;
    }
    const auto copyFrom = [&](const TSurface& surface, const TPoint& delta) {
        PaintRows(target, r, operation, same && shift.y > 0,
                  [&](int y, int left, int count, std::uint32_t* line) {
                      const std::uint32_t* row = surface.Row(y - delta.y) + left - delta.x;
                      if (convert.IsNeeded())
                          std::transform(row, row + count, line, convert);
                      else
                          std::copy_n(row, count, line);
                  });
    };
    if (same && target.Visible().Parts().size() > 1) // one part must not read what another has painted
        copyFrom(CopyOf(*origin.surface, r.OffsetBy(-shift)), r.TopLeft());
    else
        copyFrom(*origin.surface, shift);
}

void TDC::StretchBlt(const TRect& to, const TDC& source, const TRect& from, std::uint32_t operation)
{
    TDCState& target = *state_;
    TDCState& origin = *source.state_;
    target.Visible();
    origin.Visible();
    const TRect box = target.ToSurface(to);
    const TRect part = origin.ToSurface(from);
    if (box.Size() == part.Size() && !box.IsEmpty()) {
        BitBlt(to, source, from.TopLeft(), operation);
        return;
    }
    const TRect r = box.Normalized();
    if (!target.surface || !origin.surface || r.IsEmpty() || part.Width() == 0 || part.Height() == 0)
        return;

    // The source pixel under the middle of a target pixel; reversed edges mirror the picture.
    const auto under = [](int at, int to, int toSize, int from, int fromSize) {
        std::int64_t twice = (2 * (static_cast<std::int64_t>(at) - to) + 1) * fromSize;
        if (toSize < 0) {
            twice = -twice;
            toSize = -toSize;
        }
        const std::int64_t whole = 2 * static_cast<std::int64_t>(toSize);
        const std::int64_t steps = twice >= 0 ? twice / whole : -((-twice + whole - 1) / whole);
        return static_cast<int>(from + steps);
    };
    const TConversion convert(origin, target);
    const TRect limits = origin.limits;
    const TSurface* pixels = origin.surface.get();
    const TSurface copy =
        target.surface == origin.surface ? CopyOf(*pixels, pixels->Bounds()) : TSurface(TSize());
    if (target.surface == origin.surface)
        pixels = &copy;
    for (int y = std::max(r.top, target.limits.top); y < std::min(r.bottom, target.limits.bottom); ++y) {
        const int sourceY = under(y, box.top, box.Height(), part.top, part.Height());
        if (sourceY < limits.top || sourceY >= limits.bottom)
            continue;
        // Only the columns that have a source pixel.
        int left = std::max(r.left, target.limits.left);
        int right = std::min(r.right, target.limits.right);
        const auto column = [&](int x) { return under(x, box.left, box.Width(), part.left, part.Width()); };
        const auto outside = [&](int x) { return column(x) < limits.left || column(x) >= limits.right; };
        while (left < right && outside(left))
            ++left;
        while (left < right && outside(right - 1))
            --right;
        if (left >= right)
            continue;
        PaintRows(target, {left, y, right, y + 1}, operation, false,
                  [&](int, int first, int count, std::uint32_t* line) {
                      const std::uint32_t* row = pixels->Row(sourceY);
                      for (int i = 0; i < count; ++i)
                          line[i] = convert(row[column(first + i)]);
                  });
    }
}

void TDC::PatBlt(const TRect& logical, std::uint32_t operation)
{
    const TRect r = state_->ToSurface(logical);
    if (r.IsEmpty() || !TPainter(*state_).Sees(r))
        return;
    if (operation == PATCOPY) {
        TPainter(*state_).Fill(r, *state_->settings.brush);
        return;
    }
    PaintRows(*state_, r, operation, false,
              [](int, int, int count, std::uint32_t* line) { std::fill_n(line, count, 0); });
}

void TDC::DrawIcon(const TPoint& at, const TIcon& icon)
{
    DrawPicture(*state_, TRect(state_->ToSurface(at), icon.Size()), *icon.Surface());
}

void TDC::DrawIcon(const TRect& to, const TIcon& icon)
{
    DrawPicture(*state_, state_->ToSurface(to), *icon.Surface());
}
