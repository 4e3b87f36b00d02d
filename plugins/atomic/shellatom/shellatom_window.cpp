#include "plugins/atomic/shellatom/shellatom_window.h"

#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/atomic/shellatom/atom_picture.h"
#include "plugins/atomic/shellatom/level_diagram.h"
#include "plugins/atomic/shellatom/line_spectrum.h"
#include "plugins/atomic/shellatom/resources.h"
#include "plugins/shared/drawing/show_hide_rect.h"

static const TSimulationRegistrator shellAtom(CreateSimulation<TShellatomWindow>, ID_SHELL_ATOM);

// Every transition starts at the choice of orbits, also one that is asked for by a click on the atom.
TShellatomWindow::TShellatomWindow() : THostWindow(ID_SHELL_ATOM, SizeOf(ID_SHELL_ATOM), PluginModule())
{
    SetMode(modeIdle);
    auto* const atom = new TBrAtom(AddWindow(ID_ATOM_WINDOW));
    auto* const levels = new TBrLevelDiagram(AddWindow(ID_LEVELS_WINDOW));
    new TShowHideRect(levels->GetObjWindow());
    auto* const spectrum = new TBrSpectrum(AddWindow(ID_SPECTRUM_WINDOW));
    new TShowHideRect(spectrum->GetObjWindow());

    auto* const orbits =
        new TRadioBtnSet(this, ID_ORBITS, RectOf(ID_ORBITS), TPlanetaryAtom::levelCount, 0, 2);
    orbits->SetGrayMode(modeTransition);
    new TResetButton(this, ID_CLEAR, RectOf(ID_CLEAR));

    Bind(atom, ID_ORBITS, evSet, &TBrAtom::RfSetLevel);
    Bind(atom, ID_CLEAR, evDefault, &TBrAtom::RfClear);
    Bind(atom, ID_ORBIT_CLICK, evSet, &TBrAtom::RfOrbitClick);
    Bind(levels, ID_ATOM, evLevelChanged, &TBrLevelDiagram::RfLevelChanged);
    Bind(levels, ID_CLEAR, evDefault, &TBrLevelDiagram::RfClear);
    Bind(spectrum, ID_ORBITS, evSet, &TBrSpectrum::RfSetLevel);
    Bind(spectrum, ID_CLEAR, evDefault, &TBrSpectrum::RfClear);
    Bind(orbits, ID_ATOM, evSet | evChoice, &TRadioBtnSet::RfSetState);
}

TBufWindow* TShellatomWindow::AddWindow(int id)
{
    auto* const window = new TBufWindow(this, id, RectOf(id), {});
    window->SetBkColor(TColor::Black);
    new TExternalRelief(window);
    return window;
}
