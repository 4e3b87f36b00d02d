#include "gliv_ext/gliv_opt/opt_ray.h"
#include "plugins/geometric_optics/stargazer/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <cmath>
#include <gtest/gtest.h>

TEST(Stargazer, BeamCrossesInTheCommonFocalPlaneAndLeavesAtTheMagnifiedAngle)
{
    TSimulationDesk telescope("stargazer.sim");
    EXPECT_EQ(telescope.Numbers("output"), (std::vector<double>{-0.25, -5}));
    for (const int f1 : {100, 137, 200})
        for (const int f2 : {20, 33, 40})
            for (int hundredths = -5; hundredths <= 5; ++hundredths) {
                SCOPED_TRACE(Format("%d %d %d", f1, f2, hundredths));
                telescope.Set("objective_opt_power", f1);
                telescope.Set("eyepiece_opt_power", f2);
                telescope.Set("angle", hundredths / 100.0);
                const double crossing = f1 * std::tan(hundredths / 100.0);
                const double psi = std::atan2(-crossing, f2);
                const std::vector<double> read = telescope.Numbers("output");
                ASSERT_EQ(read.size(), 2u);
                EXPECT_NEAR(read[0], psi, 0.005001);
                EXPECT_NEAR(read[1], -double(f1) / f2, 0.05001);
                for (int i = 0; i < 3; ++i) {
                    const TOptRay& inTube = telescope.Find<TOptRay>(ID_RAY4 + i);
                    EXPECT_EQ(inTube.GetVector().x, f1 + f2);
                    EXPECT_NEAR(inTube.refPoint.y + double(inTube.GetVector().y) * f1 / (f1 + f2), -crossing,
                                0.5);
                    EXPECT_NEAR(telescope.Find<TOptRay>(ID_RAY7 + i).GetAngle(-3), psi, 1e-4);
                }
            }
}

TEST(Stargazer, TinyAngleIsNoWholeCircle)
{
    TSimulationDesk telescope("stargazer.sim");
    for (const double angle : {1e-4, -1e-4, 1.2e-3, -1.2e-3}) {
        telescope.Set("angle", angle);
        EXPECT_LT(telescope.CountPixels(ID_AREA, TColor::White), 80) << angle; // two letters
    }
}

TEST(Stargazer, NoRayRunsThroughALetter)
{
    TSimulationDesk telescope("stargazer.sim");
    for (const auto& [f1, f2] : {std::pair{100, 40}, {150, 30}, {200, 20}, {200, 40}})
        for (const double angle : {-0.05, -0.01, 0.01, 0.05}) {
            SCOPED_TRACE(Format("%d %d %g", f1, f2, angle));
            telescope.Set("objective_opt_power", f1);
            telescope.Set("eyepiece_opt_power", f2);
            telescope.Set("angle", angle);
            // Letters and arcs lie on different sides of the axis; φ is on the left, ψ on the right.
            for (int x = 3; x < 383; ++x)
                for (int height = 1; height < 45; ++height) {
                    const TPoint at(x, 100 + (angle > 0 ? -height : height));
                    if (telescope.Pixel(ID_AREA, at) != TColor::White)
                        continue;
                    for (const int dy : {-1, 1})
                        ASSERT_NE(telescope.Pixel(ID_AREA, at.OffsetBy(0, dy)), TColor::LtYellow) << x;
                }
        }
}
