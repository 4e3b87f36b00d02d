#pragma once

#include "winlib/draw/dc.h"

// Puts the middle of a text at its point, as TA_TOP and TA_BOTTOM do with its edges.
inline constexpr uint TA_MIDDLE = 24;

// Draws and measures text with markup. Commands stand in braces: {S} and {N} switch between the symbol and
// the native font, {^} and {_} raise and lower an index until {~}, {&x} underlines a letter, digits and names
// choose colours, and so on; the table stands in markup.cpp. Format numbers first, then hand the finished
// text over.
class TMetaTextEngine
{
public:
    explicit TMetaTextEngine(const string& text) : text_(text) {}

    enum TFontsSet { fsNormal, fsButton, fsButton2 };

    // Settings hold for the next drawing only; measuring keeps them.
    void SetMetaTextFontsSet(TFontsSet set);
    void SetMetaTextUniformColor(TColor color); // for the whole text, whatever its markup says
    void SetMetaTextDefaultColor(TColor color); // in which it starts

    // `start` is the left end of the first baseline. The alignment that the text leaves stays set in the
    // context.
    void Draw(TDC& dc, const TPoint& start);
    TRect GetBox(TDC& dc, const TPoint& start) const;

    // What of the text lies at the point: TA_LEFT (0), TA_CENTER (6), TA_RIGHT (2) or 4, its start, together
    // with TA_TOP (0), TA_MIDDLE (24), TA_BOTTOM (8) or 16, its first baseline.
    void Draw(TDC& dc, TPoint at, uint align);
    TRect GetBox(TDC& dc, TPoint at, uint align) const;

    // The interpreter itself: hands runs of text and lines to the two functions, which start at the context's
    // current position and move it.
    using TTextOut = void (*)(TDC& dc, const TPoint& at, const char* text, int count, TRect& box);
    using TLineTo = void (*)(TDC& dc, int x, int y, TRect& box);
    void MetaTextOutBase(TDC& dc, const TPoint& start, const char* text, TTextOut textOut, TLineTo lineTo,
                         TRect& box) const;

private:
    string text_;
    TFontsSet fontsSet_ = fsNormal;
    bool multicolor_ = true;
    bool hasDefaultColor_ = false;
    TColor defaultColor_;
    TColor uniformColor_;
};

// While it lives, it takes down all markup texts that are drawn, as a reader would copy them: a line each,
// a blank for a jump, "_" and "^" before indices.
class TTextTranscript
{
public:
    TTextTranscript();
    ~TTextTranscript();
    TTextTranscript(const TTextTranscript&) = delete;

    string text;
};
