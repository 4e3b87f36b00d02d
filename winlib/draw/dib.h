#pragma once

#include "winlib/draw/surface.h"

#include <array>
#include <optional>
#include <span>

// The pictures that resources hold: 1, 4, 8, 24 or 32 bits a pixel, not compressed, rows from the bottom or
// from the top. Damaged ones are refused as a whole; nothing is read beyond the bytes given.
class TDib
{
public:
    enum class TKind { Bitmap, Icon }; // an icon's height counts the mask that follows the picture

    static std::optional<TDib> Read(std::span<const std::uint8_t> bytes, TKind kind = TKind::Bitmap);

    TSize Size() const { return size_; }
    int BitsPerPixel() const { return bits_; }
    std::uint32_t Pixel(int x, int y) const; // the top byte only of 32-bit pictures
    bool IsMasked(int x, int y) const;       // of an icon: transparent there

private:
    const std::uint8_t* Row(std::span<const std::uint8_t> rows, int bits, int y) const;

    TSize size_;
    int bits_ = 0;
    bool fromTop_ = false;
    std::array<std::uint32_t, 256> palette_{};
    std::span<const std::uint8_t> pixels_;
    std::span<const std::uint8_t> mask_;
};
