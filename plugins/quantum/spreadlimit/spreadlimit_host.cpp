#include "plugins/quantum/spreadlimit/spreadlimit_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/output_box.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/quantum/spreadlimit/resources.h"
#include "plugins/quantum/spreadlimit/slits_picture.h"

static const TSimulationRegistrator spreadlimit(CreateSimulation<TSpreadlimitHost>, ID_SPREADLIMIT);

namespace
{

// The wavelength, and the formulas for the chosen slits
class TUnOutBox : public TOutputBox
{
public:
    explicit TUnOutBox(TObjWindow* parent) : TOutputBox(parent, ID_OUTPUT, RectOf(PLACE_OUTPUT)) {}
    string GetOutputText() const override
    {
        return FormatValue(TextOf(formatId_), TSlitDiffraction::wavelength);
    }
    void RfSlitCount(const TEvInfoBase* info)
    {
        formatId_ = EvValue<int>(info) ? FORMAT_TWO_SLITS : FORMAT_ONE_SLIT;
        ShowAll();
    }

private:
    int formatId_ = FORMAT_ONE_SLIT;
};

} // namespace

TSpreadlimitHost::TSpreadlimitHost() : THostWindow(ID_SPREADLIMIT, SizeOf(ID_SPREADLIMIT), PluginModule())
{
    SetMode(modeOneSlit);
    auto* const picture = new TUnDrawWin(this);

    *new TRunButton(this, ID_RUN, RectOf(PLACE_RUN)) >> (modeOneSlit | modeTwoSlits | modeStopped);
    *new TStopButton(this, ID_STOP, RectOf(PLACE_RUN)) >> modeRunning;
    auto* const reset = new TInitButton(this, ID_RESET, RectOf(PLACE_RESET));
    reset->SetGrayMode(modeOneSlit | modeTwoSlits);
    reset->SetName(LoadName(ID_RESET, PluginModule()));

    auto* const slits = new TRadioBtnSet(this, ID_SLITS, RectOf(PLACE_SLITS), 2);
    slits->SetGrayMode(modeRunning | modeStopped);
    auto* const width = new TFloatingBand(this, ID_WIDTH, RectOf(PLACE_WIDTH), FORMAT_WIDTH, 100,
                                          FloatOf(FIRST_WIDTH), 2, 4, 0.1, 3);
    width->SetGrayMode(modeRunning | modeStopped);
    auto* const output = new TUnOutBox(this);

    Bind(picture, ID_SLITS, evSet, &TUnDrawWin::RfSlitCount);
    Bind(picture, ID_WIDTH, evDefault, &TUnDrawWin::RfWidth);
    Bind(picture, ID_RUN, evSet, &TUnDrawWin::RfRun);
    Bind(picture, ID_STOP, evSet, &TUnDrawWin::RfStop);
    Bind(picture, ID_RESET, evSet, &TUnDrawWin::RfReset);
    Bind(output, ID_SLITS, evSet, &TUnOutBox::RfSlitCount);
}
