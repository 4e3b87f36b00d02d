#include "plugins/dynamics/carts/cart_pair.h"
#include "plugins/dynamics/carts/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

struct TCarts : testing::Test {
    TSimulationDesk carts{"carts.sim"};
    enum { v1, m1, p1, e1, v2, m2, p2, e2, energyChange }; // the numbers of the box

    void Reset()
    {
        carts.Press(ID_RESET);
        carts.Step();
    }
};

TEST_F(TCarts, BoxShowsTheLawsOfAHit)
{
    const double cases[][4] = {
        {3, 1, 4, -1}, {10, 2, 1, -2}, {1, 2, 10, 0}, {5, 0.3, 5, -1.7}, {6, 1.5, 4, -1}};
    for (const bool isElastic : {true, false}) {
        carts.Press(isElastic ? TEXT_ELASTIC : TEXT_INELASTIC);
        for (const auto& [ma, va, mb, vb] : cases) {
            SCOPED_TRACE(testing::Message() << isElastic << " " << ma << " " << va << " " << mb << " " << vb);
            carts.Set(ID_MASS_1, ma);
            carts.Set(ID_VELOCITY_1, va);
            carts.Set(ID_MASS_2, mb);
            carts.Set(ID_VELOCITY_2, vb);
            carts.Press(ID_RUN);
            carts.Step(static_cast<int>(191 / (va - vb)) + 3); // the gap is 191 pixels
            const std::vector<double> box = carts.Numbers(ID_VALUES);
            const double loss = ma * mb * (va - vb) * (va - vb) / 2 / (ma + mb);
            EXPECT_NEAR(box.at(energyChange), isElastic ? 0 : -loss, 0.0051);
            EXPECT_NEAR(box[p1] + box[p2], ma * va + mb * vb, 0.011);
            EXPECT_NEAR(box[v2] - box[v1], isElastic ? va - vb : 0, 0.011);
            Reset();
            EXPECT_EQ(carts.Numbers(ID_VALUES)[v2], vb);
        }
    }
}

// Also when a heavy cart drives a light one against the wall.
TEST(CartPair, LongRunsKeepEnergyAndOrder)
{
    for (const auto kind : {TCartPair::elastic, TCartPair::inelastic}) {
        for (int i = 0; i < 9 * 9 * 4; ++i) {
            TCartPair pair;
            pair.kind = kind;
            pair.left.Choose(i % 9 * 0.5 - 2);
            pair.right.Choose(i / 9 % 9 * 0.5 - 2);
            pair.left.mass = i / 81 % 2 ? 1 : 10;
            pair.right.mass = i / 162 ? 1 : 10;
            for (int step = 0; step < 3000; ++step) {
                const bool wasCoupled = pair.AreCoupled();
                const double before = pair.EnergyChange();
                pair.Step();
                ASSERT_TRUE(pair.AreCoupled() != wasCoupled || std::abs(pair.EnergyChange() - before) < 1e-9);
                ASSERT_GT(pair.right.x - pair.left.x, pair.cartWidth - 15) << i;
                ASSERT_TRUE(pair.left.x >= 2 && pair.right.x < 315) << i;
            }
        }
    }
}

TEST_F(TCarts, ArrowsAreDraggedOnlyWhileValuesAreChosen)
{
    carts.DragTo(ID_HANDLE_1, {39 + 45, -6});
    EXPECT_EQ(carts.Get(ID_VELOCITY_1), "1.5");
    EXPECT_EQ(carts.Numbers(ID_VALUES).at(p1), 4.5);
    carts.Press(ID_RUN);
    carts.Step(10);
    carts.DragTo(ID_HANDLE_1, {0, -6});
    EXPECT_EQ(carts.Get(ID_VELOCITY_1), "1.5");
    EXPECT_FALSE(carts.IsEnabled(TEXT_INELASTIC));
    Reset();
    EXPECT_EQ(carts.Find<TObj>(ID_CART_1).refPoint.x, 30);
}
