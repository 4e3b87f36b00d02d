#pragma once

#include "plugins/molecular/nonideal/real_gas.h"
#include "plugins/shared/molecular/compression_host.h"

// "Isotherms of a real gas"
class TRG_Host : public TCompressionHost
{
public:
    TRG_Host();

private:
    TRealGas realGas_;
};
