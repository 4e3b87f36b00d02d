#pragma once

#include "gliv/core/host_window.h"
#include "qlmislib/popup_child.h"
#include "winlib/frames/floating_frame.h"

// The frame of a simulation's panel: a tiny caption that collapses the panel instead of minimising it. The
// user cannot close it.
class TFloatingFrameImpl : public TFloatingFrame
{
public:
    TFloatingFrameImpl(TWindow* parent, const TRect& clientRect);
    void SetupWindow() override;
    bool Find(TEventInfo& e) override;

    void InvertSize();
    void Minimize();
    void Restore();
    bool IsCollapsed() const { return collapsed_; }

protected:
    bool DoLButtonUp(const TPoint& client) override;
    bool DoSysCommand(uint command, const TPoint& p);
    void DoSysMenu();
    void PaintCaption(bool active) override;
    void PaintMinBox(TDC& dc, TRect& box, bool pressed) override;

    void EvClose() {}
    void EvNCLButtonDblClk(uint hit, TPoint& screen);
    void EvSysCommand(uint command, TPoint& p);

private:
    bool collapsed_ = false;
    int fullHeight_;
};

// An object window in a floating frame of its own, a panel of the simulation window.
class TFloatingObj : public TObjWindow, public TFloatingFrameImpl, public TPopupSWChild
{
public:
    TFloatingObj(THostWindow* host, int id, const TRect& rect);
    ~TFloatingObj() override;

    void SetupWindow() override;
    void CleanupWindow() override;
    int Width() const override { return clientWidth_; }
    int Height() const override { return clientHeight_; }
    bool HoldFocusHWnd(HWND losing, HWND gaining) override;
    bool KeepFocus(HWND window) override;
    bool Find(TEventInfo& e) override;
    LRESULT EvCommand(uint id, HWND control, uint notification) override;

    // The client area's top left corner relative to the simulation window's.
    void Set(const TPoint& p) override;
    TPoint Get() const override;
    bool CanShow() const override;

protected:
    void EvMouseMove(uint keys, TPoint& p);
    void EvLButtonUp(uint keys, TPoint& p);
    void EvNCMouseMove(uint hit, TPoint& screen);
    void EvSysCommand(uint command, TPoint& p);

private:
    int clientWidth_;
    int clientHeight_;
};
