#pragma once

#include "qlmislib/properties.h"

#include <functional>

// A setting of a simulation, whatever its kind, with its value as text: "0.5", "yes", "(4, -2)".
struct TSetting {
    TShowHideBase* property;
    string kind;
    string range; // empty when any value will do
    std::function<string()> get;
    std::function<void(const string&)> set; // xmsg tells why a value isn't taken

    const string& Name() const { return property->GetPropertyName(); }
    int Id() const { return property->GetPropertyId(); }
};

// In the order of their kinds; the show/hide items come last and are set to "yes" or "no".
std::vector<TSetting> SettingsOf(TSimulationWindow& simulation);

// `name` may be the number of the object instead. Throws xmsg with all names when there is no such setting.
TSetting FindSetting(TSimulationWindow& simulation, const string& name);

// Presses the button that starts the process, if there is one and it isn't gray.
void StartProcess(TSimulationWindow& simulation);

TPoint ReadPoint(const string& text); // "(4, -2)" or "4,-2"
string AsText(double value);
string AsText(int value);
string AsText(bool value);
string AsText(const TPoint& value);
inline string AsText(const string& value)
{
    return value;
}
