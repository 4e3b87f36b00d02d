#include "plugins/wave_optics/resolve/resolve_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/resolve/resources.h"

TResolveValues::TResolveValues(TObjWindow* parent) : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)) {}

void TResolveValues::DrawOutputText(TDC& dc) const
{
    TMetaTextEngine(TextOf(TEXT_FOCAL_LENGTH)).Draw(dc, {70, 19});
}
