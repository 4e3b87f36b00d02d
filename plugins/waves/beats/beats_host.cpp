#include "plugins/waves/beats/beats_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/floating_object.h"
#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/waves/beats/amplitude_diagram.h"
#include "plugins/waves/beats/beats_values.h"
#include "plugins/waves/beats/resources.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

const TSimulationRegistrator beats(CreateSimulation<TBeats>, ID_BEATS);

struct TFloatBox : TFloatingObj {
    explicit TFloatBox(THostWindow* host) : TFloatingObj(host, ID_PANEL, RectOf(ID_PANEL))
    {
        TObjWindow::SetBkColor(TColor::LtGray);
    }
};

TTone FirstTone(int wave)
{
    return {IntOf(ID_AMPLITUDE_1 + wave), IntOf(ID_FREQUENCY_1 + wave)};
}

} // namespace

TBeats::TBeats() : THostWindow(ID_BEATS, SizeOf(ID_BEATS), PluginModule()), model_(FirstTone(0), FirstTone(1))
{
    new TWaveView(this, model_);
    new TBeatsView(this, model_);
    new TAmplView(this, model_);
    AddBands();
    AddReadOuts();
}

void TBeats::AddBands()
{
    constexpr int boxMargin = 5;
    for (int wave = 0; wave < TSimData::waveCount; ++wave) {
        const int id = ID_AMPLITUDE_1 + wave;
        amplitudeBands_[wave] = new TFloatingBand(
            this, id, RectOf(id), FORMAT_AMPLITUDE_1 + wave, IntOf(AMPLITUDE_BOX_WIDTH) + boxMargin,
            model_.tones[wave].amplitude, IntOf(MIN_AMPLITUDE), IntOf(MAX_AMPLITUDE), 1, 4);
        Bind(this, id, evSet | evChoice, &TBeats::RfSetAmplitude);
    }
    for (int wave = 0; wave < TSimData::waveCount; ++wave) {
        const int id = ID_FREQUENCY_1 + wave;
        frequencyBands_[wave] = new TFloatingBand(
            this, id, RectOf(id), FORMAT_FREQUENCY_1 + wave, IntOf(FREQUENCY_BOX_WIDTH) + boxMargin,
            Kilohertz(model_.tones[wave].frequency), Kilohertz(IntOf(MIN_FREQUENCY)),
            Kilohertz(IntOf(MAX_FREQUENCY)), Kilohertz(IntOf(FREQUENCY_STEP)), 8);
        Bind(this, id, evSet | evChoice, &TBeats::RfSetFrequency);
    }
}

// They ask the model, so they listen to those who have changed it, not to the bands.
void TBeats::AddReadOuts()
{
    TOutputBox* const boxes[] = {new TOutBeatsVal(new TFloatBox(this), model_),
                                 new TOutFloatVal(this, model_, 0), new TOutFloatVal(this, model_, 1)};
    for (TOutputBox* box : boxes) {
        Bind(box, ID_DIAGRAM, evWave1Changed | evWave2Changed, &TOutputBox::RfUpdate);
        Bind(box, ID_BEATS, evParamsChanged, &TOutputBox::RfUpdate);
    }
}

// The colours of the waves stand beside their bands.
void TBeats::Show(TDC& dc) const
{
    constexpr int x = 6;
    const TColor keys[] = {TColor::LtRed, TColour::stdGreen};
    const TPenSaver pen(dc);
    TObjWindow::Show(dc);
    for (int wave = 0; wave < TSimData::waveCount; ++wave) {
        const TRect band = RectOf(ID_AMPLITUDE_1 + wave);
        dc.SelectObject(TPen(keys[wave], 2));
        DrawLine(dc, {x, band.top}, {x, band.bottom - 1});
    }
}

void TBeats::MoveBands(int wave)
{
    amplitudeBands_[wave]->SetPosition(model_.tones[wave].amplitude, evNothing);
    frequencyBands_[wave]->SetPosition(Kilohertz(model_.tones[wave].frequency), evNothing);
}

void TBeats::RfSetAmplitude(const TEvInfoBase* info)
{
    model_.tones[info->sender->GetId() - ID_AMPLITUDE_1].amplitude = TruncInt(EvValue<double>(info));
    TellChange(info->event);
}

void TBeats::RfSetFrequency(const TEvInfoBase* info)
{
    model_.tones[info->sender->GetId() - ID_FREQUENCY_1].frequency = RoundInt(1000 * EvValue<double>(info));
    TellChange(info->event);
}

// The running waves wait until the band is let go.
void TBeats::TellChange(TEvent cause)
{
    if (cause & evSet)
        model_.Recalculate();
    RaiseEvent(evParamsChanged, TEvInfo<double>(0));
}
