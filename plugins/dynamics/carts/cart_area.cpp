#include "plugins/dynamics/carts/cart_area.h"

#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/carts/cart.h"
#include "plugins/dynamics/carts/cart_host.h"
#include "plugins/dynamics/carts/resources.h"
#include "winlib/values/numbers.h"

static constexpr TRect rail{3, 21, 387, 31};

TCartArea::TCartArea(TObjWindow* parent, TCartPair& pair)
    : TBufWindow(parent, ID_TRACK, RectOf(ID_TRACK), {0, RectOf(ID_TRACK).Height() - 40}), pair_(pair),
      left_(new TCart(this, ID_CART_1, pair.left)), right_(new TCart(this, ID_CART_2, pair.right))
{
    SetBkColor(TColor::White); // the ground of the carts' bitmaps
    new TReliefDecoration(this, rsField, false);
    PlaceCarts();
}

void TCartArea::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TBrush(TColor::Gray));
    dc.Rectangle(rail);
}

// Carts that were just put back to the start stay there, although the mode comes only after this step.
void TCartArea::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() != modeRunning || GetHost()->GetRequestedMode() == modeChoosing)
        return;
    const bool hasChanged = pair_.Step();
    PlaceCarts();
    ShowAll(dc);
    if (hasChanged)
        RaiseEvent(evVelocities);
}

// Rounding must not open a gap between coupled carts.
void TCartArea::PlaceCarts()
{
    left_->refPoint.x = RoundInt(pair_.left.x);
    right_->refPoint.x = pair_.AreCoupled() ? left_->refPoint.x + pair_.cartWidth : RoundInt(pair_.right.x);
}

void TCartArea::RfKind(const TEvInfoBase* info)
{
    const int item = EvValue<int>(info);
    if (item == TCartPair::elastic || item == TCartPair::inelastic)
        pair_.kind = static_cast<TCartPair::TKind>(item);
}

void TCartArea::RfRun(const TEvInfoBase*)
{
    GetHost()->SetMode(modeRunning);
}

void TCartArea::RfStop(const TEvInfoBase*)
{
    GetHost()->SetMode(modePaused);
}

void TCartArea::RfReset(const TEvInfoBase*)
{
    pair_.Restart();
    PlaceCarts();
    ShowAll();
    GetHost()->SetMode(modeChoosing);
    RaiseEvent(evVelocities);
}
