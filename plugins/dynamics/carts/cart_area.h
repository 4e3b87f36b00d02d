#pragma once

#include "gliv/core/object_window.h"

class TCart;
class TCartPair;

// What the track tells: a hit, a wall or the return to the start has changed the velocities.
inline constexpr TEvent evVelocities = 16;

// The track: moves the carts with the clock. Its reference point lies at the height of their tops.
class TCartArea : public TBufWindow
{
public:
    TCartArea(TObjWindow* parent, TCartPair& pair);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    TCart* LeftCart() const { return left_; }
    TCart* RightCart() const { return right_; }

    void RfKind(const TEvInfoBase* info); // int: a TCartPair::TKind
    void RfRun(const TEvInfoBase*);
    void RfStop(const TEvInfoBase*);
    void RfReset(const TEvInfoBase*);

private:
    void PlaceCarts();

    TCartPair& pair_;
    TCart* left_;
    TCart* right_;
};
