#include "plugins/electrostatics/charges/charges_values.h"

#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/charges/resources.h"
#include "plugins/electrostatics/charges/three_charges.h"
#include "plugins/shared/text/print_value.h"

TChargesValues::TChargesValues(TObjWindow* parent, TThreeCharges& model)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), model_(model)
{
}

void TChargesValues::DrawOutputText(TDC& dc) const
{
    const auto print = [&dc](int x, int row, int firstFormat, double value) {
        PrintValue(dc, {x, 25 * (row + 1)}, firstFormat + row, value);
    };
    for (int i = 0; i < TThreeCharges::count; ++i)
        print(7, i, FORMAT_R12, model_.Distance(i, TThreeCharges::Next(i)) * 100);
    for (int i = 0; i < TThreeCharges::count; ++i)
        print(87, i, FORMAT_F12, model_.Force(i, TThreeCharges::Next(i)) * 1e6);
}

TChargesValues::TScaleProperty::TScaleProperty(TChargesValues& box)
    : TFloatingProperty(box.GetHost(), ID_SCALE, PluginModule(), false, box.model_.metresPerStep), box_(box)
{
}

void TChargesValues::TScaleProperty::Set(double value)
{
    TFloatingProperty::Set(value);
    box_.model_.metresPerStep = value;
    box_.RfUpdate(nullptr);
}
