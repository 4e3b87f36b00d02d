#pragma once

#include "gliv_ext/gliv_td/ideal_gas.h"

#include <gtest/gtest.h>

#include <cmath>

// For tests of gases, here and in plug-ins.

inline constexpr int stepsOfLesson = 216'000; // 45 minutes at 80 steps a second

inline double MeanSquareSpeed(const TIdealGas& gas)
{
    double sum = 0;
    for (const TGasBase::TMolecule& m : gas.All())
        sum += m.vx * m.vx + m.vy * m.vy;
    return sum / gas.count;
}

// Runs the gas for a lesson without drawing it, and looks at it now and then.
template <class F>
void ExpectGasKeeps(TIdealGas& gas, double energyTolerance, F isInside)
{
    const double start = MeanSquareSpeed(gas);
    for (int step = 1; step <= stepsOfLesson; ++step) {
        gas.CalcNext();
        if (step % 20)
            continue;
        ASSERT_NEAR(MeanSquareSpeed(gas) / start, 1, energyTolerance) << "step " << step;
        for (const TGasBase::TMolecule& m : gas.All())
            ASSERT_TRUE(isInside(m.Pixel())) << m.Pixel().x << ", " << m.Pixel().y << " in step " << step;
    }
}

inline void ExpectGasKeeps(TIdealGas& gas, double energyTolerance, const TRect& inside)
{
    ExpectGasKeeps(gas, energyTolerance, [&inside](const TPoint& p) { return inside.Contains(p); });
}
