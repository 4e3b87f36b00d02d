#pragma once

#include "gliv/controls/output_box.h"
#include "plugins/kinematics/shooting/shot.h"

// Place and velocity at the start
class TSHOOTINGInitialValues : public TOutputBox
{
public:
    TSHOOTINGInitialValues(TObjWindow* parent, const TShot& shot);
    void DrawOutputText(TDC& dc) const override;
    void RfTakeStart(const TEvInfoBase*); // a parameter of the shot has been set

private:
    const TShot& shot_;
    TFlightState start_;
};

// Place, velocity and time in flight. Those of the landing stay until the next one.
class TSHOOTINGCurrentValues : public TOutputBox
{
public:
    TSHOOTINGCurrentValues(TObjWindow* parent, const TFlightState& state);
    void DrawOutputText(TDC& dc) const override;
    void RfSetState(const TEvInfoBase* info); // a TFlightState

private:
    TFlightState state_;
};
