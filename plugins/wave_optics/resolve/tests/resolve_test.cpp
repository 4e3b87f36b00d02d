#include "plugins/testing/simulation_desk.h"
#include "plugins/wave_optics/resolve/resources.h"
#include "plugins/wave_optics/resolve/two_sources.h"

#include <gtest/gtest.h>

TEST(TwoSources, FirstDarkRingIsRayleighs)
{
    for (int wavelength = 380; wavelength <= 760; wavelength += 20)
        for (double aperture = 1; aperture < 3.05; aperture += 0.1) {
            const TTwoSources sources{.wavelength = wavelength, .aperture = aperture};
            double micrometres = 0;
            while (sources.SpotIntensity(micrometres + 0.01) < sources.SpotIntensity(micrometres))
                micrometres += 0.01;
            EXPECT_NEAR(micrometres * 1e-6, 1.22 * wavelength * 1e-9 * 0.2 / (aperture / 100), 1e-8);
        }
}

struct TResolve : testing::Test {
    TSimulationDesk desk{"resolve.sim"};

    // Of the image, so many pixels above the axis; there are 5 to the micrometre.
    int Brightness(int upwards)
    {
        const TColor color = desk.Pixel(ID_PICTURE, {334, 122 - upwards});
        return color.Red() + color.Green() + color.Blue();
    }
};

TEST_F(TResolve, ImagesLieWhereTheLensPutsThem)
{
    desk.Set("color", 436);
    desk.Set("diameter", 3);
    for (int micro = 30; micro <= 100; micro += 2) {
        desk.Set("angle", micro * 1e-6);
        desk.Step(3);
        int sum = 0, count = 0;
        for (int row = 1; row < 100; ++row)
            if (Brightness(row) > 220) {
                sum += row;
                ++count;
            }
        EXPECT_NEAR(double(sum) / count, 5 * 0.2 * micro / 2, 2.5)
            << micro; // the mean is good to half a pixel
    }
    EXPECT_EQ(desk.Reads(ID_ANGLE), "θ = 10.0*10^-5 рад");
}

TEST_F(TResolve, CloseImagesMerge)
{
    desk.Step(50);
    EXPECT_LT(Brightness(1), Brightness(29) / 2);
    desk.Set("angle", 2e-5);
    desk.Step(51);
    EXPECT_GT(Brightness(1), Brightness(10));
}

TEST_F(TResolve, ImageDevelopsInFiftyStepsAndWaitsForTheRelease)
{
    desk.Step(49);
    EXPECT_EQ(desk.TakeCompletions(), 0);
    desk.Step();
    EXPECT_EQ(desk.TakeCompletions(), 1);

    TObj& band = desk.Find<TObj>(ID_APERTURE);
    band.RaiseEvent(evChoice, TEvInfo<double>(3.0));
    desk.Step(60);
    EXPECT_EQ(Brightness(29), 0);
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {46, 50}), TColor::Black); // the aperture has opened
    band.RaiseEvent(evSet, TEvInfo<double>(3.0));
    desk.Step(120);
    EXPECT_GT(Brightness(29), 480);
    EXPECT_EQ(desk.TakeCompletions(), 1);
}
