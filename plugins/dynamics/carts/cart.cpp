#include "plugins/dynamics/carts/cart.h"

#include "gliv/core/drawing.h"
#include "gliv/core/mouse_regions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/carts/cart_host.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr int middle = TCartPair::cartWidth / 2;
constexpr double velocityPixels = 30; // per m/s

TPoint TipOf(double velocity)
{
    return {middle + RoundInt(velocityPixels * velocity), -6};
}

// Its volume follows the mass.
TRect LoadOf(double mass)
{
    const int size = RoundInt(10 * std::cbrt(mass));
    return {middle - size, -size, middle + 1 + size, 1};
}

} // namespace

TCart::TCart(TObj* track, int id, TCartState& state)
    : TOpaqueObj(track, id, RectOf(id), modeNothing, 1), state_(state),
      handle_(new TInLineDH(this, id + 1, TipOf(state.velocity), TipOf(-maxSpeed), TipOf(maxSpeed), 15))
{
    *handle_ >> modeChoosing;
}

void TCart::Show(TDC& dc) const
{
    TOpaqueObj::Show(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TBrush(TColor::Gray));
    dc.Rectangle(LoadOf(state_.mass));
    if (GetHost()->GetMode() == modeChoosing)
        DrawVelocity(dc);
}

// An arrow that would leave the track keeps its head in sight.
void TCart::DrawVelocity(TDC& dc) const
{
    TPoint tip = TipOf(state_.velocity);
    tip.x = std::min(tip.x, GetObjWindow()->Width() - 3 - refPoint.x);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::Black, 2));
    DrawArrow(dc, TipOf(0), tip, 9);
}

// The band follows, and then calls RfSetVelocity.
void TCart::RfHandle(const TEvInfoBase* info)
{
    RaiseEvent(evSet, TEvInfo<double>((EvValue<TPoint>(info).x - middle) / velocityPixels));
}

void TCart::RfSetVelocity(const TEvInfoBase* info)
{
    state_.Choose(EvValue<double>(info));
    handle_->SetPosition(TipOf(state_.velocity), evNothing);
    GetObjWindow()->ShowAll();
    RaiseEvent(evCartState);
}

void TCart::RfSetMass(const TEvInfoBase* info)
{
    state_.mass = EvValue<double>(info);
    GetObjWindow()->ShowAll();
    RaiseEvent(evCartState);
}
