#pragma once

#include "gliv/core/object_window.h"
#include "qlmislib/pointers.h"

class THintRgn;

// What makes a window control an object of the simulation. It draws itself, and tells its hint under the
// mouse; while it is disabled, its parent window does.
class TObjControl : public TObjWindowBase, public virtual TWindow
{
public:
    TObjControl(TObjWindow* parent, int id);
    ~TObjControl() override;
    bool Find(TEventInfo& e) override;
    void Help(const TPoint&) const override {}
    void Show(TDC&) const override {}

protected:
    void EvMouseMove(uint keys, TPoint& p);

private:
    THoldingPtr<THintRgn> hintRgn_; // in the parent window
};
