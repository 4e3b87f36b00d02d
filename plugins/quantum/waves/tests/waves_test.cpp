#include "plugins/quantum/waves/resources.h"
#include "plugins/quantum/waves/wave_packet.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

struct TWaves : testing::Test {
    TSimulationDesk waves{"waves.sim"};

    double PrintedLength() { return waves.Numbers(ID_OUTPUT).back(); }
    // The last column in which a line of the marker stands, at a height that no curve reaches there.
    int RightEdge(int window, int row)
    {
        int x = 200;
        while (x > 0 && waves.Pixel(window, {x, row}) != TColour::frGray)
            --x;
        return x;
    }
};

TEST_F(TWaves, LengthIsPrintedAndMarkedOnTheAxis)
{
    EXPECT_DOUBLE_EQ(PrintedLength(), 0.049);
    EXPECT_NEAR(TWavePacket().Envelope(0.049 / 2), 0.01, 0.002); // the packet ends at the marks
    for (int lambda = 60; lambda <= 100; lambda += 5)
        for (int spread = 6; spread <= 25; ++spread) {
            waves.Set("wave_length", lambda / 1e4);
            waves.Set("length_uncertainty", spread / 1e4);
            const double length = lambda * lambda / 1e4 / spread;
            EXPECT_NEAR(PrintedLength(), length, 0.501e-4);
            EXPECT_NEAR(RightEdge(ID_PACKET_WINDOW, 50), 108 + 950 * length / 2, 0.51);
        }
}

TEST_F(TWaves, SpectrumKeepsItsArea)
{
    for (const int spread : {6, 10, 25}) {
        waves.Set("length_uncertainty", spread / 1e4);
        const int top = 141 - 120 * 6 / spread;
        int red = 0;
        for (int y = top - 1; y <= top + 1; ++y)
            red += waves.Pixel(ID_SPECTRUM_WINDOW, {60, y}) == TColour::red; // λ = 0.007
        EXPECT_GT(red, 0) << spread;
        EXPECT_NE(waves.Pixel(ID_SPECTRUM_WINDOW, {60, top - 3}), TColour::red) << spread;
    }
}

TEST_F(TWaves, PrintedLengthWaitsForTheRelease)
{
    const int edge = RightEdge(ID_PACKET_WINDOW, 50);
    waves.Find<TObj>(ID_LAMBDA).RaiseEvent(evChoice, TEvInfo<double>(0.01));
    EXPECT_GT(RightEdge(ID_PACKET_WINDOW, 50), edge);
    EXPECT_DOUBLE_EQ(PrintedLength(), 0.049);
    waves.Find<TObj>(ID_LAMBDA).RaiseEvent(evSet, TEvInfo<double>(0.01));
    EXPECT_DOUBLE_EQ(PrintedLength(), 0.1);
}

TEST_F(TWaves, ValuesCanBeHidden)
{
    waves.Set("output", "no");
    EXPECT_EQ(waves.CountPixels(ID_OUTPUT, TColour::hidden), 140 * 65);
}
