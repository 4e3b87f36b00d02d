#include "gliv_mt/instruments/tool_manager.h"

#include "gliv/controls/button_sets.h"
#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "qlmislib/resources.h"
#include "winlib/window/desktop.h"

std::vector<TGeToolManager*> TGeToolManager::toolManagers;

TGeToolManager::TGeToolManager(TGeHostWindow* host)
    : TEmptyObj(host, ID_TOOL_MANAGER, TPoint()), host_(host),
      current_(LoadInt(INT_FIRST_TOOL, GetMtModule())), nextToolPropertyId_(ID_FIRST_TOOL_GRAYER)
{
    toolManagers.push_back(this);
}

TGeToolManager::~TGeToolManager()
{
    std::erase(toolManagers, this);
}

bool TGeToolManager::AddTool(TGeTool* tool)
{
    if (std::ranges::find(tools_, tool->GetId(), &TGeTool::GetId) != tools_.end())
        return false;
    tools_.push_back(tool);
    return true;
}

void TGeToolManager::CompleteToolsConstructing()
{
    AddTool(new TDummyTool(this));
    const TPoint belowButtons(0, MakeButtonWindow());
    smallWindow_ = MakeToolWindow(ID_SMALL_TOOL_WINDOW, ID_ENABLE_SMALL_TOOL_WINDOW,
                                  LoadPoint(POINT_SMALL_TOOL_WINDOW, GetMtModule()) + belowButtons,
                                  &TGeTool::UsesSmallToolWindow);
    largeWindow_ =
        MakeToolWindow(ID_TOOL_WINDOW, ID_ENABLE_TOOL_WINDOW,
                       LoadPoint(POINT_TOOL_WINDOW, GetMtModule()) + belowButtons, &TGeTool::UsesToolWindow);

    const TGeTool* const current = GetCurrentTool();
    for (TGeTool* tool : tools_) {
        tool->SetupTool(tool->UsesSmallToolWindow() ? smallWindow_ : largeWindow_, buttons_, tool == current);
        tool->SetSelectedSketch(selectedSketch_);
        tool->EnableTool(tool == current);
    }
    largeWindow_->EnableWork(current->UsesToolWindow());
    smallWindow_->EnableWork(current->UsesSmallToolWindow());
    largeWindow_->SetPartner(smallWindow_);
    smallWindow_->SetPartner(largeWindow_);
    buttonWindow_->EnableWork(tools_.size() > 1);
    buttons_->DisableAutoHeight();
}

int TGeToolManager::MakeButtonWindow()
{
    const int count = static_cast<int>(tools_.size());
    const int columns = std::min(LoadInt(INT_TOOL_COLUMNS, GetMtModule()), count);
    const int rows = (count + columns - 1) / columns;
    const TSize cell = LoadSize(SIZE_TOOL_BUTTON, GetMtModule()) + TSize(10, 8);
    const TSize size(cell.cx * columns, cell.cy * rows);

    buttonWindow_ =
        new TFloatingObj(host_, ID_BUTTON_WINDOW, {LoadPoint(POINT_BUTTON_WINDOW, GetMtModule()), size});
    new TGeAutoEnabler(buttonWindow_, ID_ENABLE_BUTTON_WINDOW, buttonWindow_, GetMtModule());
    buttons_ = new TToolBtnSet(buttonWindow_, ID_TOOL_BUTTONS, {TPoint(), size}, 0, current_, columns, false,
                               GetMtModule());
    Bind(this, ID_TOOL_BUTTONS, evSet, &TGeToolManager::RfToolBtnChange);
    constexpr int belowLastRow = 5;
    return rows > 1 ? size.cy - cell.cy + belowLastRow : 0;
}

TGeFloatingObj* TGeToolManager::MakeToolWindow(int id, int enablerId, const TPoint& corner, TUses uses)
{
    TRect room;
    for (const TGeTool* tool : tools_)
        if ((tool->*uses)())
            room |= TRect(TPoint(), tool->GetToolSize());
    auto* const window = new TGeFloatingObj(host_, id, room.OffsetBy(corner));
    new TGeAutoEnabler(window, enablerId, window, GetMtModule());
    return window;
}

TGeTool* TGeToolManager::GetCurrentTool() const
{
    return buttons_ ? tools_[current_] : nullptr;
}

void TGeToolManager::SetSelectedSketch(TGeSketchContext* sketch)
{
    selectedSketch_ = sketch;
    TGeTool* const current = GetCurrentTool();
    if (!current)
        return;
    if (current->GetSelectedSketch() != sketch)
        current->ReturnToDefaultState();
    for (TGeTool* tool : tools_)
        tool->SetSelectedSketch(sketch);
}

// A window that both instruments use stays as it is: a script may have hidden it.
void TGeToolManager::RfToolBtnChange(const TEvInfoBase* info)
{
    TGeTool* const before = GetCurrentTool();
    selectedSketch_ = before->GetSelectedSketch();
    before->EnableTool(false);
    current_ = EvValue<int>(info);
    TGeTool* const now = GetCurrentTool();
    for (const bool on : {false, true}) {
        if (before->UsesToolWindow() != on && now->UsesToolWindow() == on)
            largeWindow_->EnableWork(on);
        if (before->UsesSmallToolWindow() != on && now->UsesSmallToolWindow() == on)
            smallWindow_->EnableWork(on);
    }
    now->SetSelectedSketch(selectedSketch_);
    now->EnableTool(true);
    RaiseEvent(TGeHostWindow::evToolChanged);
}

void TGeToolManager::DoStep(TDC&)
{
    if ((GetAsyncKeyState(VK_ESCAPE) & 1) == 0)
        return;
    for (size_t i = 0; i < toolManagers.size(); ++i)
        if (toolManagers[i]->host_->IsWindow()) // a closed one has lost its sketches
            toolManagers[i]->ESCPressed();
}

void TGeToolManager::ESCPressed()
{
    if (TGeTool* const tool = GetCurrentTool())
        tool->ReturnToDefaultState();
    RaiseEvent(evEsc, TEvInfo(true));
}

TGeFloatingObj::TGeFloatingObj(TGeHostWindow* host, int id, const TRect& rect) : TFloatingObj(host, id, rect)
{
}

void TGeFloatingObj::EnableWork(bool on)
{
    if (partner_ && on != IsVisible()) {
        if (on)
            TakePlaceOf(*partner_);
        else if (!partner_->IsVisible())
            partner_->TakePlaceOf(*this);
    }
    TFloatingObj::EnableWork(on);
}

void TGeFloatingObj::TakePlaceOf(const TGeFloatingObj& other)
{
    Set(other.Get());
    SetCurrentPos(other.GetCurrentPos());
}

TGeAutoEnabler::TGeAutoEnabler(TObj* parent, int id, TObjWindowBase* target, TModule* module)
    : TEmptyObj(parent, TPoint()), TBoolPropertyBase(GetHost(), id, OrHostModule(module), false),
      target_(target ? target : &dynamic_cast<TObjWindowBase&>(*parent))
{
}
