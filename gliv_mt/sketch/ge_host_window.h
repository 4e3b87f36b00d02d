#pragma once

#include "gliv/core/host_window.h"

class TGeToolManager;

// The window of a construction. A plug-in derives its host from it, makes its sketches, and then calls
// CompleteToolsConstructing of the tool manager.
class TGeHostWindow : public THostWindow
{
public:
    // The flags and `keyboardTools` are those of TToolLibrary::CreateTool.
    TGeHostWindow(int simResId, const TSize& size, uint toolFlags, bool keyboardTools, TModule* module);

    static constexpr TEvent evToolChanged{0x2000000}; // from the tool manager
    static constexpr TEvent evNewFigure{0x4000000};   // from a sketch, with a TGeFigureInfo
    static constexpr TEvent evMouseUp{0x1000000};
    // The window asks; the controllers of sketches answer with a bool.
    static constexpr TEvent evNeedSavingQuestion{0x400000};
    static constexpr TEvent evNeedSavingAnswer{0x800000};
    static constexpr TEvent evCanCloseQuestion{0x40000000};
    static constexpr TEvent evCanCloseAnswer{INT_MIN};

    // Posted commands: what opens boxes waits until the script's step is over.
    static constexpr uint cmSaveOnClosing = 199;
    static constexpr uint cmFirstButton = 200; // plus the index of a TGeInvokableBtnProp
    static constexpr uint cmLastButton = 600;

    TGeToolManager* GetToolManager() const { return toolManager_; }
    int GetSketchCount() const { return sketchCount_; }
    void CountSketch() { ++sketchCount_; }
    bool GetBlinkPhase() const { return blinkPhase_; }

    void DoStep(TDC& dc) override;
    using THostWindow::DoStep;
    LRESULT EvCommand(uint id, HWND control, uint notification) override;
    void CompleteProcessExt(const string& text); // "cp_info" repeats it
    void SendMouseUpEvent() { RaiseEvent(evMouseUp); }

    // With "_safe_closing" set, the first request to close only starts the questions about changed sketches.
    bool SaveOnClosing() override;
    void DoSaveOnClosing();
    int GetSavePass() const { return savePass_; } // 0 before the questions, 2 once they are repeated
    bool CanClose() override;                     // asks only during them
    virtual bool IsAnySketchNeedsSaving();
    void RfCanCloseAnswer(const TEvInfoBase* info) { canClose_ &= EvValue<bool>(info); }
    void RfIsAnySketchNeedSavingAnswer(const TEvInfoBase* info) { needsSaving_ |= EvValue<bool>(info); }

private:
    bool loaded_ = false;
    bool blinkPhase_ = false;
    int sketchCount_ = 0;
    TStringProperty lastCompleted_;
    TBoolProperty safeClosing_;
    int savePass_ = 0;
    bool askingToSave_ = false;
    bool canClose_ = true;
    bool needsSaving_ = false;
    TGeToolManager* toolManager_;
};
