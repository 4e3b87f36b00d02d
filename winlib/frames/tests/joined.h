#pragma once

#include "winlib/frames/bars.h"
#include "winlib/frames/command_enabler.h"
#include "winlib/frames/floating_frame.h"
#include "winlib/frames/frame_painter.h"
#include "winlib/frames/frame_tracking.h"
#include "winlib/frames/mdi.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

#include <functional>

// Classes joined as the laboratory joins them: one object is several kinds of window. That names clash or a
// virtual function has no final overrider shows only here.

// What a plug-in hands out: a window that a frame takes as its client, with a control in it.
class TTestSimulation : public virtual TWindow
{
public:
    explicit TTestSimulation(const TSize& size)
    {
        Attr.W = size.cx;
        Attr.H = size.cy;
        SetBkgndColor(TColor::White);
    }
    bool Find(TEventInfo& e) override
    {
        using W = TTestSimulation;
        static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmOwn>(700)};
        return Lookup(e, this, table) || TWindow::Find(e);
    }
    void CmOwn() { ++OwnCommands; }
    int OwnCommands = 0;
};

// A frame that hosts a simulation.
class TTestFrameBase : public virtual TFrameWindow
{
public:
    virtual void Activate(bool on)
    {
        if (on)
            SetActiveWindow(GetHandle());
    }
    virtual bool IsActive() const { return GetActiveWindow() == GetHandle(); }
    void Paint(TDC& dc, bool, TRect& r) override { dc.FillRect(r, TBrush(TColor::White)); }
    bool Find(TEventInfo& e) override
    {
        using W = TTestFrameBase;
        static constexpr TResponse<W> table[] = {On<W, &W::EvSysCommand>(WM_SYSCOMMAND),
                                                 On<W, &W::EvNCActivate>(WM_NCACTIVATE)};
        return Lookup(e, this, table) || TFrameWindow::Find(e);
    }
    void EvSysCommand(uint command, TPoint&)
    {
        SysCommands.push_back(command & ~0xFu);
        WasIconic = IsIconic();
        DefaultProcessing();
    }
    bool EvNCActivate(bool active)
    {
        Activations.push_back(active);
        return DefaultProcessing();
    }

    std::vector<uint> SysCommands;
    std::vector<bool> Activations;
    bool WasIconic = false;
};

class TTestSeparateFrame : public TTestFrameBase
{
public:
    TTestSeparateFrame(TWindow* parent, TWindow* client)
    {
        TWindow::Init(parent, "Лодка", nullptr);
        TFrameWindow::Init(client, true);
        EnableKeyboardHandling();
    }
    void CleanupWindow() override
    {
        ++CleanUps;
        TFrameWindow::CleanupWindow();
    }
    int CleanUps = 0;
};

class TTestManagedChild : public TMDIChild
{
public:
    TTestManagedChild(TMDIClient& parent, const char* title) : TMDIChild(parent, title) {}

protected:
    TTestManagedChild() = default;
};

class TTestMDIFrame : public TTestSeparateFrame, public TTestManagedChild
{
public:
    TTestMDIFrame(TMDIClient& parent, TWindow* client) : TTestSeparateFrame(&parent, client)
    {
        InitMDIChild(parent, "", nullptr, false);
    }
    void SetupWindow() override
    {
        TTestSeparateFrame::SetupWindow();
        TMDIChild::SetupWindow();
    }
    void Activate(bool on) override
    {
        if (on)
            WindowParent()->SendMessage(WM_MDIACTIVATE, reinterpret_cast<WPARAM>(GetHandle()));
    }
    bool Find(TEventInfo& e) override { return TTestSeparateFrame::Find(e) || TMDIChild::Find(e); }
};

// Adds a bar above the client and keeps the frame's size.
class TTestDecoration : public virtual TFrameWindow
{
public:
    bool Find(TEventInfo& e) override
    {
        using W = TTestDecoration;
        static constexpr TResponse<W> table[] = {
            On<W, &W::EvSize>(WM_SIZE), On<W, &W::EvGetMinMaxInfo>(WM_GETMINMAXINFO),
            OnCommand<W, &W::CmSound>(1003), OnEnable<W, &W::CeSound>(1003)};
        return Lookup(e, this, table) || TFrameWindow::Find(e);
    }
    void EvSize(uint, TSize&)
    {
        DefaultProcessing();
        GetClientWindow()->MoveWindow(TRect(TPoint(0, toolHeight_ + 1), clientSize_));
    }
    void EvGetMinMaxInfo(MINMAXINFO& info)
    {
        info.ptMinTrackSize = info.ptMaxTrackSize = info.ptMaxSize = defaultSize_;
        info.ptMaxPosition = {Attr.X, Attr.Y};
    }
    void CmSound() { ++Sounds; }
    void CeSound(TCommandEnabler& enabler) { enabler.Enable(HasSound); }

    int Sounds = 0;
    bool HasSound = true;

protected:
    void Decorate(TWindow* client)
    {
        TFrameWindow::Init(client, false);
        clientSize_ = {client->Attr.W, client->Attr.H};
        Bar = new TControlBar(this);
        Bar->Insert(std::make_unique<TButtonGadget>(1003, 1003));
        toolHeight_ = Bar->GetDesiredSize().cy;
        Bar->Attr.X = Bar->Attr.Y = 0;
        Bar->Attr.W = clientSize_.cx;
        Bar->Attr.H = toolHeight_;
        TRect outer(TPoint(), clientSize_);
        AdjustWindowRect(outer, Attr.Style);
        defaultSize_ = outer.Size() + TSize(0, toolHeight_ + 1);
    }

public:
    TControlBar* Bar = nullptr;

private:
    int toolHeight_ = 0;
    TSize clientSize_;
    TSize defaultSize_;
};

class TTestDecoratedFrame : public TTestMDIFrame, public TTestDecoration
{
public:
    TTestDecoratedFrame(TMDIClient& parent, TWindow* client) : TTestMDIFrame(parent, client)
    {
        Decorate(client);
        Attr.Style &= ~WS_MAXIMIZEBOX;
    }
    void Paint(TDC& dc, bool erase, TRect& r) override { TTestFrameBase::Paint(dc, erase, r); }
    bool Find(TEventInfo& e) override { return TTestDecoration::Find(e) || TTestMDIFrame::Find(e); }
};

// The three parts of a floating object window.
class TTestObjectWindow : public virtual TWindow
{
public:
    TTestObjectWindow(TWindow* parent, const TRect& r)
    {
        Init(parent, nullptr, nullptr);
        Attr.X = r.left;
        Attr.Y = r.top;
        Attr.W = r.Width();
        Attr.H = r.Height();
    }
    void SetupWindow() override { TWindow::SetupWindow(); }
    void CleanupWindow() override { TWindow::CleanupWindow(); }
    bool HoldFocusHWnd(HWND losing, HWND gaining) override { return TWindow::HoldFocusHWnd(losing, gaining); }
    void Paint(TDC& dc, bool, TRect& r) override { dc.FillRect(r, TBrush(TColor::LtYellow)); }
    bool Find(TEventInfo& e) override
    {
        using W = TTestObjectWindow;
        static constexpr TResponse<W> table[] = {On<W, &W::EvMouseMove>(WM_MOUSEMOVE)};
        return Lookup(e, this, table) || TWindow::Find(e);
    }
    void EvMouseMove(uint, TPoint&) { ++ObjectMoves; } // the objects' own; asks for no default
    virtual int Width() const { return Attr.W; }
    int ObjectMoves = 0;
};

class TTestPanelFrame : public TFloatingFrame
{
public:
    TTestPanelFrame(TWindow* parent, const TRect& r) : TFloatingFrame(parent, nullptr, nullptr, false, 58)
    {
        Attr.Style = WS_POPUP | WS_VISIBLE | WS_CLIPCHILDREN | WS_BORDER | WS_SYSMENU | WS_MINIMIZEBOX;
        EnableTinyCaption(58, false);
        CaptionHeight = 10;
        Attr.X = r.left - Border.cx;
        Attr.Y = r.top - CaptionHeight - Border.cy;
        Attr.W = r.Width() + 2 * Border.cx;
        Attr.H = full_ = r.Height() + CaptionHeight + 2 * Border.cy;
    }
    void SetupWindow() override
    {
        TFloatingFrame::SetupWindow();
        if (Attr.Style & WS_VISIBLE)
            ShowWindow(SW_SHOWNOACTIVATE);
    }
    void InvertSize()
    {
        SetWindowPos(nullptr, Attr.X, Attr.Y, Attr.W, IsCollapsed() ? full_ : CaptionHeight + 1,
                     SWP_NOZORDER | SWP_NOACTIVATE | SWP_NOOWNERZORDER);
    }
    bool IsCollapsed() const { return Attr.H == CaptionHeight + 1; }
    bool Find(TEventInfo& e) override
    {
        using W = TTestPanelFrame;
        static constexpr TResponse<W> table[] = {On<W, &W::EvSysCommand>(WM_SYSCOMMAND)};
        return Lookup(e, this, table) || TFloatingFrame::Find(e);
    }
    void EvSysCommand(uint command, TPoint&)
    {
        if (command == SC_MINIMIZE)
            InvertSize();
        else
            DefaultProcessing();
    }

private:
    int full_ = 0;
};

class TTestPopupChild : public virtual TWindow
{
public:
    bool Create() override { return TWindow::Create(); }
    void ShowWindow(int command) override { TWindow::ShowWindow(command); }
    bool Find(TEventInfo& e) override
    {
        using W = TTestPopupChild;
        static constexpr TResponse<W> table[] = {On<W, &W::EvMove>(WM_MOVE)};
        return Lookup(e, this, table) || TWindow::Find(e);
    }
    void EvMove(TPoint&)
    {
        ++PanelMoves;
        DefaultProcessing();
    }
    int PanelMoves = 0;
};

class TTestPanel : public TTestObjectWindow, public TTestPanelFrame, public TTestPopupChild
{
public:
    TTestPanel(TWindow* owner, const TRect& r) : TTestObjectWindow(owner, r), TTestPanelFrame(owner, r)
    {
        EnableKeyboardHandling();
    }
    void SetupWindow() override
    {
        TTestPanelFrame::SetupWindow();
        TTestObjectWindow::SetupWindow();
    }
    void CleanupWindow() override
    {
        TTestObjectWindow::CleanupWindow();
        TFrameWindow::CleanupWindow();
    }
    bool HoldFocusHWnd(HWND losing, HWND gaining) override
    {
        return TTestObjectWindow::HoldFocusHWnd(losing, gaining) ||
               TFrameWindow::HoldFocusHWnd(losing, gaining);
    }
    LRESULT EvCommand(uint id, HWND control, uint notification) override
    {
        return TinyCaptionCommand(id, control, notification);
    }
    bool Find(TEventInfo& e) override
    {
        using W = TTestPanel;
        static constexpr TResponse<W> table[] = {On<W, &W::EvMouseMove>(WM_MOUSEMOVE)};
        return Lookup(e, this, table) || TTestObjectWindow::Find(e) || TTestPanelFrame::Find(e) ||
               TTestPopupChild::Find(e);
    }
    void EvMouseMove(uint keys, TPoint& p)
    {
        DoMouseMove(p);
        TTestObjectWindow::EvMouseMove(keys, p);
    }
};

// An MDI client that is a manager too.
class TTestManager : public virtual TWindow
{
public:
    void SetupWindow() override { TWindow::SetupWindow(); }
    bool Find(TEventInfo& e) override
    {
        using W = TTestManager;
        static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmPause>(2001),
                                                 OnEnable<W, &W::CePause>(2001)};
        return Lookup(e, this, table) || TWindow::Find(e);
    }
    void CmPause() { IsRunning = false; }
    void CePause(TCommandEnabler& enabler) { enabler.Enable(IsRunning); }
    bool IsRunning = true;
};

class TTestMDIManager : public TMDIClient, public TTestManager
{
public:
    void SetupWindow() override
    {
        TMDIClient::SetupWindow();
        TTestManager::SetupWindow();
        if (OpenAtSetup)
            OpenAtSetup();
    }
    std::function<void()> OpenAtSetup; // what stands open from the start
    bool Find(TEventInfo& e) override { return TTestManager::Find(e) || TMDIClient::Find(e); }
};

// A main window with a status bar, a tool bar and the manager.
class TTestMainWindow : public TOleMDIFrame
{
public:
    TTestMainWindow() : TTestMainWindow(*new TTestMDIManager) {}
    TTestMDIManager& Manager;
    TStatusBar* Status;
    TControlBar* Tools;

private:
    explicit TTestMainWindow(TTestMDIManager& manager)
        : TOleMDIFrame("Лаборатория", 100, manager, true), Manager(manager), Status(new TStatusBar(this)),
          Tools(new TControlBar(this))
    {
        Attr.X = 10;
        Attr.Y = 20;
        Attr.W = 800;
        Attr.H = 600;
        Insert(*Status, TLocation::Bottom);
        for (int command : {2001, 0, 700, 1003}) {
            if (command)
                Tools->Insert(std::make_unique<TButtonGadget>(1003, command, false));
            else
                Tools->Insert(std::make_unique<TSeparatorGadget>());
        }
        Insert(*Tools, TLocation::Top);
        SetHintMode(THintMode::Over);
    }
};
