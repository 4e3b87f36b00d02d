#include "plugins/testing/simulation_desk.h"

#include "gliv/core/mouse_regions.h"
#include "plugins/testing/reading.h"
#include "qlmislib/popup_child.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/simulation_frame.h"
#include "winlib/modules/module.h"
#include "winlib/values/files.h"
#include "winlib/window/desktop.h"

#include <set>

namespace
{

constexpr int millisecondsPerTick = 50;

// Tests stand in a directory beside the program's.
string ProgramDirectory()
{
    const string own = DirectoryOf(TModule::Program().GetFileName());
    return own.ends_with("/tests/") ? own + "../bin/" : own;
}

void CheckIndex(const string& file, int index)
{
    const int count = SimulationsIn(file);
    if (index < 0 || index >= count)
        throw xmsg(Format("There is no simulation %d in the plug-in, only 0 … %d", index, count - 1));
}

template <class F>
void ForAllObjects(TObj& object, F action)
{
    action(object);
    for (TRgn* region : object.GetChildRgns())
        ForAllObjects(*region, action);
    if (auto* const window = dynamic_cast<TObjWindowBase*>(&object))
        for (TObjWindowBase* child : window->GetChildObjWindows())
            ForAllObjects(*child, action);
}

template <class T>
string ValueText(const TEvInfoBase* info)
{
    const auto* const typed = dynamic_cast<const TEvInfo<T>*>(info);
    return typed ? " = " + AsText(*typed->value) : string();
}

// Writes down every event of the objects with one id.
class TListener : public TEvHandlerBase
{
public:
    TListener(THostWindow& host, int id, std::vector<string>& events)
        : TEvHandlerBase(&host, id, evDefault), events_(events)
    {
    }
    void Handle(const TEvInfoBase* info) override
    {
        const int event = info->event;
        const string kind = info->event == evDefault ? "all" : Format("0x%x", event);
        events_.push_back(Format("%d: ", sourceId) + kind + ValueText<double>(info) + ValueText<int>(info) +
                          ValueText<bool>(info) + ValueText<TPoint>(info));
    }

private:
    std::vector<string>& events_;
};

} // namespace

std::vector<string> InstalledPlugins()
{
    std::vector<string> names = ListFiles(ProgramDirectory(), ".sim");
    for (string& name : names)
        name.erase(name.rfind('.'));
    return names;
}

string PluginPath(const string& file)
{
    if (!DirectoryOf(file).empty())
        return file;
    const string beside = FindStoredFile(DirectoryOf(TModule::Program().GetFileName()) + file);
    return beside.empty() ? ProgramDirectory() + file : beside;
}

int SimulationsIn(const string& file)
{
    TModule plugin(PluginPath(file));
    return TSimulationClass::GetSimulationsNum(&plugin);
}

TSimulationDesk::TSimulationDesk(const string& plugin, int index, TScriptReaderBase* script,
                                 TColour::TCustomColorsSet colors)
    : environment_((ProgramDirectory() + "program").c_str())
{
    TColour::SetCustomColorsSet(colors);
    CheckIndex(plugin, index);
    auto* const manager = new TMDISimulationManager;
    main_ = std::make_unique<TMDIFrameSM>("", 0, manager);
    main_->Attr.W = 1280;
    main_->Attr.H = 900;
    main_->Create();
    ::SetActiveWindow(main_->GetHandle());
    manager->SetHintDevice(this);
    manager->SetEventDevice(this);
    frame_ = new TMDISimulationFrame(manager, PluginPath(plugin), index, script);
    ListenToAll();
    frame_->Create();
    desk_.Pump();
    reports_.clear();
    events_.clear();
}

// Closing, the simulation may still report.
TSimulationDesk::~TSimulationDesk()
{
    main_.reset();
}

// Objects learn of their handlers when they are set up: this comes before.
void TSimulationDesk::ListenToAll()
{
    std::set<int> ids;
    ForAllObjects(Host(), [&ids](const TObj& object) { ids.insert(object.GetId()); });
    for (const int id : ids)
        new TListener(Host(), id, events_);
}

THostWindow& TSimulationDesk::Host()
{
    if (auto* const host = dynamic_cast<THostWindow*>(frame_->GetSimulationWindow()))
        return *host;
    throw xmsg("The simulation has ended");
}

void TSimulationDesk::Step(int ticks)
{
    for (int i = 0; i < ticks; ++i) {
        ::Sleep(millisecondsPerTick); // moves the desk's clock
        frame_->DoStep(1);
        desk_.Pump();
    }
}

int TSimulationDesk::StepUntil(const std::function<bool()>& condition, int most)
{
    int ticks = 0;
    for (; ticks < most && !condition(); ++ticks)
        Step();
    return ticks;
}

int TSimulationDesk::StepUntilReport(int most)
{
    return StepUntil([this] { return !TakeReports().empty(); }, most);
}

void TSimulationDesk::Press(const TWho& control)
{
    TWindow& window = FindWindow(control);
    if (!IsShown(control))
        throw xmsg("\"" + control.name + "\" can't be pressed: it isn't shown now");
    if (!IsEnabled(control))
        throw xmsg("\"" + control.name + "\" can't be pressed: it is gray now");
    desk_.Click(window, window.Attr.W / 2, window.Attr.H / 2);
}

void TSimulationDesk::Click(int windowId, const TPoint& at)
{
    desk_.Click(FindWindow(windowId), at.x, at.y);
}

void TSimulationDesk::Drag(int windowId, const TPoint& from, const TPoint& to)
{
    desk_.Drag(FindWindow(windowId), from, to);
}

// Takes the handle at its middle. The pointer then moves as far as the handle has to.
void TSimulationDesk::DragTo(const TWho& handle, const TPoint& to)
{
    auto* const found = dynamic_cast<TMouseOperatingRgn*>(FindSetting(Host(), handle.name).property);
    if (!found)
        throw xmsg("\"" + handle.name + "\" can't be dragged");
    const TMouseOperatingRgn& region = *found;
    const TRect rect = region.GetRoughRect();
    const bool isBarePoint = dynamic_cast<const TPointAndClick*>(found) && rect.IsEmpty();
    const TPoint middle((rect.left + rect.right) / 2, (rect.top + rect.bottom) / 2);
    const TPoint from = region.GetAbsRefPoint() + (isBarePoint ? region.GetPosition() : middle);
    desk_.Drag(*region.GetObjWindow(), from, from + to - region.GetPosition());
}

void TSimulationDesk::Set(const TWho& setting, const string& value)
{
    FindSetting(Host(), setting.name).set(value);
    desk_.Pump();
}

string TSimulationDesk::Get(const TWho& setting)
{
    return FindSetting(Host(), setting.name).get();
}

bool TSimulationDesk::IsShown(const TWho& control)
{
    return ::IsWindowVisible(FindWindow(control).GetHandle());
}

bool TSimulationDesk::IsEnabled(const TWho& control)
{
    return ::IsWindowEnabled(FindWindow(control).GetHandle());
}

TColor TSimulationDesk::Pixel(int windowId, const TPoint& at)
{
    return desk_.Pixel(FindWindow(windowId), at.x, at.y);
}

int TSimulationDesk::CountPixels(int windowId, TColor color)
{
    const TWindow& window = FindWindow(windowId);
    return CountPixels(windowId, color, {0, 0, window.Attr.W, window.Attr.H});
}

int TSimulationDesk::CountPixels(int windowId, TColor color, const TRect& area)
{
    TWindow& window = FindWindow(windowId);
    int count = 0;
    for (int y = area.top; y < area.bottom; ++y)
        for (int x = area.left; x < area.right; ++x)
            count += desk_.Pixel(window, x, y) == color;
    return count;
}

int TSimulationDesk::TakeCompletions()
{
    return static_cast<int>(std::ranges::count(TakeReports(), "completed "));
}

string TSimulationDesk::Reads(const TWho& window)
{
    return ReadWindow(FindWindow(window));
}

std::vector<double> TSimulationDesk::Numbers(const TWho& window)
{
    return NumbersIn(Reads(window));
}

std::vector<TRect> TSimulationDesk::GetScreenRects()
{
    std::vector<TRect> rects{Host().GetWindowRect()};
    for (TPopupSWChild* panel : Host().GetPopups())
        if (panel->IsWindowVisible())
            rects.push_back(panel->GetWindowRect());
    return rects;
}

void TSimulationDesk::SavePng(const string& path)
{
    TRect all;
    for (const TRect& part : GetScreenRects())
        all |= part;
    if (!desk_.SavePng(Host(), all, path))
        throw xmsg("Can't write " + path);
}

std::vector<TObj*> TSimulationDesk::AllObjects()
{
    std::vector<TObj*> all;
    ForAllObjects(Host(), [&all](TObj& object) { all.push_back(&object); });
    return all;
}

std::vector<TObj*> TSimulationDesk::FindObjects(const TWho& who)
{
    std::vector<TObj*> found = AllObjects();
    std::erase_if(found, [&who](const TObj* object) { return std::to_string(object->GetId()) != who.name; });
    if (found.empty())
        found.push_back(dynamic_cast<TObj*>(FindSetting(Host(), who.name).property));
    return found;
}

TWindow& TSimulationDesk::FindWindow(const TWho& who)
{
    return *Find<TObjWindowBase>(who).GetOwnWindow();
}

void TSimulationDesk::CompleteProcess(TSimulationWindow*, const string& text)
{
    reports_.push_back("completed " + text);
}

void TSimulationDesk::FPChanged(TSimulationWindow*, int id, double value, bool final)
{
    Report(id, AsText(value), final);
}

void TSimulationDesk::IPChanged(TSimulationWindow*, int id, short value, bool final)
{
    Report(id, AsText(value), final);
}

void TSimulationDesk::PPChanged(TSimulationWindow*, int id, const TPoint& value, bool final)
{
    Report(id, AsText(value), final);
}

void TSimulationDesk::BPChanged(TSimulationWindow*, int id, bool value, bool final)
{
    Report(id, AsText(value), final);
}

void TSimulationDesk::SPChanged(TSimulationWindow*, int id, const string& value, bool final)
{
    Report(id, value, final);
}

void TSimulationDesk::Report(int id, const string& value, bool final)
{
    const string name = FindSetting(Host(), std::to_string(id)).Name();
    reports_.push_back((name == TShowHideBase::defaultName ? std::to_string(id) : name) + " = " + value +
                       (final ? "" : " …"));
}
