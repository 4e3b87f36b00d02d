#include "plugins/oscillations/spinmass/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>

namespace
{

enum TIndex { shotIndex, plateIndex, sphereIndex, cylinderIndex, slenderIndex };
constexpr double tolerance = 0.001;

// All bodies have 1 kg.
struct TBody : TSimulationDesk {
    explicit TBody(TIndex index) : TSimulationDesk("spinmass.sim", index) {}
    double Centimetres(const TWho& band) { return Numbers(band)[0]; }
    double Square(const TWho& band) { return std::pow(Centimetres(band) / 100, 2); } // m²
    double Moment() { return Numbers("output")[0]; }
    double MomentAbout(int axis)
    {
        Set("axis_position", axis);
        return Moment();
    }
};

} // namespace

TEST(Shot, ObeysTheParallelAxisTheorem)
{
    TBody rod(shotIndex);
    EXPECT_EQ(rod.Moment(), 0.551);
    const double layouts[][4] = {
        {-50, -38, -26, -14}, {-50, -38, 38, 50}, {-33, -7, 12, 41}, {14, 26, 38, 50}};
    for (const auto& places : layouts) {
        for (const int ball : {0, 1, 2, 3, 2, 1, 0}) // they make room for each other
            rod.Set(ID_R1 + ball, places[ball]);
        double centre = 0;
        for (int ball = 0; ball < 4; ++ball) {
            ASSERT_EQ(rod.Centimetres(ID_R1 + ball), places[ball]);
            centre += places[ball] / 400;
        }
        double own = 0;
        for (const double place : places)
            own += std::pow(place / 100 - centre, 2);
        for (const int axis : {0, 1, 2})
            EXPECT_NEAR(rod.MomentAbout(axis), own + 4 * std::pow((axis - 1) * 0.5 - centre, 2), tolerance);
    }
}

TEST(Shot, BallsStayOnTheRodAndInTheirOrder)
{
    TBody rod(shotIndex);
    rod.Set("r1", 20);
    EXPECT_EQ(rod.Centimetres("r1"), -26);
    rod.DragTo("r3_drag", {0, 20});
    EXPECT_EQ(rod.Get("r3_drag"), "(84, 129)"); // next to the second ball
    EXPECT_EQ(rod.Centimetres("r3"), -4);
    rod.DragTo("r4_drag", {123, 170});
    EXPECT_EQ(rod.Centimetres("r4"), 20);
    rod.DragTo("r4_drag", {190, 129});
    rod.DragTo("r1_drag", {-5, 129});
    EXPECT_EQ(rod.Moment(), 0.527); // -50, -16, -4, 50
}

TEST(Plate, MomentAndFormulaFollowTheAxis)
{
    TBody box(plateIndex);
    EXPECT_EQ(box.Get("axis_position"), "2");
    const TWho edges[] = {ID_A, ID_B, ID_C};
    const char* const formulas[] = {"b^2+c^2", "a^2+c^2", "a^2+b^2"};
    const double sizes[][3] = {{100, 20, 20}, {20, 100, 57}, {43, 71, 100}, {100, 100, 100}};
    for (const auto& size : sizes) {
        for (const int edge : {0, 1, 2})
            box.Set(edges[edge], size[edge]);
        for (const int axis : {0, 1, 2}) {
            EXPECT_NEAR(box.MomentAbout(axis),
                        (box.Square(edges[(axis + 1) % 3]) + box.Square(edges[(axis + 2) % 3])) / 12,
                        tolerance);
            EXPECT_NE(box.Reads("formula").find(formulas[axis]), string::npos) << box.Reads("formula");
        }
    }
}

TEST(Sphere, ClicksSetTheRadiusOfSphereAndBall)
{
    TBody sphere(sphereIndex);
    for (int distance = 0; distance < 56; distance += 5) {
        sphere.Click(ID_SPH_FIELD, {100, 90 - distance});
        EXPECT_NEAR(sphere.Centimetres("radius"), std::clamp(distance * 150 / 160.0, 10.0, 50.0), 0.051);
        sphere.Press(TEXT_HOLLOW);
        EXPECT_NEAR(sphere.MomentAbout(0), 2 * sphere.Square("radius") / 3, tolerance);
        sphere.Press(TEXT_SOLID);
        EXPECT_NEAR(sphere.MomentAbout(1), 2 * sphere.Square("radius") / 5, tolerance);
    }
    sphere.Set("radius", 20);
    sphere.Click(ID_SPH_FIELD, {10, 10});
    EXPECT_EQ(sphere.Centimetres("radius"), 20);
}

TEST(Cylinder, HasTwoMoments)
{
    TBody cylinder(cylinderIndex);
    for (const double length : {20, 37, 50})
        for (int x = 125; x < 190; x += 9) {
            cylinder.Set("length", length);
            cylinder.Click(ID_SLN_FIELD, {x, 70});
            const double across = cylinder.Square("radius") / 4 + cylinder.Square("length") / 12;
            EXPECT_NEAR(cylinder.MomentAbout(0), across, tolerance);
            EXPECT_NEAR(cylinder.MomentAbout(1), across, tolerance);
            EXPECT_NEAR(cylinder.MomentAbout(2), cylinder.Square("radius") / 2, tolerance);
        }
}

TEST(Slender, EndFollowsTheMouseAlongTheDiagonal)
{
    TBody rod(slenderIndex);
    for (int shift = 17; shift <= 56; ++shift) {
        rod.DragTo("length_drag", {100 - shift, 87 + shift});
        EXPECT_EQ(rod.Get("length_drag"), AsText(TPoint(97 - shift, 87 + shift)));
        EXPECT_NEAR(rod.MomentAbout(0), rod.Square("length") / 3, tolerance);
        EXPECT_NEAR(rod.MomentAbout(1), rod.Square("length") / 12, tolerance);
    }
}

TEST(Spinmass, HandlesSetTheirSizeAsFarAsItsBandGoes)
{
    const struct {
        TIndex index;
        int field;
        TPoint from, to;
        int band;
        double size;
    } cases[] = {
        {plateIndex, ID_SHT_FIELD, {88, 102}, {88, 106}, ID_A, 80},
        {plateIndex, ID_SHT_FIELD, {88, 102}, {150, 20}, ID_A, 20},
        {plateIndex, ID_SHT_FIELD, {124, 90}, {130, 150}, ID_B, 75},
        {plateIndex, ID_SHT_FIELD, {100, 66}, {100, 5}, ID_C, 100},
        {plateIndex, ID_SHT_FIELD, {70, 60}, {70, 5}, ID_C, 60}, // beside the slanted edge
        {sphereIndex, ID_SPH_FIELD, {100, 90}, {5, 5}, ID_SPHERE_RADIUS, 50},
        {cylinderIndex, ID_SLN_FIELD, {96, 99}, {20, 170}, ID_CYLINDER_LENGTH, 50},
        {cylinderIndex, ID_SLN_FIELD, {96, 99}, {150, 20}, ID_CYLINDER_LENGTH, 20},
        {cylinderIndex, ID_SLN_FIELD, {150, 50}, {138, 81}, ID_CYLINDER_RADIUS, 45},
        {cylinderIndex, ID_SLN_FIELD, {150, 50}, {25, 170}, ID_CYLINDER_RADIUS, 30},
        {slenderIndex, ID_SLN_FIELD, {61, 123}, {150, 20}, ID_ROD_LENGTH, 30},
    };
    for (const auto& c : cases) {
        TBody body(c.index);
        body.Drag(c.field, c.from, c.to);
        EXPECT_EQ(body.Centimetres(c.band), c.size) << "case " << &c - cases;
    }
}
