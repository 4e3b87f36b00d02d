#include "gliv_ext/gliv_opt/opt_object.h"
#include "gliv_ext/gliv_opt/opt_ray.h"
#include "plugins/geometric_optics/magnifier/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

// Where the line of a ray passes the tip of an image, up or down
static double Miss(const TOptRay& ray, const TOptObject& image)
{
    const double slope = double(ray.GetVector().y) / ray.GetVector().x;
    return ray.refPoint.y + slope * (image.refPoint.x - ray.refPoint.x) - image.GetVector().y;
}

TEST(Magnifier, MagnificationIsThatOfBothLensesAndRaysMeetAtBothImages)
{
    TSimulationDesk microscope("magnifier.sim");
    EXPECT_EQ(microscope.Reads("output"), "Γ = 15.5");
    const TOptObject& first = microscope.Find<TOptObject>(ID_OBJECTIVE_IMAGE);
    const TOptObject& second = microscope.Find<TOptObject>(ID_EYEPIECE_IMAGE);
    for (int f1 = 35; f1 <= 70; ++f1)
        for (int f2 = 40; f2 <= 60; f2 += 4) {
            SCOPED_TRACE(Format("%d %d", f1, f2));
            microscope.Set("objective_focal_length", f1);
            microscope.Set("eyepiece_focal_length", f2);
            const double a = 250.0 * f2 / (250 + f2);
            const double gamma = ((160 - a) / f1 - 1) * (1 + 250.0 / f2);
            EXPECT_NEAR(microscope.Numbers("output").at(0), gamma, 0.05001);
            EXPECT_NEAR(second.GetVector().y, 8 * gamma, 0.5001);
            for (int i = 0; i < 3; ++i) {
                const TOptRay& leaving = microscope.Find<TOptRay>(ID_RAY7 + i);
                EXPECT_EQ(leaving.refPoint.x - second.refPoint.x, 250);
                EXPECT_GT(leaving.GetVector().x, 0);
                EXPECT_NEAR(Miss(leaving, second), 0, 1);
                EXPECT_NEAR(Miss(microscope.Find<TOptRay>(ID_RAY4 + i), first), 0, 1.5);
            }
        }
}
