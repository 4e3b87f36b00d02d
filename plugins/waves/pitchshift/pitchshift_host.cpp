#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugin_frame/value_boxes.h"
#include "plugins/waves/pitchshift/pitchshift_field.h"
#include "plugins/waves/pitchshift/resources.h"
#include "qlmislib/colours.h"

namespace
{

// "The Doppler effect": the field, its read-outs, buttons and bands.
class TPitchshiftHost : public THostWindow
{
public:
    TPitchshiftHost();

private:
    void AddValueBox(int id, int formatId, double value, TEvent event);
    void AddBand(int id, int formatId, double value, double min, double max, double step, int pixelsPerStep);
    void AddSpeedBand(int id, int formatId, int value, int max);
};

TPitchshiftHost::TPitchshiftHost() : THostWindow(ID_PITCHSHIFT, SizeOf(ID_PITCHSHIFT), PluginModule())
{
    using F = TPitchshiftObjectField;
    auto* const field = new F(this);
    Bind(field, ID_LISTENER_SPEED, evSet, &F::RfSetListenerSpeed);
    Bind(field, ID_SOURCE_SPEED, evSet, &F::RfSetSourceSpeed);
    Bind(field, ID_FREQUENCY, evSet, &F::RfSetSourceFrequency);
    Bind(field, ID_RUN, evSet, &F::RfStart);
    Bind(field, ID_INIT, evSet, &F::RfInit);

    AddValueBox(ID_SHIFT_BOX, FORMAT_SHIFT, field->FrequencyShift(), evFrequencyShift);
    AddValueBox(ID_HEARD_BOX, FORMAT_HEARD, field->HeardFrequency(), evHeardFrequency);
    new TMultiTextBox(this, ID_AIR_BOX, RectOf(ID_AIR_BOX), "c", {TextOf(TEXT_AIR)}, TColour::frg);

    (new TRunButton(this, ID_RUN, RectOf(ID_RUN)))->SetGrayMode(modeRunning);
    (new TInitButton(this, ID_INIT, RectOf(ID_INIT)))->SetGrayMode(modeReady);

    AddSpeedBand(ID_LISTENER_SPEED, FORMAT_LISTENER_SPEED, IntOf(FIRST_LISTENER_SPEED),
                 IntOf(MAX_LISTENER_SPEED));
    AddSpeedBand(ID_SOURCE_SPEED, FORMAT_SOURCE_SPEED, IntOf(FIRST_SOURCE_SPEED), IntOf(MAX_SOURCE_SPEED));
    AddBand(ID_FREQUENCY, FORMAT_FREQUENCY, IntOf(FIRST_FREQUENCY), IntOf(MIN_FREQUENCY),
            IntOf(MAX_FREQUENCY), IntOf(FREQUENCY_STEP), 4);

    SetMode(modeReady);
}

void TPitchshiftHost::AddValueBox(int id, int formatId, double value, TEvent event)
{
    auto* const box = new TSingleValueBox(this, id, RectOf(id), 'c', TextOf(formatId), value, TColour::frg);
    Bind(box, ID_FIELD, event, &TSingleValueBox::RfSetValue);
}

void TPitchshiftHost::AddBand(int id, int formatId, double value, double min, double max, double step,
                              int pixelsPerStep)
{
    constexpr int boxWidth = 100;
    auto* const band =
        new TFloatingBand(this, id, RectOf(id), formatId, boxWidth, value, min, max, step, pixelsPerStep);
    band->SetGrayMode(modeRunning);
}

void TPitchshiftHost::AddSpeedBand(int id, int formatId, int value, int max)
{
    AddBand(id, formatId, value, -max, max, IntOf(SPEED_STEP) / 10.0, 15);
}

const TSimulationRegistrator doppler(CreateSimulation<TPitchshiftHost>, ID_PITCHSHIFT);

} // namespace
