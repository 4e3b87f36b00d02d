#pragma once

#include "gliv/core/host_window.h"

class TFloatingBand;

// "Polaroids": the scheme, a band for each polaroid, and the values.
class TPolarisHost : public THostWindow
{
public:
    TPolarisHost();

private:
    TFloatingBand* AddAngleBand(int id, int formatId);
    void RfPolaroidTurned(const TEvInfoBase* info); // double: radians

    TFloatingBand* polariserBand_;
    TFloatingBand* analyserBand_;
};
