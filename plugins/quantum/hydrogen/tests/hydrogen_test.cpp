#include "gliv/functions/formula_library.h"
#include "plugins/quantum/hydrogen/orbital.h"
#include "plugins/quantum/hydrogen/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>
#include <regex>

struct THydrogen : testing::Test {
    TSimulationDesk atom{"hydrogen.sim"};

    void Choose(int n, int l, int m)
    {
        atom.Set("n", n);
        atom.Set("l", l);
        atom.Set("m", m);
    }
    // A point of the cloud, right of and below its centre.
    int Brightness(int x, int y) { return atom.Pixel(ID_PICTURE, {143 + x, 180 + y}).Red(); }
};

static double TextbookRadial(int n, int l, double r)
{
    return std::exp(-r / n) * std::pow(r, l) * std::assoc_laguerre(n - l - 1, 2 * l + 1, 2 * r / n);
}

static TFuncRef<double, double> Compiled(string formula)
{
    formula = std::regex_replace(formula, std::regex(R"((sin|cos) ?\^(\d) ?θ)"), "($1 θ)^$2");
    formula = std::regex_replace(formula, std::regex("θ|r"), "x");
    return TFuncCompilerD(formula, TFuncCompilerD::TLibrary(true)).Compile();
}

TEST(Orbital, HasTheMeanRadiusAndTheNodesOfItsNumbers)
{
    for (int n = 1; n <= 4; ++n)
        for (int l = 0; l < n; ++l) {
            const TOrbital orbital(n, l, 0);
            double total = 0, moment = 0;
            int nodes = 0;
            for (double r = 0.005; r < 120; r += 0.01) {
                const double probability = std::pow(r * orbital.Radial(r), 2);
                total += probability;
                moment += probability * r;
                nodes += orbital.Radial(r) * orbital.Radial(r + 0.01) < 0;
            }
            EXPECT_NEAR(moment / total, (3 * n * n - l * (l + 1)) / 2.0, 1e-3) << n << l;
            EXPECT_EQ(nodes, n - l - 1) << n << l;
        }
}

TEST_F(THydrogen, PrintedFormulasAreTheDrawnFunctionsAndThoseOfTheTextbook)
{
    const std::regex lastLine(R"(R\(r\) ~(.*)\| Y \| ?~(.*))");
    for (int n = 1; n <= 4; ++n)
        for (int l = 0; l < n; ++l)
            for (int m = -l; m <= l; ++m) {
                Choose(n, l, m);
                const string text = atom.Reads(ID_OUTPUT);
                SCOPED_TRACE(text);
                std::smatch parts;
                ASSERT_TRUE(std::regex_search(text, parts, lastLine));
                const auto radial = Compiled(parts[1]);
                const auto angular = Compiled(parts[2]);
                const TOrbital drawn(n, l, m);
                const auto textbook = [=](double r, double theta) {
                    return TextbookRadial(n, l, r) * std::assoc_legendre(l, std::abs(m), std::cos(theta));
                };
                const double factor = radial(1) * angular(1) / textbook(1, 1);
                for (const double r : {0.3, 3.1, 7.7, 15.0})
                    for (const double theta : {0.2, 0.8, 1.4}) {
                        const double printed = radial(r) * angular(theta);
                        EXPECT_NEAR(printed / (drawn.Radial(r) * drawn.Angular(theta)), 1, 1e-9);
                        EXPECT_NEAR(printed / textbook(r, theta) / factor, 1, 1e-9);
                    }
            }
}

TEST_F(THydrogen, CloudDevelopsColumnByColumnAndShowsTheAmplitude)
{
    Choose(2, 1, 0);
    atom.TakeReports();
    atom.Step(142);
    EXPECT_TRUE(atom.TakeReports().empty());
    atom.Step(10);
    EXPECT_EQ(atom.TakeReports(), std::vector<string>{"completed "});
    for (int x = 6; x < 140; x += 19)
        for (int y = 0; y < 105; y += 13) { // 12 pixels are a Bohr radius
            const double amplitude = y / 12.0 * std::exp(-std::hypot(x, y) / 24);
            EXPECT_NEAR(Brightness(x, y), 255 * amplitude / (2 / std::exp(1)), 5) << x << " " << y;
            EXPECT_EQ(Brightness(x, y), Brightness(-x, y));
        }
}

TEST_F(THydrogen, GraphOfTheShellsPeaksAtTheRadiusOfBohr)
{
    atom.Set("graph_type", 1);
    const int pixelsPerRadius[] = {24, 6, 4, 3};
    for (int n = 1; n <= 4; ++n) {
        Choose(n, n - 1, 0);
        EXPECT_EQ(atom.Pixel(ID_PICTURE, {143 + n * n * pixelsPerRadius[n - 1], 20}), TColour::red) << n;
    }
}

TEST_F(THydrogen, SmallerNumbersPullTheOthersAlong)
{
    Choose(4, 3, -3);
    atom.Step(150);
    atom.Set("n", 2);
    EXPECT_EQ(atom.Get("l") + " " + atom.Get("m"), "1 -1");
    EXPECT_EQ(Brightness(48, 0), 0); // nothing is left of the old cloud
    atom.Step(60);
    EXPECT_GT(Brightness(24, 0), 245);
    atom.Set("n", 1);
    EXPECT_EQ(atom.Get("l") + " " + atom.Get("m"), "0 0");
    Choose(4, 2, 2);
}

TEST_F(THydrogen, DraggedBandShowsItsGraphAndKeepsTheFormulas)
{
    Choose(4, 3, 2);
    const string formulas = atom.Reads(ID_OUTPUT);
    atom.Find<TObj>(ID_N).RaiseEvent(evChoice, TEvInfo<double>(2));
    EXPECT_NE(atom.Reads(ID_PICTURE).find("2p"), string::npos);
    EXPECT_EQ(atom.Reads(ID_OUTPUT), formulas);
    atom.Find<TObj>(ID_N).RaiseEvent(evChoice, TEvInfo<double>(4));
    EXPECT_NE(atom.Reads(ID_PICTURE).find("4f"), string::npos);
}

TEST_F(THydrogen, WithoutGraphAndCloudTheProcessEndsAtOnce)
{
    atom.Step(20);
    atom.Press("graph");
    atom.Press("diagram");
    atom.TakeReports();
    atom.Step();
    EXPECT_EQ(atom.TakeReports(), std::vector<string>{"completed "});
    EXPECT_EQ(atom.CountPixels(ID_PICTURE, TColor::Black), 286 * 290);
}
