#pragma once

#include "winlib/draw/dc.h"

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

    // Horizontally 0: the left edge at the point, 2: the right edge, 6: the centre, 4: the start; vertically
    // 0: the top edge, 8: the bottom edge, 24: the centre, 16: the first baseline. 30 centres both ways.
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
