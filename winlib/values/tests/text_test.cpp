#include "winlib/values/numbers.h"
#include "winlib/values/text.h"

#include <cmath>
#include <limits>

#include <gtest/gtest.h>

TEST(Text, CountsAndCutsCharacters)
{
    EXPECT_EQ(CharCount("сила F"), 6u);
    EXPECT_EQ(FirstChars("сила F", 3), "сил");
    EXPECT_EQ(FirstChars("сила", 9), "сила");
    // Bytes that are no UTF-8: a lone lead, an over-long slash, half a surrogate pair, a cut end.
    for (const char* broken : {"\xD1", "\xC0\xAF", "\xED\xA0\x80", "\xF0\x9F\x98"}) {
        size_t position = 0;
        EXPECT_EQ(NextChar(broken, position), char32_t{0xFFFD});
        EXPECT_EQ(position, 1u);
        EXPECT_EQ(CharCount(broken), strlen(broken));
    }
}

TEST(Text, CodePage1251GoesThereAndBack)
{
    string all;
    for (int byte = 0; byte < 256; ++byte)
        all += static_cast<char>(byte);
    EXPECT_EQ(ToCodePage1251(FromCodePage1251(all)), all);
    EXPECT_EQ(FromCodePage1251("\xD1\xE8\xEB\xE0 \xB8\xB9\xBB"), "Сила ё№»");
    EXPECT_EQ(ToCodePage1251("α€"), "?\x88");
}

TEST(Text, ComparesWithoutCase)
{
    EXPECT_TRUE(EqualNoCase("Скорость.INI", "сКОРОСТЬ.ini"));
    EXPECT_TRUE(EqualNoCase("Ёж", "ёЖ"));
    EXPECT_FALSE(EqualNoCase("сила", "силач"));
}

TEST(Text, FormatsTakeOnlyWhatTheyAreGiven)
{
    const double value = -2.5;
    const struct {
        const char* format;
        const char* printed;
    } doubles[] = {{"%5.2lf", "-2.50"},
                   {"{v=}%+.1f м/с", "{v=}-2.5 м/с"},
                   {"%.0e %%", "-3e+00 %"},
                   {"%-8.1Lf|", "-2.5    |"},
                   {"100%%", "100%"},
                   {"%d", "%d"},
                   {"%f %f", "%f %f"},
                   {"%s", "%s"},
                   {"%n", "%n"},
                   {"%*f", "%*f"},
                   {"%99999f", "%99999f"},
                   {"50 %", "50 %"},
                   {"", ""}};
    for (const auto& [format, printed] : doubles)
        EXPECT_EQ(FormatValue(format, value), printed) << format;

    EXPECT_EQ(FormatValue("n = %03ld", -7), "n = -07");
    EXPECT_EQ(FormatValue("%s: %d × %.1f", "груз", 3, 0.5f), "груз: 3 × 0.5");
    EXPECT_EQ(FormatValue("%.2f %.2f %.2f %g", 1.125, 2.675, 1.12499, 0.5), "1.13 2.68 1.12 0.5");
    EXPECT_EQ(FormatValue("%f %d", 1.0, 2.0), "%f %d");
    EXPECT_EQ(FormatValue("%5.2f|%+.0f|%g|%.2f", -0.004, -0.4, -0.0, -0.006), " 0.00|+0|0|-0.01");
    EXPECT_EQ(FormatValue("%f", 7), "%f");
    EXPECT_EQ(FormatValue("%6.3s|", string("сила")), "   сил|");
    EXPECT_EQ(FormatValue("%-5s|", string("сила")), "сила |");
    EXPECT_EQ(Format("%s%d", string(5000, 'x').c_str(), 1).size(), 5001u);
}

TEST(Numbers, RoundingStaysInRange)
{
    using TLimits = std::numeric_limits<int>;
    EXPECT_EQ(RoundInt(2.5), 3);
    EXPECT_EQ(RoundInt(-2.5), -2);
    EXPECT_EQ(TruncInt(-2.9), -2);
    EXPECT_EQ(RoundInt(1e300), TLimits::max());
    EXPECT_EQ(TruncInt(-1e300), TLimits::min());
    EXPECT_EQ(RoundInt(std::nan("")), 0);
}
