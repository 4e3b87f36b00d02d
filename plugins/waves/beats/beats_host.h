#pragma once

#include "gliv/core/host_window.h"
#include "plugins/waves/beats/two_tones.h"

class TFloatingBand;

inline constexpr TEvent evParamsChanged = 8; // of the host: a band has changed a tone

// "Beats": two waves, their sum, the diagram and the bands that set them, and read-outs.
class TBeats : public THostWindow
{
public:
    TBeats();
    void Show(TDC& dc) const override;
    void MoveBands(int wave); // to the model's tone, without events

private:
    void AddBands();
    void AddReadOuts();
    void RfSetAmplitude(const TEvInfoBase* info);
    void RfSetFrequency(const TEvInfoBase* info);
    void TellChange(TEvent cause);

    TSimData model_;
    TFloatingBand* amplitudeBands_[TSimData::waveCount];
    TFloatingBand* frequencyBands_[TSimData::waveCount];
};
