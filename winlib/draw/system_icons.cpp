#include "winlib/draw/system_icons.h"

#include "winlib/rc.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace
{

constexpr int side = 32;
constexpr int samples = 8; // per pixel, each way

struct TSpot {
    double x;
    double y;
};

double DistanceToSegment(const TSpot& p, const TSpot& a, const TSpot& b)
{
    const double dx = b.x - a.x;
    const double dy = b.y - a.y;
    const double along = std::clamp(((p.x - a.x) * dx + (p.y - a.y) * dy) / (dx * dx + dy * dy), 0.0, 1.0);
    return std::hypot(p.x - a.x - along * dx, p.y - a.y - along * dy);
}

bool IsOnStroke(const TSpot& p, const TSpot& a, const TSpot& b, double width)
{
    return DistanceToSegment(p, a, b) <= width / 2;
}

bool IsOnDisc(const TSpot& p, const TSpot& centre, double radius)
{
    return std::hypot(p.x - centre.x, p.y - centre.y) <= radius;
}

constexpr TSpot middle{16, 16};

// Each picture says which colour it has at a point: 0xAARRGGBB, 0 where it is transparent.
constexpr std::uint32_t none = 0;
constexpr std::uint32_t white = 0xFFFFFFFF;

std::uint32_t Disc(const TSpot& p, std::uint32_t rim, std::uint32_t top, std::uint32_t bottom)
{
    if (!IsOnDisc(p, middle, 15))
        return none;
    if (!IsOnDisc(p, middle, 13.8))
        return rim;
    const double down = std::clamp((p.y - 2) / 28, 0.0, 1.0);
    std::uint32_t mixed = 0xFF000000;
    for (const int shift : {0, 8, 16}) {
        const double from = top >> shift & 0xFF;
        const double to = bottom >> shift & 0xFF;
        mixed |= static_cast<std::uint32_t>(from + (to - from) * down) << shift;
    }
    return mixed;
}

std::uint32_t Stop(const TSpot& p)
{
    constexpr double reach = 5.2;
    if (IsOnStroke(p, {16 - reach, 16 - reach}, {16 + reach, 16 + reach}, 3.6) ||
        IsOnStroke(p, {16 - reach, 16 + reach}, {16 + reach, 16 - reach}, 3.6))
        return white;
    return Disc(p, 0xFF8E1414, 0xFFE8504A, 0xFFC01C1C);
}

std::uint32_t Question(const TSpot& p)
{
    constexpr TSpot bow{16, 12};
    constexpr double radius = 4.6;
    const double angle = std::atan2(p.y - bow.y, p.x - bow.x); // grows clockwise as seen
    const bool onBow =
        std::abs(std::hypot(p.x - bow.x, p.y - bow.y) - radius) <= 1.6 && (angle <= 0.9 || angle >= 3.05);
    const TSpot bowEnd{bow.x + radius * std::cos(0.9), bow.y + radius * std::sin(0.9)};
    if (onBow || IsOnStroke(p, bowEnd, {16, 18}, 3.2) || IsOnStroke(p, {16, 18}, {16, 19.4}, 3.2) ||
        IsOnDisc(p, {16, 24}, 2.0))
        return white;
    return Disc(p, 0xFF173F86, 0xFF4F8BE0, 0xFF2560B8);
}

std::uint32_t Information(const TSpot& p)
{
    if (IsOnDisc(p, {16, 9.2}, 2.1) || IsOnStroke(p, {16, 15}, {16, 23}, 3.4) ||
        IsOnStroke(p, {14, 14.6}, {16, 14.6}, 2.6))
        return white;
    return Disc(p, 0xFF173F86, 0xFF4F8BE0, 0xFF2560B8);
}

std::uint32_t Warning(const TSpot& p)
{
    constexpr std::array<TSpot, 3> corners{{{16, 4.4}, {28.6, 27.2}, {3.4, 27.2}}};
    constexpr std::uint32_t ink = 0xFF2A2200;
    if (IsOnStroke(p, {16, 12}, {16, 18.6}, 3.2) || IsOnDisc(p, {16, 23.4}, 1.9))
        return ink;
    bool inside = true;
    double toEdge = 1e9;
    for (std::size_t i = 0; i < corners.size(); ++i) {
        const TSpot& a = corners[i];
        const TSpot& b = corners[(i + 1) % corners.size()];
        inside = inside && (b.x - a.x) * (p.y - a.y) - (b.y - a.y) * (p.x - a.x) >= 0;
        toEdge = std::min(toEdge, DistanceToSegment(p, a, b));
    }
    if (inside)
        return p.y < 16 ? 0xFFFFD84A : 0xFFFBC62A;
    if (toEdge <= 1.4)
        return 0xFFFBC62A;
    return toEdge <= 2.8 ? 0xFF9A7400 : none;
}

template <class F>
std::shared_ptr<const TSurface> Paint(F colourAt)
{
    const auto surface = std::make_shared<TSurface>(TSize(side, side));
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            unsigned sums[4] = {};
            for (int i = 0; i < samples * samples; ++i) {
                const std::uint32_t colour =
                    colourAt(TSpot{x + (i % samples + 0.5) / samples, y + (i / samples + 0.5) / samples});
                if (colour == none)
                    continue;
                ++sums[3];
                for (int channel = 0; channel < 3; ++channel)
                    sums[channel] += colour >> 8 * channel & 0xFF;
            }
            if (sums[3] == 0)
                continue;
            std::uint32_t pixel = sums[3] * 255 / (samples * samples) << 24;
            for (int channel = 0; channel < 3; ++channel)
                pixel |= sums[channel] / sums[3] << 8 * channel;
            surface->Row(y)[x] = pixel;
        }
    }
    return surface;
}

} // namespace

std::shared_ptr<const TSurface> SystemIconSurface(int id)
{
    switch (id) {
    case IDI_HAND: {
        static const auto& icon = *new auto(Paint(Stop));
        return icon;
    }
    case IDI_EXCLAMATION: {
        static const auto& icon = *new auto(Paint(Warning));
        return icon;
    }
    case IDI_ASTERISK: {
        static const auto& icon = *new auto(Paint(Information));
        return icon;
    }
    default: {
        static const auto& icon = *new auto(Paint(Question));
        return icon;
    }
    }
}
