#pragma once

#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "gliv_ext/gliv_td/tests/gas_watch.h"
#include "plugins/shared/molecular/compression_ids.h"
#include "plugins/testing/simulation_desk.h"

// For the tests of compressions. Objects are named by their offsets.
struct TCompressionDesk : TSimulationDesk {
    static constexpr int strokeSteps = 140;

    TCompressionDesk(const string& plugin, int simulationId) : TSimulationDesk(plugin), id(simulationId) {}

    void PressAndStep(int part)
    {
        Press(id + part);
        Step();
    }
    // Leaves the piston at the top, about to move.
    void StartAt(double kelvins)
    {
        if (IsEnabled(id + AT_CHOICE))
            PressAndStep(AT_CHOICE);
        Set("temperature", kelvins);
        PressAndStep(AT_RUN);
    }
    int LiquidHeight()
    {
        const auto isLiquid = [this](int y) {
            for (int x = 13; x < 143; ++x)
                if (Pixel(id + AT_GAS_WINDOW, {x, y}) != TColor::LtCyan)
                    return false;
            return true;
        };
        int height = 0;
        while (isLiquid(214 - height))
            ++height;
        return height;
    }
    TIdealGas& Gas() { return static_cast<TIdealGas&>(*Find<TRectGasContainer>(id + AT_VESSEL).gas); }

    const int id;
};
