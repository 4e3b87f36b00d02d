#pragma once

#include "gliv/core/films.h"

struct TCartState;
class TInLineDH;

// What a cart tells. With evSet it asks for the velocity to which its arrow was dragged, a double.
inline constexpr TEvent evCartState = 64; // its velocity or mass was set

// A cart with a load that shows its mass and, while values are chosen, the arrow of its velocity.
class TCart : public TOpaqueObj
{
public:
    static constexpr double maxSpeed = 2;

    TCart(TObj* track, int id, TCartState& state);
    void Show(TDC& dc) const override;

    void RfHandle(const TEvInfoBase* info);      // TPoint
    void RfSetVelocity(const TEvInfoBase* info); // double
    void RfSetMass(const TEvInfoBase* info);     // double

private:
    void DrawVelocity(TDC& dc) const;

    TCartState& state_;
    TInLineDH* handle_;
};
