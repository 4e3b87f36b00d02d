#include "plugins/quantum/box/box_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv/controls/output_box.h"
#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/registration.h"
#include "plugins/quantum/box/box_pictures.h"
#include "plugins/quantum/box/potential_well.h"
#include "plugins/quantum/box/resources.h"
#include "plugins/shared/text/print_value.h"

static const TSimulationRegistrator box(CreateSimulation<TBoxHostWindow>, ID_BOX);

namespace
{

// Keeps the model, and passes the events of the bands on when it has followed them.
class TBoxDemon : public TEmptyObj
{
public:
    explicit TBoxDemon(TObj* parent) : TEmptyObj(parent, ID_DEMON, {}) {}
    const TPotentialWell& Well() const { return well_; }

    void RfSetWidth(const TEvInfoBase* info)
    {
        well_.width = EvValue<double>(info);
        RaiseEvent(info->event);
    }
    void RfSetMass(const TEvInfoBase* info)
    {
        well_.mass = EvValue<double>(info);
        RaiseEvent(info->event);
    }

private:
    TPotentialWell well_;
};

// The formulas, and the first level in 10⁻⁵ eV
class TBoxValues : public TOutputBox
{
public:
    TBoxValues(TObjWindow* parent, const TPotentialWell& well)
        : TOutputBox(parent, ID_OUTPUT, RectOf(ID_OUTPUT)), well_(well)
    {
    }
    void DrawOutputText(TDC& dc) const override
    {
        PrintText(dc, {7, 5}, TEXT_FIRST_FORMULA);
        PrintText(dc, {75, 5}, TEXT_LEVELS_FORMULA);
        PrintValue(dc, {7, 35}, FORMAT_FIRST_LEVEL, well_.Level(1) * 1e5);
    }

private:
    const TPotentialWell& well_;
};

} // namespace

TBoxHostWindow::TBoxHostWindow() : THostWindow(ID_BOX, SizeOf(ID_BOX), PluginModule())
{
    auto* const demon = new TBoxDemon(this);
    const TPotentialWell& well = demon->Well();
    AddWellPicture(well);
    AddLevelsPicture(well);
    auto* const values = new TBoxValues(this, well);

    new TRadioBtnSet(this, ID_GRAPH_TYPE, RectOf(ID_GRAPH_TYPE), 2);
    new TFloatingBand(this, ID_WIDTH, RectOf(ID_WIDTH), FORMAT_WIDTH, 80, well.width, 1, 3, 0.1, 4);
    new TFloatingBand(this, ID_MASS, RectOf(ID_MASS), FORMAT_MASS, 80, well.mass, 100, 200, 5, 10);

    Bind(demon, ID_WIDTH, evSet | evChoice, &TBoxDemon::RfSetWidth);
    Bind(demon, ID_MASS, evSet | evChoice, &TBoxDemon::RfSetMass);
    Bind(values, ID_DEMON, evSet | evChoice, &TOutputBox::RfUpdate);
}

TObjWindow* TBoxHostWindow::AddWindow(int id)
{
    auto* const window = new TBufWindow(this, id, RectOf(id), {});
    new TReliefDecoration(window, rsField, false);
    return window;
}

void TBoxHostWindow::AddWellPicture(const TPotentialWell& well)
{
    TObjWindow* const window = AddWindow(ID_WELL_WINDOW);
    auto* const picture = new TQuantumBox(window, well.width);
    auto* const axis = new THAxisDecoration(window, PointOf(AXIS_L), TextOf(AXIS_L), 0.0, 3.0, 0.1,
                                            {picture->pixelsPerAngstrom, 10}, 0);
    axis->SetArrow(3, 34); // its caption stays clear of the widest well
    for (int n = 1; n <= well.shownStates; ++n)
        new TTextDecoration(window, {5, 202 - picture->statesGap * n}, TextOf(TEXT_N) + TextOf(TEXT_N + n));

    Bind(picture, ID_WIDTH, evSet | evChoice, &TQuantumBox::RfSetWidth);
    Bind(picture, ID_GRAPH_TYPE, evSet, &TQuantumBox::RfSetGraphType);
}

void TBoxHostWindow::AddLevelsPicture(const TPotentialWell& well)
{
    TObjWindow* const window = AddWindow(ID_LEVELS_WINDOW);
    new TBoxLevels(window, well);
    auto* const axis = new TVAxisDecoration(window, PointOf(AXIS_E), TextOf(AXIS_E), 0.0, 40.0, 5, {18, 1},
                                            rfReversed | rfOtherSide);
    axis->SetArrow(3, 30); // its caption stays clear of the highest level
    Bind(window, ID_DEMON, evSet | evChoice, &TObj::RfShowAll);
}
