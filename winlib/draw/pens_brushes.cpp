#include "winlib/draw/object_data.h"

#include <algorithm>

namespace
{

constexpr int widestPen = 4096;

std::shared_ptr<TBrushData> SolidBrush(TColor color)
{
    auto data = std::make_shared<TBrushData>();
    data->kind = color == TColor::Transparent ? TBrushData::TKind::Null : TBrushData::TKind::Solid;
    data->color = color;
    return data;
}

std::shared_ptr<TBrushData> PatternBrush(const std::uint8_t pattern[8], TColor foreground, TColor background)
{
    auto data = std::make_shared<TBrushData>();
    data->kind = TBrushData::TKind::Pattern;
    data->color = foreground;
    data->background = background;
    std::copy_n(pattern, 8, data->pattern.begin());
    return data;
}

std::shared_ptr<TBrushData> HatchBrush(TColor color, int hatch)
{
    static constexpr std::uint8_t patterns[6][8] = {
        {0x00, 0x00, 0x00, 0x00, 0xFF, 0x00, 0x00, 0x00}, // horizontal
        {0x08, 0x08, 0x08, 0x08, 0x08, 0x08, 0x08, 0x08}, // vertical
        {0x80, 0x40, 0x20, 0x10, 0x08, 0x04, 0x02, 0x01}, // falling to the right
        {0x01, 0x02, 0x04, 0x08, 0x10, 0x20, 0x40, 0x80}, // rising to the right
        {0x08, 0x08, 0x08, 0x08, 0xFF, 0x08, 0x08, 0x08}, // upright cross
        {0x81, 0x42, 0x24, 0x18, 0x18, 0x24, 0x42, 0x81}, // diagonal cross
    };
    auto data = PatternBrush(patterns[hatch >= 0 && hatch < 6 ? hatch : HS_FDIAGONAL], color, TColor::White);
    data->hatch = true;
    return data;
}

} // namespace

TPenData::TPenData(TColor penColor, int penWidth, int penStyle)
    : color(penColor), width(std::clamp(penWidth, 1, widestPen)), style(penStyle)
{
    const bool known = style == PS_DASH || style == PS_DOT || style == PS_NULL || style == PS_INSIDEFRAME;
    if (!known || (width > 1 && HasGaps()))
        style = PS_SOLID;
    if (color == TColor::Transparent)
        style = PS_NULL;
}

TPen::TPen(TColor color, int width, int style) : data_(std::make_shared<TPenData>(color, width, style)) {}

TPen::TPen(HPEN handle) : data_(THandleBook<TPenData>::The().Find(reinterpret_cast<std::uintptr_t>(handle)))
{
    if (!data_)
        data_ = Stock(NULL_PEN).data_;
}

TPen TPen::Stock(int object)
{
    static const auto& black = *new TPen(TColor::Black);
    static const auto& null = *new TPen(TColor::Black, 1, PS_NULL);
    return object == BLACK_PEN ? black : null;
}

HPEN TPen::GetHandle() const
{
    return reinterpret_cast<HPEN>(TPenData::HandleOf(data_));
}

TBrush::TBrush(TColor color) : data_(SolidBrush(color)) {}

TBrush::TBrush(TColor color, int hatch) : data_(HatchBrush(color, hatch)) {}

TBrush::TBrush(HBRUSH handle)
    : data_(THandleBook<TBrushData>::The().Find(reinterpret_cast<std::uintptr_t>(handle)))
{
    if (!data_)
        data_ = Stock(NULL_BRUSH).data_;
}

TBrush TBrush::Stock(int)
{
    static const auto& null = *new TBrush(TColor::Transparent);
    return null;
}

HBRUSH TBrush::GetHandle() const
{
    return reinterpret_cast<HBRUSH>(TBrushData::HandleOf(data_));
}

const std::uint8_t THatch8x8Brush::Hatch11F1[8] = {0xAA, 0x55, 0xAA, 0x55, 0xAA, 0x55, 0xAA, 0x55};

THatch8x8Brush::THatch8x8Brush(const std::uint8_t pattern[8], TColor foreground, TColor background)
    : TBrush(PatternBrush(pattern, foreground, background))
{
}
