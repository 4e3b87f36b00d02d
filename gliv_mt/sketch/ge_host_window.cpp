#include "gliv_mt/sketch/ge_host_window.h"

#include "gliv_mt/figures/figure_style.h"
#include "gliv_mt/instruments/tool_library.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/host_properties.h"

TGeHostWindow::TGeHostWindow(int simResId, const TSize& size, uint toolFlags, bool keyboardTools,
                             TModule* module)
    : THostWindow(simResId, size, module), lastCompleted_(this, ID_LAST_COMPLETED, GetMtModule(), false),
      safeClosing_(this, ID_WINDOW_SAFE_CLOSING, GetMtModule(), false), toolManager_(new TGeToolManager(this))
{
    TGeGeomFigureStyle::FollowPalette();
    TToolLibrary::CreateTool(toolManager_, toolFlags, keyboardTools);
    new TGeMetronomePropertyObj(this, ID_METRONOME, 1000);
    new TGeTimerPropertyObj(this, ID_TIMER, 0);
    SetHintText(MtText(HINT_WINDOW));
}

void TGeHostWindow::DoStep(TDC&)
{
    if (loaded_)
        return;
    loaded_ = true;
    CompleteProcessExt("Loaded");
}

// Controls of the plug-in may have the same numbers as the commands.
LRESULT TGeHostWindow::EvCommand(uint id, HWND control, uint notification)
{
    if (!control && id == cmSaveOnClosing)
        DoSaveOnClosing();
    if (!control && id >= cmFirstButton && id <= cmLastButton)
        if (auto* const button = dynamic_cast<TGeInvokableBtnProp*>(boolProperties[id - cmFirstButton]))
            button->Invoke();
    return THostWindow::EvCommand(id, control, notification);
}

void TGeHostWindow::CompleteProcessExt(const string& text)
{
    if (text == TGeMetronomePropertyObj::beat)
        blinkPhase_ = !blinkPhase_;
    lastCompleted_.Set(text);
    CompleteProcess(text);
}

bool TGeHostWindow::SaveOnClosing()
{
    if (!safeClosing_.Get() || !IsAnySketchNeedsSaving())
        return false;
    PostMessage(WM_COMMAND, cmSaveOnClosing);
    return true;
}

void TGeHostWindow::DoSaveOnClosing()
{
    if (askingToSave_)
        return;
    askingToSave_ = true;
    do
        savePass_ = std::min(savePass_ + 1, 2);
    while (!CanClose());
    askingToSave_ = false;
    safeClosing_.Set(false);
}

bool TGeHostWindow::CanClose()
{
    canClose_ = true;
    if (askingToSave_)
        RaiseEvent(evCanCloseQuestion);
    return canClose_;
}

bool TGeHostWindow::IsAnySketchNeedsSaving()
{
    needsSaving_ = false;
    RaiseEvent(evNeedSavingQuestion);
    return needsSaving_;
}
