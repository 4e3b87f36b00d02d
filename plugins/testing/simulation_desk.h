#pragma once

#include "gliv/core/host_window.h"
#include "plugins/testing/settings.h"
#include "qlmislib/colours.h"
#include "qlmislib/devices.h"
#include "qlmislib/environment.h"
#include "winlib/testing.h"

#include <utility>

class TMDIFrameSM;
class TMDISimulationFrame;
class TScriptReaderBase;

// The plug-ins that stand with the program, by name: "boat".
std::vector<string> InstalledPlugins();
string PluginPath(const string& file); // of "boat.sim"
int SimulationsIn(const string& file);

// A control, handle or setting: by its name, or by the number of its object.
struct TWho {
    TWho(const char* settingName) : name(settingName) {}
    TWho(const string& settingName) : name(settingName) {}
    TWho(int objectId) : name(std::to_string(objectId)) {}
    string name;
};

// Opens a simulation as the program does, without a display, and works it as a student does. What goes wrong
// is thrown as xmsg: the test tells it and fails.
//
//     TSimulationDesk boat("boat.sim");
//     boat.Set("speed", 2);
//     boat.Press("run");
//     boat.Step(100);
//     EXPECT_EQ(boat.Get("distance"), "5");
//     EXPECT_EQ(boat.Pixel(ID_RIVER, {100, 40}), TColor::LtRed);
class TSimulationDesk : private TEventDeviceBase, private THintDeviceBase
{
public:
    // A plug-in without a path stands beside the test or with the program. A script, which the desk takes
    // over, runs in the steps.
    explicit TSimulationDesk(const string& plugin, int index = 0, TScriptReaderBase* script = nullptr,
                             TColour::TCustomColorsSet colors = TColour::darkOnWhite);
    ~TSimulationDesk(); // closes the simulation and unloads the plug-in

    // A button asks for a new mode, which comes at the end of the next step.
    void Step(int ticks = 1);
    // Answers the number of ticks: `most` if the condition never came true.
    int StepUntil(const std::function<bool()>& condition, int most);
    int StepUntilReport(int most); // takes the reports

    // With the mouse. Points are in client coordinates of the object's window.
    void Press(const TWho& control); // a button, a box, an item of a choice
    void Click(int windowId, const TPoint& at);
    void Drag(int windowId, const TPoint& from, const TPoint& to);
    void DragTo(const TWho& handle, const TPoint& to); // as the handle's own position counts

    // As a script does, and as text: "0.5", "yes", "(4, -2)".
    void Set(const TWho& setting, const string& value);
    void Set(const TWho& setting, double value) { Set(setting, Format("%.17g", value)); }
    void Set(const TWho& setting, const TPoint& value) { Set(setting, AsText(value)); }
    string Get(const TWho& setting);

    bool IsShown(const TWho& control);
    bool IsEnabled(const TWho& control);

    // What the student reads in a window, a box or a band, without markup and with single blanks: a line for
    // each text, as in "V_0 = 2.5 м/с^2". A value box that has missed a change throws.
    string Reads(const TWho& window);
    // The numbers in that text, "1.6*10^-19" as one. Indices and digits in names are none.
    std::vector<double> Numbers(const TWho& window);

    TColor Pixel(int windowId, const TPoint& at);
    int CountPixels(int windowId, TColor color);
    int CountPixels(int windowId, TColor color, const TRect& area);
    std::vector<TRect> GetScreenRects(); // of the simulation and its panels
    void SavePng(const string& path);    // of all of them

    // What happened since the last call, a line each. Reports to the program: "ax = 3", with " …" while it
    // still changes, and "completed NAME". Events inside the simulation: "701: 0x40 = 3", by sender and
    // event.
    std::vector<string> TakeReports() { return std::exchange(reports_, {}); }
    std::vector<string> TakeEvents() { return std::exchange(events_, {}); }
    int TakeCompletions(); // takes the reports and counts those of a completed process
    const string& Hint() const { return hint_; }

    TTestDesk& Desk() { return desk_; }
    THostWindow& Host();
    std::vector<TObj*> AllObjects();
    template <class T>
    T& Find(const TWho& who)
    {
        for (TObj* object : FindObjects(who))
            if (T* const found = dynamic_cast<T*>(object))
                return *found;
        throw xmsg("\"" + who.name + "\" is of another kind");
    }

private:
    std::vector<TObj*> FindObjects(const TWho& who); // decorations have the number of what they adorn
    TWindow& FindWindow(const TWho& who);
    void ListenToAll();

    void PrintHint(const string& text) override { hint_ = text; }
    void CompleteProcess(TSimulationWindow*, const string& text) override;
    void FPChanged(TSimulationWindow*, int id, double value, bool final) override;
    void IPChanged(TSimulationWindow*, int id, short value, bool final) override;
    void PPChanged(TSimulationWindow*, int id, const TPoint& value, bool final) override;
    void BPChanged(TSimulationWindow*, int id, bool value, bool final) override;
    void SPChanged(TSimulationWindow*, int id, const string& value, bool final) override;
    void Report(int id, const string& value, bool final);

    TTestDesk desk_;
    const TEnvironment environment_;
    std::unique_ptr<TMDIFrameSM> main_;
    TMDISimulationFrame* frame_; // the main window owns it
    std::vector<string> reports_;
    std::vector<string> events_;
    string hint_;
};
