#pragma once

#include "winlib/frames/frame_window.h"

class TSimulationWindow;

// The base of the frames that host one simulation window.
class TSimulationFrameBase : public virtual TFrameWindow
{
public:
    TSimulationFrameBase();
    ~TSimulationFrameBase() override;

    virtual void Activate(bool on);
    virtual bool IsActive() const;
    virtual bool IsOrdinaryFrame() const { return true; }
    virtual void RestoreFocus();
    bool CanClose() override; // asks the simulation, which may have something to save
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool Find(TEventInfo& e) override;

    TSimulationWindow* GetSimulationWindow() const { return simulationWindow_; }

    void EvMove(TPoint& p);
    void EvSysCommand(uint command, TPoint& p);
    bool EvNCActivate(bool active);
    void EvSetFocus(HWND lost);
    void DoSetFocus(HWND lost);
    void EvMouseMove(uint keys, TPoint& p);

protected:
    TSimulationWindow* simulationWindow_ = nullptr; // set by the derived frame that makes it
};
