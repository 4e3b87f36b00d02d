#pragma once

#include "gliv/core/host_window.h"

class TFloatingBand;

// "Addition of vectors": dragged in the field or set by bands. Nothing moves by itself.
class TVectorsHost : public THostWindow
{
public:
    TVectorsHost();

private:
    TFloatingBand* AddBand(int id, int formatId, int value);
};
