#pragma once

#include "gliv/core/object_window.h"

class TCurveMarker;
class TGraphCurve;
class TRectGraphContext;
struct TParabolicFlight;

// The potential across the gap, with a marker at the particle's height.
class TChargedriftGraph : public TBufWindow
{
public:
    TChargedriftGraph(TObjWindow* parent, const TParabolicFlight& flight);

    void RfSetField(const TEvInfoBase*);
    void RfSetY(const TEvInfoBase*);

private:
    void AddScales(TRectGraphContext* context) const;
    void UpdateCurve();

    const TParabolicFlight& flight_;
    double halfGap_; // metres
    TGraphCurve* curve_;
    TCurveMarker* marker_; // works while there is a field
};
