#include "plugins/quantum/barrier/resources.h"
#include "plugins/quantum/barrier/tunnelling.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>

// For 2m/ħ² = 1.8 / (MeV · 10⁻²⁴ cm²).
static double TextbookTransmission(double e, double u, double l)
{
    if (e == u)
        return 1 / (1 + 1.8 * e * l * l / 4);
    const double phase = l * std::sqrt(1.8 * std::abs(e - u));
    const double swing = e > u ? std::sin(phase) : std::sinh(phase);
    return 1 / (1 + u * u * swing * swing / (4 * e * std::abs(e - u)));
}

TEST(Tunnelling, KeepsTheFluxAndJoinsTheWaveSmoothly)
{
    constexpr double dx = 1e-6;
    for (double e = 1; e <= 20; ++e)
        for (double u = -10; u <= 20; ++u)
            for (const double l : {0.5, 1.3, 2.0, 3.7, 5.0}) {
                const TTunnelling state{e, u, l};
                ASSERT_NEAR(state.Transmission() / TextbookTransmission(e, u, l), 1, 1e-9);
                ASSERT_NEAR(state.Transmission() + std::norm(state.Reflected()), 1, 1e-9);
                for (const double edge : {0.0, l}) {
                    const auto kink = state.Psi(edge - dx) + state.Psi(edge + dx) - 2.0 * state.Psi(edge);
                    ASSERT_LT(std::abs(kink) / dx, 1e-3) << e << " " << u << " " << l;
                }
            }
    EXPECT_NEAR((TTunnelling{10, 10 + 1e-14, 2}.Transmission()), TextbookTransmission(10, 10, 2), 1e-9);
}

TEST(Barrier, BoxReadsTheTransmission)
{
    TSimulationDesk barrier("barrier.sim");
    EXPECT_EQ(barrier.Reads(ID_OUTPUT), "T=1.00");
    for (const double e : {1, 7, 10, 20})
        for (const double u : {-10, 3, 7, 10, 11, 20})
            for (const double l : {0.5, 2.0, 3.3, 5.0}) {
                barrier.Set("particle_energy", e);
                barrier.Set("barrier_height", u);
                barrier.Set("barrier_width", l);
                const double expected = TextbookTransmission(e, u, l);
                EXPECT_NEAR(barrier.Numbers(ID_OUTPUT).at(0), expected,
                            0.00501 * (expected < 0.1 ? expected : 1));
            }
}

TEST(Barrier, MantissaStaysBelowTen)
{
    TSimulationDesk barrier("barrier.sim");
    barrier.Set("barrier_height", 10);
    barrier.Set("barrier_width", std::sqrt((1 / 0.009998 - 1) / 4.5));
    EXPECT_EQ(barrier.Reads(ID_OUTPUT), "T=1.00*10^-2");
}

TEST(Barrier, GraphFollowsADraggedBand)
{
    TSimulationDesk barrier("barrier.sim");
    barrier.Find<TObj>(ID_HEIGHT).RaiseEvent(evChoice, TEvInfo<double>(17));
    EXPECT_EQ(barrier.Pixel(ID_GRAPH, {190, 112 - 4 * 17}), TColour::blue);
    EXPECT_EQ(barrier.Pixel(ID_GRAPH, {190, 112 - 4 * 10}), TColour::red);
    for (int x = 215; x < 355; ++x) // next to nothing gets through
        EXPECT_EQ(barrier.Pixel(ID_GRAPH, {x, 112}), TColour::green);
}
