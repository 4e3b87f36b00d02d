#include "gliv/controls/object_control.h"

#include "gliv/core/counters.h"

TObjControl::TObjControl(TObjWindow* parent, int id)
    : TObjWindowBase(parent, id, this, nullptr, TPoint()), hintRgn_(std::make_unique<THintRgn>(this))
{
}

TObjControl::~TObjControl() = default;

bool TObjControl::Find(TEventInfo& e)
{
    using W = TObjControl;
    static constexpr TResponse<W> table[] = {On<W, &W::EvMouseMove>(WM_MOUSEMOVE)};
    return Lookup(e, this, table);
}

void TObjControl::EvMouseMove(uint, TPoint& p)
{
    if (GetClientRect().Contains(p))
        PrintHint(GetHint());
    DefaultProcessing();
}
