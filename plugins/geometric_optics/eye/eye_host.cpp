#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv/controls/output_box.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/geometric_optics/eye/eye_area.h"
#include "plugins/geometric_optics/eye/resources.h"
#include "plugins/shared/text/print_value.h"

// Tells when the image lies on the retina.
class TEyeValues : public TOutputBox
{
public:
    TEyeValues(TObjWindow* parent, const TSight& sight)
        : TOutputBox(parent, ID_INDICATOR, RectOf(ID_INDICATOR)), sight_(sight)
    {
    }
    void DrawOutputText(TDC& dc) const override
    {
        if (sight_.IsFocused())
            PrintText(dc, {7, 16}, TEXT_FOCUSED);
    }

private:
    const TSight& sight_;
};

// "The eye as an optical instrument": the scheme, the choice of the eye, its glasses and the source.
class TEyeHost : public THostWindow
{
public:
    TEyeHost();
};

static const TSimulationRegistrator eye(CreateSimulation<TEyeHost>, ID_EYE);

TEyeHost::TEyeHost() : THostWindow(ID_EYE, SizeOf(ID_EYE), PluginModule())
{
    auto* const area = new TEyeArea(this);
    const TSight& sight = area->Sight();
    auto* const indicator = new TEyeValues(this, sight);
    new TObjCheckBox(this, ID_GLASSES, RectOf(ID_GLASSES), TEXT_GLASSES, sight.hasGlasses);
    new TObjCheckBox(this, ID_INFINITY, RectOf(ID_INFINITY), TEXT_INFINITY, sight.isAtInfinity);
    new TRadioBtnSet(this, ID_EYE_TYPE, RectOf(ID_EYE_TYPE), 3, sight.eyeType);
    new TRadioBtnSet(this, ID_ACCOMMODATION, RectOf(ID_ACCOMMODATION), 3, sight.accommodation);
    auto* const power = new TFloatingBand(this, ID_POWER, RectOf(ID_POWER), FORMAT_POWER, 100,
                                          sight.glassesPower, -5, 5, 0.1, 3);
    power->SetGrayMode(modeNoGlasses);
    auto* const distance =
        new TFloatingBand(this, ID_DISTANCE, RectOf(ID_DISTANCE), FORMAT_DISTANCE, 100, sight.nearDistance,
                          TEyeArea::minDistance, TEyeArea::maxDistance, 1, 3);

    Bind(area, ID_SOURCE_CLICK, evDefault, &TEyeArea::RfSetSourcePoint);
    Bind(area, ID_GLASSES, evDefault, &TEyeArea::RfSetGlasses);
    Bind(area, ID_INFINITY, evDefault, &TEyeArea::RfSetInfinity);
    Bind(area, ID_EYE_TYPE, evDefault, &TEyeArea::RfSetEyeType);
    Bind(area, ID_ACCOMMODATION, evDefault, &TEyeArea::RfSetAccomodType);
    Bind(area, ID_POWER, evDefault, &TEyeArea::RfSetGlassesPower);
    Bind(area, ID_DISTANCE, evChoice | evSet, &TEyeArea::RfSetSourcePos);
    Bind(indicator, ID_AREA, evFocusChanged, &TEyeValues::RfUpdate);
    Bind(distance, ID_AREA, evSourceMoved, &TFloatingBand::RfSetPosition);
    Bind(distance, ID_AREA, evSourceMovable, &TFloatingBand::RfEnableWork);

    SetMode(modeGlasses);
}
