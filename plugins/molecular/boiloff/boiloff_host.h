#pragma once

#include "plugins/molecular/boiloff/vapour.h"
#include "plugins/shared/molecular/compression_host.h"

// "Evaporation and condensation"
class TEC_Host : public TCompressionHost
{
public:
    TEC_Host();

private:
    TWaterVapour vapour_;
};
