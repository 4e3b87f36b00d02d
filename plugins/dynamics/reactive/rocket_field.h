#pragma once

#include "gliv/core/object_window.h"

#include <array>

class TFuelCan;
class TThinArrowDec;
class TTranMovie;
struct TRocketFlight;

// What the field tells
inline constexpr TEvent evValue = 1; // a TMultiValueBox::TMultiState for one of the lines
inline constexpr TEvent evTime = 4;  // a double, seconds

enum TValueLine { speedLine, exhaustLine, dryMassLine, massLine };

// Lets the rocket fly with the clock. It stays in its place, and the stars and the launch tower fall behind.
class TReactiveControl : public TBufWindow
{
public:
    TReactiveControl(TObjWindow* parent, TRocketFlight& flight);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    void RfStart(const TEvInfoBase*);
    void RfChoice(const TEvInfoBase*);
    void RfSetFuelMass(const TEvInfoBase* info); // double

private:
    void SetTime(double time);
    void SendValue(TValueLine line, double value);
    void MoveSky();
    double Speed() const;

    TRocketFlight& flight_;
    const double lastTime_;
    double time_ = 0;

    int skyHeight_;                 // more than is seen
    std::array<TPoint, 125> stars_; // from the farthest to the nearest
    TTranMovie* tower_;
    TPoint towerStart_;
    TThinArrowDec* speedArrow_;
    TThinArrowDec* exhaustArrow_;
    TTranMovie* flame_;
    TFuelCan* gauge_;
};
