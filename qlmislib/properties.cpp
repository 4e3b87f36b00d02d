#include "qlmislib/properties.h"

#include "qlmislib/names.h"
#include "qlmislib/resources.h"
#include "qlmislib/simulation_window.h"

#include <algorithm>
#include <cfloat>
#include <cmath>

const string TShowHideBase::defaultName = "?name";

TShowHideBase::TShowHideBase(int id, TModule* module, TSimulationWindow* window, bool /*builtIn*/)
    : propertyId_(id), simulation_(window)
{
    SetName(LoadName(id, module));
}

TShowHideBase::TShowHideBase(TSimulationWindow* window, int id, TModule* module, bool builtIn)
    : TShowHideBase(id, module, window, builtIn)
{
    window->showHideItems.Register(this);
}

TShowHideBase::~TShowHideBase()
{
    simulation_->showHideItems.Unregister(this);
}

void TShowHideBase::ShowData(bool show)
{
    dataShown_ = show;
    ChangeState();
}

void TShowHideBase::SetName(const string& name)
{
    propertyName_ = name.empty() ? defaultName : name;
}

bool TShowHideBase::IsNameLegal(const string& name)
{
    return !name.empty() && !IsOneOf(digits, name[0]) && name.find_first_not_of(nameCharacters) == name.npos;
}

TFloatingPropertyBase::TFloatingPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn)
    : TShowHideBase(id, module, window, builtIn)
{
    window->floatingProperties.Register(this);
}

TFloatingPropertyBase::~TFloatingPropertyBase()
{
    GetSimulation()->floatingProperties.Unregister(this);
}

bool TFloatingPropertyBase::IsCorrect(double value) const
{
    constexpr double below = 1e-6; // both relative
    constexpr double above = 1e-12;
    return value + std::abs(value) * below >= Min() && value - std::abs(value) * above <= Max();
}

TIntegerPropertyBase::TIntegerPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn)
    : TShowHideBase(id, module, window, builtIn)
{
    window->integerProperties.Register(this);
}

TIntegerPropertyBase::~TIntegerPropertyBase()
{
    GetSimulation()->integerProperties.Unregister(this);
}

TPointPropertyBase::TPointPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn)
    : TShowHideBase(id, module, window, builtIn)
{
    window->pointProperties.Register(this);
}

TPointPropertyBase::~TPointPropertyBase()
{
    GetSimulation()->pointProperties.Unregister(this);
}

TBoolPropertyBase::TBoolPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn)
    : TShowHideBase(id, module, window, builtIn)
{
    window->boolProperties.Register(this);
}

TBoolPropertyBase::~TBoolPropertyBase()
{
    GetSimulation()->boolProperties.Unregister(this);
}

TStringPropertyBase::TStringPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn)
    : TShowHideBase(id, module, window, builtIn)
{
    window->stringProperties.Register(this);
}

TStringPropertyBase::~TStringPropertyBase()
{
    GetSimulation()->stringProperties.Unregister(this);
}

TFloatingProperty::TFloatingProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn,
                                     double value)
    : TFloatingPropertyBase(window, id, module, builtIn), floatingValue_(value)
{
}

void TFloatingProperty::Set(double value)
{
    floatingValue_ = value;
    GetSimulation()->FPChanged(GetPropertyId(), Get(), true);
}

double TFloatingProperty::Min() const
{
    return -DBL_MAX;
}

double TFloatingProperty::Max() const
{
    return DBL_MAX;
}

TIntegerProperty::TIntegerProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn,
                                   short value)
    : TIntegerPropertyBase(window, id, module, builtIn), integerValue_(value)
{
}

void TIntegerProperty::Set(short value)
{
    integerValue_ = value;
    GetSimulation()->IPChanged(GetPropertyId(), Get(), true);
}

TPointProperty::TPointProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn,
                               const TPoint& value)
    : TPointPropertyBase(window, id, module, builtIn), pointValue_(value)
{
}

void TPointProperty::Set(const TPoint& value)
{
    pointValue_ = value;
    GetSimulation()->PPChanged(GetPropertyId(), Get(), true);
}

TBoolProperty::TBoolProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn, bool value)
    : TBoolPropertyBase(window, id, module, builtIn), boolValue_(value)
{
}

void TBoolProperty::Set(bool value)
{
    boolValue_ = value;
    GetSimulation()->BPChanged(GetPropertyId(), Get(), true);
}

TStringProperty::TStringProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn,
                                 const string& value)
    : TStringPropertyBase(window, id, module, builtIn), stringValue_(value)
{
}

void TStringProperty::Set(const string& value)
{
    stringValue_ = value;
    GetSimulation()->SPChanged(GetPropertyId(), Get(), true);
}

void TPropertyRegistrarImpl::Unregister(TShowHideBase* item)
{
    const auto found = std::find(items_.begin(), items_.end(), item);
    if (found != items_.end())
        items_.erase(found);
}

TShowHideBase* TPropertyRegistrarImpl::operator[](int index) const
{
    return index >= 0 && index < GetPropertiesNum() ? items_[index] : nullptr;
}

int TPropertyRegistrarImpl::Find(const string& name) const
{
    for (int i = 0; i < GetPropertiesNum(); ++i)
        if (items_[i]->GetPropertyName() == name)
            return i;
    return INT_MAX;
}
