#include "winlib/system/launch.h"
#include "winlib/system/programs.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <chrono>
#include <csignal>
#include <filesystem>
#include <thread>

#include <gtest/gtest.h>
#include <unistd.h>

namespace fs = std::filesystem;

// Players and openers are scripts of the test's own, alone on the path.
class Programs : public testing::Test
{
protected:
    Programs()
    {
        char name[] = "/tmp/programs_test.XXXXXX";
        directory_ = string(mkdtemp(name)) + "/";
        oldPath_ = getenv("PATH");
        setenv("PATH", directory_.c_str(), 1);
        Write("tone 1;x.wav", "");
    }
    ~Programs() override
    {
        sndPlaySound(nullptr, SND_ASYNC);
        setenv("PATH", oldPath_.c_str(), 1);
        fs::remove_all(directory_);
    }

    void Write(const string& name, const string& text)
    {
        ASSERT_TRUE(ReplaceFile(directory_ + name, text.data(), text.size()));
    }
    void Install(const string& program, const string& script)
    {
        Write(program, "#!/bin/sh\n" + script + "\n");
        fs::permissions(directory_ + program, fs::perms(0755));
    }
    string Read(const string& name)
    {
        const auto bytes = ReadWholeFile(directory_ + name);
        return string(bytes.begin(), bytes.end());
    }
    // Waits for what another program writes.
    string Awaited(const string& name)
    {
        for (int i = 0; i < 1000 && !Read(name).ends_with('\n'); ++i)
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
        return Read(name);
    }

    string directory_;
    string oldPath_;
};

TEST_F(Programs, ASoundSilencesTheOneBefore)
{
    const string sound = directory_ + "tone 1;x.wav";
    EXPECT_FALSE(sndPlaySound(sound.c_str(), SND_ASYNC)); // no player
    Install("aplay", "echo \"$$ $2\" > " + directory_ + "playing\nexec /bin/sleep 60");
    EXPECT_TRUE(sndPlaySound((directory_ + "TONE 1;x.wav").c_str(), SND_ASYNC));
    const string playing = Awaited("playing");
    EXPECT_EQ(playing.substr(playing.find(' ') + 1), sound + "\n");
    const pid_t player = std::stoi(playing);
    EXPECT_EQ(WaitForExit(player, 0), -1);
    EXPECT_FALSE(sndPlaySound((directory_ + "missing.wav").c_str(), SND_ASYNC));
    EXPECT_NE(WaitForExit(player, 5000), -1);
}

TEST_F(Programs, FilesOpenWithWhatTheDesktopHas)
{
    const auto open = [&](const char* file) {
        return ShellExecute(nullptr, nullptr, file, nullptr, directory_.c_str(), 5);
    };
    EXPECT_EQ(open("tone 1;x.wav"), 31);
    EXPECT_EQ(open("missing.avi"), 2);
    EXPECT_EQ(open("none\\missing.avi"), 3);
    Install("xdg-open", "echo \"$1\" > " + directory_ + "opened");
    EXPECT_EQ(open("Tone 1;x.WAV"), 33);
    EXPECT_EQ(Awaited("opened"), directory_ + "tone 1;x.wav\n");
    Install("xdg-open", "exit 3");
    EXPECT_EQ(open("tone 1;x.wav"), 31);
}

TEST_F(Programs, CalculatorAndEditorAreWhatIsInstalled)
{
    EXPECT_LT(WinExec("calc.exe", 5), 32u);
    Install("xcalc", "echo calculator > " + directory_ + "run");
    EXPECT_GT(WinExec("CALC.EXE", 5), 31u);
    EXPECT_EQ(Awaited("run"), "calculator\n");
    EXPECT_LT(WinExec("rm -r /", 5), 32u);
}

TEST_F(Programs, NotedRequestsGoNoFurther)
{
    TTestDesk desk;
    EXPECT_TRUE(sndPlaySound((directory_ + "tone 1;x.wav").c_str(), SND_ASYNC));
    EXPECT_EQ(ShellExecute(nullptr, nullptr, "missing.avi", nullptr, directory_.c_str(), 5), 2);
    EXPECT_GT(WinExec("notepad.exe", 5), 31u);
    EXPECT_EQ(desk.Asked, (std::vector<string>{"sound " + directory_ + "tone 1;x.wav", "open missing.avi",
                                               "run notepad.exe"}));
}
