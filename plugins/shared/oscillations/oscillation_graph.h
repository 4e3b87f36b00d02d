#pragma once

#include "gliv/core/object_window.h"

class TCurveMarker;
class TGraphCurve;
class TOscillationHost;
class TRectGraphContext;
struct TLinearOscillator;

// What the graph tells: those who show the oscillator have to ask it anew.
inline constexpr TEvent evValues = 0x20;
inline constexpr TEvent evPicture = 0x40;

// An axis that starts at the origin of a graph and runs to the right, labelled with whole numbers, and one
// that runs upwards.
void AddArgumentAxis(TRectGraphContext* context, int captionId, double to, double step);
void AddValueAxis(TRectGraphContext* context, int captionId, double from, double to, int arrowLength);

// Plots displacement and velocity of an oscillator over the whole run, and is its clock: a step moves a
// marker along each curve. Velocities are plotted in 0.1 m/s.
class TOscillationGraph : public TBufWindow
{
public:
    void DoStep(TDC& dc) override;

    void RfReset(const TEvInfoBase*);
    void RfShowX(const TEvInfoBase* info) { ShowCurve(displacement_, EvValue<bool>(info)); }
    void RfShowV(const TEvInfoBase* info) { ShowCurve(velocity_, EvValue<bool>(info)); }
    void RfSetFriction(const TEvInfoBase* info); // kg/s
    void RfSetMass(const TEvInfoBase* info);     // kg
    void RfSetRigidity(const TEvInfoBase* info); // N/m

protected:
    struct TLayout {
        int id;
        int timeCaptionId, valueCaptionId;
        int displacementMarkerId, velocityMarkerId;
        double duration; // of a run, in seconds
        double secondsPerDash;
        double lowestValue;
        int axisBelowMiddle; // pixels
    };
    TOscillationGraph(TOscillationHost* host, TLinearOscillator& oscillator, const TLayout& layout);

    virtual void OnParameter(TEvent event) = 0; // a band has changed the oscillator
    virtual void SendState();
    void RenewCurves();

private:
    struct TCurve {
        TGraphCurve* line;
        TCurveMarker* marker;
    };
    void Render(const TCurve& curve);
    void ShowCurve(const TCurve& curve, bool on);
    void MoveMarkers(TDC& dc);

    TOscillationHost& host_;
    TLinearOscillator& oscillator_;
    double duration_;
    TCurve displacement_;
    TCurve velocity_;
};
