#include "plugins/wave_optics/resolve/resolve_values.h"

#include "plugins/shared/text/print_value.h"
#include "plugins/wave_optics/resolve/resources.h"

TResolveValues::TResolveValues(TObjWindow* parent) : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)) {}

void TResolveValues::DrawOutputText(TDC& dc) const
{
    PrintText(dc, {70, 19}, TEXT_FOCAL_LENGTH);
}
