#include "plugins/wave_optics/young/young_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/wave_optics/young/resources.h"
#include "plugins/wave_optics/young/two_slits.h"

TYoungValues::TYoungValues(TObjWindow* parent, const TTwoSlits& slits)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), slits_(slits)
{
}

void TYoungValues::DrawOutputText(TDC& dc) const
{
    TMetaTextEngine(FormatValue(TextOf(FORMAT_SPACING), slits_.FringeSpacing())).Draw(dc, {20, 22});
    TMetaTextEngine(FormatValue(TextOf(FORMAT_ANGLE), slits_.Angle() * 1e3)).Draw(dc, {20, 55});
}
