#include "winlib/values/files.h"

#include <filesystem>

#include <gtest/gtest.h>
#include <sys/stat.h>
#include <unistd.h>
#include <utime.h>

namespace fs = std::filesystem;

class Files : public testing::Test
{
protected:
    Files()
    {
        char name[] = "/tmp/files_test.XXXXXX";
        directory_ = string(mkdtemp(name)) + "/";
    }
    ~Files() override { fs::remove_all(directory_); }

    void Write(const string& name, const string& text)
    {
        ASSERT_TRUE(ReplaceFile(directory_ + name, text.data(), text.size()));
    }
    string Read(const string& name)
    {
        const auto bytes = ReadWholeFile(directory_ + name);
        return string(bytes.begin(), bytes.end());
    }

    string directory_;
};

TEST_F(Files, StoredNamesForgiveCaseAndBackslashes)
{
    fs::create_directory(directory_ + "data"); // the longer way round leads through the second one
    fs::create_directory(directory_ + "Data");
    fs::create_directory(directory_ + "Data/Звуки");
    Write("Data/Звуки/Close.wav", "sound");
    EXPECT_EQ(FindStoredFile(directory_ + "DATA\\звуки\\CLOSE.WAV"), directory_ + "Data/Звуки/Close.wav");
    EXPECT_EQ(Read("data\\..\\dAtA\\ЗВУКИ\\close.WAV"), "sound");

    for (const char* none : {"data", "Data/", "none.wav", "Data/Звуки/Close.wav/x", ""})
        EXPECT_EQ(FindStoredFile(directory_ + none), "") << none;
    EXPECT_EQ(FindStoredFile(""), "");
    bool found = true;
    ReadWholeFile(directory_ + "Data", &found);
    EXPECT_FALSE(found);
}

TEST_F(Files, ReplacingKeepsNameLinkAndRights)
{
    Write("Default.ini", "old");
    chmod((directory_ + "Default.ini").c_str(), 0600);
    fs::create_symlink("Default.ini", directory_ + "link.ini");
    Write("LINK.INI", "new");
    EXPECT_EQ(Read("Default.ini"), "new");
    EXPECT_TRUE(fs::is_symlink(directory_ + "link.ini"));
    EXPECT_EQ(fs::status(directory_ + "Default.ini").permissions(), fs::perms(0600));
    EXPECT_EQ(ListFiles(directory_, ".INI"), (std::vector<string>{"Default.ini", "link.ini"}));
    EXPECT_FALSE(ReplaceFile(directory_ + "none/x", "x", 1));
    ASSERT_EQ(mkfifo((directory_ + "pipe").c_str(), 0600), 0);
    EXPECT_FALSE(ReplaceFile(directory_ + "pipe", "x", 1));
}

TEST_F(Files, StampsAreLocalTimeInTwoSecondSteps)
{
    Write("a.sim", "");
    struct tm moment = {};
    moment.tm_year = 2009 - 1900;
    moment.tm_mon = 11;
    moment.tm_mday = 31;
    moment.tm_hour = 23;
    moment.tm_min = 58;
    moment.tm_sec = 57;
    moment.tm_isdst = -1;
    const time_t seconds = mktime(&moment);
    const utimbuf times = {seconds, seconds};
    utime((directory_ + "a.sim").c_str(), &times);
    uint16_t date = 0;
    uint16_t time = 0;
    ASSERT_TRUE(GetFileStamp(directory_ + "A.SIM", date, time));
    EXPECT_EQ(date, 31 + 32 * 12 + 512 * 29);
    EXPECT_EQ(time, 28 + 32 * 58 + 2048 * 23);
    EXPECT_FALSE(GetFileStamp(directory_, date, time));
}

TEST(FileNames, DirectoryIsWhatEndsInASlash)
{
    EXPECT_EQ(DirectoryOf("a/b\\c.sim"), "a/b\\");
    EXPECT_EQ(DirectoryOf("c.sim"), "");
    EXPECT_EQ(GetStartDirectory(), DirectoryOf(fs::read_symlink("/proc/self/exe")));
}
