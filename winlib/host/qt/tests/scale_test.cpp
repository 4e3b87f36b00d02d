#include "winlib/host/qt/scale.h"

#include <gtest/gtest.h>

TEST(Scale, FollowsTheDesktopAsFarAsALessonFits)
{
    const struct {
        double desktop;
        TSize screen;
        double scale;
    } cases[] = {{1, {3840, 2160}, 1},    {1.5, {3840, 2160}, 2},   {2, {3840, 2160}, 2},
                 {3, {3840, 2160}, 2.75}, {1.5, {2560, 1440}, 1.5}, {1.5, {1920, 1080}, 1.25},
                 {1.25, {1920, 1080}, 1}, {1.5, {1366, 768}, 1},    {2, {1024, 768}, 1}};
    for (const auto& [desktop, screen, scale] : cases)
        EXPECT_EQ(ScaleFor(desktop, screen), scale) << desktop << " on " << screen.cx;
}
