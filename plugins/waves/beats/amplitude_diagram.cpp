#include "plugins/waves/beats/amplitude_diagram.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/waves/beats/beats_host.h"
#include "plugins/waves/beats/resources.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int left = 5;   // of the lowest frequency
constexpr int span = 115; // from there to the highest, which stays clear of the caption
constexpr int handleSize = 7;

// From the axis of frequencies to the handle that it belongs to.
class TStick : public TRgnDecoration
{
public:
    TStick(TObj* handle, TColor color) : TRgnDecoration(handle, {}), color_(color) {}
    void Show(TDC& dc) const override
    {
        const TPenSaver pen(dc);
        const TBrushSaver brush(dc);
        dc.SelectObject(TPen(color_, 2));
        DrawLine(dc, {0, -GetParentObj()->refPoint.y}, {});
        dc.SelectObject(TPen(TColour::frg));
        dc.SelectObject(TBrush(color_));
        dc.Rectangle(TRect().InflatedBy(handleSize / 2, handleSize / 2));
    }

private:
    const TColor color_;
};

} // namespace

TAmplView::TAmplView(TBeats* host, TSimData& model)
    : TDualAxes(host, ID_DIAGRAM, TextOf(TEXT_AXIS_F), TextOf(TEXT_AXIS_A)), beats_(*host),
      model_(model), frequencies_{IntOf(MIN_FREQUENCY), IntOf(MAX_FREQUENCY)}
{
    const TRect limits(left, -IntOf(MAX_AMPLITUDE), left + span + 1, 1 - IntOf(MIN_AMPLITUDE));
    for (int wave = 0; wave < TSimData::waveCount; ++wave) {
        handles_[wave] =
            new TInRectDH(this, ID_HANDLE_1 + wave, PlaceOf(model.tones[wave]), limits, handleSize);
        new TStick(handles_[wave], WaveColor(wave));
        Bind(this, ID_HANDLE_1 + wave, evSet | evChoice, &TAmplView::RfTakeHandle);
    }
    Bind(this, ID_BEATS, evParamsChanged, &TAmplView::RfSyncHandles);
}

TPoint TAmplView::PlaceOf(const TTone& tone) const
{
    const auto [lowest, highest] = frequencies_;
    return {left + span * (tone.frequency - lowest) / (highest - lowest), -tone.amplitude};
}

// The frequency snaps to the steps of the bands.
TTone TAmplView::ToneAt(const TPoint& place) const
{
    const auto [lowest, highest] = frequencies_;
    const double frequency = lowest + static_cast<double>(highest - lowest) * (place.x - left) / span;
    const int step = IntOf(FREQUENCY_STEP);
    return {-place.y, step * RoundInt(frequency / step)};
}

// The read-outs follow the drag; bands and running waves wait for its end.
void TAmplView::RfTakeHandle(const TEvInfoBase* info)
{
    const int wave = info->sender->GetId() - ID_HANDLE_1;
    const bool isDropped = info->event & evSet;
    const TTone tone = model_.tones[wave] = ToneAt(EvValue<TPoint>(info));
    handles_[wave]->SetPosition(PlaceOf(tone), evNothing);
    ShowAll();
    RaiseEvent(wave == 0 ? evWave1Changed : evWave2Changed, TEvInfo<double>(Kilohertz(tone.frequency)));
    if (!isDropped)
        return;
    beats_.MoveBands(wave);
    model_.Recalculate();
}

void TAmplView::RfSyncHandles(const TEvInfoBase*)
{
    for (int wave = 0; wave < TSimData::waveCount; ++wave)
        handles_[wave]->SetPosition(PlaceOf(model_.tones[wave]), evNothing);
    ShowAll();
}
