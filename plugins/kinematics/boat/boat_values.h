#pragma once

#include "gliv/controls/output_box.h"
#include "winlib/values/vector.h"

class TCrossing;

// Place, speed and time. The place of a landing stays to be read when the boat is back at the start.
class TBoatValues : public TOutputBox
{
public:
    struct TBoatState {
        TVector place;
        int steps = 0;
    };

    TBoatValues(TObjWindow* parent, const TCrossing& crossing);
    void DrawOutputText(TDC& dc) const override;

    void RfSetState(const TEvInfoBase* info); // a TBoatState
    void RfTakeStart(const TEvInfoBase*);     // a parameter of the crossing has been set

private:
    const TCrossing& crossing_;
    TBoatState state_;
    double speed_;
};
