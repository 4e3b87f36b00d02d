#include "qlmislib/colours.h"
#include "qlmislib/environment.h"
#include "qlmislib/fonts.h"
#include "winlib/modules/profile.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

#include <sys/stat.h>

namespace
{

struct Environment : testing::Test {
    TTestDesk desk;
    const string program = desk.Directory() + "/lab/program";
    const string defaultIni = desk.Directory() + "/lab/Default.ini";
    TProfile user{TEnvironment::customIniSection};

    void WriteDefaultIni(const string& entries)
    {
        const string text = string("[Customize QLM Simulations]\n") + entries;
        ASSERT_TRUE(ReplaceFile(defaultIni, text.data(), text.size()));
    }

    void SetUp() override { mkdir((desk.Directory() + "/lab").c_str(), 0700); }
};

} // namespace

TEST_F(Environment, KnowsWhereTheProgramLies)
{
    EXPECT_EQ(GetStartDir("C:\\Lab\\lab.exe"), "C:\\Lab\\");
    EXPECT_EQ(GetStartDir("lab.exe"), "");
    EXPECT_EQ(GetStartDir(nullptr), "");

    const TEnvironment environment(program.c_str());
    const TEnvironment second("/elsewhere/program");
    EXPECT_EQ(TEnvironment::GetStartPath(), desk.Directory() + "/lab/");
    EXPECT_EQ(TEnvironment::GetDefaultIniFullName(), defaultIni);
    EXPECT_EQ(TEnvironment::GetCommonHlpFullName(), desk.Directory() + "/lab/QLMSM.hlp");
    EXPECT_EQ(TEnvironment::GetCacheIniFullName(), desk.Directory() + "/lab/Cache.dat");
}

TEST_F(Environment, DisplaySettingsOutsideTheirRangeCountAsDefaults)
{
    struct {
        const char* entries;
        TColor background, foreground;
        int buttonStyle, barChartStyle;
        bool instanceNumbers;
    } const cases[] = {
        {"", TColor::White, TColor::Black, 0, 1, true},
        {"colorSet=1\nbuttonStyle=1\nbarChartStyle=0\nshowInstanceNumber=0", TColor::Black, TColor::White, 1,
         0, false},
        {"colorSet=5\nbuttonStyle=3\nbarChartStyle=7\nshowInstanceNumber=2", TColor::White, TColor::Black, 0,
         1, true},
        {"colorSet=-1\nbuttonStyle=-1\nbarChartStyle=-1", TColor::White, TColor::Black, 0, 1, true},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.entries);
        WriteDefaultIni(c.entries);
        const TEnvironment environment(program.c_str());
        EXPECT_EQ(GetCustomColor(ccBkg), c.background);
        EXPECT_EQ(GetCustomColor(ccFrg), c.foreground);
        EXPECT_EQ(GetCustomColor(static_cast<TCustomColor>(12)), TColour::host);
        EXPECT_EQ(TColour::red, TColor::LtRed);
        EXPECT_EQ(TButtonStyle::style, c.buttonStyle);
        EXPECT_EQ(TBarChartStyle::style, c.barChartStyle);
        EXPECT_EQ(TSMCustomValues::IsShowingInstanceNumber(), c.instanceNumbers);
    }
}

TEST_F(Environment, RunSettingsSurviveARestart)
{
    {
        const TEnvironment environment(program.c_str());
        EXPECT_EQ(TSMCustomValues::GetSpeed(), 20u);
        EXPECT_EQ(TSMCustomValues::GetPeriodOfUpdating(), 1000u);
        EXPECT_TRUE(TSMCustomValues::IsRunningAll());
        TSMCustomValues::SetSpeed(40);
        TSMCustomValues::RunAll(false);
        {
            const TEnvironment inner(program.c_str());
        }
        EXPECT_EQ(user.GetInt("speed", -1), -1); // only the last one writes
    }
    TSMCustomValues::SetSpeed(10);
    TSMCustomValues::RunAll(true);
    const TEnvironment environment(program.c_str());
    EXPECT_EQ(TSMCustomValues::GetSpeed(), 40u);
    EXPECT_FALSE(TSMCustomValues::IsRunningAll());
    EXPECT_TRUE(TSMCustomValues::IsRunningIcons());
}

TEST_F(Environment, SpeedStaysWithinItsRange)
{
    for (const auto& [stored, speed] : {std::pair(5, 10u), {200, 80u}, {-3, 80u}}) {
        user.WriteInt("speed", stored);
        {
            const TEnvironment environment(program.c_str());
        }
        EXPECT_EQ(user.GetInt("speed"), static_cast<int>(speed));
    }
}

TEST_F(Environment, FontsLiveWithIt)
{
    EXPECT_FALSE(TTextSubsystem::nbFont);
    for (const auto& [setting, cell] : {std::pair("buttonFont=0", 14), {"buttonFont=2", 12}}) {
        WriteDefaultIni(setting);
        const TEnvironment environment(program.c_str());
        EXPECT_EQ(TTextSubsystem::nbFont->CellHeight(), 16);
        EXPECT_EQ(TTextSubsystem::siFont->CellHeight(), 8);
        EXPECT_EQ(TTextSubsystem::btn2NativeFont->CellHeight(), cell);
        EXPECT_EQ(TTextSubsystem::btnSymbolFont->CellHeight(), cell);
    }
    EXPECT_FALSE(TTextSubsystem::btn2SymbolFont);
}
