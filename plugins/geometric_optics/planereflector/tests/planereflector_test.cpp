#include "gliv_ext/gliv_opt/opt_ray.h"
#include "plugins/geometric_optics/planereflector/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

TEST(PlaneReflector, ImageIsSymmetricAndAllRaysSeemToComeFromIt)
{
    TSimulationDesk mirror("planereflector.sim");
    EXPECT_EQ(mirror.Reads("output"), "x' = 100 мм\ny' = -100 мм");
    EXPECT_EQ(mirror.Find<TOptRay>(ID_RAY4).refPoint, TPoint(243, 0));
    for (int x = 0; x <= 350; x += 35)
        for (int y = 50; y <= 120; y += 7) {
            mirror.Set("object_x", x);
            mirror.Set("object_y", y);
            ASSERT_EQ(mirror.Numbers("output"), (std::vector<double>{double(x), double(-y)}));
            for (int i = 0; i < 3; ++i) {
                const TOptRay& falling = mirror.Find<TOptRay>(ID_RAY1 + i);
                const TOptRay& continued = mirror.Find<TOptRay>(ID_RAY7 + i);
                EXPECT_NEAR(-falling.GetAngle(-3), mirror.Find<TOptRay>(ID_RAY4 + i).GetAngle(), 0.01);
                EXPECT_EQ(continued.refPoint + continued.GetVector(), TPoint(x, y));
            }
        }
}

TEST(PlaneReflector, BandsFollowTheMouseWhichStaysAboveTheMirror)
{
    TSimulationDesk mirror("planereflector.sim");
    mirror.Click(ID_AREA, {30 + 200, 123 - 70});
    EXPECT_EQ(mirror.Get("object_x") + " " + mirror.Get("object_y"), "200 70");
    mirror.Click(ID_AREA, {50, 123 - 30});
    EXPECT_EQ(mirror.Numbers("output"), (std::vector<double>{200, -70}));
    mirror.Drag(ID_AREA, {100, 30}, {385, 200});
    EXPECT_EQ(mirror.Numbers("output"), (std::vector<double>{349, -50}));
}
