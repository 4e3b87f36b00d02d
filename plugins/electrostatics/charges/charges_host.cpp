#include "plugins/electrostatics/charges/charges_host.h"

#include "gliv/controls/band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/electrostatics/charges/charges_picture.h"
#include "plugins/electrostatics/charges/charges_values.h"
#include "plugins/electrostatics/charges/resources.h"

static const TSimulationRegistrator interaction(CreateSimulation<TChargesHostWindow>, ID_CHARGES);

// The picture changes the model, so it hears every event before the values do.
TChargesHostWindow::TChargesHostWindow() : THostWindow(ID_CHARGES, SizeOf(ID_CHARGES), PluginModule())
{
    auto* const picture = new TChargesPictWindow(this, model_);
    AddBand(ID_BAND_1, model_.charges[0]);
    AddBand(ID_BAND_2, model_.charges[1]);
    AddBand(ID_BAND_3, model_.charges[2]);
    auto* const values = new TChargesValues(this, model_);

    for (const int handle : {ID_DRAG_1, ID_DRAG_2, ID_DRAG_3}) {
        Bind(picture, handle, evDefault, &TChargesPictWindow::RfMoveCharge);
        Bind(values, handle, evDefault, &TOutputBox::RfUpdate);
    }
    for (const int band : {ID_BAND_1, ID_BAND_2, ID_BAND_3}) {
        Bind(picture, band, evDefault, &TChargesPictWindow::RfSetCharge);
        Bind(values, band, evDefault, &TOutputBox::RfUpdate);
    }
}

void TChargesHostWindow::AddBand(int id, double charge)
{
    (new TFloatingBand(this, id, RectOf(id), id + 1, 105, charge, -1e-7, 1e-7, 1e-8, 3))->SetFactorOrder(8);
}
