#include "plugins/atomic/nuclei/nuclei_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/atomic/nuclei/nuclei_diagrams.h"
#include "plugins/atomic/nuclei/nucleus_picture.h"
#include "plugins/atomic/nuclei/resources.h"
#include "plugins/shared/drawing/show_hide_rect.h"
#include "qlmislib/colours.h"

static const TSimulationRegistrator nuclei(CreateSimulation<TNuMainWn>, ID_NUCLEI);

static constexpr uint upwards = rfReversed | rfOtherSide;
static const TScale::TBlock everyOtherNumbered{TScale::dsMedium, TScale::dsMedium}; // or numbers would touch

TNuMainWn::TNuMainWn() : THostWindow(ID_NUCLEI, SizeOf(ID_NUCLEI), PluginModule())
{
    TTextDecoration* const name = AddNameWindow();
    AddEnergyWindow();
    AddStabilityWindow();
    AddPictureWindow(name);
    AddControls();
    SetMode(modeChoosing);
}

TBufWindow* TNuMainWn::AddWindow(int id)
{
    auto* const window = new TBufWindow(this, id, RectOf(id), {});
    new TExternalRelief(window);
    return window;
}

TTextDecoration* TNuMainWn::AddNameWindow()
{
    TBufWindow* const window = AddWindow(ID_NAME_WINDOW);
    auto* const name = new TTextDecoration(window, PointOf(ID_NAME), "");
    new TShowHideRect(window);
    return name;
}

void TNuMainWn::AddEnergyWindow()
{
    TBufWindow* const window = AddWindow(ID_ENERGY_WINDOW);
    new TVAxisDecoration(window, PointOf(ID_AXIS_E), TextOf(ID_AXIS_E), 0, 1, TIntRange{0, 9},
                         TNuEnergyDiag::pixelsPerMeV, upwards);
    auto* const massNumbers = new THAxisDecoration(window, PointOf(ID_AXIS_A), TextOf(ID_AXIS_A), 0, 20,
                                                   TIntRange{0, 11}, {20, 1}, 0);
    massNumbers->SetBlock(&everyOtherNumbered);
    new TNuEnergyDiag(window, ID_ENERGY_DIAGRAM, nucleus_);
    new TShowHideRect(window);
}

void TNuMainWn::AddStabilityWindow()
{
    TBufWindow* const window = AddWindow(ID_STABILITY_WINDOW);
    const TPoint origin = PointOf(ID_AXIS_N);
    new TVGridLinesDecoration(window, origin, 0, -120, 0.0, 4.0, 1.0, {15, 1}, 0);
    new THGridLinesDecoration(window, origin, 0, 80, 0.0, 6.0, 1.0, {20, 1}, upwards);
    (new TVAxisDecoration(window, origin, TextOf(ID_AXIS_N), 0, 20, TIntRange{0, 6}, {20, 1}, upwards))
        ->SetArrow(3, 23);
    (new THAxisDecoration(window, PointOf(ID_AXIS_Z), TextOf(ID_AXIS_Z), 0, 15, TIntRange{0, 4}, {15, 1}, 0))
        ->SetBlock(&everyOtherNumbered);
    new TLineDecoration(window, origin, origin.OffsetBy(80, -80), TColour::frg); // N = Z
    new TNuStableDiag(window, ID_STABILITY_DIAGRAM, nucleus_);
    new TShowHideRect(window);
}

void TNuMainWn::AddPictureWindow(TTextDecoration* name)
{
    TBufWindow* const window = AddWindow(ID_PICTURE_WINDOW);
    window->SetBkColor(TColor::Black);
    auto* const picture = new TNuAtomIllus(window, nucleus_, name);
    *picture >> (modeRunning | modePaused);
    new TShowHideRect(window);

    Bind(picture, ID_NEUTRONS, evChoice | evSet, &TNuAtomIllus::RfChooseN);
    Bind(picture, ID_PROTONS, evChoice | evSet, &TNuAtomIllus::RfChooseZ);
    Bind(picture, ID_CHOOSE, evDefault, &TNuAtomIllus::RfChoose);
    Bind(picture, ID_STOP, evDefault, &TNuAtomIllus::RfPause);
    Bind(picture, ID_RUN, evDefault, &TNuAtomIllus::RfStart);
}

void TNuMainWn::AddControls()
{
    *new TRunButton(this, ID_RUN, RectOf(ID_RUN)) >> (modeChoosing | modePaused);
    *new TStopButton(this, ID_STOP, RectOf(ID_STOP)) >> modeRunning;
    (new TInitButton(this, ID_CHOOSE, RectOf(ID_CHOOSE)))->SetGrayMode(modeChoosing);
    (new TFloatingBand(this, ID_PROTONS, RectOf(ID_PROTONS), FORMAT_PROTONS, 70, 1, 1, 100, 1, 3))
        ->SetGrayMode(modeRunning | modePaused);
    (new TFloatingBand(this, ID_NEUTRONS, RectOf(ID_NEUTRONS), FORMAT_NEUTRONS, 70, 0, 0, 160, 1, 3))
        ->SetGrayMode(modeRunning | modePaused);
}
