#pragma once

#include "gliv/core/property_objects.h"

// Milliseconds of the wall clock, which is looked at on the steps of the simulation. The name is the kit's
// text with the id.
class TGeClockPropertyObj : public TFloatingPropertyObj
{
public:
    TGeClockPropertyObj(TObj* parent, int id, double value);
    void Set(double value) override;

protected:
    double TakeElapsed(); // since it was last taken, or the value set

private:
    std::uint32_t lastTick_;
};

// Counts down to 0, or a little below.
class TGeTimerPropertyObj : public TGeClockPropertyObj
{
public:
    using TGeClockPropertyObj::TGeClockPropertyObj;
    void DoStep(TDC& dc) override;
};

// Completes a beat after every period; figures blink with it.
class TGeMetronomePropertyObj : public TGeClockPropertyObj
{
public:
    static constexpr const char* beat = "Metronome";

    TGeMetronomePropertyObj(TObj* parent, int id, double period);
    void Set(double period) override;
    void DoStep(TDC& dc) override;

private:
    double countDown_;
};

// For hosts that bind it to the tool manager's evEsc.
class TGeEscPropertyObj : public TBoolPropertyObj
{
public:
    TGeEscPropertyObj(TObj* parent, int id) : TBoolPropertyObj(parent, id, false) {}
};

// A button for scripts. Setting it to true posts a command to the construction window, which invokes it.
class TGeInvokableBtnProp : public TBoolProperty
{
public:
    using TBoolProperty::TBoolProperty;
    void Set(bool value) override;
    virtual void Invoke() {}
};
