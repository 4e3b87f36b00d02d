#pragma once

#include "gliv/core/geometry.h"
#include "winlib/draw/dc.h"
#include "winlib/window/window.h"

#include <vector>

// Small controls that live inside a simulation's windows and are painted through a fixed set of operations.
// They stand in containers; the external container of a group takes the keyboard focus and hands keys, focus
// and ticks down. There is no timer: blinking and auto-repeat advance with EventTick, which the owner calls
// on every step of the simulation.

class TExternalCtlsContainer;

class TCtlBase : public virtual TWindow
{
public:
    TCtlBase(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect);
    ~TCtlBase() override;

    virtual void SetState(bool dataShown);
    virtual void Enable(bool on);
    virtual void GainFocus();
    virtual void KillFocus();
    virtual void EventTick(long milliseconds);
    virtual void KeyPressed(uint /*key*/) {}
    virtual void KeyReleased(uint /*key*/) {}
    virtual void KeyChar(uint /*character*/) {}
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    virtual void EventMove() {} // the value is moving
    virtual void EventStop() {} // the movement ended
    virtual void PaintBackground(TDC&) {}
    virtual void ShowEnabled(TDC&) {}
    virtual void ShowDisabled(TDC&) {}
    virtual void ShowFocused(TDC&) {}
    virtual void ShowHidden(TDC&) {}
    bool Find(TEventInfo& e) override;

    bool IsFocused() const { return focused_; }
    bool IsDataHidden() const { return dataHidden_; }
    TExternalCtlsContainer* GetContainer() const { return container_; }

protected:
    TCtlBase() = default;
    void Init(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect);
    using TWindow::Init;

    void EvEnable(bool enable);

    // Draws on the window at once; nothing while there is none.
    template <class F>
    void DrawNow(F draw)
    {
        if (IsWindow()) {
            TClientDC dc(*this);
            draw(dc);
        }
    }

    bool focused_ = false;
    bool blinkPhase_ = false;
    bool dataHidden_ = false;

private:
    TExternalCtlsContainer* container_ = nullptr;
};

// Adds the drag: a press captures the mouse; disabling, losing the focus or the capture ends the drag at the
// last point.
class TMouseCtl : public TCtlBase
{
public:
    using TCtlBase::TCtlBase;
    void Enable(bool on) override;
    void KillFocus() override;
    void EventTick(long milliseconds) override;
    virtual void MouseButtonDown(const TPoint&) {}
    virtual void MouseButtonUp(const TPoint&) {}
    virtual void MouseMove(const TPoint&) {}
    bool Find(TEventInfo& e) override;

protected:
    void EvLButtonDown(uint keys, TPoint& p);
    void EvMouseMove(uint keys, TPoint& p);
    void EvLButtonUp(uint keys, TPoint& p);
    void EndDrag() { EvLButtonUp(0, lastPoint_); }
    bool captured_ = false;
    TPoint lastPoint_;
};

// A position on a line.
class TLineCtl : public TMouseCtl
{
public:
    TLineCtl(TWindow* parent, TExternalCtlsContainer* container, const TRect& rect, int position);
    void KillFocus() override;
    void KeyPressed(uint key) override;
    void KeyReleased(uint key) override;
    void MouseButtonUp(const TPoint& p) override;
    virtual TIntRange GetPosRange() const = 0;
    virtual void Draw(TDC& dc, int coord) = 0;
    virtual int CoordFromPos(int position) const { return position; }
    virtual int PosFromCoord(int coord) const { return coord; }

    int GetPos() const { return position_; }
    int SetPos(int position); // ends a drag, clamps, raises nothing
    void SetPosWithEvent(int position);
    void ChangePosByLineStep(bool up);
    void ChangePosByPageStep(bool up);
    void SetCoordAndDraw();

protected:
    void DragTo(int coord); // the drawing follows by pixels, the position in whole steps, with EventMove
    int lineStep_ = 1;
    int pageStep_ = 10;
    int position_;
    int coord_;

private:
    void EndKey();
    bool keyHeld_ = false;
};

// Holds other controls, which are child windows of the window tree, and passes everything on to them.
class TCtlsContainer : public TCtlBase
{
public:
    using TCtlBase::TCtlBase;
    void SetState(bool dataShown) override { PassOn(&TCtlBase::SetState, dataShown); }
    void Enable(bool on) override;
    void GainFocus() override { PassOn(&TCtlBase::GainFocus); }
    void KillFocus() override { PassOn(&TCtlBase::KillFocus); }
    void EventTick(long milliseconds) override { PassOn(&TCtlBase::EventTick, milliseconds); }
    void KeyPressed(uint key) override { PassOn(&TCtlBase::KeyPressed, key); }
    void KeyReleased(uint key) override { PassOn(&TCtlBase::KeyReleased, key); }
    void KeyChar(uint character) override { PassOn(&TCtlBase::KeyChar, character); }
    void PaintBackground(TDC& dc) override;
    void SetupWindow() override;
    void AddItem(TCtlBase* item) { items_.push_back(item); }

protected:
    std::vector<TCtlBase*> items_;

private:
    template <class... T>
    void PassOn(void (TCtlBase::*call)(T...), T... arguments)
    {
        for (TCtlBase* item : items_)
            (item->*call)(arguments...);
    }
};

class TInternalCtlsContainer : public TCtlsContainer
{
public:
    using TCtlsContainer::TCtlsContainer;
    bool Find(TEventInfo& e) override;

protected:
    void EvMouseMove(uint keys, TPoint& p);
};

class TExternalCtlsContainer : public TCtlsContainer
{
public:
    TExternalCtlsContainer(TWindow* parent, const TRect& rect);
    void KeyPressed(uint key) override;
    void KeyReleased(uint key) override;
    bool Find(TEventInfo& e) override;

    void EnableKeys(bool on) { keysEnabled_ = on; } // off while a control of the group is pressed
    bool AreKeysEnabled() const { return keysEnabled_; }

protected:
    void EvSetFocus(HWND losing);
    void EvKillFocus(HWND gaining);
    void EvKeyDown(uint key, uint repeat, uint flags);
    void EvKeyUp(uint key, uint repeat, uint flags);
    uint EvGetDlgCode();

private:
    bool keysEnabled_ = true;
};

// Shows a real value multiplied by a display factor.
class TFloatCtlsContainer : public TExternalCtlsContainer
{
public:
    using TExternalCtlsContainer::TExternalCtlsContainer;
    virtual string GetValueString(double value) const = 0;
    void SetFactorOrder(int order);
    void SetFactor(double factor) { factor_ = factor; }
    double GetFactor() const { return factor_; }

private:
    double factor_ = 1;
};
