#pragma once

#include "plugins/testing/simulation_desk.h"

#include <random>

// Works a simulation without any sense: presses, drags that end anywhere, keys, ticks, and settings as a
// script may give them, also between the steps of a band. The same seed gives the same inputs.
class TRandomStudent
{
public:
    TRandomStudent(TSimulationDesk& simulation, unsigned seed);

    void Work(int inputs); // xmsg tells after which input something failed

    // `usual`, unless the variable LAB_INPUTS of the environment asks for a longer run.
    static int Inputs(int usual);

private:
    int Below(int count) { return static_cast<int>(random_() % count); }
    double Share() { return Below(10001) / 10000.0; }
    TPoint PointInAWindow(); // on the screen, as the next two
    TPoint PointOnARegion();
    TPoint PointNear(const TPoint& p);

    void GiveInput();
    void Drag(const TPoint& from);
    void Click(int button, int times);
    void PressKey();
    void SetNumber();
    void SetWholeNumber();
    void SetPoint();
    void SetSwitch();
    void ShowOrHide();
    template <class TProperty, class TChoose>
    void SetOneOf(const TPropertyRegistrar<TProperty>& properties, TChoose choose);

    TSimulationDesk& simulation_;
    TTestDesk& desk_;
    std::mt19937 random_;
};
