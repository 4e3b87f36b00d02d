#include "gliv_ext/gliv_opt/opt_object.h"
#include "gliv_ext/gliv_opt/opt_ray.h"
#include "plugins/geometric_optics/lens/resources.h"
#include "plugins/shared/rays/tests/image_law.h"

struct TLens : testing::Test {
    TSimulationDesk lens{"lens.sim"};

    void Put(int dioptres, int d)
    {
        lens.Set("optical_power", dioptres / 1000.0);
        lens.Set("object_pos", d);
    }
    // How far a point lies from the line of a ray
    double Miss(int rayId, const TPoint& p)
    {
        const TOptRay& ray = lens.Find<TOptRay>(rayId);
        const TPoint way = ray.GetVector(), to = p - ray.refPoint;
        return std::abs(way.x * to.y - way.y * to.x) / ray.GetLength();
    }
};

TEST_F(TLens, ValuesObeyTheLensFormula)
{
    EXPECT_EQ(lens.Reads("output"), "f = 100 мм\nΓ = -1.00\nF = 50 мм");
    for (int dioptres = -20; dioptres <= 20; ++dioptres)
        for (const int d : {20, 49, 50, 51, 63, 77, 100, 111, 125, 143, 167, 200, 249, 250, 300}) {
            Put(dioptres, d);
            ExpectImageLaw(lens, dioptres, d);
        }
    Put(20, 50);
    EXPECT_EQ(lens.Reads("output"), "f = inf\nΓ = inf\nF = 50 мм");
}

TEST_F(TLens, RaysLeaveToTheRightAndMeetAtTheTipOfTheImage)
{
    const struct {
        int dioptres, d;
        TPoint tip;
        bool refractedBack, centralBack;
    } cases[] = {{20, 150, {75, 20}, false, false},
                 {10, 50, {-100, -80}, true, true},
                 {-10, 100, {-50, -20}, true, false}};
    for (const auto& c : cases) {
        SCOPED_TRACE(c.dioptres);
        Put(c.dioptres, c.d);
        const TOptObject& image = lens.Find<TOptObject>(ID_IMAGE);
        EXPECT_NEAR(image.refPoint.x, c.tip.x, 1);
        EXPECT_NEAR(image.GetVector().y, c.tip.y, 1);
        for (const int ray : {ID_RAY2, ID_RAY3}) {
            EXPECT_LT(Miss(ray, c.tip), 1);
            EXPECT_GT(lens.Find<TOptRay>(ray).GetVector().x, 0);
        }
        EXPECT_EQ(lens.Find<TOptRay>(ID_RAY4).IsVisible(), c.refractedBack);
        EXPECT_EQ(lens.Find<TOptRay>(ID_RAY5).IsVisible(), c.centralBack);
    }
    Put(20, 50);
    EXPECT_LT(Miss(ID_RAY3, {50, 0}), 1);
}

TEST_F(TLens, ObjectFollowsTheMouseAndTheBenchItsLens)
{
    lens.Click(ID_AREA, {193 - 150, 30});
    EXPECT_EQ(lens.Reads("object_pos"), "d = 150 мм");
    ExpectImageLaw(lens, 20, 150);
    lens.Click(ID_AREA, {193 - 15, 30});
    EXPECT_EQ(lens.Get("object_pos"), "150");

    lens.Drag(ID_AREA, {193, 80}, {293, 20});
    EXPECT_EQ(lens.Get("all_drag"), "(293, 110)");
    EXPECT_EQ(lens.Pixel(ID_AREA, {293 - 150, 100}), TColor::LtRed);
    lens.Drag(ID_AREA, {100, 30}, {380, 30});
    EXPECT_EQ(lens.Get("object_pos"), "20");
}
