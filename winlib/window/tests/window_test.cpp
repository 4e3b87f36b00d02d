#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

class TProbe : public TWindow
{
public:
    TProbe(TWindow* parent, const TRect& place, uint style = WS_CHILD | WS_VISIBLE)
    {
        Init(parent, nullptr, nullptr);
        Attr = {style, 0, place.left, place.top, place.Width(), place.Height()};
        SetBkgndColor(TColor::LtRed);
    }
};

} // namespace

TEST(Window, IsCreatedPaintedAndClicked)
{
    TTestDesk desk;
    TProbe window(nullptr, {100, 100, 300, 200}, WS_VISIBLE);
    ASSERT_TRUE(window.Create());
    desk.Pump();
    desk.Click(window, 10, 10);
    EXPECT_EQ(desk.Pixel(window, 10, 10), TColor::LtRed);
    EXPECT_EQ(desk.ScreenPixel({150, 150}), TColor::LtRed);
}
