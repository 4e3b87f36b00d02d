#include "gliv_ext/gliv_opt/opt_ray.h"
#include "plugins/geometric_optics/doubleoptic/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <array>
#include <cmath>
#include <gtest/gtest.h>

struct TDoubleOptic : testing::Test {
    TSimulationDesk bench{"doubleoptic.sim"};

    void Put(int power1, int power2, int x1, int x2)
    {
        bench.Set("opt_power_1", power1);
        bench.Set("opt_power_2", power2);
        bench.Set("lens_1_pos", x1);
        bench.Set("lens_2_pos", x2);
    }
    // The number at the end of the line that starts with the name; infinite where the box says so.
    double Read(const string& name)
    {
        const string text = "\n" + bench.Reads("output") + "\n";
        const size_t line = text.find("\n" + name + " =");
        return std::stod(text.substr(text.rfind('=', text.find('\n', line + 1)) + 1));
    }
};

// A ray matrix (A, B, C, D), in millimetres
using TMatrix = std::array<double, 4>;
static TMatrix operator*(const TMatrix& a, const TMatrix& b)
{
    return {a[0] * b[0] + a[1] * b[2], a[0] * b[1] + a[1] * b[3], a[2] * b[0] + a[3] * b[2],
            a[2] * b[1] + a[3] * b[3]};
}

TEST_F(TDoubleOptic, ValuesAreThoseOfTheRayMatrix)
{
    EXPECT_EQ(bench.Numbers("output"), (std::vector<double>{70, -95, 175, -2.5, 33, 0.34, -0.86}));
    const auto lens = [](int dioptres) { return TMatrix{1, 0, -dioptres / 1000.0, 1}; };
    const auto gap = [](double length) { return TMatrix{1, length, 0, 1}; };
    for (const int power1 : {-30, -7, 0, 10, 20, 30})
        for (const int power2 : {-30, 0, 1, 10, 20, 30})
            for (const auto& [x1, x2] :
                 {std::pair{20, 40}, {50, 150}, {100, 200}, {100, 250}, {51, 330}, {310, 330}}) {
                SCOPED_TRACE(Format("%d %d %d %d", power1, power2, x1, x2));
                Put(power1, power2, x1, x2);
                const TMatrix system = lens(power2) * gap(x2 - x1) * lens(power1) * gap(x1);
                const double f2 = -system[1] / system[3];
                const double gamma = system[0] + f2 * system[2];
                if (std::abs(f2) < 5000)
                    EXPECT_NEAR(Read("f_2"), f2, 0.5001);
                else
                    EXPECT_EQ(Read("f_2"), INFINITY);
                if (std::abs(gamma) < 150)
                    EXPECT_NEAR(Read("Γ"), gamma, 0.005001);
                else
                    EXPECT_EQ(Read("Γ"), INFINITY);
            }
    Put(20, 1, 50, 150); // a parallel beam between the lenses
    EXPECT_EQ(Read("f_2"), 1000);
    for (const char* name : {"d_2", "f_1", "Γ_1"})
        EXPECT_EQ(Read(name), INFINITY) << name;
}

TEST_F(TDoubleOptic, LightGoesRightAndGuidesLeadToImagesThatItDoesNotReach)
{
    const struct {
        int power1, power2, x1, x2;
        bool toFirst, toFinal;
    } cases[] = {{20, 20, 70, 150, true, false},
                 {-10, -10, 100, 150, true, true},
                 {20, 20, 100, 300, false, false},
                 {20, 10, 100, 250, false, true},
                 {20, -30, 100, 200, false, false}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.x2);
        Put(c.power1, c.power2, c.x1, c.x2);
        const TOptRay& leaving = bench.Find<TOptRay>(ID_RAY5);
        ASSERT_GT(leaving.GetVector().x, 0);
        EXPECT_NEAR(-double(leaving.refPoint.y) * leaving.GetVector().x / leaving.GetVector().y, Read("f_2"),
                    2);
        EXPECT_EQ(bench.Find<TOptRay>(ID_RAY8).IsVisible(), c.toFirst);
        EXPECT_EQ(bench.Find<TOptRay>(ID_RAY10).IsVisible(), c.toFinal);
    }
    for (const auto& [power1, x1, x2] : {std::array{20, 70, 245}, {25, 48, 288}}) { // an image on the lens
        Put(power1, 20, x1, x2);
        EXPECT_FALSE(bench.Find<TOptRay>(ID_RAY8).IsVisible()) << x2;
        EXPECT_FALSE(bench.Find<TOptRay>(ID_RAY10).IsVisible()) << x2;
    }
    Put(-20, 15, 250, 275); // a parallel beam leaves
    EXPECT_FALSE(bench.Find<TOptRay>(ID_RAY10).IsVisible());
}

TEST_F(TDoubleOptic, LensesPushEachOtherAndTheBandsFollow)
{
    const auto places = [this] { return bench.Get("lens_1_pos") + " " + bench.Get("lens_2_pos"); };
    bench.DragTo("lens_1_drag", {300, 30});
    EXPECT_EQ(places(), "300 320");
    EXPECT_EQ(bench.Get("lens_2_drag"), "(320, 0)");
    bench.DragTo("lens_2_drag", {0, 0});
    EXPECT_EQ(places(), "20 40");
    bench.Set("lens_1_pos", 100);
    EXPECT_EQ(places(), "100 120");
}
