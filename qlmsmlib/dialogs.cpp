#include "qlmsmlib/dialogs.h"

#include "qlmislib/environment.h"
#include "qlmislib/resources.h"
#include "qlmislib/simulation_window.h"
#include "qlmsmlib/commands.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/resources.h"
#include "qlmsmlib/simulation_frame.h"
#include "winlib/controls/edit.h"
#include "winlib/controls/list_box.h"
#include "winlib/modules/this_module.h"
#include "winlib/system/programs.h"

#include <utility>

namespace
{

constexpr int slowest = 10; // frames per second
constexpr int fastest = 75;

void SetControlText(const TDialog& dialog, int id, const string& text)
{
    if (TWindow* const control = dialog.ControlWithId(id))
        control->SetCaption(text);
}

void AddProperties(TListBox& list, const char* type, const TPropertyRegistrarImpl& properties)
{
    for (int i = 0; i < properties.GetPropertiesNum(); ++i)
        list.AddString(Format("\t%s\t%s", type, properties[i]->GetPropertyName().c_str()));
}

} // namespace

TModule* GetManagerModule()
{
    return ThisModule();
}

bool TCustomizeSimulationsDialog::isOpen = false;

TCustomizeSimulationsDialog::TCustomizeSimulationsDialog(TWindow* parent, TSimulationManager* manager)
    : TDialog(parent, DLG_CUSTOMIZE, GetManagerModule()), manager_(manager),
      speed_(new TScrollBar(this, IDC_SPEED)), speedText_(new TStatic(this, IDC_SPEEDTEXT)),
      runIconic_(new TCheckBox(this, IDC_RUNICONIC))
{
    isOpen = true;
}

void TCustomizeSimulationsDialog::SetupWindow()
{
    TDialog::SetupWindow();
    runIconic_->SetCheck(manager_->IsRunningIconic());
    speed_->SetRange(slowest, fastest);
    speed_->SetScrollPosition(1000 / manager_->GetInterval());
    speedFormat_ = speedText_->GetCaption();
    CmSpeedChanged();
}

bool TCustomizeSimulationsDialog::Find(TEventInfo& e)
{
    using W = TCustomizeSimulationsDialog;
    static constexpr TResponse<W> table[] = {On<W, &W::EvHScroll>(WM_HSCROLL),
                                             OnCommand<W, &W::CmSpeedChanged>(IDC_SPEED),
                                             OnCommand<W, &W::CmHelp>(IDC_HELPBUTTON)};
    return Lookup(e, this, table) || TDialog::Find(e);
}

void TCustomizeSimulationsDialog::CmSpeedChanged()
{
    speedText_->SetCaption(FormatValue(speedFormat_, speed_->GetScrollPosition()));
}

void TCustomizeSimulationsDialog::EvHScroll(uint, uint, HWND from)
{
    DefaultProcessing();
    if (from == speed_->GetHandle())
        CmSpeedChanged();
}

void TCustomizeSimulationsDialog::CmHelp()
{
    WinHelp(GetHandle(), TEnvironment::GetCommonHlpFullName(), HELP_CONTEXT, HELP_CUSTOMIZE);
}

void TCustomizeSimulationsDialog::Destroy(int result)
{
    if (IsWindow()) {
        WinHelp(GetHandle(), TEnvironment::GetCommonHlpFullName(), HELP_QUIT, 0);
        if (result == IDOK) {
            const int speed = speed_->GetScrollPosition();
            TSMCustomValues::SetSpeed(static_cast<uint>(speed));
            manager_->SetInterval(1000 / speed);
            manager_->RunIconic(runIconic_->GetCheck());
        }
    }
    TDialog::Destroy(result);
    isOpen = false;
}

TAboutSimulationDlg::TAboutSimulationDlg(TWindow* parent, TSimulationFrame* frame)
    : TDialog(parent, DLG_ABOUTSIMULATION, GetManagerModule()), frame_(frame)
{
}

void TAboutSimulationDlg::SetupWindow()
{
    TDialog::SetupWindow();
    TModule* const plugin = frame_->GetDLLModule();
    const int id = frame_->GetResId();
    SetControlText(*this, IDC_SIMTITLE, LoadStringA(id, plugin));
    SetControlText(*this, IDC_SIMFILE, frame_->GetDLLFileName());
    SetControlText(*this, IDC_SIMID, LoadSimId(id, plugin));
    if (const TSimulationWindow* const window = frame_->GetSimulationWindow()) {
        const TSize size = window->Size();
        SetControlText(*this, IDC_SIMSIZE, Format("%d x %d", size.cx, size.cy));
    }
    const string copyright = LoadCopyright(id, plugin);
    SetControlText(*this, IDC_SIMCOPYRIGHT, copyright.empty() ? "not available" : copyright);
}

void TAboutSimulationDlg::Paint(TDC& dc, bool erase, TRect& rect)
{
    TDialog::Paint(dc, erase, rect);
    if (const auto icon = frame_->GetDLLModule()->LoadIcon(frame_->GetResId()))
        dc.DrawIcon(TPoint(20, 50), *icon);
    dc.FrameRect(TRect(18, 48, 54, 84), TBrush(TColor::Black));
}

bool TAboutSimulationDlg::Find(TEventInfo& e)
{
    using W = TAboutSimulationDlg;
    static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmPropertyList>(IDC_PROPERTIES)};
    return Lookup(e, this, table) || TDialog::Find(e);
}

// The simulation goes on behind the dialog, and may have ended with an exception.
void TAboutSimulationDlg::CmPropertyList()
{
    if (TSimulationWindow* const window = frame_->GetSimulationWindow())
        TPropertyListDlg(this, window).Execute();
}

TAboutSimulationDlg::TPropertyListDlg::TPropertyListDlg(TWindow* parent, TSimulationWindow* window)
    : TDialog(parent, DLG_PROPERTIES, GetManagerModule()), window_(window)
{
}

void TAboutSimulationDlg::TPropertyListDlg::SetupWindow()
{
    auto* const list = new TListBox(this, IDC_PROPERTYLIST);
    TDialog::SetupWindow();
    list->SetTabStops({5, 60});
    AddProperties(*list, "show/hide", window_->showHideItems);
    AddProperties(*list, "floating", window_->floatingProperties);
    AddProperties(*list, "integer", window_->integerProperties);
    AddProperties(*list, "point", window_->pointProperties);
    AddProperties(*list, "boolean", window_->boolProperties);
    AddProperties(*list, "string", window_->stringProperties);
}

TAboutDialog::TAboutDialog(TWindow* parent, const TResId& id, TModule* module) : TDialog(parent, id, module)
{
}

void TAboutDialog::SetupWindow()
{
    TDialog::SetupWindow();
    const TModule* const module = GetModule();
    const string name = module->VersionText("ProductName");
    const string version = module->VersionText("ProductVersion");
    TWindow* const product = ControlWithId(22001);
    if (product && !name.empty() && !version.empty())
        product->SetCaption(name + " " + product->GetCaption() + " " + version);
    for (const auto& [id, text] : {std::pair(22002, "LegalCopyright"), std::pair(22003, "SpecialBuild")})
        if (const string value = module->VersionText(text); !value.empty())
            SetControlText(*this, id, value);
}
