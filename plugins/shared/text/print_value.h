#pragma once

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "qlmislib/colours.h"

// Draws values in a format of the plug-in's resources. `at` is the start of the baseline.
template <class... T>
void PrintValue(TDC& dc, const TPoint& at, int formatId, const T&... values)
{
    TMetaTextEngine(FormatValue(TextOf(formatId), values...)).Draw(dc, at);
}

// A text of the resources, likewise.
inline void PrintText(TDC& dc, const TPoint& at, int textId)
{
    TMetaTextEngine(TextOf(textId)).Draw(dc, at);
}

// `align` tells what of the text lies at the point, as for TMetaTextEngine. It starts in `color`.
inline void PrintText(TDC& dc, const TPoint& at, int textId, uint align, TColor color = TColour::frg)
{
    TMetaTextEngine text(TextOf(textId));
    text.SetMetaTextDefaultColor(color);
    text.Draw(dc, at, align);
}

inline constexpr uint startOfBaseline = 4 | 16; // the alignment of a text that has none
