#pragma once

#include <cstdint>

// One-bit pictures of characters, made by the build from the Liberation fonts. The arrays are written by
// make_glyphs.

struct TGlyph {
    std::uint32_t
        bits; // index of the first row in glyphBits; a row takes (width + 7) / 8 bytes, left bit first
    std::int8_t left; // from the pen to the first column
    std::int8_t top;  // from the baseline up to the first row
    std::uint8_t width;
    std::uint8_t height;
    std::uint8_t advance;
};

struct TGlyphFace {
    bool serif;
    bool bold;
    int size;             // pixels per em
    const TGlyph* glyphs; // in the order of glyphCharacters
};

extern const char32_t glyphCharacters[]; // ascending
extern const int glyphCharacterCount;
extern const TGlyphFace glyphFaces[];
extern const int glyphFaceCount;
extern const std::uint8_t glyphBits[];
