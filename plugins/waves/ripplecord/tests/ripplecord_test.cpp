#include "plugins/testing/simulation_desk.h"
#include "plugins/waves/ripplecord/resources.h"
#include "plugins/waves/ripplecord/travelling_wave.h"

#include <gtest/gtest.h>

#include <cmath>

namespace
{

constexpr int axis = 40; // the middle row of a wave window

// What marks a crest in a medium: a pixel in a row.
struct TCrestMark {
    int left; // from here on the source is out of the way
    int row;
    bool (*matches)(TColor);
};
const TCrestMark ropeCrest{41, axis - 15, [](TColor c) { return c == TColor::LtMagenta; }};
const TCrestMark gasCrest{130, axis + 20, [](TColor c) { return c.Green() < 200; }};
const TCrestMark waterCrest{130, axis - 5, [](TColor c) { return c == TColor::LtBlue; }};
const TCrestMark barStripe{51, axis, [](TColor c) { return c == TColor::Gray; }};

// The middles of the crests that are seen whole. A rope crosses the row before and behind its crest.
std::vector<double> Crests(TSimulationDesk& desk, int window, const TCrestMark& mark)
{
    const auto isCrest = [&](int x) {
        const int top = &mark == &ropeCrest ? mark.row - 3 : mark.row;
        for (int y = top; y <= mark.row; ++y)
            if (mark.matches(desk.Pixel(window, {x, y})))
                return true;
        return false;
    };
    std::vector<double> middles;
    int first = 0;
    bool wasCrest = true;
    for (int x = mark.left; x < 387; ++x) {
        const bool is = isCrest(x);
        if (is && !wasCrest)
            first = x;
        if (!is && wasCrest && first)
            middles.push_back((first + x - 1) / 2.0);
        wasCrest = is;
    }
    return middles;
}

void PressAndStep(TSimulationDesk& desk, int control)
{
    desk.Press(control);
    desk.Step();
}

// Over a whole second, in which the source swings at least once.
void ExpectWave(TSimulationDesk& desk, int window, const TCrestMark& mark, double distance,
                double pixelsPerStep)
{
    int compared = 0;
    std::vector<double> before;
    for (int step = 0; step <= 20; ++step, desk.Step()) {
        const std::vector<double> crests = Crests(desk, window, mark);
        for (size_t i = 1; i < crests.size(); ++i)
            EXPECT_NEAR(crests[i] - crests[i - 1], distance, 1) << "step " << step;
        for (const double crest : crests) {
            for (const double earlier : before) {
                if (crest < earlier || crest > earlier + distance / 2)
                    continue;
                EXPECT_NEAR(crest - earlier, pixelsPerStep, 0.999) << "step " << step;
                ++compared;
            }
        }
        before = crests;
    }
    EXPECT_GT(compared, 3);
}

} // namespace

TEST(TravellingWave, PulseIsOneSmoothSwing)
{
    const TTravellingWave pulse{TTravellingWave::pulse, 0.3, 1.25}; // T = 0.8 s
    const std::pair<double, double> shape[] = {{0, 0},      {0.1, 0.15},  {0.2, 0.3}, {0.4, 0},
                                               {0.6, -0.3}, {0.7, -0.15}, {0.8, 0},   {1, 0}};
    for (const auto& [time, displacement] : shape)
        EXPECT_NEAR(pulse.Displacement(time), displacement, 1e-9) << time;
    EXPECT_NEAR(pulse.Displacement(0.001), 0, 1e-4);
}

TEST(MechanicalWaves, CrestsAreAWavelengthApartAndRunAtFourMetresASecond)
{
    TSimulationDesk waves("ripplecord.sim");
    const std::pair<int, const TCrestMark*> media[] = {
        {TEXT_WAVES_ROPE, &ropeCrest}, {TEXT_WAVES_GAS, &gasCrest}, {TEXT_WAVES_WATER, &waterCrest}};
    for (const auto& [item, mark] : media) {
        PressAndStep(waves, item);
        for (int twentieths = 20; twentieths <= 40; ++twentieths) {
            waves.Set("frequency", twentieths / 20.0);
            const double f = waves.Numbers(ID_FREQUENCY).at(0);
            SCOPED_TRACE(Format("medium %d, %g Hz", item, f));
            PressAndStep(waves, ID_WAVES_RUN);
            ExpectWave(waves, ID_HARMONIC_WINDOW, *mark, 160 / f, 8);
            PressAndStep(waves, ID_WAVES_INIT);
        }
    }
}

TEST(MechanicalWaves, PulseCrossesTheWindowAndStartsAgain)
{
    TSimulationDesk waves("ripplecord.sim");
    PressAndStep(waves, ID_WAVES_RUN);
    EXPECT_TRUE(Crests(waves, ID_PULSE_WINDOW, ropeCrest).empty());
    waves.Step(30); // the front has made 240 pixels, and the crest is 3/4 of a wavelength behind it
    EXPECT_NEAR(Crests(waves, ID_PULSE_WINDOW, ropeCrest).at(0), 40 + 240 - 120, 3);
    waves.Step(64); // 512 pixels; the next pulse follows after 508
    EXPECT_NEAR(Crests(waves, ID_PULSE_WINDOW, ropeCrest).at(0), 40 + 244 - 120, 3);
    PressAndStep(waves, ID_WAVES_INIT);
    EXPECT_TRUE(Crests(waves, ID_PULSE_WINDOW, ropeCrest).empty());
}

TEST(MechanicalWaves, NoClickBeforeTheNextStepIsLost)
{
    for (const bool startsFirst : {false, true}) {
        TSimulationDesk waves("ripplecord.sim");
        waves.Press(startsFirst ? ID_WAVES_RUN : TEXT_WAVES_WATER);
        waves.Press(startsFirst ? TEXT_WAVES_WATER : ID_WAVES_RUN);
        waves.Set("frequency", 2);
        waves.Step(2);
        EXPECT_FALSE(waves.IsEnabled(ID_WAVES_RUN) || waves.IsEnabled(ID_FREQUENCY) ||
                     waves.IsEnabled(TEXT_WAVES_ROPE));
        ExpectWave(waves, ID_HARMONIC_WINDOW, waterCrest, 80, 8);

        PressAndStep(waves, ID_WAVES_INIT);
        waves.Press(TEXT_WAVES_ROPE);
        waves.Step(5);
        EXPECT_FALSE(waves.IsEnabled(ID_WAVES_INIT));
        EXPECT_TRUE(Crests(waves, ID_HARMONIC_WINDOW, ropeCrest).empty());
    }
}

TEST(WaveSpeeds, CrossAndWaveHaveTheRootOfTheQuotient)
{
    struct TMedium {
        int item, numerator, denominator;
        double metresPerUnit; // of the axes, a second
        int pixelsPerUnit;
        const TCrestMark* mark;
        int crestsPerSecond;
    };
    const TMedium media[] = {{TEXT_SPEEDS_ROPE, ID_TENSION, ID_ROPE_DENSITY, 1, 12, &ropeCrest, 1},
                             {TEXT_SPEEDS_SOLID, ID_YOUNG_MODULUS, ID_SOLID_DENSITY, 1000, 15, &barStripe, 2},
                             {TEXT_SPEEDS_GAS, ID_BULK_MODULUS, ID_GAS_DENSITY, 100, 22, &gasCrest, 1}};
    TSimulationDesk speeds("ripplecord.sim", 1);
    for (const TMedium& medium : media) {
        const auto check = [&] {
            const double quotient =
                speeds.Numbers(medium.numerator).at(0) / speeds.Numbers(medium.denominator).at(0);
            const double v = std::sqrt(quotient) / medium.metresPerUnit;
            SCOPED_TRACE(Format("medium %d, v = %g", medium.item, v));
            const int cross = static_cast<int>(std::lround(v * medium.pixelsPerUnit));
            for (const TPoint& arm : {TPoint(-4, 0), TPoint(3, 0), TPoint(0, -4), TPoint(0, 3)})
                EXPECT_EQ(speeds.Pixel(ID_GRAPH_WINDOW, arm.OffsetBy(25 + cross, 177 - cross)),
                          TColor::LtRed);
            PressAndStep(speeds, ID_SPEEDS_RUN);
            ExpectWave(speeds, ID_WAVE_WINDOW, *medium.mark, 40 * v / medium.crestsPerSecond, 2 * v);
            PressAndStep(speeds, ID_SPEEDS_INIT);
        };
        const auto set = [&](int id, int halves) {
            const auto& band = speeds.Find<TFloatingPropertyBase>(id);
            speeds.Set(id, band.Min() + (band.Max() - band.Min()) * halves / 2);
        };
        PressAndStep(speeds, medium.item);
        check(); // before any band is touched
        const int units = medium.item == TEXT_SPEEDS_GAS ? 7 : 10;
        EXPECT_NE(speeds.Pixel(ID_GRAPH_WINDOW, {25 + units * medium.pixelsPerUnit, 181}), TColour::bkg);
        for (int i = 0; i < 9; ++i) {
            set(medium.numerator, i / 3);
            set(medium.denominator, i % 3);
            check();
        }
    }
}
