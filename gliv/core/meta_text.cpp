#include "gliv/core/meta_text.h"

#include "gliv/core/geometry.h"
#include "gliv/core/markup.h"
#include "qlmislib/colours.h"
#include "qlmislib/fonts.h"

#include <cassert>

namespace
{

TTextTranscript* transcript = nullptr;

TMarkupFonts FontsOf(TMetaTextEngine::TFontsSet set)
{
    using T = TTextSubsystem;
    switch (set) {
    case TMetaTextEngine::fsButton:
        return {T::btnNativeFont, T::btnSymbolFont, T::btnFontSize};
    case TMetaTextEngine::fsButton2:
        return {T::btn2NativeFont, T::btn2SymbolFont, T::btn2FontSize};
    default:
        return {T::nnFont, T::snFont, T::normalFontSize};
    }
}

void DrawRun(TDC& dc, const TPoint& at, const char* text, int count, TRect&)
{
    dc.TextOut(at, {text, static_cast<std::size_t>(count)});
}

void DrawLine(TDC& dc, int x, int y, TRect&)
{
    dc.LineTo(x, y);
}

void MeasureRun(TDC& dc, const TPoint& at, const char* text, int count, TRect& box)
{
    if (count == 0)
        return;
    const TSize size = dc.GetTextExtent({text, static_cast<std::size_t>(count)});
    const uint horizontal = dc.GetTextAlign() & TA_CENTER;
    const uint vertical = dc.GetTextAlign() & TA_BASELINE;

    TPoint corner = at;
    int step = size.cx;
    if (horizontal == TA_RIGHT) {
        corner.x -= size.cx;
        step = -size.cx;
    } else if (horizontal == TA_CENTER) {
        corner.x -= size.cx / 2;
        step = 0;
    }
    if (vertical == TA_BASELINE)
        corner.y -= dc.GetTextAscent();
    else if (vertical == TA_BOTTOM)
        corner.y -= size.cy;

    box |= TRect(corner, size);
    dc.MoveTo(at.OffsetBy(step, 0));
}

void MeasureLine(TDC& dc, int x, int y, TRect& box)
{
    const TPoint ends[] = {dc.GetCurrentPosition(), {x, y}};
    box |= BoundingBox(ends);
    dc.MoveTo(x, y);
}

TPoint AlignedStart(const TPoint& at, const TRect& box, uint align)
{
    TPoint start = at;
    switch (align & 6) {
    case 0:
        start.x -= box.left;
        break;
    case 2:
        start.x -= box.right;
        break;
    case 6:
        start.x -= (box.left + box.right + 1) / 2;
        break;
    }
    switch (align & 24) {
    case 0:
        start.y -= box.top;
        break;
    case 8:
        start.y -= box.bottom;
        break;
    case 24:
        start.y -= (box.top + box.bottom + 1) / 2;
        break;
    }
    return start;
}

} // namespace

void TMetaTextEngine::SetMetaTextFontsSet(TFontsSet set)
{
    if (set == fsNormal || set == fsButton || set == fsButton2)
        fontsSet_ = set;
}

void TMetaTextEngine::SetMetaTextUniformColor(TColor color)
{
    uniformColor_ = color;
    multicolor_ = false;
}

void TMetaTextEngine::SetMetaTextDefaultColor(TColor color)
{
    defaultColor_ = color;
    hasDefaultColor_ = true;
}

void TMetaTextEngine::Draw(TDC& dc, const TPoint& start)
{
    TRect unused;
    MetaTextOutBase(dc, start, text_.c_str(), DrawRun, DrawLine, unused);
    fontsSet_ = fsNormal;
    multicolor_ = true;
    hasDefaultColor_ = false;
}

void TMetaTextEngine::Draw(TDC& dc, TPoint at, uint align)
{
    Draw(dc, AlignedStart(at, GetBox(dc, TPoint()), align));
}

TRect TMetaTextEngine::GetBox(TDC& dc, const TPoint& start) const
{
    TRect box;
    MetaTextOutBase(dc, start, text_.c_str(), MeasureRun, MeasureLine, box);
    return box;
}

TRect TMetaTextEngine::GetBox(TDC& dc, TPoint at, uint align) const
{
    const TRect box = GetBox(dc, TPoint());
    return box.OffsetBy(AlignedStart(at, box, align));
}

void TMetaTextEngine::MetaTextOutBase(TDC& dc, const TPoint& start, const char* text, TTextOut textOut,
                                      TLineTo lineTo, TRect& box) const
{
    if (*text == '\0')
        return;
    const TColor firstColor = hasDefaultColor_ ? defaultColor_ : TColour::frg;
    dc.SetTextColor(multicolor_ ? firstColor : uniformColor_);
    string* const copy = transcript && textOut == DrawRun ? &transcript->text : nullptr;
    RunMarkup(dc, start, text, FontsOf(fontsSet_), multicolor_, {textOut, lineTo, box, copy});
    if (copy)
        *copy += '\n';
}

TTextTranscript::TTextTranscript()
{
    assert(!transcript);
    transcript = this;
}

TTextTranscript::~TTextTranscript()
{
    transcript = nullptr;
}
