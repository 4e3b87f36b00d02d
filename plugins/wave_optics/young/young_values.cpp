#include "plugins/wave_optics/young/young_values.h"

#include "plugins/shared/text/print_value.h"
#include "plugins/wave_optics/young/resources.h"
#include "plugins/wave_optics/young/two_slits.h"

TYoungValues::TYoungValues(TObjWindow* parent, const TTwoSlits& slits)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), slits_(slits)
{
}

void TYoungValues::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {20, 22}, FORMAT_SPACING, slits_.FringeSpacing());
    PrintValue(dc, {20, 53}, FORMAT_ANGLE, slits_.Angle() * 1e3);
}
