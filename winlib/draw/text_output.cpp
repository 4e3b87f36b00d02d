#include "winlib/draw/context.h"

#include "winlib/draw/fonts.h"

#include <algorithm>
#include <bit>
#include <utility>

namespace
{

constexpr uint horizontalBits = TA_RIGHT | TA_CENTER;
constexpr uint verticalBits = TA_BOTTOM | TA_BASELINE;

struct TPlacedGlyph {
    const TGlyph* glyph;
    int x; // on the surface
    int y;
};

// The set bits of a row, from the left.
template <class F>
void EachBit(const std::uint8_t* bytes, int count, F paint)
{
    for (int i = 0; i < count; ++i) {
        for (unsigned bits = bytes[i]; bits != 0;) {
            const int column = std::countl_zero(static_cast<std::uint8_t>(bits));
            paint(i * 8 + column);
            bits &= ~(0x80u >> column);
        }
    }
}

void PaintGlyph(TSurface& surface, const TPlacedGlyph& placed, const TRect& part, std::uint32_t pixel)
{
    const TGlyph& glyph = *placed.glyph;
    const int rowBytes = (glyph.width + 7) / 8;
    const bool whole = placed.x >= part.left && placed.x + glyph.width <= part.right;
    const int last = std::min<int>(glyph.height, part.bottom - placed.y);
    for (int y = std::max(0, part.top - placed.y); y < last; ++y) {
        std::uint32_t* row = surface.Row(placed.y + y);
        EachBit(glyphBits + glyph.bits + y * rowBytes, rowBytes, [&](int column) {
            const int x = placed.x + column;
            if (whole || (x >= part.left && x < part.right))
                row[x] = pixel;
        });
    }
}

// Paints the ink alone; `at` is the upper left corner of the first cell on the surface.
void PaintText(TDCState& state, TPainter& painter, const TPoint& at, std::string_view text, const TRect* clip)
{
    thread_local std::vector<TPlacedGlyph> line;
    line.clear();
    TRect ink;
    int pen = at.x;
    const int baseline = at.y + state.settings.font->ascent;
    ForEachGlyph(*state.settings.font, text, [&](const TGlyph& glyph) {
        if (glyph.width > 0) {
            line.push_back({&glyph, pen + glyph.left, baseline - glyph.top});
            const TRect box(TPoint(line.back().x, line.back().y), TSize(glyph.width, glyph.height));
            ink = ink.IsEmpty() ? box : ink | box;
        }
        pen += glyph.advance;
    });
    if (clip)
        ink &= *clip;
    if (ink.IsEmpty() || !painter.Sees(ink))
        return;
    const std::uint32_t pixel = state.PixelFor(state.settings.textColor);
    painter.EachPart(ink, [&](const TRect& part) {
        for (const TPlacedGlyph& placed : line)
            PaintGlyph(*state.surface, placed, part, pixel);
    });
}

// Text with its ground, as the background mode wants it.
void PaintLine(TDCState& state, const TPoint& at, int width, std::string_view text, const TRect* clip)
{
    TPainter painter(state);
    if (painter.Inside().IsEmpty())
        return;
    if (state.settings.bkMode != TRANSPARENT) {
        TRect cell(at, TSize(width, state.settings.font->cell));
        if (clip)
            cell &= *clip;
        painter.Fill(cell, state.PixelFor(state.settings.bkColor));
    }
    PaintText(state, painter, at, text, clip);
}

// A line as DrawText shows it: "&" marks the next character as the access letter, "&&" is one "&".
struct TMarkedText {
    TMarkedText(std::string_view marked, const TFontData& font, uint format)
    {
        for (std::size_t i = 0; i < marked.size(); ++i) {
            if (marked[i] == '&' && !(format & DT_NOPREFIX)) {
                if (++i == marked.size())
                    break;
                if (marked[i] != '&') {
                    std::size_t next = i;
                    NextChar(marked, next);
                    underlineFrom = TextWidth(font, text);
                    underlineWidth = TextWidth(font, marked.substr(i, next - i));
                }
            }
            if (marked[i] == '\t' && (format & DT_EXPANDTABS)) {
                const int tab = 8 * TextWidth(font, "x");
                const int blank = std::max(TextWidth(font, " "), 1);
                const int here = TextWidth(font, text);
                text.append(std::max(1, ((here / tab + 1) * tab - here) / blank), ' ');
                continue;
            }
            text += marked[i];
        }
        width = TextWidth(font, text);
    }

    string text;
    int width = 0;
    int underlineFrom = 0;
    int underlineWidth = 0;
};

// Takes the next line off the text. With `width` it ends at the last blank that fits.
std::string_view TakeLine(std::string_view& rest, const TFontData& font, uint format, int width)
{
    std::size_t end = std::min(rest.find('\n'), rest.size());
    std::size_t next = std::min(end + 1, rest.size());
    if (format & DT_WORDBREAK) {
        std::size_t fitting = std::string_view::npos;
        for (std::size_t blank = rest.find(' '); blank < end; blank = rest.find(' ', blank + 1)) {
            if (TMarkedText(rest.substr(0, blank), font, format).width > width)
                break;
            fitting = blank;
        }
        const bool wholeFits = TMarkedText(rest.substr(0, end), font, format).width <= width;
        if (!wholeFits) {
            if (fitting == std::string_view::npos)
                fitting = std::min(rest.find(' '), end); // a word wider than the rectangle keeps its line
            if (fitting < end) {
                end = fitting;
                next = end + 1;
            }
        }
    }
    std::string_view line = rest.substr(0, end);
    if (!line.empty() && line.back() == '\r')
        line.remove_suffix(1);
    rest.remove_prefix(next);
    return line;
}

} // namespace

void TDC::TextOut(const TPoint& p, std::string_view text)
{
    ExtTextOut(p, 0, nullptr, text);
}

void TDC::ExtTextOut(const TPoint& p, uint options, const TRect* clip, std::string_view text)
{
    TDCState& state = *state_;
    const TFontData& font = *state.settings.font;
    const uint align = state.settings.textAlign;
    const bool moves = align & TA_UPDATECP;
    const int width = TextWidth(font, text);
    TPoint at = state.ToSurface(moves ? state.settings.position : p);

    if (clip && (options & ETO_OPAQUE))
        FillRect(*clip, TBrush(state.settings.bkColor));

    int step = width;
    if ((align & horizontalBits) == TA_CENTER) {
        at.x -= width / 2;
        step = 0;
    } else if ((align & horizontalBits) == TA_RIGHT) {
        at.x -= width;
        step = -width;
    }
    if ((align & verticalBits) == TA_BASELINE)
        at.y -= font.ascent;
    else if ((align & verticalBits) == TA_BOTTOM)
        at.y -= font.cell;

    const TRect pixels = clip ? state.ToSurface(*clip) : TRect();
    PaintLine(state, at, width, text, clip && (options & ETO_CLIPPED) ? &pixels : nullptr);
    if (moves)
        state.settings.position.x = std::clamp(state.settings.position.x, -farthest, farthest) + step;
}

int TDC::DrawText(std::string_view text, TRect& r, uint format)
{
    TDCState& state = *state_;
    const TFontData& font = *state.settings.font;
    if (format & DT_SINGLELINE)
        format &= ~DT_WORDBREAK;

    const TRect box = state.ToSurface(r);
    std::vector<TMarkedText> lines;
    int widest = 0;
    for (std::string_view rest = text; !rest.empty();) {
        const std::string_view line =
            format & DT_SINGLELINE ? std::exchange(rest, {}) : TakeLine(rest, font, format, box.Width());
        lines.emplace_back(line, font, format);
        widest = std::max(widest, lines.back().width);
    }
    const int height = static_cast<int>(lines.size()) * font.cell;
    if (format & DT_CALCRECT) {
        r.right = std::min(r.left, farthest) + widest;
        r.bottom = std::min(r.top, farthest) + height;
        return height;
    }

    int y = box.top;
    if ((format & DT_VCENTER) && (format & DT_SINGLELINE))
        y += (box.Height() - height) / 2;
    for (const TMarkedText& line : lines) {
        int x = box.left;
        if (format & DT_CENTER)
            x += (box.Width() - line.width) / 2;
        else if (format & DT_RIGHT)
            x += box.Width() - line.width;
        PaintLine(state, {x, y}, line.width, line.text, &box);
        TPainter painter(state);
        const TRect underline =
            box & TRect(TPoint(x + line.underlineFrom, y + font.ascent + 1), TSize(line.underlineWidth, 1));
        if (painter.Sees(underline))
            painter.Fill(underline, state.PixelFor(state.settings.textColor));
        y += font.cell;
    }
    return height;
}

TSize TDC::GetTextExtent(std::string_view text) const
{
    return {TextWidth(*state_->settings.font, text), state_->settings.font->cell};
}

int TDC::GetTextAscent() const
{
    return state_->settings.font->ascent;
}
