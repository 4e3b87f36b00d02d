#include "gliv/controls/band.h"
#include "gliv/controls/output_box.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/geometric_optics/stargazer/resources.h"
#include "plugins/geometric_optics/stargazer/telescope_area.h"
#include "plugins/shared/text/print_value.h"

// The angle of the beam that leaves, and the magnification
class TLSValues : public TOutputBox
{
public:
    TLSValues(TObjWindow* parent, const TTelescope& telescope)
        : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), telescope_(telescope)
    {
    }
    void DrawOutputText(TDC& dc) const override
    {
        PrintValue(dc, {7, 19}, FORMAT_OUT_ANGLE, telescope_.OutAngle());
        PrintValue(dc, {80, 19}, FORMAT_MAGNIFICATION, telescope_.Magnification());
    }

private:
    const TTelescope& telescope_;
};

// "The telescope": the scheme, both focal lengths, the angle of the light, and the values.
class TLSHost : public THostWindow
{
public:
    TLSHost();
};

static const TSimulationRegistrator telescope(CreateSimulation<TLSHost>, ID_TELESCOPE);

TLSHost::TLSHost() : THostWindow(ID_TELESCOPE, SizeOf(ID_TELESCOPE), PluginModule())
{
    const TTelescope start;
    new TFloatingBand(this, ID_OBJECTIVE_FOCUS, RectOf(ID_OBJECTIVE_FOCUS), FORMAT_OBJECTIVE_FOCUS, 100,
                      start.objectiveFocus, 100, 200, 1, 3);
    new TFloatingBand(this, ID_EYEPIECE_FOCUS, RectOf(ID_EYEPIECE_FOCUS), FORMAT_EYEPIECE_FOCUS, 100,
                      start.eyepieceFocus, 20, 40, 1, 3);
    auto* const angles = new THRuler(-0.05, 0.05, 0.01, TFraction{6, 1}, rfAutoGrays);
    angles->SetBlock(&TScale::block5);
    angles->accuracy = 2;
    new TFloatingBand(this, ID_ANGLE, RectOf(ID_ANGLE), FORMAT_ANGLE, 100, start.inAngle, angles);
    auto* const area = new TLSArea(this, start);
    auto* const values = new TLSValues(this, area->Telescope());

    Bind(area, ID_OBJECTIVE_FOCUS, evDefault, &TLSArea::RfSetObjective);
    Bind(area, ID_EYEPIECE_FOCUS, evDefault, &TLSArea::RfSetEyepiece);
    Bind(area, ID_ANGLE, evDefault, &TLSArea::RfSetAngle);
    Bind(values, ID_AREA, evValuesChanged, &TLSValues::RfUpdate);
}
