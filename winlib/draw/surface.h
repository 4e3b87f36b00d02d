#pragma once

#include "winlib/values/color.h"
#include "winlib/values/geometry.h"

#include <cstdint>
#include <vector>

// Pixels in memory: 0x00RRGGBB, or 0 and 1 in a monochrome surface. Icons use the top byte as opacity.
class TSurface
{
public:
    TSurface(const TSize& size, bool monochrome = false);

    int Width() const { return size_.cx; }
    int Height() const { return size_.cy; }
    TRect Bounds() const { return {TPoint(), size_}; }
    bool IsMonochrome() const { return monochrome_; }

    std::uint32_t* Row(int y) { return pixels_.data() + static_cast<std::size_t>(y) * stride_; }
    const std::uint32_t* Row(int y) const { return pixels_.data() + static_cast<std::size_t>(y) * stride_; }

    int Stride() const { return stride_; } // from a pixel to the one below it

    // Keeps what is there; new pixels are black.
    void Resize(const TSize& size);

    // What was drawn since ClearChanged, for the composer: a few rectangles that cover it.
    void Touch(const TRect& changed)
    {
        if (changed_.empty() || !changed_.back().Contains(changed))
            NoteChange(changed);
    }
    const std::vector<TRect>& Changed() const { return changed_; }
    void ClearChanged() { changed_.clear(); }

    // Where in memory the picture lies that was drawn on after this one the last time. Only for fetching it
    // ahead: it may be gone.
    struct TMemory {
        std::uintptr_t begin = 0;
        std::uintptr_t end = 0;
    };
    TMemory DrawnNext;
    TMemory Memory() const
    {
        const auto begin = reinterpret_cast<std::uintptr_t>(pixels_.data());
        return {begin, begin + pixels_.size() * sizeof(pixels_[0])};
    }

private:
    void NoteChange(const TRect& changed);

    TSize size_;
    int stride_ = 0;
    bool monochrome_ = false;
    std::vector<std::uint32_t> pixels_;
    std::vector<TRect> changed_;
};

// What a monochrome surface stores for a colour: 1 for the lighter half.
bool IsLight(TColor color);

constexpr std::uint32_t PixelOf(TColor c)
{
    return static_cast<std::uint32_t>(c.Red()) << 16 | static_cast<std::uint32_t>(c.Green()) << 8 |
           static_cast<std::uint32_t>(c.Blue());
}
constexpr TColor ColorOf(std::uint32_t pixel)
{
    return TColor(static_cast<int>(pixel >> 16 & 0xFF), static_cast<int>(pixel >> 8 & 0xFF),
                  static_cast<int>(pixel & 0xFF));
}
