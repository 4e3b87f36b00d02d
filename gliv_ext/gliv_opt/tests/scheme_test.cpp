#include "gliv/core/geometry.h"
#include "gliv/core/tests/test_simulation.h"
#include "gliv_ext/gliv_opt/opt_lens.h"
#include "gliv_ext/gliv_opt/opt_mirror.h"
#include "gliv_ext/gliv_opt/opt_object.h"
#include "gliv_ext/gliv_opt/opt_ray.h"

#include <cmath>

struct Scheme : TSimulationTest {
    const TPoint origin{150, 100};
    TBufWindow* bench = new TBufWindow(host, 110, {0, 0, 300, 200}, origin);

    Scheme() { bench->SetBkColor(TColor::Black); }

    std::vector<TPoint> Drawn()
    {
        bench->ShowAll();
        desk.Pump();
        std::vector<TPoint> points;
        for (int y = 0; y < bench->Height(); ++y)
            for (int x = 0; x < bench->Width(); ++x)
                if (desk.Pixel(*bench, x, y) != TColor::Black)
                    points.push_back(TPoint(x, y) - origin);
        return points;
    }
};

TEST_F(Scheme, RayTurnsAndKeepsItsLength)
{
    auto* const ray = new TOptRay(bench, 120, {10, 10}, {100, 0}, TColor::LtYellow, false, 0, 9);
    ray->GoThruThePoint(10, 110);
    EXPECT_EQ(ray->GetVector(), TPoint(0, 100));
    ray->GoThruThePoints(0, 0, 1, -1);
    EXPECT_EQ(ray->GetVector(), TPoint(71, -71));
    ray->GoThruThePoint(-1e12, 10);
    EXPECT_EQ(ray->GetVector(), TPoint(-100, 0));
}

TEST_F(Scheme, RayHasItsPointerOnTheWayAndHiddenItemsDrawNothing)
{
    auto* const ray = new TOptRay(bench, 120, {}, {101, 0}, TColor::LtYellow, true, 0.5, 9);
    auto* const arrow = new TOptObject(bench, 121, {}, {0, -40}, TColor::White, TColor::LtRed, 5, 2, 60);
    Open();
    arrow->ShowData(false);
    std::vector<TPoint> pointer = Drawn();
    std::erase_if(pointer, [](const TPoint& p) { return p.y == 0; });
    EXPECT_FALSE(pointer.empty());
    for (const TPoint& p : pointer)
        EXPECT_TRUE(TRect(41, -2, 50, 3).Contains(p)) << p.x << ", " << p.y;
    ray->ShowData(false);
    EXPECT_TRUE(Drawn().empty());
    arrow->ShowData(true);
    EXPECT_FALSE(Drawn().empty());
}

TEST_F(Scheme, LensFillsWhatLiesBetweenItsSurfaces)
{
    auto* const lens = new TOptLens(bench, 120, {}, 0, 0, 50, 2, TColor::LtCyan);
    Open();
    const struct {
        double left, right;
        TRect middle, rim; // left and right only
    } cases[] = {{0, 0, {-2, 0, 2, 0}, {-2, 0, 2, 0}},
                 {0.001, 0.001, {-4, 0, 4, 0}, {-2, 0, 2, 0}},
                 {-0.002, -0.002, {-2, 0, 2, 0}, {-7, 0, 7, 0}},
                 {0.003, -0.002, {-9, 0, 2, 0}, {-2, 0, 7, 0}}};
    for (const auto& c : cases) {
        lens->leftCurv = c.left;
        lens->rightCurv = c.right;
        EXPECT_EQ(TRect(lens->GetLeftX(0), 0, lens->GetRightX(0), 0), c.middle) << c.left;
        EXPECT_EQ(TRect(lens->GetLeftX(-50), 0, lens->GetRightX(-50), 0), c.rim) << c.left;
        EXPECT_EQ(BoundingBox(Drawn()), lens->GetRoughRect()) << c.left;
    }
}

TEST_F(Scheme, MirrorLiesOnItsCircleWhateverTheRadius)
{
    auto* const mirror = new TOptMirror(bench, 120, {}, 0.01, 60);
    Open();
    EXPECT_DOUBLE_EQ(mirror->GetCoordX(60), -20);
    EXPECT_EQ(mirror->GetRoughRect(), TRect(-23, -63, 3, 63));
    for (const double curvature : {0.01, -0.01, 0.001, -0.001, 3e-4, -3e-4, 1e-6, -1e-18, 0.0}) {
        mirror->SetCurv(curvature);
        const std::vector<TPoint> drawn = Drawn();
        EXPECT_GT(drawn.size(), 3u * 118) << curvature;
        for (const TPoint& p : drawn) {
            ASSERT_TRUE(mirror->Contains(p)) << curvature << ": " << p.x << ", " << p.y;
            ASSERT_NEAR(p.x, mirror->GetCoordX(p.y), 3) << curvature;
        }
    }
    mirror->SetRadius(30.7);
    EXPECT_EQ(mirror->GetRoughRect(), TRect(-2, -32, 3, 33));
}

TEST_F(Scheme, MirrorHigherThanItsSphereIsHalfOfIt)
{
    auto* const mirror = new TOptMirror(bench, 120, {}, 0, 60);
    Open();
    for (const double radius : {40.0, -40.0}) {
        mirror->SetCurv(1 / radius);
        EXPECT_DOUBLE_EQ(mirror->GetCoordX(50), -radius);
        EXPECT_NEAR(BoundingBox(Drawn()).Width(), 43, 2);
    }
}
