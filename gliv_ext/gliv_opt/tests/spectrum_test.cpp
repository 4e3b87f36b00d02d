#include "gliv/controls/tests/painted_simulation.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"

TEST(Spectrum, ColorsLieBetweenTheMainOnes)
{
    const std::pair<int, TColor> cases[] = {{359, {0, 0, 0}},     {360, {0, 0, 0}},     {380, {128, 0, 128}},
                                            {400, {255, 0, 255}}, {436, {0, 0, 255}},   {500, {0, 255, 185}},
                                            {550, {51, 255, 0}},  {592, {255, 255, 0}}, {600, {255, 213, 0}},
                                            {650, {255, 0, 0}},   {700, {204, 0, 0}},   {760, {102, 0, 0}},
                                            {820, {0, 0, 0}},     {821, {0, 0, 0}}};
    for (const auto& [nm, color] : cases)
        EXPECT_EQ(TSpectrum::ColorFromWave(nm), color) << nm;
}

// In the band: the value box to x = 90, the spectrum above from 110 to 262; below it a step button to 106,
// the thumb's groove, and from 266 the other button.
struct WavelengthBand : TPaintedTest {
    TWavelengthBand* band = new TWavelengthBand(host, 120, {10, 10, 290, 90}, 90, 550);

    WavelengthBand()
    {
        Bind(this, 120, evDefault, &WavelengthBand::RfNote<int>);
        Open();
        ::SetFocus(band->GetHandle());
    }
};

TEST_F(WavelengthBand, StripsRunFromEndToEndOfTheVisibleRange)
{
    TBmp picture(TSize(101, 101));
    TDC& dc = picture.CaptureDC();
    const TBmp::TBmpDCPtr guard(&picture);
    for (const auto& [line, nm] : {std::pair{0, 380}, {1, 383}, {50, 570}, {99, 756}, {100, 760}}) {
        TSpectrum::DrawHorz(dc, {0, 0, 101, 5}, true);
        EXPECT_EQ(dc.GetPixel({line, 4}), TSpectrum::ColorFromWave(nm));
        TSpectrum::DrawVert(dc, {0, 0, 5, 101}, false);
        EXPECT_EQ(dc.GetPixel({4, 100 - line}), TSpectrum::ColorFromWave(nm));
    }
    TSpectrum::DrawHorz(dc, {7, 7, 8, 8}, true);
    EXPECT_EQ(dc.GetPixel({7, 7}), TSpectrum::ColorFromWave(380));
}

TEST_F(WavelengthBand, SlidersFollowEachOtherAndEveryGestureIsToldOnce)
{
    EXPECT_EQ(band->Height(), 32);
    desk.Click(*band, 275, 9);
    EXPECT_EQ(Take(), (TLines{"120 = 760 …", "760 chosen", "120 = 760", "760 set"}));
    desk.Click(*band, 95, 25);
    EXPECT_EQ(Take(), (TLines{"120 = 759 …", "759 chosen", "120 = 759", "759 set"}));
    desk.Key(VK_HOME);
    desk.Key(VK_RIGHT);
    EXPECT_EQ(Take().back(), "381 set");
    EXPECT_EQ(band->GetValue(), 381);
    EXPECT_EQ(band->GetValueString(550.7), "{S}l{N} = 550 нм");
}

TEST_F(WavelengthBand, AsAPropertyItClampsAndRaisesBothEvents)
{
    band->Set(300);
    EXPECT_EQ(Take(), TLines{"380 both"});
    EXPECT_EQ(band->GetValue(), 380);
    band->SetPosition(380, evSet);
    EXPECT_EQ(Take(), TLines{"380 set"});
    band->Gray(true);
    band->Set(500);
    EXPECT_EQ(band->Get(), 380);
}
