#include "gliv/controls/band.h"
#include "gliv/controls/output_box.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/geometric_optics/magnifier/microscope_area.h"
#include "plugins/geometric_optics/magnifier/resources.h"
#include "plugins/shared/text/print_value.h"

// The magnification
class TMCRValues : public TOutputBox
{
public:
    TMCRValues(TObjWindow* parent, const TMicroscope& microscope)
        : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), microscope_(microscope)
    {
    }
    void DrawOutputText(TDC& dc) const override
    {
        PrintValue(dc, {7, 19}, FORMAT_MAGNIFICATION, microscope_.Magnification());
    }

private:
    const TMicroscope& microscope_;
};

// "The microscope": the scheme, both focal lengths and the magnification.
class TMCRHost : public THostWindow
{
public:
    TMCRHost();
};

static const TSimulationRegistrator microscope(CreateSimulation<TMCRHost>, ID_MICROSCOPE);

TMCRHost::TMCRHost() : THostWindow(ID_MICROSCOPE, SizeOf(ID_MICROSCOPE), PluginModule())
{
    const TMicroscope start;
    new TFloatingBand(this, ID_OBJECTIVE_FOCUS, RectOf(ID_OBJECTIVE_FOCUS), FORMAT_OBJECTIVE_FOCUS, 80,
                      start.objectiveFocus, 35, 70, 1, 3);
    new TFloatingBand(this, ID_EYEPIECE_FOCUS, RectOf(ID_EYEPIECE_FOCUS), FORMAT_EYEPIECE_FOCUS, 80,
                      start.eyepieceFocus, 40, 60, 1, 3);
    auto* const area = new TMCRArea(this, start);
    auto* const values = new TMCRValues(this, area->Microscope());

    Bind(area, ID_OBJECTIVE_FOCUS, evDefault, &TMCRArea::RfSetObjective);
    Bind(area, ID_EYEPIECE_FOCUS, evDefault, &TMCRArea::RfSetEyepiece);
    Bind(values, ID_AREA, evValuesChanged, &TMCRValues::RfUpdate);
}
