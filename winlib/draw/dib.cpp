#include "winlib/draw/dib.h"

#include <algorithm>
#include <cstdint>

namespace
{

using TBytes = std::span<const std::uint8_t>;

std::uint32_t Word(TBytes bytes, std::size_t at)
{
    return bytes[at] | bytes[at + 1] << 8;
}

std::uint32_t Long(TBytes bytes, std::size_t at)
{
    return Word(bytes, at) | Word(bytes, at + 2) << 16;
}

std::size_t RowBytes(int width, int bits)
{
    return (static_cast<std::size_t>(width) * bits + 31) / 32 * 4;
}

constexpr std::size_t oldHeader = 12; // sizes of 16 bits, colours of 3 bytes
constexpr std::size_t fullHeader = 40;
constexpr int largest = 16384;

} // namespace

std::optional<TDib> TDib::Read(TBytes bytes, TKind kind)
{
    if (bytes.size() < oldHeader)
        return {};
    const std::size_t header = Long(bytes, 0);
    const bool old = header == oldHeader;
    if ((!old && header < fullHeader) || header > bytes.size())
        return {};

    const auto length = [&](std::size_t shortAt, std::size_t longAt) -> std::int64_t {
        return old ? std::int64_t(Word(bytes, shortAt)) : static_cast<std::int32_t>(Long(bytes, longAt));
    };
    const std::int64_t width = length(4, 4);
    std::int64_t height = length(6, 8);
    TDib dib;
    dib.bits_ = static_cast<int>(Word(bytes, old ? 10 : 14));
    dib.fromTop_ = height < 0;
    height = std::abs(height);
    if (kind == TKind::Icon)
        height /= 2;
    constexpr int depths[] = {1, 4, 8, 24, 32};
    const bool known = std::find(std::begin(depths), std::end(depths), dib.bits_) != std::end(depths);
    const bool compressed = !old && Long(bytes, 16) != 0;
    if (!known || compressed || width < 1 || height < 1 || width > largest || height > largest)
        return {};
    dib.size_ = {static_cast<int>(width), static_cast<int>(height)};

    std::size_t colours = old ? 0 : Long(bytes, 32);
    if (dib.bits_ <= 8 && (colours == 0 || colours > 1u << dib.bits_))
        colours = std::size_t(1) << dib.bits_;
    const std::size_t colourBytes = old ? 3 : 4;
    TBytes rest = bytes.subspan(header);
    if (colours > rest.size() / colourBytes)
        return {};
    if (dib.bits_ <= 8)
        for (std::size_t i = 0; i < colours; ++i)
            dib.palette_[i] =
                rest[i * colourBytes] | rest[i * colourBytes + 1] << 8 | rest[i * colourBytes + 2] << 16;
    rest = rest.subspan(colours * colourBytes);

    const std::size_t pixelBytes = RowBytes(dib.size_.cx, dib.bits_) * dib.size_.cy;
    if (pixelBytes > rest.size())
        return {};
    dib.pixels_ = rest.first(pixelBytes);
    if (kind == TKind::Icon) {
        const std::size_t maskBytes = RowBytes(dib.size_.cx, 1) * dib.size_.cy;
        rest = rest.subspan(pixelBytes);
        if (maskBytes <= rest.size())
            dib.mask_ = rest.first(maskBytes);
        else if (dib.bits_ != 32) // those may do with their opacity alone
            return {};
    }
    return dib;
}

const std::uint8_t* TDib::Row(TBytes rows, int bits, int y) const
{
    return rows.data() + RowBytes(size_.cx, bits) * (fromTop_ ? y : size_.cy - 1 - y);
}

std::uint32_t TDib::Pixel(int x, int y) const
{
    const std::uint8_t* row = Row(pixels_, bits_, y);
    switch (bits_) {
    case 1:
        return palette_[row[x / 8] >> (7 - x % 8) & 1];
    case 4:
        return palette_[x % 2 ? row[x / 2] & 0xF : row[x / 2] >> 4];
    case 8:
        return palette_[row[x]];
    case 24:
        return row[3 * x] | row[3 * x + 1] << 8 | row[3 * x + 2] << 16;
    default:
        return row[4 * x] | row[4 * x + 1] << 8 | row[4 * x + 2] << 16 |
               static_cast<std::uint32_t>(row[4 * x + 3]) << 24;
    }
}

bool TDib::IsMasked(int x, int y) const
{
    return !mask_.empty() && (Row(mask_, 1, y)[x / 8] >> (7 - x % 8) & 1);
}
