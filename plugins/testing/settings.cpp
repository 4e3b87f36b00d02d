#include "plugins/testing/settings.h"

#include "qlmislib/simulation_window.h"

#include <algorithm>
#include <climits>
#include <cstdlib>

string AsText(double value)
{
    return Format("%g", value);
}

string AsText(int value)
{
    return std::to_string(value);
}

string AsText(const TPoint& value)
{
    return Format("(%d, %d)", value.x, value.y);
}

string AsText(bool value)
{
    return value ? "yes" : "no";
}

TPoint ReadPoint(const string& text)
{
    TPoint point;
    const char* const format = text.starts_with('(') ? "(%d ,%d )" : "%d ,%d";
    if (std::sscanf(text.c_str(), format, &point.x, &point.y) != 2)
        throw xmsg("\"" + text + "\" is no point: write X,Y");
    return point;
}

namespace
{

void Read(const string& text, double& value)
{
    char* end = nullptr;
    value = std::strtod(text.c_str(), &end);
    if (text.empty() || *end)
        throw xmsg("\"" + text + "\" is no number");
}

void Read(const string& text, short& value)
{
    double number = 0;
    Read(text, number);
    if (number < SHRT_MIN || number > SHRT_MAX)
        throw xmsg(text + " is too great for this setting");
    value = static_cast<short>(number);
}

void Read(const string& text, TPoint& value)
{
    value = ReadPoint(text);
}

void Read(const string& text, bool& value)
{
    value = text == "yes" || text == "true" || text == "1";
    if (!value && text != "no" && text != "false" && text != "0")
        throw xmsg("\"" + text + "\" is neither yes nor no");
}

void Read(const string& text, string& value)
{
    value = text;
}

template <class TProperty>
string RangeOf(const TProperty& property)
{
    if constexpr (requires { property.Min(); })
        if (property.Max() - property.Min() < SHRT_MAX)
            return AsText(property.Min()) + " … " + AsText(property.Max());
    return {};
}

template <class TProperty, class TValue>
void SetTo(TProperty& property, const TValue& value)
{
    const string name = property.GetPropertyName();
    if (!property.CanSet())
        throw xmsg(name + " can't be set now");
    if constexpr (requires { property.IsCorrect(value); })
        if (!property.IsCorrect(value)) {
            const string range = RangeOf(property);
            throw xmsg(name + " can't be " + AsText(value) + (range.empty() ? "" : ", only " + range));
        }
    property.Set(value);
}

template <class TValue, class TProperty>
void Add(std::vector<TSetting>& settings, const char* kind, const TPropertyRegistrar<TProperty>& properties)
{
    for (int i = 0; i < properties.GetPropertiesNum(); ++i) {
        TProperty* const property = properties[i];
        settings.push_back({property, kind, RangeOf(*property), [=] { return AsText(property->Get()); },
                            [=](const string& text) {
                                TValue value{};
                                Read(text, value);
                                SetTo(*property, value);
                            }});
    }
}

void AddShowHideItems(std::vector<TSetting>& settings, const TPropertyRegistrar<TShowHideBase>& items)
{
    for (int i = 0; i < items.GetPropertiesNum(); ++i) {
        TShowHideBase* const item = items[i];
        settings.push_back({item, "shown", "", [=] { return AsText(item->AreDataShown()); },
                            [=](const string& text) {
                                bool shown = true;
                                Read(text, shown);
                                item->ShowData(shown);
                            }});
    }
}

} // namespace

std::vector<TSetting> SettingsOf(TSimulationWindow& simulation)
{
    std::vector<TSetting> settings;
    Add<double>(settings, "number", simulation.floatingProperties);
    Add<short>(settings, "whole number", simulation.integerProperties);
    Add<TPoint>(settings, "point", simulation.pointProperties);
    Add<bool>(settings, "yes or no", simulation.boolProperties);
    Add<string>(settings, "text", simulation.stringProperties);
    AddShowHideItems(settings, simulation.showHideItems);
    return settings;
}

TSetting FindSetting(TSimulationWindow& simulation, const string& name)
{
    string names;
    for (TSetting& setting : SettingsOf(simulation)) {
        if (setting.Name() == name || std::to_string(setting.Id()) == name)
            return std::move(setting);
        names += "\n    " + (setting.Name() == TShowHideBase::defaultName ? std::to_string(setting.Id())
                                                                          : setting.Name());
    }
    throw xmsg("There is no setting \"" + name + "\", but" + names);
}

void StartProcess(TSimulationWindow& simulation)
{
    for (int i = 0; i < simulation.boolProperties.GetPropertiesNum(); ++i) {
        TBoolPropertyBase& button = *simulation.boolProperties[i];
        const string& name = button.GetPropertyName();
        if ((name == "run" || name == "start") && button.CanSet())
            button.Set(true);
    }
}
