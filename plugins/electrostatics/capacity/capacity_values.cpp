#include "plugins/electrostatics/capacity/capacity_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/capacity/capacity_picture.h"
#include "plugins/electrostatics/capacity/resources.h"
#include "plugins/shared/text/print_value.h"

TCapacityValues::TCapacityValues(TObjWindow* parent, const TCapacityPictWindow& picture)
    : TOutputBox(parent, ID_FORCE_BOX, RectOf(ID_FORCE_BOX)), picture_(picture)
{
}

void TCapacityValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {10, 15}, FORMAT_FORCE, picture_.Force() * 1e6);
}
