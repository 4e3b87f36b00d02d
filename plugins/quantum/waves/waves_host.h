#pragma once

#include "gliv/core/host_window.h"
#include "plugins/quantum/waves/wave_packet.h"

class TTextDecoration;

// "Wave packet": spectrum, packet, formulas and two bands. The graphs follow every move of a band, the
// printed length its release.
class TWafesHostWn : public THostWindow
{
public:
    TWafesHostWn();

private:
    TObjWindow* AddWindow(int id);
    void AddValues();
    void AddBand(int id, int formatId, double value, double min, double max);
    string LengthText() const;

    void RfSetLambda(const TEvInfoBase* info) { packet_.wavelength = EvValue<double>(info); }
    void RfSetDeltaLambda(const TEvInfoBase* info) { packet_.spread = EvValue<double>(info); }
    void RfPrintLength(const TEvInfoBase*);

    TWavePacket packet_;
    TTextDecoration* lengthLine_;
};
