#include "winlib/draw/surface.h"
#include "winlib/draw/target.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

class TCanvas : public virtual TWindow
{
public:
    explicit TCanvas(const TRect& place, uint style = WS_VISIBLE | WS_BORDER)
    {
        TWindow::Init(nullptr, "canvas", nullptr);
        Attr.Style = style;
        Attr.X = place.left;
        Attr.Y = place.top;
        Attr.W = place.Width();
        Attr.H = place.Height();
        SetBkgndColor(TColor::LtGreen);
    }

    bool Find(TEventInfo& e) override
    {
        static constexpr TResponse<TCanvas> table[] = {On<TCanvas, &TCanvas::EvPaint>(WM_PAINT)};
        return Lookup(e, this, table) || TWindow::Find(e);
    }

    TRect painted;

private:
    void EvPaint()
    {
        TPaintDC dc(*this);
        painted = dc.Damaged;
        dc.FillRect({-100, -100, 1000, 6}, TBrush(TColor::LtBlue));
    }
};

const TBrush red(TColor::LtRed);

} // namespace

TEST(WindowContexts, CoverTheClientAreaOrTheWholeWindow)
{
    TTestDesk desk;
    TCanvas window({10, 10, 60, 50});
    window.Create();
    desk.Pump();
    EXPECT_EQ(window.painted, TRect(0, 0, 48, 38));
    EXPECT_EQ(desk.Pixel(window, 0, 0), TColor::LtBlue);
    EXPECT_EQ(desk.Pixel(window, 0, 6), TColor::LtGreen);

    const TColor border = TWindowDC(window).GetPixel({0, 0});
    TClientDC(window).FillRect({-5, -5, 500, 500}, red);
    EXPECT_EQ(desk.Pixel(window, 47, 37), TColor::LtRed);
    EXPECT_EQ(TWindowDC(window).GetPixel({0, 0}), border);
    EXPECT_EQ(TWindowDC(window).GetPixel({1, 1}), TColor::LtRed);

    // Only what was asked for is painted.
    window.InvalidateRect({0, 0, 3, 9});
    window.UpdateWindow();
    EXPECT_EQ(window.painted, TRect(0, 0, 3, 9));
    EXPECT_EQ(desk.Pixel(window, 2, 5), TColor::LtBlue);
    EXPECT_EQ(desk.Pixel(window, 2, 8), TColor::LtGreen);
    EXPECT_EQ(desk.Pixel(window, 3, 5), TColor::LtRed);
}

TEST(WindowContexts, FollowTheirWindowAndOutliveIt)
{
    TTestDesk desk;
    TCanvas window({10, 10, 60, 50});
    window.Create();
    desk.Pump();
    TClientDC dc(window);
    window.MoveWindow({0, 0, 202, 102});
    desk.Pump();
    dc.FillRect({0, 0, 500, 500}, red);
    EXPECT_EQ(desk.Pixel(window, 199, 99), TColor::LtRed);
    EXPECT_EQ(dc.GetClipBox(), TRect(0, 0, 200, 100));

    window.Destroy();
    dc.FillRect({0, 0, 500, 500}, red);
    TClientDC late(window);
    late.FillRect({0, 0, 500, 500}, red);
    EXPECT_EQ(late.GetPixel({0, 0}), TColor(0xFFFFFFFF));
    EXPECT_GT(late.GetTextExtent("x").cx, 0);
}
