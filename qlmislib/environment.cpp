#include "qlmislib/environment.h"

#include "qlmislib/colours.h"
#include "qlmislib/fonts.h"
#include "winlib/modules/profile.h"
#include "winlib/values/files.h"

#include <algorithm>

int TEnvironment::refs = 0;
string TEnvironment::startPath;
string TEnvironment::commonHlpFullName;
string TEnvironment::defaultIniFullName;
string TEnvironment::cacheIniFullName;
TTextSubsystem* TEnvironment::textSubsystem = nullptr;

uint TSMCustomValues::speed = 0;
uint TSMCustomValues::pseudoPassedTicks = 0;
uint TSMCustomValues::periodOfUpdating = 0;
bool TSMCustomValues::isRunningAll = false;
bool TSMCustomValues::isRunningIcons = false;
bool TSMCustomValues::isShowingInstanceNumber = false;

int TButtonStyle::style = 0;
bool TButtonStyle::enableCBBitmaps = false;
int TButtonStyle::buttonFont = 0;
int TBarChartStyle::style = 0;

string GetStartDir(const char* path)
{
    return path ? DirectoryOf(path) : string();
}

void TSMCustomValues::SetSpeed(uint framesPerSecond)
{
    speed = std::clamp(framesPerSecond, 10u, 80u);
}

// The number of one of the two styles that there are, else `otherwise`.
static int ReadStyle(const TProfile& profile, const char* entry, int otherwise)
{
    const int style = profile.GetInt(entry, otherwise);
    return style == 0 || style == 1 ? style : otherwise;
}

static void ReadSettings()
{
    using E = TEnvironment;
    using V = TSMCustomValues;

    const TProfile look(E::customIniSection, E::GetDefaultIniFullName());
    TColour::SetCustomColorsSet(static_cast<TColour::TCustomColorsSet>(ReadStyle(look, E::colorSetEntry, 0)));
    TButtonStyle::style = ReadStyle(look, E::buttonStyleEntry, 0);
    TButtonStyle::enableCBBitmaps = look.GetInt(E::enableCBBitmapsEntry, 1) != 0;
    TButtonStyle::buttonFont = look.GetInt(E::buttonFontEntry, 0);
    TBarChartStyle::style = ReadStyle(look, E::barChartStyleEntry, 1);
    V::ShowInstanceNumber(look.GetInt(E::showInstanceNumberEntry, 1) != 0);

    const TProfile user(E::customIniSection);
    V::SetSpeed(static_cast<uint>(user.GetInt(E::speedEntry, 20)));
    V::SetPseudoPassedTicks(static_cast<uint>(user.GetInt(E::pseudoPassedTicksEntry, 1)));
    V::SetPeriodOfUpdating(static_cast<uint>(user.GetInt(E::periodOfUpdatingEntry, 1000)));
    V::RunAll(user.GetInt(E::isRunningAllEntry, 1) != 0);
    V::RunIcons(user.GetInt(E::isRunningIconsEntry, 1) != 0);
}

static void WriteSettings()
{
    using E = TEnvironment;
    using V = TSMCustomValues;

    TProfile user(E::customIniSection);
    user.WriteInt(E::speedEntry, static_cast<int>(V::GetSpeed()));
    user.WriteInt(E::pseudoPassedTicksEntry, static_cast<int>(V::GetPseudoPassedTicks()));
    user.WriteInt(E::periodOfUpdatingEntry, static_cast<int>(V::GetPeriodOfUpdating()));
    user.WriteInt(E::isRunningAllEntry, V::IsRunningAll());
    user.WriteInt(E::isRunningIconsEntry, V::IsRunningIcons());
}

TEnvironment::TEnvironment(const char* modulePath)
{
    if (refs++ != 0)
        return;
    startPath = GetStartDir(modulePath);
    commonHlpFullName = startPath + commonHlp;
    cacheIniFullName = startPath + cacheIni;
    defaultIniFullName = startPath + defaultIni;
    ReadSettings();
    textSubsystem = new TTextSubsystem; // its fonts follow the settings
}

TEnvironment::~TEnvironment()
{
    if (--refs != 0)
        return;
    delete textSubsystem;
    textSubsystem = nullptr;
    WriteSettings();
}
