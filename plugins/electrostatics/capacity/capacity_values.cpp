#include "plugins/electrostatics/capacity/capacity_values.h"

#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/capacity/capacity_picture.h"
#include "plugins/electrostatics/capacity/resources.h"

TCapacityValues::TCapacityValues(TObjWindow* parent, const TCapacityPictWindow& picture)
    : TOutputBox(parent, ID_FORCE_BOX, RectOf(ID_FORCE_BOX)), picture_(picture)
{
}

void TCapacityValues::DrawOutputText(TDC& dc) const
{
    TMetaTextEngine(FormatValue(TextOf(FORMAT_FORCE), picture_.Force() * 1e6)).Draw(dc, {10, 15});
}
