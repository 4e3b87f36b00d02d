#pragma once

#include "qlmislib/resources.h"
#include "qlmislib/simulation_window.h"

// The properties that every simulation window has. Their names begin with "_" and come from this library's
// resources.

// Texts and sizes that the plug-in gives once and for all.
class TSimTitleProperty : public TStringPropertyBase
{
public:
    TSimTitleProperty(TSimulationWindow* window, int id, TModule* module)
        : TStringPropertyBase(window, id, module, true)
    {
    }
    bool CanSet() const override { return false; }
    void Set(const string&) override {}
    string Get() const override
    {
        return LoadStringA(GetSimulation()->GetSimResId(), GetSimulation()->GetSimModule());
    }
    bool IsCorrect(const string&) const override { return false; }
};

class TSimIdProperty : public TStringPropertyBase
{
public:
    TSimIdProperty(TSimulationWindow* window, int id, TModule* module)
        : TStringPropertyBase(window, id, module, true)
    {
    }
    bool CanSet() const override { return false; }
    void Set(const string&) override {}
    string Get() const override
    {
        return LoadSimId(GetSimulation()->GetSimResId(), GetSimulation()->GetSimModule());
    }
    bool IsCorrect(const string& value) const override { return value == Get(); }
};

class TSimCopyrightProperty : public TStringPropertyBase
{
public:
    TSimCopyrightProperty(TSimulationWindow* window, int id, TModule* module)
        : TStringPropertyBase(window, id, module, true)
    {
    }
    bool CanSet() const override { return false; }
    void Set(const string&) override {}
    string Get() const override
    {
        return LoadCopyright(GetSimulation()->GetSimResId(), GetSimulation()->GetSimModule());
    }
    bool IsCorrect(const string& value) const override { return value == Get(); }
};

class TSimSizeProperty : public TPointPropertyBase
{
public:
    TSimSizeProperty(TSimulationWindow* window, int id, TModule* module)
        : TPointPropertyBase(window, id, module, true)
    {
    }
    bool CanSet() const override { return false; }
    void Set(const TPoint&) override {}
    TPoint Get() const override { return TPoint(GetSimulation()->Size()); }
    bool IsCorrect(const TPoint& value) const override { return value == Get(); }
};

// May the user control the simulation?
class TSimUserProperty : public TBoolPropertyBase
{
public:
    TSimUserProperty(TSimulationWindow* window, int id, TModule* module)
        : TBoolPropertyBase(window, id, module, true)
    {
    }
    void Set(bool on) override { GetSimulation()->EnableUserControl(on); }
    bool Get() const override { return GetSimulation()->IsUserControlEnabled(); }
};

// Are the window and its panels shown?
class TSimWindowsProperty : public TShowHideBase
{
public:
    TSimWindowsProperty(TSimulationWindow* window, int id, TModule* module)
        : TShowHideBase(window, id, module, true)
    {
    }
    bool AreDataShown() const override { return GetSimulation()->AreWindowsShown(); }
    void ShowData(bool show) override { GetSimulation()->ShowWindows(show); }
};
