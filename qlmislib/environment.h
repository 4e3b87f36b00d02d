#pragma once

#include "winlib/values/text.h"
#include "winlib/values/types.h"

class TTextSubsystem;

// Where the program lives and how the user has set it up. The first object does all the work, the last one
// writes the run settings back; others only count.
class TEnvironment
{
public:
    explicit TEnvironment(const char* modulePath); // absolute
    ~TEnvironment();
    TEnvironment(const TEnvironment&) = delete;

    static string& GetStartPath() { return startPath; } // ends in a separator
    static const char* GetCommonHlpFullName() { return commonHlpFullName.c_str(); }
    static const char* GetDefaultIniFullName() { return defaultIniFullName.c_str(); }
    static const char* GetCacheIniFullName() { return cacheIniFullName.c_str(); }

    static int refs;
    static string startPath;
    static string commonHlpFullName;
    static string defaultIniFullName;
    static string cacheIniFullName;
    static TTextSubsystem* textSubsystem;

    static constexpr const char* fontLib = "qlmislib.dll";
    static constexpr const char* commonHlp = "QLMSM.hlp";
    static constexpr const char* defaultIni = "Default.ini";
    static constexpr const char* cacheIni = "Cache.dat";
    static constexpr const char* simExt = ".sim";

    static constexpr const char* customIniSection = "Customize QLM Simulations";
    static constexpr const char* colorSetEntry = "colorSet";
    static constexpr const char* buttonStyleEntry = "buttonStyle";
    static constexpr const char* enableCBBitmapsEntry = "enableCBBitmaps";
    static constexpr const char* buttonFontEntry = "buttonFont";
    static constexpr const char* barChartStyleEntry = "barChartStyle";
    static constexpr const char* speedEntry = "speed";
    static constexpr const char* pseudoPassedTicksEntry = "pseudoPassedTicks";
    static constexpr const char* periodOfUpdatingEntry = "periodOfUpdating";
    static constexpr const char* isRunningAllEntry = "isRunningAll";
    static constexpr const char* isRunningIconsEntry = "isRunningIcons";
    static constexpr const char* cacheModeEntry = "cacheMode";
    static constexpr const char* showInstanceNumberEntry = "showInstanceNumber";
};

// Up to and including the last separator; empty when there is none.
string GetStartDir(const char* path);

// How simulations run, set by the user.
class TSMCustomValues
{
public:
    static void SetSpeed(uint framesPerSecond); // kept within 10 to 80
    static uint GetSpeed() { return speed; }
    static void SetPseudoPassedTicks(uint ticks) { pseudoPassedTicks = ticks; }
    static uint GetPseudoPassedTicks() { return pseudoPassedTicks; }
    static void SetPeriodOfUpdating(uint milliseconds) { periodOfUpdating = milliseconds; }
    static uint GetPeriodOfUpdating() { return periodOfUpdating; }
    static void RunAll(bool on) { isRunningAll = on; }
    static bool IsRunningAll() { return isRunningAll; }
    static void RunIcons(bool on) { isRunningIcons = on; }
    static bool IsRunningIcons() { return isRunningIcons; }
    static void ShowInstanceNumber(bool on) { isShowingInstanceNumber = on; }
    static bool IsShowingInstanceNumber() { return isShowingInstanceNumber; }

    static uint speed, pseudoPassedTicks, periodOfUpdating;
    static bool isRunningAll, isRunningIcons, isShowingInstanceNumber;
};

struct TButtonStyle {
    static int style;
    static bool enableCBBitmaps;
    static int buttonFont;
};

struct TBarChartStyle {
    static int style;
};
