#include "plugins/molecular/diffuse/diffuse_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/output_box.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/molecular/diffuse/diffuse_vessels.h"
#include "plugins/molecular/diffuse/resources.h"
#include "plugins/shared/text/print_value.h"

static const TSimulationRegistrator diffusion(CreateSimulation<TDiffuseHostWindow>, ID_DIFFUSE);

namespace
{

class TDiffuseDiagramWindow : public TTwoGasDiagram
{
public:
    TDiffuseDiagramWindow(TObjWindow* parent, const TDiffuseContainer& vessels)
        : TTwoGasDiagram(parent, ID_DIAGRAM, vessels, 1)
    {
    }
};

class TDiffuseValues : public TOutputBox
{
public:
    TDiffuseValues(TObjWindow* parent, const TDiffuseContainer& vessels)
        : TOutputBox(parent, ID_TIME, RectOf(ID_TIME)), vessels_(vessels)
    {
    }
    void DrawOutputText(TDC& dc) const override { PrintValue(dc, {10, 19}, FORMAT_TIME, vessels_.Seconds()); }

private:
    const TDiffuseContainer& vessels_;
};

} // namespace

// A picked width goes to the band, and from there to the vessels like any other.
TDiffuseHostWindow::TDiffuseHostWindow() : THostWindow(ID_DIFFUSE, SizeOf(ID_DIFFUSE), PluginModule())
{
    TDiffuseContainer* const vessels = (new TDiffuseGasWindow(this))->vessels;
    new TDiffuseDiagramWindow(this, *vessels);
    AddTwoGasButtons(vessels, ID_RUN, ID_STOP);
    auto* const widths =
        new THRuler(TJoinedVessels::narrowestTube, vessels->Height(), 2, {3, 1}, rfAutoGrays);
    widths->SetBlock(&TScale::block10); // labels at every 10 mm would run into each other
    auto* const width = new TFloatingBand(this, ID_WIDTH, RectOf(ID_WIDTH), FORMAT_WIDTH, 80,
                                          TJoinedVessels::firstTube, widths);
    width->SetGrayMode(modeRun);
    auto* const time = new TDiffuseValues(this, *vessels);

    Bind(vessels, ID_WIDTH, evDefault, &TDiffuseContainer::RfSetTubeWidth);
    Bind(vessels, ID_WIDTH_PICK, evDefault, &TDiffuseContainer::RfPickTubeWidth);
    Bind(width, ID_VESSELS, evWidthPicked, &TFloatingBand::RfSetPosition);
    Bind(time, ID_VESSELS, evTime, &TOutputBox::RfUpdate);
}
