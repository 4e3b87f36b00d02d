#include "gliv/core/curves.h"
#include "plugins/dynamics/reactive/resources.h"
#include "plugins/shared/graphs/graph_box.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>

struct TReactive : testing::Test {
    TSimulationDesk rocket{"reactive.sim"};

    static double Mass(double fuel, double t) { return std::max(1.0, 1 + fuel - 0.055 * t); }
    static double Speed(double fuel, double t) { return 3 * std::log((1 + fuel) / Mass(fuel, t)); }

    // The plot starts at (22, 213) and has 0.18 pixels for a second, 15 for 1 km/s.
    bool IsOnCurve(double t, double speed)
    {
        const TPoint at(22 + std::lround(0.18 * t), 213 - std::lround(15 * speed));
        return std::ranges::any_of(std::array{-1, 0, 1}, [&](int dy) {
            return rocket.Pixel(ID_GRAPH, at.OffsetBy(0, dy)) == TColor::LtCyan;
        });
    }
};

TEST_F(TReactive, BoxAndGraphShowTheRocketEquation)
{
    for (const double fuel : {0.0, 1.0, 10.0, 25.0, 37.5, 50.0}) {
        SCOPED_TRACE(fuel);
        rocket.Set(ID_FUEL, fuel);
        rocket.Press(ID_START);
        for (int t = 50; t <= 1000; t += 50) {
            rocket.Step(10);
            const std::vector<double> box = rocket.Numbers(ID_VALUES);
            EXPECT_NEAR(box.front(), Speed(fuel, t), 0.0501) << t;
            EXPECT_NEAR(box.back(), 1000 * Mass(fuel, t), 50.1) << t;
        }
        for (int t = 50; t < 1000 && fuel > 0; t += 50) // without fuel the axis covers half of it
            EXPECT_TRUE(IsOnCurve(t, Speed(fuel, t))) << t;
        rocket.Press(ID_CHOICE);
        rocket.Step();
    }
}

TEST_F(TReactive, BurnsUntilTheFuelIsSpent)
{
    const int gauge = rocket.CountPixels(ID_FIELD, TColor::LtBlue);
    EXPECT_EQ(gauge, 13 * 18);
    rocket.Press(ID_START);
    rocket.Step(90);
    EXPECT_TRUE(rocket.Find<TObj>(ID_FLAME).IsVisible());
    EXPECT_TRUE(IsOnCurve(400, Speed(25, 400)));
    EXPECT_FALSE(IsOnCurve(500, Speed(25, 500)));
    rocket.Step(); // 455 s
    EXPECT_FALSE(rocket.Find<TObj>(ID_FLAME).IsVisible());
    EXPECT_EQ(rocket.CountPixels(ID_FIELD, TColor::LtBlue), 0);
    EXPECT_FALSE(rocket.IsEnabled(ID_FUEL));

    rocket.Press(ID_CHOICE);
    rocket.Step(3);
    EXPECT_EQ(rocket.Reads(ID_VALUES), "V = 0.0 км/с\nU = 3.0 км/с\nm = 10^3 кг\nM = 26.0*10^3 кг");
    EXPECT_EQ(rocket.CountPixels(ID_FIELD, TColor::LtBlue), gauge);
    EXPECT_EQ(rocket.Find<TObj>(ID_TOWER).refPoint, TPoint(87, 116));
}

TEST_F(TReactive, MarkerOfAGraphBoxRidesOnTheCurveAndLeavesNoTrace)
{
    auto& graph = rocket.Find<TGraphBox>(ID_GRAPH);
    EXPECT_EQ(graph.SetPointPixels(100, 400), 72);
    graph.SetMarkerPosition(0.5);
    EXPECT_EQ(rocket.CountPixels(ID_GRAPH, TColor::LtRed), 0); // the rocket's own is hidden

    graph.Marker().SetAppearance(modeAll);
    for (const auto& [fraction, t] : {std::pair{1.7, 400}, {-0.2, 100}, {0.5, 250}, {std::nan(""), 100}}) {
        graph.SetMarkerPosition(fraction);
        EXPECT_EQ(graph.Marker().refPoint, TPoint(t * 18 / 100, -int(15 * Speed(25, t))));
        EXPECT_EQ(rocket.CountPixels(ID_GRAPH, TColor::LtRed), 9);
    }
}
