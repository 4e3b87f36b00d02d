#include "winlib/draw/surface.h"

#include <algorithm>
#include <cstdint>
#include <utility>

namespace
{

constexpr int cacheLine = 16; // pixels
constexpr std::size_t mostChanged = 8;

TSize Sound(const TSize& size)
{
    return {std::max(size.cx, 0), std::max(size.cy, 0)};
}

// An odd number of cache lines. With an even one the rows of a small figure push each other out of the cache.
int StrideFor(int width)
{
    return ((width + cacheLine - 1) / cacheLine | 1) * cacheLine;
}

std::int64_t Area(const TRect& r)
{
    return static_cast<std::int64_t>(r.Width()) * r.Height();
}

} // namespace

TSurface::TSurface(const TSize& size, bool monochrome)
    : size_(Sound(size)), stride_(StrideFor(size_.cx)), monochrome_(monochrome),
      pixels_(static_cast<std::size_t>(stride_) * size_.cy)
{
}

void TSurface::Resize(const TSize& newSize)
{
    const TSize size = Sound(newSize);
    if (size == size_)
        return;
    const int keptColumns = std::min(size.cx, size_.cx);
    const int keptRows = std::min(size.cy, size_.cy);
    if (size.cx > stride_) {
        const int stride = StrideFor(size.cx);
        std::vector<std::uint32_t> pixels(static_cast<std::size_t>(stride) * size.cy);
        for (int y = 0; y < keptRows; ++y)
            std::copy_n(Row(y), keptColumns, pixels.data() + static_cast<std::size_t>(y) * stride);
        pixels_.swap(pixels);
        stride_ = stride;
    } else {
        // What lies outside the new size is forgotten, so that it is black when it comes back.
        for (int y = 0; y < keptRows; ++y)
            std::fill(Row(y) + keptColumns, Row(y) + stride_, 0);
        pixels_.resize(static_cast<std::size_t>(stride_) * keptRows);
        pixels_.resize(static_cast<std::size_t>(stride_) * size.cy);
    }
    size_ = size;
    changed_.clear();
    Touch(Bounds());
}

bool IsLight(TColor color)
{
    constexpr int middle = 3 * 128;
    return color.Red() + color.Green() + color.Blue() >= middle;
}

void TSurface::NoteChange(const TRect& changed)
{
    if (changed.IsEmpty())
        return;
    // With some room around it, so that a growing curve is not noted figure by figure.
    constexpr int room = 16;
    const TRect noted = changed.InflatedBy(room, room) & Bounds();
    std::size_t best = 0;
    std::int64_t leastWaste = INT64_MAX;
    for (std::size_t i = 0; i < changed_.size(); ++i) {
        const std::int64_t waste = Area(changed_[i] | noted) - Area(changed_[i]) - Area(noted);
        if (waste < leastWaste) {
            leastWaste = waste;
            best = i;
        }
    }
    constexpr std::int64_t worthAPart = 1024; // pixels composed in vain cost less than another rectangle
    if (changed_.size() < mostChanged && leastWaste > worthAPart) {
        changed_.push_back(noted);
    } else {
        changed_[best] |= noted;
        std::swap(changed_[best], changed_.back());
    }
}
