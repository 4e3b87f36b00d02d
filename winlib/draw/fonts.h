#pragma once

#include "winlib/draw/object_data.h"
#include "winlib/fonts/glyphs.h"

// Calls glyph(const TGlyph&) for each character of the text, as the font shows it. Control characters have no
// picture.
const TGlyph& GlyphOf(const TFontData& font, char32_t character);

template <class F>
void ForEachGlyph(const TFontData& font, std::string_view text, F glyph)
{
    std::size_t position = 0;
    while (position < text.size()) {
        const auto byte = static_cast<unsigned char>(text[position]);
        const char32_t character = byte < 0x80 ? (++position, byte) : NextChar(text, position);
        if (character >= ' ' && character != 0x7F)
            glyph(GlyphOf(font, character));
    }
}

int TextWidth(const TFontData& font, std::string_view text);

const std::shared_ptr<TFontData>& DefaultFont();
