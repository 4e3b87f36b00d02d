#include "plugins/dynamics/carts/cart_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/floating_object.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/dynamics/carts/cart.h"
#include "plugins/dynamics/carts/cart_area.h"
#include "plugins/dynamics/carts/cart_values.h"
#include "plugins/dynamics/carts/resources.h"

static const TSimulationRegistrator carts(CreateSimulation<TCartHost>, ID_CARTS);

TCartHost::TCartHost() : THostWindow(ID_CARTS, SizeOf(ID_CARTS), PluginModule())
{
    SetBkColor(TColor::LtGray);
    auto* const track = new TCartArea(this, pair_);
    AddVelocityBand(ID_VELOCITY_1, track->LeftCart(), pair_.left.velocity);
    AddVelocityBand(ID_VELOCITY_2, track->RightCart(), pair_.right.velocity);
    AddMassBand(ID_MASS_1, track->LeftCart(), pair_.left.mass);
    AddMassBand(ID_MASS_2, track->RightCart(), pair_.right.mass);

    *new TRunButton(this, ID_RUN, RectOf(ID_RUN)) >> (modeChoosing | modePaused);
    *new TStopButton(this, ID_STOP, RectOf(ID_RUN)) >> modeRunning;
    (new TResetButton(this, ID_RESET, RectOf(ID_RESET)))->SetGrayMode(modeChoosing);
    (new TRadioBtnSet(this, ID_KIND, RectOf(ID_KIND), 2, pair_.kind, 2))
        ->SetGrayMode(modeRunning | modePaused);

    auto* const values = new TCartValues(new TFloatingObj(this, ID_PANEL, RectOf(ID_PANEL)), pair_);

    Bind(track, ID_KIND, evSet, &TCartArea::RfKind);
    Bind(track, ID_RUN, evSet, &TCartArea::RfRun);
    Bind(track, ID_STOP, evSet, &TCartArea::RfStop);
    Bind(track, ID_RESET, evSet, &TCartArea::RfReset);

    Bind(values, ID_TRACK, evVelocities, &TCartValues::RfUpdate);
    Bind(values, ID_CART_1, evCartState, &TCartValues::RfUpdate);
    Bind(values, ID_CART_2, evCartState, &TCartValues::RfUpdate);

    SetMode(modeChoosing);
}

// A drag goes from the handle over the cart to the band, and from there back to the cart.
void TCartHost::AddVelocityBand(int id, TCart* cart, double velocity)
{
    TFloatingBand* const band = AddBand(id, velocity, -TCart::maxSpeed, TCart::maxSpeed, 0.1, 3);
    Bind(cart, cart->GetId() + 1, evSet | evChoice, &TCart::RfHandle);
    Bind(band, cart->GetId(), evSet, &TFloatingBand::RfSetPosition);
    Bind(cart, id, evSet | evChoice, &TCart::RfSetVelocity);
}

void TCartHost::AddMassBand(int id, TCart* cart, double mass)
{
    AddBand(id, mass, 1, 10, 1, 4);
    Bind(cart, id, evSet | evChoice, &TCart::RfSetMass);
}

TFloatingBand* TCartHost::AddBand(int id, double value, double min, double max, double step,
                                  int pixelsPerStep)
{
    auto* const band =
        new TFloatingBand(this, id, RectOf(id), id + 1, 90, value, min, max, step, pixelsPerStep);
    band->SetGrayMode(modeRunning | modePaused);
    return band;
}
