#pragma once

#include "gliv/core/object_window.h"
#include "qlmislib/simulation_window.h"

// The root of every simulation. A plug-in derives from it; the constructor builds all windows, objects and
// handlers.
//
// SetMode in the constructor sets the mode at once; later the change waits for the end of the next step.
class THostWindow : public TSimulationWindow, public TObjWindow
{
public:
    THostWindow(int simResId, const TSize& size, TModule* module);
    ~THostWindow() override;

    void DoStep(int ticks) override;
    void DoStep(TDC& dc) override { TObjWindow::DoStep(dc); }
    TSize Size() const override { return hostSize_; }
    int GetPossibilities() const override { return 4; }
    int GetParentIdOf(int id) override;
    void ChangeAppearance() override {}
    bool Create() override;
    void SetupWindow() override;
    void CleanupWindow() override;
    bool KeepFocus(HWND window) override;
    bool Find(TEventInfo& e) override;

    using TSimulationWindow::CompleteProcess;
    using TSimulationWindow::PrintHint;
    void CompleteProcess(int nameId);

    TMode GetMode() const { return mode_; }
    TMode GetRequestedMode() const { return requestedMode_; }
    TMode GetPreviousMode() const { return previousMode_; }
    void SetMode(TMode mode);
    int GetTickCount() const { return tickCount_; } // of the running step

    void RegisterEvHandler(TEvHandlerBase* handler);

    TColor GetControlColor() const { return controlColor_; } // behind edit and list boxes
    const TBrush& GetControlBrush() const { return controlBrush_; }

    static const TSize maxSize;

protected:
    void PerformSetMode(); // now, not at the end of the next step

private:
    friend class TObj; // the flags of the hint walk, handlers and setup numbers
    friend class TObjWindow;
    friend class TRgn;
    friend class THintRgn;
    void RenewHint(); // objects move under a resting mouse

    std::vector<std::unique_ptr<TEvHandlerBase>> allEvHandlers_;
    bool closing_ = false; // objects are being deleted: events would reach some that are gone
    bool stepping_ = false;
    bool hintWanted_ = false;
    bool extendedHintPending_ = false;
    int tickCount_ = 1;
    int setupCounter_ = 0;
    TMode mode_ = modeAll;
    TMode requestedMode_ = modeAll;
    TMode previousMode_ = modeNothing;
    TColor controlColor_;
    TBrush controlBrush_;
    TSize hostSize_;
};
