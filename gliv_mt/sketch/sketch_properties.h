#pragma once

#include "gliv/core/geometry.h"
#include "qlmislib/properties.h"

#include <cfloat>
#include <functional>

// Properties of a sketch's controller. They keep no value: functions fetch it and hand it on.

// Without a function to set it, it can't be set.
template <class TBase, class TValue, class TArgument = TValue>
class TGeSketchProperty : public TBase
{
public:
    using TGetter = std::function<TValue()>;
    using TSetter = std::function<void(TArgument)>;

    TGeSketchProperty(TSimulationWindow* window, int id, TModule* module, TGetter get, TSetter set = {})
        : TBase(window, id, module, false), get_(std::move(get)), set_(std::move(set))
    {
    }
    bool CanSet() const override { return set_ != nullptr; }
    TValue Get() const override { return get_(); }
    void Set(TArgument value) override
    {
        if (set_)
            set_(value);
    }

private:
    TGetter get_;
    TSetter set_;
};

using TGeSketchModifiedByUserProperty = TGeSketchProperty<TBoolPropertyBase, bool>;

class TGeScreenZeropProperty : public TGeSketchProperty<TPointPropertyBase, TPoint, const TPoint&>
{
public:
    using TGeSketchProperty::TGeSketchProperty;
    bool IsCorrect(const TPoint&) const override { return true; }
};

class TGeSketchStringProperty : public TGeSketchProperty<TStringPropertyBase, string, const string&>
{
public:
    using TGeSketchProperty::TGeSketchProperty;
    bool IsCorrect(const string& text) const override { return !accepts || accepts(text); }
    std::function<bool(const string&)> accepts;
};

// Values are clamped to the range.
class TGeSketchIntegerProperty : public TGeSketchProperty<TIntegerPropertyBase, short>
{
public:
    TGeSketchIntegerProperty(TSimulationWindow* window, int id, TModule* module, const TIntRange& range,
                             TGetter get, TSetter set = {})
        : TGeSketchProperty(window, id, module, std::move(get), std::move(set)), range_(range)
    {
    }
    void Set(short value) override { TGeSketchProperty::Set(static_cast<short>(range_.Clamp(value))); }
    short Min() const override { return static_cast<short>(range_.first); }
    short Max() const override { return static_cast<short>(range_.second); }
    bool IsCorrect(short value) const override { return value >= Min() && value <= Max(); }

private:
    TIntRange range_;
};

// Takes any value; those of existing figures are correct.
class TGeSketchIndexProperty : public TGeSketchProperty<TIntegerPropertyBase, short>
{
public:
    using TGeSketchProperty::TGeSketchProperty;
    short Min() const override { return 0; }
    short Max() const override { return static_cast<short>(count->Get() - 1); }
    bool IsCorrect(short value) const override { return value >= 0 && value <= Max(); }
    const TIntegerPropertyBase* count = nullptr;
};

// The ends of the range are not correct.
class TGeSketchFloatingProperty : public TGeSketchProperty<TFloatingPropertyBase, double>
{
public:
    using TGeSketchProperty::TGeSketchProperty;
    double Min() const override { return range.low; }
    double Max() const override { return range.high; }
    bool IsCorrect(double value) const override { return value > Min() && value < Max(); }
    TSetRangeStruct range{-DBL_MAX, DBL_MAX};
};
