#pragma once

#include "gliv/core/region.h"
#include "qlmislib/properties.h"

class TObjWindowBase;

// Invisible objects that are properties of the simulation: setting one stores the value, reports it and, once
// the object is set up, raises an event with it. The one-argument Set, the host's too, raises evDefault.
template <class TProperty, class TValue, class TArgument>
class TPropertyObj : public TEmptyObj, public TProperty
{
public:
    TPropertyObj(TObj* parent, int id, TArgument value, TModule* module = nullptr);
    void Set(TArgument value) override { Set(value, evDefault); }
    void Set(TArgument value, TEvent event);
    void RfSet(const TEvInfoBase* info) { Set(EvValue<TValue>(info), info->event); }
};

using TFloatingPropertyObj = TPropertyObj<TFloatingProperty, double, double>;
using TIntegerPropertyObj = TPropertyObj<TIntegerProperty, short, short>;
using TPointPropertyObj = TPropertyObj<TPointProperty, TPoint, const TPoint&>;
using TBoolPropertyObj = TPropertyObj<TBoolProperty, bool, bool>;
using TStringPropertyObj = TPropertyObj<TStringProperty, string, const string&>;

extern template class TPropertyObj<TFloatingProperty, double, double>;
extern template class TPropertyObj<TIntegerProperty, short, short>;
extern template class TPropertyObj<TPointProperty, TPoint, const TPoint&>;
extern template class TPropertyObj<TBoolProperty, bool, bool>;
extern template class TPropertyObj<TStringProperty, string, const string&>;

// A show/hide item that redraws its target's window.
class TAutoObjBase : public TShowHideBase
{
public:
    TAutoObjBase(TObj* target, int id, TModule* module); // id 0: the target's; null: its host's module
    void ChangeState() override;

protected:
    TObj* GetAutoTarget() const { return autoTarget_; }

private:
    TObj* autoTarget_;
};

// Shows and hides an object, the parent when none is given.
class TAutoHider : public TEmptyObj, public TAutoObjBase
{
public:
    TAutoHider(TObj* parent, int id, TObj* controlled = nullptr, TModule* module = nullptr);
    void ChangeState() override;

private:
    TObj* controlled_;
};

// Grays a window object, the parent when none is given.
class TAutoGrayer : public TEmptyObj, public TBoolPropertyBase
{
public:
    TAutoGrayer(TObj* parent, int id, TObjWindowBase* grayed = nullptr, TModule* module = nullptr);
    void Set(bool value) override;
    bool Get() const override;

private:
    TObjWindowBase* grayedWindow_;
};
