#include "gliv_ext/gliv_td/tests/gas_watch.h"
#include "plugins/molecular/brown/brownian_particle.h"
#include "plugins/molecular/brown/resources.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/numbers.h"

namespace
{

// The gas square without its picture.
struct TSquare final : TGasContainer {
    static constexpr TRect rect{0, 0, 96, 96};
    bool ContainsGas(const TPoint&) const override { return true; }
    TRect GetRoughRectGas() const override { return rect; }
    void InteractWithWalls(TMolecule& molecule) override
    {
        particle.Meet(molecule);
        molecule.TurnInwards(rect.Size());
    }
    void Restart() { particle = TBrownianParticle({48, 48}); }
    void Step()
    {
        molecules->CalcNext();
        particle.Step();
        if (!rect.InflatedBy(-8, -8).Contains(particle.Pixel()))
            Restart();
    }

    TBrownianParticle particle{{48, 48}};
    TIdealGas* molecules = new TIdealGas(this, 100, 64, 4);
};

} // namespace

TEST(BrownianParticle, LeavesTheGasItsEnergyForALesson)
{
    TSquare square;
    const double start = MeanSquareSpeed(*square.molecules);
    for (int step = 0; step < stepsOfLesson; ++step)
        square.Step();
    EXPECT_NEAR(MeanSquareSpeed(*square.molecules) / start, 1, 0.1);
    for (const TMolecule& molecule : square.molecules->All())
        EXPECT_TRUE(square.rect.Contains(molecule.Pixel()));
}

TEST(BrownianParticle, MeanSquareOfDisplacementGrowsAsTime)
{
    constexpr int chains = 2000;
    SeedRand(1); // the mean of so few still scatters by some per cent
    TSquare square;
    double mean[21] = {};
    for (int chain = 0; chain < chains; ++chain) {
        square.ResetGas();
        square.Restart();
        for (int point = 1; point <= 20; ++point) {
            for (int step = 0; step < 31; ++step)
                square.Step();
            mean[point] += std::pow(square.particle.Displacement().Length(), 2) / chains;
        }
    }
    for (int point = 5; point <= 20; ++point)
        EXPECT_NEAR(mean[point] / point, 0.083, 0.0083) << point;
}

struct TBrown : testing::Test {
    TSimulationDesk desk{"brown.sim"};
    std::vector<double> Values() // N and r², without the exponent between them
    {
        const std::vector<double> numbers = desk.Numbers("output");
        return {numbers.front(), numbers.back()};
    }
    void Clear(int answer)
    {
        desk.Desk().WorkDialog([this, answer](TDialog& question) {
            EXPECT_EQ(question.GetCaption(), "Броуновское движение");
            const double points = Values()[0];
            desk.Step(31); // the clock runs on
            EXPECT_EQ(Values()[0], points + 1);
            question.SendMessage(WM_COMMAND, answer);
        });
        desk.Press(ID_CLEAR);
    }
    int Drawn(TColor color) { return desk.CountPixels(ID_MICROSCOPE, color); }
};

TEST_F(TBrown, BoxAndMicroscopeShowWhereTheParticleIs)
{
    const TPoint& particle = desk.Find<TObj>(ID_PARTICLE).refPoint;
    EXPECT_EQ(particle, TPoint(48, 48));
    desk.Step(31);
    EXPECT_EQ(Values(), (std::vector<double>{0, 0}));
    desk.Step();
    for (int point = 1; point <= 25; ++point, desk.Step(31)) {
        const std::vector<double> shown = Values();
        const double micrometres = 0.1 * std::hypot(particle.x + 0.5 - 48, particle.y + 0.5 - 48);
        ASSERT_EQ(shown[0], point);
        EXPECT_NEAR(shown[1], micrometres * micrometres, 0.06 + 0.15 * micrometres); // within its pixel

        const TPoint magnified(125 + (particle.x - 48) * 5 / 2, 125 + (particle.y - 48) * 5 / 2);
        const int dots =
            desk.CountPixels(ID_MICROSCOPE, TColor::White, TRect(-1, -1, 4, 4).OffsetBy(magnified));
        EXPECT_GT(dots, 0) << point;
    }
}

TEST_F(TBrown, OldChainsStayUntilTheUserClearsThem)
{
    desk.Step(200);
    desk.Press(ID_NEW_PARTICLE);
    EXPECT_EQ(desk.TakeReports().back(), "completed ");
    EXPECT_EQ(Values(), (std::vector<double>{0, 0}));
    desk.Step(200);
    Clear(IDNO);
    EXPECT_GT(Drawn(TColor::LtGreen), 0);
    EXPECT_GT(Drawn(TColor::LtBlue), 0);

    Clear(IDYES);
    EXPECT_EQ(Drawn(TColor::LtGreen) + Drawn(TColor::LtBlue), 0);
    desk.Step();
    EXPECT_EQ(desk.Pixel(ID_GAS, {50, 50}), TColor::LtMagenta);
}

TEST_F(TBrown, ChainEndsAtTheWall)
{
    const TPoint& particle = desk.Find<TObj>(ID_PARTICLE).refPoint;
    TPoint last;
    while (desk.TakeReports().empty()) {
        last = particle;
        desk.Step();
    }
    EXPECT_TRUE(TRect(8, 8, 88, 88).Contains(last) && !TRect(9, 9, 87, 87).Contains(last));
    EXPECT_EQ(particle, TPoint(48, 48));
}
