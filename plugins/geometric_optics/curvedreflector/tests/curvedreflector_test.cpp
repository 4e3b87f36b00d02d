#include "gliv/controls/band.h"
#include "gliv_ext/gliv_opt/opt_object.h"
#include "gliv_ext/gliv_opt/opt_ray.h"
#include "plugins/geometric_optics/curvedreflector/resources.h"
#include "plugins/shared/rays/tests/image_law.h"

TEST(CurvedReflector, ValuesOfAllThreeObeyTheMirrorFormula)
{
    const struct {
        int start, least, greatest; // curvatures in 1/m
    } mirrors[] = {{5, -5, 5}, {-5, -5, 0}, {5, 0, 5}};
    for (int index = 0; index < 3; ++index) {
        TSimulationDesk mirror("curvedreflector.sim", index);
        const auto [start, least, greatest] = mirrors[index];
        ExpectImageLaw(mirror, 2 * start, 200);
        EXPECT_DOUBLE_EQ(mirror.Find<TFloatingBand>(ID_CURVATURE).Min(), least / 1000.0);
        EXPECT_DOUBLE_EQ(mirror.Find<TFloatingBand>(ID_CURVATURE).Max(), greatest / 1000.0);
        for (int curvature = least; curvature <= greatest; ++curvature)
            for (const int d : {50, 99, 100, 102, 125, 127, 166, 170, 243, 250}) {
                mirror.Set("mirror_curvature", curvature / 1000.0);
                mirror.Set("object_pos", d);
                ExpectImageLaw(mirror, 2 * curvature, d);
            }
    }
}

TEST(CurvedReflector, LightGoesBackAndOnlyAVirtualImageLiesBehindTheMirror)
{
    TSimulationDesk mirror("curvedreflector.sim");
    const struct {
        double curvature;
        int d;
        TPoint tip;
    } cases[] = {
        {0.005, 200, {-200, 40}}, {0.005, 50, {100, -80}}, {0, 120, {120, -40}}, {-0.005, 100, {50, -20}}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.d);
        mirror.Set("mirror_curvature", c.curvature);
        mirror.Click(ID_AREA, {250 - c.d, 200});
        EXPECT_EQ(mirror.Numbers("object_pos"), std::vector<double>{double(c.d)});
        const TOptObject& image = mirror.Find<TOptObject>(ID_IMAGE);
        EXPECT_NEAR(image.refPoint.x, c.tip.x, 1);
        EXPECT_NEAR(image.GetVector().y, c.tip.y, 1);
        for (const int id : {ID_RAY3, ID_RAY4}) {
            const TOptRay& ray = mirror.Find<TOptRay>(id);
            ASSERT_LT(ray.GetVector().x, 0);
            EXPECT_NEAR(ray.refPoint.y + double(c.tip.x) * ray.GetVector().y / ray.GetVector().x, c.tip.y, 1);
        }
        for (const int id : {ID_RAY5, ID_RAY6})
            EXPECT_EQ(mirror.Find<TOptRay>(id).IsVisible(), c.tip.x > 0);
    }
}
