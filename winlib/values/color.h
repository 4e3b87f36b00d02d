#pragma once

#include <cstdint>

// r | g << 8 | b << 16. A literal type: other libraries' statics copy the named colours while they load.
class TColor
{
public:
    constexpr TColor() = default;
    explicit constexpr TColor(std::uint32_t value) : value_(value) {}
    constexpr TColor(int red, int green, int blue)
        : value_((red & 0xFFu) | (green & 0xFFu) << 8 | (blue & 0xFFu) << 16)
    {
    }

    constexpr int Red() const { return value_ & 0xFF; }
    constexpr int Green() const { return value_ >> 8 & 0xFF; }
    constexpr int Blue() const { return value_ >> 16 & 0xFF; }
    constexpr std::uint32_t Value() const { return value_; }
    constexpr bool operator==(const TColor&) const = default;

    static const TColor Black, White, Gray, LtGray, LtRed, LtGreen, LtBlue, LtYellow, LtCyan, LtMagenta;
    static const TColor Transparent; // no colour at all, unlike every other

private:
    std::uint32_t value_ = 0;
};

inline constexpr TColor TColor::Black{0, 0, 0};
inline constexpr TColor TColor::White{255, 255, 255};
inline constexpr TColor TColor::Gray{128, 128, 128};
inline constexpr TColor TColor::LtGray{192, 192, 192};
inline constexpr TColor TColor::LtRed{255, 0, 0};
inline constexpr TColor TColor::LtGreen{0, 255, 0};
inline constexpr TColor TColor::LtBlue{0, 0, 255};
inline constexpr TColor TColor::LtYellow{255, 255, 0};
inline constexpr TColor TColor::LtCyan{0, 255, 255};
inline constexpr TColor TColor::LtMagenta{255, 0, 255};
inline constexpr TColor TColor::Transparent{0x80000000u};
