#include "plugins/dynamics/lift/lift_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/lift/resources.h"
#include "plugins/shared/text/print_value.h"

TUnoLineBox::TUnoLineBox(TObjWindow* parent) : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)) {}

void TUnoLineBox::DrawOutputText(TDC& dc) const
{
    PrintValue(dc, {}, FORMAT_VALUES, values_.time, values_.velocity);
}

void TUnoLineBox::RfSetValues(const TEvInfoBase* info)
{
    values_ = EvValue<TLiftData>(info);
    ShowAll();
}
