#include "plugins/geometric_optics/refract/refraction.h"
#include "plugins/geometric_optics/refract/resources.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/angles.h"

#include <cmath>
#include <gtest/gtest.h>

// Sines rise up to 90°: the angle that is shown is right if half a degree to either side brackets the sine.
static bool IsNearestDegree(int angle, double sine)
{
    const auto sineAt = [](double degrees) { return std::sin(std::min(degrees, 90.0) * degree); };
    return sineAt(angle - 0.5) <= sine + 1e-12 && sine <= sineAt(angle + 0.5) + 1e-12;
}

TEST(Refraction, SnellsLawHoldsFromBothSides)
{
    for (int twentieths = 20; twentieths <= 40; ++twentieths)
        for (int alpha = 0; alpha <= 180; ++alpha) {
            const double n = twentieths / 20.0, sine = std::sin(alpha * degree);
            const TRefraction light{alpha, n};
            const std::optional<int> beta = light.RefractionAngle();
            ASSERT_TRUE(IsNearestDegree(light.LimitAngle(), 1 / n)) << n;
            if (alpha <= 90)
                ASSERT_TRUE(IsNearestDegree(beta.value(), sine / n)) << n << ", " << alpha;
            else if (alpha + light.LimitAngle() == 180)
                ASSERT_EQ(beta, 90);
            else if (sine * n > 1)
                ASSERT_FALSE(beta) << n << ", " << alpha;
            else
                ASSERT_TRUE(IsNearestDegree(180 - beta.value(), sine * n)) << n << ", " << alpha;
        }
    EXPECT_EQ((TRefraction{90, 1 - 1e-9}.RefractionAngle()), 90);
}

TEST(Refract, BoxShowsTheLawsThatApply)
{
    TSimulationDesk refract("refract.sim");
    const string above = "sin α sin β = n\n", below = "sin α sin β = 1 n\n", limit = "sin α_0 = 1 n\n";
    EXPECT_EQ(refract.Reads("output"), above + limit + "β = 25^0\nα_0 = 56^0");
    const struct {
        double alpha, n;
        string text;
    } cases[] = {{150, 1.2, below + limit + "β = 143^0\nα_0 = 56^0"},
                 {150, 2, below + limit + "β = 90^0\nα_0 = 30^0"},
                 {120, 1.5, limit + "α_0 = 42^0"},
                 {70, 1, above + "β = 70^0"}};
    for (const auto& c : cases) {
        refract.Set("angle", c.alpha);
        refract.Set("refraction_coeff", c.n);
        EXPECT_EQ(refract.Reads("output"), c.text);
    }
}

TEST(Refract, SourceFollowsTheMouseInTheLeftHalf)
{
    TSimulationDesk refract("refract.sim");
    const TPoint centre(117, 117);
    for (const auto& [at, angle] : {std::pair{TPoint(-50, -50), "45"},
                                    {{50, -20}, "45"},
                                    {{0, 60}, "180"},
                                    {{0, 0}, "0"},
                                    {{-80, 46}, "120"}}) {
        refract.Click(ID_AREA, centre + at);
        EXPECT_EQ(refract.Get("angle"), angle);
    }
    EXPECT_EQ(refract.Pixel(ID_AREA, centre.OffsetBy(-80, 46)), TColor::LtYellow);
}
