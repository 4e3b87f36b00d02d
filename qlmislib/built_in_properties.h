#pragma once

#include "qlmislib/resources.h"
#include "qlmislib/simulation_window.h"

// The properties that every simulation window has. Their names begin with "_" and come from this library's
// resources.

// A text that the plug-in gives once and for all.
class TSimTextProperty : public TStringPropertyBase
{
public:
    using TStringPropertyBase::TStringPropertyBase;
    bool CanSet() const override { return false; }
    void Set(const string&) override {}
    string Get() const override
    {
        return Load(GetSimulation()->GetSimResId(), GetSimulation()->GetSimModule());
    }
    bool IsCorrect(const string& value) const override { return value == Get(); }

private:
    virtual string Load(int simResId, TModule* module) const = 0;
};

class TSimTitleProperty : public TSimTextProperty
{
public:
    using TSimTextProperty::TSimTextProperty;
    bool IsCorrect(const string&) const override { return false; }

private:
    string Load(int simResId, TModule* module) const override { return LoadStringA(simResId, module); }
};

class TSimIdProperty : public TSimTextProperty
{
    using TSimTextProperty::TSimTextProperty;
    string Load(int simResId, TModule* module) const override { return LoadSimId(simResId, module); }
};

class TSimCopyrightProperty : public TSimTextProperty
{
    using TSimTextProperty::TSimTextProperty;
    string Load(int simResId, TModule* module) const override { return LoadCopyright(simResId, module); }
};

class TSimSizeProperty : public TPointPropertyBase
{
public:
    using TPointPropertyBase::TPointPropertyBase;
    bool CanSet() const override { return false; }
    void Set(const TPoint&) override {}
    TPoint Get() const override { return TPoint(GetSimulation()->Size()); }
    bool IsCorrect(const TPoint& value) const override { return value == Get(); }
};

// May the user control the simulation?
class TSimUserProperty : public TBoolPropertyBase
{
public:
    using TBoolPropertyBase::TBoolPropertyBase;
    void Set(bool on) override { GetSimulation()->EnableUserControl(on); }
    bool Get() const override { return GetSimulation()->IsUserControlEnabled(); }
};

// Are the window and its panels shown?
class TSimWindowsProperty : public TShowHideBase
{
public:
    using TShowHideBase::TShowHideBase;
    bool AreDataShown() const override { return GetSimulation()->AreWindowsShown(); }
    void ShowData(bool show) override { GetSimulation()->ShowWindows(show); }
};
