#include "plugins/quantum/hydrogen/hydrogen_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv/controls/floating_object.h"
#include "gliv/controls/output_box.h"
#include "plugin_frame/registration.h"
#include "plugins/quantum/hydrogen/orbital_picture.h"
#include "plugins/quantum/hydrogen/resources.h"
#include "plugins/shared/text/print_value.h"

static const TSimulationRegistrator hydrogen(CreateSimulation<TWaveFuncHostWindow>, ID_HYDROGEN);

namespace
{

// The formulas of the chosen state
class TWaveFuncValues : public TOutputBox
{
public:
    TWaveFuncValues(TObjWindow* parent, const TOrbital& first)
        : TOutputBox(parent, ID_OUTPUT, RectOf(ID_OUTPUT)), radialIndex_(first.RadialIndex()),
          angularIndex_(first.AngularIndex())
    {
    }
    void DrawOutputText(TDC& dc) const override
    {
        PrintText(dc, {5, 18}, TEXT_BOHR_RADIUS);
        PrintText(dc, {125, 18}, TEXT_PRODUCT);
        const string radial = TextOf(TEXT_FIRST_RADIAL + radialIndex_);
        TMetaTextEngine(radial + "{r20}" + TextOf(TEXT_FIRST_ANGULAR + angularIndex_)).Draw(dc, {5, 38});
    }
    void RfRadialKind(const TEvInfoBase* info)
    {
        radialIndex_ = EvValue<int>(info);
        ShowAll();
    }
    void RfAngularKind(const TEvInfoBase* info)
    {
        angularIndex_ = EvValue<int>(info);
        ShowAll();
    }

private:
    int radialIndex_;
    int angularIndex_;
};

// The quantum numbers, and what is to be shown
class TWaveFuncFloatingObj : public TFloatingObj
{
public:
    explicit TWaveFuncFloatingObj(THostWindow* host) : TFloatingObj(host, ID_PANEL, RectOf(ID_PANEL))
    {
        using P = TWaveFuncPictWindow;
        AddBand(ID_N, FORMAT_N, P::firstN, 1, 4);
        TFloatingBand* const l = AddBand(ID_L, FORMAT_L, P::firstL, 0, 3);
        TFloatingBand* const m = AddBand(ID_M, FORMAT_M, P::firstM, -3, 3);
        m->SetRange(-P::firstL, P::firstL, evSet);
        new TObjCheckBox(this, ID_SHOW_GRAPH, RectOf(ID_SHOW_GRAPH), TEXT_SHOW_GRAPH, true);
        new TObjCheckBox(this, ID_SHOW_CLOUD, RectOf(ID_SHOW_CLOUD), TEXT_SHOW_CLOUD, true);
        new TRadioBtnSet(this, ID_KIND, RectOf(ID_KIND), 2);

        Bind(l, ID_PICTURE, evLRange, &TFloatingBand::RfSetRange);
        Bind(m, ID_PICTURE, evMRange, &TFloatingBand::RfSetRange);
    }

private:
    TFloatingBand* AddBand(int id, int formatId, double value, double min, double max)
    {
        return new TFloatingBand(this, id, RectOf(id), formatId, 100, value, min, max, 1, 3);
    }
};

} // namespace

TWaveFuncHostWindow::TWaveFuncHostWindow() : THostWindow(ID_HYDROGEN, SizeOf(ID_HYDROGEN), PluginModule())
{
    auto* const picture = new TWaveFuncPictWindow(this);
    auto* const formulas = new TWaveFuncValues(this, picture->Orbital());
    new TWaveFuncFloatingObj(this);

    Bind(picture, ID_N, evDefault, &TWaveFuncPictWindow::RfN);
    Bind(picture, ID_L, evDefault, &TWaveFuncPictWindow::RfL);
    Bind(picture, ID_M, evDefault, &TWaveFuncPictWindow::RfM);
    Bind(picture, ID_KIND, evDefault, &TWaveFuncPictWindow::RfPictureKind);
    Bind(picture, ID_SHOW_GRAPH, evDefault, &TWaveFuncPictWindow::RfGraphShown);
    Bind(picture, ID_SHOW_CLOUD, evDefault, &TWaveFuncPictWindow::RfPictureShown);
    Bind(formulas, ID_PICTURE, evRadialKind, &TWaveFuncValues::RfRadialKind);
    Bind(formulas, ID_PICTURE, evAngularKind, &TWaveFuncValues::RfAngularKind);

    SetMode(modeDrawing);
}
