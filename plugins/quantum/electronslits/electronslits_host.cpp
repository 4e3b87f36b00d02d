#include "plugins/quantum/electronslits/electronslits_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/output_box.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/quantum/electronslits/grating_picture.h"
#include "plugins/quantum/electronslits/resources.h"

static const TSimulationRegistrator electronslits(CreateSimulation<TElDifrMain>, ID_ELECTRONSLITS);

namespace
{

// The wavelength, which follows when the band of speed is let go, and the way to the screen
class TEDOutputValues : public TOutputBox
{
public:
    TEDOutputValues(TObjWindow* parent, const TElectronDiffraction& diffraction)
        : TOutputBox(parent, ID_OUTPUT, RectOf(PLACE_OUTPUT)), diffraction_(diffraction),
          wavelength_(diffraction.Wavelength()), textItem_(this, ID_OUTPUT_TEXT, nullptr)
    {
    }
    string GetOutputText() const override
    {
        if (!textItem_.AreDataShown())
            return {};
        return FormatValue(TextOf(FORMAT_OUTPUT), wavelength_, FloatOf(SCREEN_METRES));
    }
    void RfSpeed(const TEvInfoBase*)
    {
        wavelength_ = diffraction_.Wavelength();
        ShowAll();
    }

private:
    const TElectronDiffraction& diffraction_;
    double wavelength_;
    TAutoObjBase textItem_;
};

} // namespace

// The picture, which keeps the speed, hears of it before the box does.
TElDifrMain::TElDifrMain() : THostWindow(ID_ELECTRONSLITS, SizeOf(ID_ELECTRONSLITS), PluginModule())
{
    auto* const picture = new TElDifrDraw(this);
    AddBand(ID_PERIOD, PLACE_PERIOD, FORMAT_PERIOD, FIRST_PERIOD, 1.0, 1.5);
    AddBand(ID_SPEED, PLACE_SPEED, FORMAT_SPEED, FIRST_SPEED, 1.5, 2.5);
    auto* const output = new TEDOutputValues(this, picture->Diffraction());

    *new TRunButton(this, ID_RUN, RectOf(PLACE_RUN)) >> (modeStopped | modeIdle);
    *new TStopButton(this, ID_STOP, RectOf(PLACE_RUN)) >> modeRunning;
    (new TInitButton(this, ID_RESET, RectOf(PLACE_RESET)))->SetGrayMode(modeIdle);

    Bind(picture, ID_PERIOD, evDefault, &TElDifrDraw::RfPeriod);
    Bind(picture, ID_SPEED, evDefault, &TElDifrDraw::RfSpeed);
    Bind(picture, ID_RESET, evSet, &TElDifrDraw::RfReset);
    Bind(picture, ID_STOP, evSet, &TElDifrDraw::RfStop);
    Bind(output, ID_SPEED, evSet, &TEDOutputValues::RfSpeed);
    Bind(this, ID_RUN, evSet, &TElDifrMain::RfRun);

    SetMode(modeIdle);
}

void TElDifrMain::AddBand(int id, int placeId, int formatId, int valueId, double min, double max)
{
    auto* const band =
        new TFloatingBand(this, id, RectOf(placeId), formatId, 100, FloatOf(valueId), min, max, 0.01, 3);
    band->SetGrayMode(modeRunning | modeStopped);
}
