#include "plugins/dynamics/carts/cart_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/carts/cart_pair.h"
#include "plugins/dynamics/carts/resources.h"
#include "plugins/shared/text/print_value.h"

static constexpr int lineHeight = 16;

static void DrawColumn(TDC& dc, int x, int formatId, const TCartState& cart)
{
    int y = 0;
    for (const double value : {cart.velocity, cart.mass, cart.Momentum(), cart.Energy()})
        PrintValue(dc, {x, y += lineHeight}, formatId++, value);
}

TCartValues::TCartValues(TObjWindow* parent, const TCartPair& pair)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), pair_(pair)
{
}

void TCartValues::DrawOutputText(TDC& dc) const
{
    DrawColumn(dc, 5, FORMAT_V1, pair_.left);
    DrawColumn(dc, 112, FORMAT_V2, pair_.right);
    PrintValue(dc, {50, 5 * lineHeight}, FORMAT_ENERGY_CHANGE, pair_.EnergyChange());
}
