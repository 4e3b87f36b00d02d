#include "winlib/modules/profile.h"
#include "winlib/values/files.h"

#include <limits>

#include <gtest/gtest.h>

namespace
{

const string path = GetStartDirectory() + "profile_test.ini";

string Contents()
{
    const auto bytes = ReadWholeFile(path);
    return string(bytes.begin(), bytes.end());
}

void SetContents(const string& text)
{
    ASSERT_TRUE(ReplaceFile(path, text.data(), text.size()));
}

} // namespace

TEST(Profile, ReadsNumbersWithoutLetterCase)
{
    SetContents("speed = 1\n[Display]\r\n; speed=2\n Speed =\t-40 ; fast\nbig=99999999999\nword=no\nempty=\n"
                "speed=5\n[other]\nonly=7");
    const TProfile display("DISPLAY", path.c_str());
    EXPECT_EQ(display.GetInt("SPEED"), -40);
    EXPECT_EQ(display.GetInt("big"), std::numeric_limits<int>::max());
    for (const char* key : {"word", "empty", "only", "[other]"})
        EXPECT_EQ(display.GetInt(key, 3), 3) << key;
    EXPECT_EQ(TProfile("Other", path.c_str()).GetInt("only"), 7);
    EXPECT_EQ(TProfile("display", "/none/x.ini").GetInt("speed", 8), 8);
}

TEST(Profile, WritingKeepsAllOtherLines)
{
    SetContents("; made by hand\n[a]\nx=1\n\n[b]\nx=2");
    EXPECT_TRUE(TProfile("A", path.c_str()).WriteInt("X", -5));
    EXPECT_TRUE(TProfile("a", path.c_str()).WriteInt("y", 6));
    EXPECT_TRUE(TProfile("c", path.c_str()).WriteInt("z", 7));
    EXPECT_EQ(Contents(), "; made by hand\n[a]\nX=-5\ny=6\n\n[b]\nx=2\n[c]\nz=7\n");
    EXPECT_FALSE(TProfile("a", "/proc/none.ini").WriteInt("x", 1));
    std::remove(path.c_str());
}

TEST(Profile, TheUsersOwnLiesWhereTheEnvironmentSays)
{
    setenv("WINLIB_PROFILE", path.c_str(), 1);
    EXPECT_TRUE(TProfile("quarion.exe").WriteInt("w", 640));
    EXPECT_EQ(TProfile("quarion.exe", path.c_str()).GetInt("w"), 640);
    unsetenv("WINLIB_PROFILE");
    std::remove(path.c_str());
}
