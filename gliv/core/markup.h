#pragma once

#include "gliv/core/meta_text.h"

// The interpreter of markup texts. Draw and measure them with TMetaTextEngine.

// Null fonts, while no environment exists, leave the context's own.
struct TMarkupFonts {
    const TFont* native;
    const TFont* symbol;
    int size; // of a line, in pixels
};

struct TMarkupOutput {
    TMetaTextEngine::TTextOut textOut;
    TMetaTextEngine::TLineTo lineTo;
    TRect& box;
    string* transcript; // or null
};

void RunMarkup(TDC& dc, const TPoint& start, std::string_view text, const TMarkupFonts& fonts,
               bool multicolor, const TMarkupOutput& output);
