#include "plugins/electrostatics/speedfilter/speedfilter_host.h"

#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/electrostatics/speedfilter/resources.h"
#include "plugins/electrostatics/speedfilter/speedfilter_area.h"
#include "plugins/electrostatics/speedfilter/speedfilter_values.h"
#include "plugins/shared/electrostatics/flight_band.h"

static const TSimulationRegistrator selector(CreateSimulation<TSpeedfilterHost>, ID_SPEEDFILTER);

TSpeedfilterHost::TSpeedfilterHost()
    : THostWindow(ID_SPEEDFILTER, SizeOf(ID_SPEEDFILTER), PluginModule()), area_(new TSpeedfilterArea(this))
{
    auto* const speed = new TSpeedfilterBand(this, area_->Kind().exponent);
    speed->SetGrayMode(modeRunning);
    AddFlightBand(this, ID_FIELD, FORMAT_FIELD, IntOf(BAND_BOX_WIDTH), -3, modeRunning);
    AddFlightBand(this, ID_INDUCTION, FORMAT_INDUCTION, IntOf(BAND_BOX_WIDTH), 3, modeRunning);
    auto* const kinds =
        new TRadioBtnSet(this, ID_KIND, RectOf(ID_KIND), IntOf(KIND_COUNT), IntOf(KIND_START));
    kinds->SetGrayMode(modeRunning);
    auto* const values = new TSpeedfilterValues(this, area_->Kind());
    (new TRunButton(this, ID_RUN, RectOf(ID_RUN), true))->SetGrayMode(modeRunning);
    (new TInitButton(this, ID_PARAMETERS, RectOf(ID_PARAMETERS)))->SetGrayMode(modeInitial);

    Bind(speed, ID_AREA, evExponent, &TSpeedfilterBand::RfSetExponent);
    Bind(values, ID_AREA, evCharge | evMass, &TOutputBox::RfUpdate);
    Bind(area_, ID_KIND, evDefault, &TSpeedfilterArea::RfSetKind);
    Bind(area_, ID_INDUCTION, evChoice, &TSpeedfilterArea::RfSetB);
    Bind(area_, ID_FIELD, evChoice, &TSpeedfilterArea::RfSetE);
    Bind(area_, ID_SPEED, evChoice, &TSpeedfilterArea::RfSetSpeed);
    Bind(this, ID_RUN, evDefault, &TSpeedfilterHost::RfRun);
    Bind(this, ID_PARAMETERS, evDefault, &TSpeedfilterHost::RfParameters);

    SetMode(modeInitial);
}

void TSpeedfilterHost::RfRun(const TEvInfoBase*)
{
    area_->Start();
}

void TSpeedfilterHost::RfParameters(const TEvInfoBase*)
{
    area_->Stop();
}
