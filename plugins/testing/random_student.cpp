#include "plugins/testing/random_student.h"

#include "gliv/core/mouse_regions.h"
#include "qlmislib/popup_child.h"
#include "winlib/values/numbers.h"

#include <cmath>
#include <cstdlib>

// Where the controls of a collapsed panel would be, there may be the box that closes the simulation.
static bool IsOverTheSimulation(THostWindow& host, const TPoint& screen)
{
    for (TPopupSWChild* panel : host.GetPopups())
        if (panel->IsWindowVisible() && panel->GetWindowRect().Contains(screen))
            return true;
    return host.GetWindowRect().Contains(screen);
}

TRandomStudent::TRandomStudent(TSimulationDesk& simulation, unsigned seed)
    : simulation_(simulation), desk_(simulation.Desk()), random_(seed)
{
    SeedRand(seed);
}

int TRandomStudent::Inputs(int usual)
{
    const char* const asked = std::getenv("LAB_INPUTS");
    return asked ? std::atoi(asked) : usual;
}

void TRandomStudent::Work(int inputs)
{
    for (int i = 0; i < inputs; ++i) {
        try {
            GiveInput();
        } catch (const std::exception& failure) {
            throw xmsg(Format("After %d inputs: %s", i, failure.what()));
        }
    }
}

void TRandomStudent::GiveInput()
{
    const int choice = Below(100);
    if (choice < 20)
        simulation_.Step(1);
    else if (choice < 22)
        simulation_.Step(Below(80));
    else if (choice < 42)
        Click(1, 1);
    else if (choice < 44)
        Click(1, 2);
    else if (choice < 46)
        Click(2, 1);
    else if (choice < 56)
        Drag(PointInAWindow());
    else if (choice < 64)
        Drag(PointOnARegion());
    else if (choice < 69)
        desk_.MoveOnScreen(PointInAWindow());
    else if (choice < 77)
        PressKey();
    else if (choice < 88)
        SetNumber();
    else if (choice < 92)
        SetWholeNumber();
    else if (choice < 95)
        SetPoint();
    else if (choice < 99)
        SetSwitch();
    else
        ShowOrHide();
    desk_.Pump();
}

// Small controls get their turn as often as large pictures.
TPoint TRandomStudent::PointInAWindow()
{
    std::vector<TWindow*> windows{&simulation_.Host()};
    for (TObj* object : simulation_.AllObjects())
        if (auto* const window = dynamic_cast<TObjWindowBase*>(object))
            if (window->GetOwnWindow()->IsWindowVisible())
                windows.push_back(window->GetOwnWindow());
    TWindow& window = *windows[Below(std::ssize(windows))];
    const TRect inside = window.GetClientRect();
    const TPoint p =
        window.ClientToScreen({Below(std::max(inside.Width(), 1)), Below(std::max(inside.Height(), 1))});
    return IsOverTheSimulation(simulation_.Host(), p) ? p : simulation_.Host().ClientToScreen(TPoint());
}

TPoint TRandomStudent::PointOnARegion()
{
    std::vector<TPoint> middles;
    for (TObj* object : simulation_.AllObjects()) {
        const auto* const region = dynamic_cast<TMouseOperatingRgn*>(object);
        if (!region || !region->IsVisible())
            continue;
        const TRect rect = region->GetRoughRect();
        const TPoint middle =
            region->GetAbsRefPoint() + TPoint(rect.left / 2 + rect.right / 2, rect.top / 2 + rect.bottom / 2);
        TObjWindow& window = *region->GetObjWindow();
        if (window.IsWindowVisible() && window.GetClientRect().Contains(middle))
            middles.push_back(window.ClientToScreen(middle));
    }
    return middles.empty() ? PointInAWindow() : middles[Below(std::ssize(middles))];
}

TPoint TRandomStudent::PointNear(const TPoint& p)
{
    constexpr int reaches[] = {2, 30, 150, 900};
    const int reach = reaches[Below(std::size(reaches))];
    return p + TPoint{Below(2 * reach + 1) - reach, Below(2 * reach + 1) - reach};
}

// The clock goes on under the held button, and now and then a key or a script gets in between.
void TRandomStudent::Drag(const TPoint& from)
{
    TPoint at = from;
    desk_.PressOnScreen(at);
    for (int moves = 1 + Below(3); moves > 0; --moves) {
        at = PointNear(from);
        desk_.MoveOnScreen(at);
        const int between = Below(20);
        if (between < 8)
            simulation_.Step(1);
        else if (between == 8)
            PressKey();
        else if (between == 9)
            SetSwitch();
    }
    desk_.ReleaseOnScreen(at);
}

void TRandomStudent::Click(int button, int times)
{
    const TPoint at = PointInAWindow();
    for (int i = 0; i < times; ++i) {
        desk_.PressOnScreen(at, button);
        desk_.ReleaseOnScreen(at, button);
    }
}

void TRandomStudent::PressKey()
{
    constexpr int keys[] = {VK_TAB,  VK_RETURN, VK_SPACE, VK_LEFT, VK_RIGHT,  VK_UP,   VK_DOWN,
                            VK_HOME, VK_END,    VK_PRIOR, VK_NEXT, VK_ESCAPE, VK_BACK, VK_DELETE};
    constexpr const char* texts[] = {"0", "7", "-", "2,5", "1e308", "ж"};
    if (Below(5) == 0)
        desk_.Type(texts[Below(std::size(texts))]);
    else
        desk_.Key(keys[Below(std::size(keys))]);
}

template <class TProperty, class TChoose>
void TRandomStudent::SetOneOf(const TPropertyRegistrar<TProperty>& properties, TChoose choose)
{
    if (properties.GetPropertiesNum() == 0)
        return;
    TProperty& property = *properties[Below(properties.GetPropertiesNum())];
    if (property.GetPropertyName().starts_with('_') || !property.CanSet()) // "_size": every window has those
        return;
    const auto value = choose(property);
    if constexpr (requires { property.IsCorrect(value); })
        if (!property.IsCorrect(value))
            return;
    property.Set(value);
}

void TRandomStudent::SetNumber()
{
    SetOneOf(simulation_.Host().floatingProperties, [this](const TFloatingPropertyBase& number) {
        if (!std::isfinite(number.Get()))
            throw xmsg(number.GetPropertyName() + " is no number");
        const double low = std::max(number.Min(), -1e30);
        const double high = std::min(number.Max(), 1e30);
        const double values[] = {low, high, 0, 1e-9 * high, number.Get() + Share() - 0.5};
        return Below(2) ? std::lerp(low, high, Share()) : values[Below(std::size(values))];
    });
}

void TRandomStudent::SetWholeNumber()
{
    SetOneOf(simulation_.Host().integerProperties, [this](const TIntegerPropertyBase& number) {
        return static_cast<short>(Below(2) ? Below(10)
                                           : RoundInt(std::lerp(number.Min(), number.Max(), Share())));
    });
}

void TRandomStudent::SetPoint()
{
    SetOneOf(simulation_.Host().pointProperties, [this](const TPointPropertyBase& point) {
        return PointNear(Below(4) ? point.Get() : TPoint());
    });
}

void TRandomStudent::SetSwitch()
{
    SetOneOf(simulation_.Host().boolProperties, [this](const TBoolPropertyBase&) { return Below(3) > 0; });
}

void TRandomStudent::ShowOrHide()
{
    const auto& items = simulation_.Host().showHideItems;
    if (items.GetPropertiesNum() == 0)
        return;
    TShowHideBase& item = *items[Below(items.GetPropertiesNum())];
    item.ShowData(Below(4) > 0);
}
