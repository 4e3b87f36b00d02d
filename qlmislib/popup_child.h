#pragma once

#include "qlmislib/properties.h"
#include "winlib/window/window.h"

// The base of a simulation's floating panels: follows its simulation window, shows and hides with it, joins
// the Ctrl+Tab cycle, and is a point property whose value is its default place relative to the simulation
// window.
class TPopupSWChild : public virtual TWindow, public TPointPropertyBase
{
public:
    // A null module means the interface library's.
    TPopupSWChild(TSimulationWindow* window, const TPoint& defaultPos, int id, TModule* module);
    ~TPopupSWChild() override;

    virtual bool CanShow() const;
    virtual bool CanEnable() const;
    void Set(const TPoint& position) override;
    TPoint Get() const override { return defaultPos_; }
    bool IsCorrect(const TPoint&) const override { return true; }
    void ChangeState() override;
    virtual void SetCurrentPos(const TPoint& offset);
    virtual TPoint GetCurrentPos() const { return currentPos_; }
    virtual void Move();
    virtual void MoveToDefaultPos();
    virtual void UpdateTitle();
    bool Create() override;
    void ShowWindow(int command) override;
    bool Find(TEventInfo& e) override;

    void UpdateVisibility();
    void UpdateEnableing();

protected:
    // The work of the handlers, for derived classes that have their own. Answer whether they took the
    // message.
    bool DoNCActivate(bool active, bool& result);
    bool DoSysCommand(uint command, TPoint& p);

    void EvShowWindow(bool show, uint status);
    void EvEnable(bool enable);
    void EvMove(TPoint& p);
    bool EvNCActivate(bool active);
    void EvSysCommand(uint command, TPoint& p);
    void CmNextFrame();
    void CmPrevFrame();

private:
    void TakeFreeName(); // frame1, frame2 …
    TPoint ReachablePlace(const TPoint& corner) const;

    bool shown_ = true; // the panel's own wish
    TPoint defaultPos_;
    TPoint currentPos_;
    TSimulationWindow* owner_;
};
