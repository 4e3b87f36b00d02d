#include "gliv/controls/band.h"
#include "gliv/controls/output_box.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/geometric_optics/planereflector/flat_mirror_area.h"
#include "plugins/geometric_optics/planereflector/resources.h"
#include "plugins/shared/text/print_value.h"

// The coordinates of the image
class TFlmValues : public TOutputBox
{
public:
    TFlmValues(TObjWindow* parent, const TFlatMirror& mirror)
        : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), mirror_(mirror)
    {
    }
    void DrawOutputText(TDC& dc) const override
    {
        PrintValue(dc, {7, 16}, FORMAT_IMAGE_X, mirror_.ImageX());
        PrintValue(dc, {7, 32}, FORMAT_IMAGE_Y, mirror_.ImageY());
    }

private:
    const TFlatMirror& mirror_;
};

// "The flat mirror": the scheme, a band for each coordinate of the source, and the values.
class TFlmHost : public THostWindow
{
public:
    TFlmHost();
};

static const TSimulationRegistrator flatMirror(CreateSimulation<TFlmHost>, ID_FLAT_MIRROR);

TFlmHost::TFlmHost() : THostWindow(ID_FLAT_MIRROR, SizeOf(ID_FLAT_MIRROR), PluginModule())
{
    auto* const area = new TFlmArea(this);
    const TFlatMirror& mirror = area->Mirror();
    auto* const x =
        new TFloatingBand(this, ID_X, RectOf(ID_X), FORMAT_X, 80, mirror.sourceX, 0, mirror.length, 1, 3);
    auto* const y = new TFloatingBand(this, ID_Y, RectOf(ID_Y), FORMAT_Y, 80, mirror.sourceY,
                                      TFlmArea::arrowLength, area->Height() / 2, 1, 3);
    auto* const values = new TFlmValues(this, mirror);

    Bind(area, ID_SOURCE_CLICK, evDefault, &TFlmArea::RfSetObjectPoint);
    Bind(area, ID_X, evChoice | evSet, &TFlmArea::RfSetObjectX);
    Bind(area, ID_Y, evChoice | evSet, &TFlmArea::RfSetObjectY);
    Bind(x, ID_AREA, TFlmArea::evXChanged, &TFloatingBand::RfSetPosition);
    Bind(y, ID_AREA, TFlmArea::evYChanged, &TFloatingBand::RfSetPosition);
    Bind(values, ID_AREA, TFlmArea::evImageChanged, &TFlmValues::RfUpdate);
}
