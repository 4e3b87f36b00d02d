#pragma once

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"

// Draws values in a format of the plug-in's resources. `at` is the start of the baseline.
template <class... T>
void PrintValue(TDC& dc, const TPoint& at, int formatId, const T&... values)
{
    TMetaTextEngine(FormatValue(TextOf(formatId), values...)).Draw(dc, at);
}
