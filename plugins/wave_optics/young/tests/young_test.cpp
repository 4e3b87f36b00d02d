#include "plugins/testing/simulation_desk.h"
#include "plugins/wave_optics/young/resources.h"

#include <gtest/gtest.h>

TEST(Young, FringesAreAsFarApartAsTheBoxSays)
{
    TSimulationDesk desk("young.sim");
    const auto brightness = [&desk](int y) {
        const TColor color = desk.Pixel(ID_GRAPH, {20, y});
        return color.Red() + color.Green() + color.Blue();
    };
    for (int wavelength = 380; wavelength <= 760; wavelength += 38)
        for (int tenths = 10; tenths <= 30; ++tenths) {
            SCOPED_TRACE(Format("%d nm, %d tenths", wavelength, tenths));
            desk.Set(ID_WAVELENGTH, wavelength);
            desk.Set(ID_SLIT_DISTANCE, tenths / 10.0);
            const double spacing = wavelength * 1e-9 * 4 / (tenths * 1e-4) * 1e3; // mm
            const std::vector<double> numbers = desk.Numbers(ID_VALUES);
            ASSERT_EQ(numbers.size(), 2u);
            EXPECT_NEAR(numbers[0], spacing, 0.00501);
            EXPECT_NEAR(numbers[1], tenths * 1e-4 / 4, 1e-9);

            // The strip is half bright at odd quarters of the spacing, at 100 pixels to the millimetre.
            const auto isBright = [&](int up) { return 2 * brightness(140 - up) > brightness(140); };
            int quarters = 1;
            for (int up = 1; up <= 120; ++up)
                if (isBright(up) != isBright(up - 1)) {
                    EXPECT_NEAR(up - 0.5, 100 * spacing * quarters / 4, 1);
                    quarters += 2;
                }
            EXPECT_GT(100 * spacing * quarters / 4, 119);
        }
}
