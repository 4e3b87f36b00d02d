#include "plugins/atomic/laser/laser_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "gliv/core/decorations.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/atomic/laser/laser_levels.h"
#include "plugins/atomic/laser/laser_scheme.h"
#include "plugins/atomic/laser/resources.h"

#include <functional>

static const TSimulationRegistrator laser(CreateSimulation<THostLaser>, ID_LASER);

namespace
{

// A line with a number that it asks for whenever it is drawn.
class TCountText : public TRgnDecoration
{
public:
    TCountText(TObj* parent, int formatId, std::function<int()> count)
        : TRgnDecoration(parent, PointOf(formatId)), format_(TextOf(formatId)), count_(std::move(count))
    {
    }
    void Show(TDC& dc) const override { TMetaTextEngine(FormatValue(format_, count_())).Draw(dc, {}); }

private:
    string format_;
    std::function<int()> count_;
};

} // namespace

THostLaser::THostLaser()
    : THostWindow(ID_LASER, SizeOf(ID_LASER), PluginModule()), medium_(RectOf(ID_SCHEME).Size())
{
    TBufWindow* const values = AddWindow(ID_VALUES);
    for (const int id : {TEXT_ABOUT_IN, TEXT_ABOUT_OUT, TEXT_ABOUT_PUMPING})
        new TTextDecoration(values, PointOf(id), TextOf(id));
    new TCountText(values, FORMAT_IN, [this] { return medium_.Counts().photonsIn; });
    new TCountText(values, FORMAT_OUT, [this] { return medium_.Counts().photonsOut; });

    TBufWindow* const levels = AddWindow(ID_LEVELS_WINDOW);
    new TLsIllust(levels, medium_);
    new TCountText(levels, FORMAT_UPPER, [this] { return medium_.UpperCount(); });
    new TCountText(levels, FORMAT_LOWER, [this] { return medium_.LowerCount(); });

    windows_.push_back(new TLsScemeWn(this, medium_));
    AddControls();
    SetMode(modeStopped);

    Bind(values, ID_SCHEME, evPhotonsCounted, &TBufWindow::RfShowAll);
    Bind(levels, ID_SCHEME, evAtomChanged, &TBufWindow::RfShowAll);
    Bind(this, ID_PUMPING, evDefault, &THostLaser::RfSetPumping);
    Bind(this, ID_PROCESS, evDefault, &THostLaser::RfSetMode);
    Bind(this, ID_STOP, evDefault, &THostLaser::RfStop);
    Bind(this, ID_RUN, evDefault, &THostLaser::RfRun);
    Bind(this, ID_INIT, evDefault, &THostLaser::RfReset);
    Bind(this, ID_RESET, evDefault, &THostLaser::RfReset);
}

TBufWindow* THostLaser::AddWindow(int id)
{
    windows_.push_back(new TBufWindow(this, id, RectOf(id), {}));
    new TExternalRelief(windows_.back());
    return windows_.back();
}

void THostLaser::AddControls()
{
    constexpr TMode amplifierStarted = modeAmplifier | modeAmplifierStopped;
    constexpr TMode amplifierChosen = amplifierStarted | modeAmplifierReady;

    auto* const pumping =
        new TFloatingBand(this, ID_PUMPING, RectOf(ID_PUMPING), FORMAT_PUMPING, 80, 100, 10, 100, 10, 3);
    *pumping >> amplifierChosen;
    pumping->SetGrayMode(amplifierStarted);

    *new TRunButton(this, ID_RUN, RectOf(ID_RUN)) >>
        (modeStopped | modeAmplifierReady | modeAmplifierStopped);
    *new TStopButton(this, ID_STOP, RectOf(ID_STOP)) >> modeRunning;
    *new TResetButton(this, ID_RESET, RectOf(ID_RESET)) >>
        (modeAbsorption | modeSpontaneous | modeStimulated | modeStopped);
    auto* const init = new TInitButton(this, ID_INIT, RectOf(ID_INIT));
    *init >> amplifierChosen;
    init->SetGrayMode(modeAmplifierReady);

    (new TRadioBtnSet(this, ID_PROCESS, RectOf(ID_PROCESS), 4))->SetGrayMode(modeRunning);
}

void THostLaser::RfSetMode(const TEvInfoBase* info)
{
    Reset(static_cast<TActiveMedium::TProcess>(EvValue<int>(info)));
}

void THostLaser::Reset(TActiveMedium::TProcess process)
{
    medium_.Reset(process);
    SetMode(IsAmplifier() ? modeAmplifierReady : modeStopped);
    for (const TBufWindow* window : windows_)
        window->ShowAll();
}
