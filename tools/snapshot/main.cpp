#include "plugins/testing/simulation_desk.h"
#include "qlmsmlib/simscript/simscript_reader.h"
#include "tools/snapshot/sheet.h"
#include "winlib/values/files.h"

#include <cstdio>
#include <cstdlib>

// Shows what a student will see: opens a simulation without a display, works it and saves pictures.

namespace
{

constexpr const char* usage = R"(snapshot PLUGIN.sim [INDEX] [ACTION | PICTURE.png] …

Opens a simulation of the plug-in (the first one has the index 0) and does in turn:

    --ticks N           lets the clock tick N times
    --press WHAT        clicks on a button, a check box or an item of a choice
    --set WHAT=VALUE    changes a setting: 0.5, yes, "some text", or 30,-20 for a point
    --drag WHAT=X,Y     drags a handle there
    PICTURE.png         saves what is to be seen now

    --script FILE       a SimScript, which runs while the clock ticks
    --dark              light colours on black, the other look that users can choose

WHAT is the name of a setting or the number of an object. Without a picture all settings are listed.

    snapshot rotate.sim 0 --ticks 100 running.png --press 2955 vectors.png
    snapshot vectors.sim --set ax=3 --drag b_drag=-40,20 out.png

snapshot --sheet PICTURE.png [SUBJECT] [--dark]

Draws all installed simulations, or those of one folder of plugins/, into one picture.
)";

using TArguments = std::vector<string>;

string Next(const TArguments& arguments, size_t& at)
{
    if (at + 1 >= arguments.size())
        throw xmsg("Something is missing after " + arguments[at]);
    return arguments[++at];
}

std::pair<string, string> NameAndValue(const string& text)
{
    const size_t sign = text.find('=');
    if (sign == string::npos)
        throw xmsg("Instead of \"" + text + "\" write NAME=VALUE");
    return {text.substr(0, sign), text.substr(sign + 1)};
}

int Count(const string& text)
{
    char* end = nullptr;
    const long count = std::strtol(text.c_str(), &end, 10);
    if (text.empty() || *end || count < 0)
        throw xmsg("\"" + text + "\" is no number");
    return static_cast<int>(count);
}

// Takes the option out of the list: the script comes before the simulation is there.
TScriptReaderBase* TakeScript(TArguments& arguments)
{
    const auto option = std::find(arguments.begin(), arguments.end(), "--script");
    if (option == arguments.end())
        return nullptr;
    size_t at = option - arguments.begin();
    const string path = Next(arguments, at);
    bool found = false;
    const auto bytes = ReadWholeFile(path, &found);
    if (!found)
        throw xmsg("There is no script " + path);
    arguments.erase(option, option + 2);
    return new TSimScriptReader(string(bytes.begin(), bytes.end()));
}

void ListSettings(TSimulationDesk& desk)
{
    std::printf("%-8s%-20s%-14s%-12s%s\n", "number", "name", "kind", "value", "range");
    for (const TSetting& setting : SettingsOf(desk.Host()))
        std::printf("%-8d%-20s%-14s%-12s%s\n", setting.Id(), setting.Name().c_str(), setting.kind.c_str(),
                    setting.get().c_str(), setting.range.c_str());
}

void Work(TSimulationDesk& desk, const TArguments& actions)
{
    bool hasPicture = false;
    for (size_t at = 0; at < actions.size(); ++at) {
        const string& action = actions[at];
        if (action.ends_with(".png")) {
            desk.SavePng(action);
            hasPicture = true;
        } else if (action == "--ticks") {
            desk.Step(Count(Next(actions, at)));
        } else if (action == "--press") {
            desk.Press(Next(actions, at));
        } else if (action == "--set") {
            const auto [name, value] = NameAndValue(Next(actions, at));
            desk.Set(name, value);
        } else if (action == "--drag") {
            const auto [name, value] = NameAndValue(Next(actions, at));
            desk.DragTo(name, ReadPoint(value));
        } else {
            throw xmsg("\"" + action + "\" is neither an action nor a picture. " + usage);
        }
    }
    if (!hasPicture)
        ListSettings(desk);
}

// What the simulation showed in boxes goes to the terminal.
void TellBoxes(TTestDesk& desk)
{
    for (const string& text : desk.BoxTexts())
        std::fprintf(stderr, "%s\n", text.c_str());
}

void Run(TArguments arguments)
{
    const auto colors = std::erase(arguments, "--dark") > 0 ? TColour::lightOnBlack : TColour::darkOnWhite;
    if (arguments.empty())
        throw xmsg(usage);
    if (size_t at = 0; arguments[at] == "--sheet")
        return SaveSheet(Next(arguments, at), arguments.size() > 2 ? arguments[2] : "", colors);
    const string plugin = arguments.front();
    arguments.erase(arguments.begin());
    int index = 0;
    if (!arguments.empty() && std::isdigit(static_cast<unsigned char>(arguments.front()[0]))) {
        index = Count(arguments.front());
        arguments.erase(arguments.begin());
    }
    TSimulationDesk desk(plugin, index, TakeScript(arguments), colors);
    Work(desk, arguments);
    TellBoxes(desk.Desk());
}

} // namespace

int main(int count, char* words[])
{
    if (count < 2) {
        std::fputs(usage, stderr);
        return 2;
    }
    try {
        Run({words + 1, words + count});
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
}
