#include "gliv/core/meta_text.h"

#include "qlmislib/colours.h"
#include "qlmislib/environment.h"
#include "qlmislib/fonts.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

#include <cstring>
#include <random>

namespace
{

// Writes down what the markup asks for, with characters that are all ten pixels wide.
string trace;

string FontName(const TDC& dc)
{
    using T = TTextSubsystem;
    const std::pair<const TFont*, const char*> names[] = {
        {T::nnFont, ""},     {T::snFont, "symbol "},     {T::niFont, "small "},        {T::siFont, "σmall "},
        {T::nbFont, "big "}, {T::sbFont, "big symbol "}, {T::btnNativeFont, "button "}};
    for (const auto& [font, name] : names)
        if (font->Data() == dc.CurrentFont().Data())
            return name;
    return "other ";
}

void TraceText(TDC& dc, const TPoint& at, const char* text, int count, TRect&)
{
    if (count == 0)
        return;
    EXPECT_EQ(dc.GetCurrentPosition(), at);
    const string run(text, count);
    const uint align = dc.GetTextAlign();
    EXPECT_TRUE(align & TA_UPDATECP);
    string place;
    int step = 10 * static_cast<int>(CharCount(run));
    if ((align & TA_CENTER) == TA_RIGHT) {
        place = " right";
        step = -step;
    } else if ((align & TA_CENTER) == TA_CENTER) {
        place = " centre";
        step = 0;
    }
    if ((align & TA_BASELINE) != TA_BASELINE)
        place += (align & TA_BASELINE) == TA_BOTTOM ? " bottom" : " top";
    trace += Format("%s%s@%d,%d%s|", FontName(dc).c_str(), run.c_str(), at.x, at.y, place.c_str());
    dc.MoveTo(at.OffsetBy(step, 0));
}

void TraceLine(TDC& dc, int x, int y, TRect&)
{
    const TPoint from = dc.GetCurrentPosition();
    trace += Format("%d,%d-%d,%d|", from.x, from.y, x, y);
    dc.MoveTo(x, y);
}

struct MetaText : testing::Test {
    MetaText()
    {
        dc.SelectObject(picture);
        dc.SetBkMode(TRANSPARENT);
    }

    string Trace(const char* text)
    {
        trace.clear();
        TRect box;
        TMetaTextEngine("").MetaTextOutBase(dc, TPoint(), text, TraceText, TraceLine, box);
        return trace;
    }
    TColor ColorAfter(const char* text)
    {
        TMetaTextEngine(text).Draw(dc, TPoint());
        return dc.GetTextColor();
    }
    TRect InkOf(const char* text, const TPoint& start)
    {
        dc.FillRect(whole, TBrush(TColor::White));
        TMetaTextEngine(text).Draw(dc, start);
        TRect ink;
        for (int y = 0; y < whole.bottom; ++y)
            for (int x = 0; x < whole.right; ++x)
                if (dc.GetPixel({x, y}) != TColor::White)
                    ink |= TRect(x, y, x + 1, y + 1);
        return ink;
    }

    TTestDesk desk;
    TEnvironment environment{(desk.Directory() + "/program").c_str()};
    const TRect whole{0, 0, 300, 80};
    TBitmap picture{whole.Size()};
    TMemoryDC dc;
};

const char* const samples[] = {
    "{S}t{N}{x10}={r33mAr}12.34{jr03A}с",
    "{S}j{N x10}={r38mAr}-7.50{jr01A}{^}o",
    "I = M*( a{^}2{~}+b{^}2{~} )/12",
    "E = 3.14{E}5{~} В/м",
    "{clred S}j{N},{^}o{~};{r05 cg}v,*10{^}-1{~}м/с",
    "m{-12}g{>} {&С}тарт{L}{sb}вторая {si}строка",
    "{Ac}one{n20 cyellow}two{Art}three{.u09!}",
};

} // namespace

TEST_F(MetaText, MarkupPlacesRunsAndLines)
{
    const struct {
        const char* text;
        const char* expected;
    } cases[] = {
        {"", ""},
        {"a}b", "a}b@0,0|"},
        {"{}a{{}b{ ?}", "a@0,0|{@10,0|b@20,0|"},
        {"a{S", "a@0,0|"},

        {"{S}t{N}{x10}={r33mAr}1.5{jr03A}с", "symbol t@0,0|=@10,0|1.5@53,0 right|с@56,0|"},
        {"{Act}a{Ad}b{Arb}c", "a@0,0 centre top|b@0,0 bottom|c@10,0 right|"},
        {"a{x05y07}b{r10l03n04u02}c", "a@0,0|b@5,7|c@22,9|"},
        {"{r5}a{x}b", "a@5,0|b@0,0|"},
        {"a{r03L}b{\n}c", "a@0,0|b@0,13|c@0,26|"},

        {"a{^}2{~}+b", "a@0,0|small 2@10,-5|+b@20,0|"},
        {"r{_}1{^}2{~}x", "r@0,0|small 1@10,4|small 2@20,-5|x@30,0|"},
        {"3{E}5{~} В", "3@0,0|*10@10,0|small 5@40,-5| В@50,0|"},
        {"{S}j{N_}0{~} ={^}o", "symbol j@0,0|small 0@10,4| =@20,0|small o@40,-5|"},
        {"{_S}a{N}b{~}c", "σmall a@0,4|small b@10,4|c@20,0|"},
        {"{S_}a{~}b{sb}c{sx}d{Nsb}e{si}f", "small a@0,4|b@10,0|big symbol c@20,0|symbol d@30,0|big e@40,0|"
                                           "small f@50,0|"},

        {"{-12}F{>}=", "F@0,0|0,-12-10,-12|10,-12-7,-15|10,-12-7,-9|=@10,0|"},
        {"m{-12}g{|}", "m@0,0|g@10,0|10,-12-20,-12|"},
        {"{.r10!n05!}a", "0,0-10,0|10,0-10,5|a@10,5|"},

        {"{mr10mr10}a{j}b{j}c{j}d", "a@20,0|b@10,0|c@0,0|d@0,0|"},
        {"{m}a{m0}b{j}c", "a@0,0|b@10,0|c@10,0|"},
        {"{r20n05m3r10n05}a{j3x}b{j3y}c{j3}d", "a@30,10|b@20,10|c@30,5|d@20,5|"},
        {"{mr01mr01mr01mr01mr01mr01mr01mr01mr01mr01m}a{j}b{j}c", "a@10,0|b@9,0|c@8,0|"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(Trace(c.text), c.expected) << c.text;
}

TEST_F(MetaText, AccessLettersAreUnderlinedWhole)
{
    const int width = TTextSubsystem::nnFont->TextWidth("т");
    EXPECT_EQ(Trace("С{&т}оп"), Format("С@0,0|9,1-%d,1|т@10,0|оп@20,0|", 10 + width));
    EXPECT_EQ(Trace("a{&"), "a@0,0|");
}

TEST_F(MetaText, ColoursGoByDigitNameAndPalette)
{
    const TColor plain = TColour::frg;
    const struct {
        const char* text;
        TColor color;
    } cases[] = {
        {"x", plain},
        {"{1}x", TColor(0, 0, 128)},
        {"{b}x", TColor(0, 255, 255)},
        {"{f}x", TColor::White},
        {"{B}x", plain},
        {"{clred}x", TColor::LtRed},
        {"{cred}x", TColor(128, 0, 0)},
        {"{cr}x", TColour::red},
        {"{cb}x", TColour::bkGray},
        {"{cs}x", TColour::blue},
        {"{c4}x", TColor(128, 0, 0)},
        {"{c}x", plain},
    };
    for (const auto& c : cases)
        EXPECT_EQ(ColorAfter(c.text), c.color) << c.text;
}

TEST_F(MetaText, SettingsHoldForOneDrawing)
{
    TMetaTextEngine text("{4}x{-03>}");
    text.SetMetaTextUniformColor(TColor::LtBlue);
    text.SetMetaTextFontsSet(TMetaTextEngine::fsButton);
    text.GetBox(dc, TPoint());
    text.Draw(dc, {20, 20});
    EXPECT_EQ(dc.GetTextColor(), TColor::LtBlue);
    EXPECT_EQ(FontName(dc), "button ");
    text.Draw(dc, TPoint());
    EXPECT_EQ(dc.GetTextColor(), TColor(128, 0, 0));
    EXPECT_EQ(FontName(dc), "");

    TMetaTextEngine plain("x");
    plain.SetMetaTextDefaultColor(TColor::LtGreen);
    plain.Draw(dc, TPoint(), TA_CENTER);
    EXPECT_EQ(dc.GetTextColor(), TColor::LtGreen);
    plain.Draw(dc, TPoint());
    EXPECT_EQ(dc.GetTextColor(), TColour::frg);
}

TEST_F(MetaText, MeasuredBoxesHoldWhatIsDrawn)
{
    for (const char* sample : samples) {
        const TPoint start(100, 40);
        const TRect box = TMetaTextEngine(sample).GetBox(dc, start);
        const TPoint end = dc.GetCurrentPosition();
        const TRect ink = InkOf(sample, start);
        EXPECT_EQ(dc.GetCurrentPosition(), end) << sample;
        EXPECT_EQ(ink & box.InflatedBy(1, 1), ink) << sample; // ink may leave its cell by a pixel
        EXPECT_GE(ink.Width(), box.Width() - 3) << sample;
    }
    EXPECT_EQ(TMetaTextEngine("").GetBox(dc, {5, 5}), TRect());
    const int width = TTextSubsystem::nnFont->TextWidth("ab");
    EXPECT_EQ(TMetaTextEngine("ab").GetBox(dc, {5, 50}), TRect(5, 40, 5 + width, 52));
}

TEST_F(MetaText, AlignedBoxesTouchTheirPoint)
{
    const TPoint p(50, 40);
    for (const char* sample : samples) {
        const TMetaTextEngine text(sample);
        EXPECT_EQ(text.GetBox(dc, p, 0).TopLeft(), p) << sample;
        EXPECT_EQ(text.GetBox(dc, p, 2 | 8).BottomRight(), p) << sample;
        EXPECT_EQ(text.GetBox(dc, p, 4 | 16), text.GetBox(dc, p)) << sample;
        const TRect centred = text.GetBox(dc, p, 30);
        EXPECT_NEAR(centred.left + centred.right, 2 * p.x, 2) << sample;
        EXPECT_NEAR(centred.top + centred.bottom, 2 * p.y, 2) << sample;
    }
}

// The text stands in memory of exactly its size, so that the sanitizers see every step beyond it.
TEST_F(MetaText, DamagedMarkupEndsWithTheText)
{
    const auto run = [&](const string& text) {
        const auto exact = std::make_unique<char[]>(text.size() + 1);
        std::memcpy(exact.get(), text.c_str(), text.size() + 1);
        Trace(exact.get());
        TMetaTextEngine(text).Draw(dc, {10, 10}, TA_CENTER);
    };
    for (const string sample : samples)
        for (std::size_t length = 0; length <= sample.size(); ++length)
            run(sample.substr(0, length));

    constexpr std::string_view pieces = "{{{}}}LNSs^_~Exyrlnumj.!-|>&Actd0123456789abcdefgred \n\xD0\x96\xFF";
    std::mt19937 random(1);
    for (int i = 0; i < 3000; ++i) {
        string text;
        for (std::size_t length = random() % 20; length > 0; --length)
            text += pieces[random() % pieces.size()];
        run(text);
    }
}
