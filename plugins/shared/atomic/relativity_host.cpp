#include "plugins/shared/atomic/relativity_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"

TRelativityWindow::TRelativityWindow(THostWindow* host, int clockCount, const TPoint& borderBegin,
                                     const TPoint& borderEnd)
    : TBufWindow(host, host->GetId() + ridWindow, RectOf(host->GetId() + ridWindow), {})
{
    for (int i = 0; i <= clockCount; ++i)
        switches_.push_back(
            std::make_unique<TAutoObjBase>(this, host->GetId() + ridClocksInitially + i, nullptr));
    new TExternalRelief(this);
    SetBkColor(TColor::Black);
    new TLineDecoration(this, borderBegin, borderEnd, TColor::Gray, 1, PS_DOT);
}

bool TRelativityWindow::ShowsClock(int switchId) const
{
    return switches_.at(switchId - GetHost()->GetId() - ridClocksInitially)->AreDataShown();
}

bool TRelativityWindow::ShowsClockInitially(int switchId) const
{
    return switches_.front()->AreDataShown() && ShowsClock(switchId);
}

TRelativityHost::TRelativityHost(int id) : THostWindow(id, SizeOf(id), PluginModule())
{
    SetMode(modeChoosing);
}

void TRelativityHost::AddControls(TRelativityWindow* window, int gammaBoxWidth)
{
    window_ = window;
    const int id = GetId();
    auto* const gamma = new TFloatingBand(this, id + ridGamma, RectOf(id + ridGamma), id + ridGammaFormat,
                                          gammaBoxWidth, firstGamma, 1.05, 1.45, 0.01, 3);
    gamma->SetGrayMode(modeRunning | modeStopped);
    *new TRunButton(this, id + ridRun, RectOf(id + ridRun)) >> (modeStopped | modeChoosing);
    *new TStopButton(this, id + ridStop, RectOf(id + ridRun)) >> modeRunning;
    (new TInitButton(this, id + ridChoose, RectOf(id + ridChoose)))->SetGrayMode(modeChoosing);

    Bind(this, id + ridChoose, evSet, &TRelativityHost::RfChoose);
    Bind(this, id + ridStop, evSet, &TRelativityHost::RfStop);
    Bind(this, id + ridRun, evSet, &TRelativityHost::RfRun);
}

void TRelativityHost::RfChoose(const TEvInfoBase*)
{
    SetMode(modeChoosing);
    window_->ShowAll();
}
