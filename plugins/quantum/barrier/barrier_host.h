#pragma once

#include "gliv/core/host_window.h"

// "Tunnel effect": the graph, three bands and the transmission coefficient.
class TBarrierHostWindow : public THostWindow
{
public:
    TBarrierHostWindow();

private:
    void AddBand(int id, int formatId, double value, double min, double max, double step);
};
