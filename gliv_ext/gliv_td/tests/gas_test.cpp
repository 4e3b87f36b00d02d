#include "gliv_ext/gliv_td/tests/gas_watch.h"
#include "winlib/values/numbers.h"

#include <set>

namespace
{

using TMolecule = TGasBase::TMolecule;

struct TBox final : TGasContainer {
    bool ContainsGas(const TPoint& p) const override { return !hole.Contains(p); }
    TRect GetRoughRectGas() const override { return rect; }
    void InteractWithWalls(TMolecule& m) override
    {
        if (hasWalls)
            m.TurnInwards(rect.Size());
    }
    TRect rect{0, 0, 100, 60};
    TRect hole;
    bool hasWalls = true;
};

struct TGas : testing::Test {
    TBox box;

    // The velocities of these molecules after a step.
    std::vector<TPoint> After(const std::vector<TMolecule>& molecules)
    {
        auto* const gas = new TIdealGas(&box, static_cast<unsigned>(molecules.size()), 0, 4);
        std::ranges::copy(molecules, gas->molecules.get());
        gas->CalcNext();
        std::vector<TPoint> velocities;
        for (const TMolecule& m : gas->All())
            velocities.push_back({m.vx, m.vy});
        return velocities;
    }
};

} // namespace

TEST_F(TGas, StartsOnWholePixelsInsideWithFiveSpeedsForEachAxis)
{
    box.rect = {10, 20, 50, 60};
    box.hole = {10, 20, 30, 60};
    auto* const gas = new TIdealGas(&box, 300, 5, 4);
    EXPECT_TRUE(box.gasOn);
    std::set<int> components;
    for (const TMolecule& m : gas->All()) {
        components.insert({m.vx, m.vy});
        EXPECT_TRUE(TRect(30, 20, 50, 60).Contains(m.Pixel()));
        EXPECT_EQ((m.x | m.y) % 32, 0);
    }
    EXPECT_EQ(components, (std::set{-5, -2, 0, 2, 5}));

    box.hole = {};
    SeedRand(3);
    box.ResetGas();
    SeedRand(3); // velocities are drawn before places
    EXPECT_EQ(gas->molecules[0].vx, (Rand() % 5 - 2) * 5 / 2);
    EXPECT_EQ(gas->molecules[0].vy, (Rand() % 5 - 2) * 5 / 2);
    EXPECT_EQ(gas->molecules[0].x, (Rand() % 40 + 10) * 32);
}

TEST_F(TGas, OnlyMoleculesThatApproachInOneCellCollide)
{
    using V = std::vector<TPoint>;
    EXPECT_EQ(After({{200, 160, 16, 0}, {264, 160, -16, 0}}), (V{{-16, 0}, {16, 0}})); // head-on
    EXPECT_EQ(After({{200, 160, 16, 0}, {120, 160, 8, 0}}), (V{{16, 0}, {8, 0}}));     // falling behind
    EXPECT_EQ(After({{224, 160, 16, 0}, {400, 160, -32, 0}}), (V{{16, 0}, {-32, 0}})); // next door
    // The second one starts in the cell, and wipes the first one out as it sets off.
    EXPECT_EQ(After({{144, 160, 16, 0}, {208, 160, -16, 0}}), (V{{16, 0}, {-16, 0}}));
    EXPECT_EQ(After({}), V{});
}

TEST_F(TGas, CollisionsKeepMomentumExactly)
{
    int collisions = 0;
    for (int i = 0; i < 2000; ++i) {
        const auto any = [](int middle) { return middle + Rand() % 81 - 40; };
        const TMolecule a{any(320), any(320), any(0), any(0)};
        const TMolecule b{any(430), any(320), any(-100), any(0)};
        const std::vector<TPoint> v = After({a, b});
        ASSERT_EQ(v[0] + v[1], TPoint(a.vx + b.vx, a.vy + b.vy));
        collisions += v[0] != TPoint(a.vx, a.vy);
    }
    EXPECT_GT(collisions, 100);
}

TEST_F(TGas, KeepsItsEnergyAndItsMoleculesForALesson)
{
    ExpectGasKeeps(*new TIdealGas(&box, 100, 32, 4), 0.02, box.rect);
}

TEST_F(TGas, MoleculesOutsideTheGridMeetNobody)
{
    box.hasWalls = false;
    using V = std::vector<TPoint>;
    for (const TPoint& far : {TPoint(-384, 0), TPoint(0, -384), TPoint(6400, 0), TPoint(0, 6400)})
        EXPECT_EQ(After({{far.x + 72, far.y + 32, 16, 0}, {far.x + 136, far.y + 32, -16, 0}}),
                  (V{{16, 0}, {-16, 0}}));
}

TEST(Molecule, IsPutBackInsideAndTurnedInwards)
{
    const std::pair<TMolecule, TMolecule> cases[] = {{{3200, 50, 9, 4}, {3168, 50, -9, 4}},
                                                     {{-5, 0, -9, -4}, {1, 1, 9, 4}},
                                                     {{-5, 1930, 9, -4}, {1, 1888, 9, -4}}};
    for (auto [m, expected] : cases) {
        m.TurnInwards({100, 60});
        EXPECT_EQ(TRect(m.x, m.y, m.vx, m.vy), TRect(expected.x, expected.y, expected.vx, expected.vy));
    }
}
