#pragma once

#include "gliv_mt/mt_module.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/sketch_context.h"
#include "gliv_mt/sketch/sketch_controller.h"

#include <cfloat>
#include <functional>

// The properties by which a controller shows its sketch. Those for files are in file_properties.h.

// Its name is the kit's one for the id, and then the controller's suffix.
template <class TBase>
class TGeControllerProperty : public TBase
{
public:
    template <class... TValue>
    TGeControllerProperty(TGeSketchController* controller, int id, TValue... initial)
        : TBase(controller->GetHost(), id, GetMtModule(), false, initial...), controller_(controller)
    {
        this->SetName(this->GetPropertyName() + controller->GetSuffix());
    }

protected:
    TGeSketchContext& Sketch() const { return *controller_->GetSketch(); }

    TGeSketchController* controller_;
};

// Correct between Min and Max.
class TGeRangedIntegerProperty : public TGeControllerProperty<TIntegerPropertyBase>
{
public:
    TGeRangedIntegerProperty(TGeSketchController* controller, int id, const TIntRange& range = {0, SHRT_MAX})
        : TGeControllerProperty(controller, id), range_(range)
    {
    }
    short Min() const override { return static_cast<short>(range_.first); }
    short Max() const override { return static_cast<short>(range_.second); }
    bool IsCorrect(short value) const override { return value >= Min() && value <= Max(); }

protected:
    TIntRange range_;
};

class TGeSketchNumberProperty : public TGeRangedIntegerProperty
{
public:
    using TGeRangedIntegerProperty::TGeRangedIntegerProperty;
    bool CanSet() const override { return false; }
    void Set(short) override {}
    short Get() const override;
};

// Takes any value; those of existing figures are correct.
class TGeSketchIndexProperty : public TGeRangedIntegerProperty
{
public:
    using TGeRangedIntegerProperty::TGeRangedIntegerProperty;
    void Set(short index) override { index_ = index; }
    short Get() const override { return index_; }
    short Max() const override;

private:
    short index_ = 0;
};

// A question about the figure at "figure_index". Without one the answer is 0, or empty.
template <class TValue>
class TGeFigureGetter
{
public:
    template <std::invocable<const TGeGeomFigureBase&> TQuestion>
    TGeFigureGetter(TQuestion question) : question_(question)
    {
    }
    TValue operator()(const TGeSketchController* controller) const
    {
        const TGeGeomFigureBase* const figure = controller->GetFigure();
        return figure ? question_(*figure) : TValue();
    }

private:
    std::function<TValue(const TGeGeomFigureBase&)> question_;
};

// Gets the value clamped to the property's range.
using TGeIntegerSetter = std::function<void(TGeSketchController&, int)>;

// An item of the figure's style, and of the current one.
class TGeSketchIntegerProperty : public TGeRangedIntegerProperty
{
public:
    TGeSketchIntegerProperty(TGeSketchController* controller, int id, const TIntRange& range,
                             TGeFigureGetter<int> get, TGeIntegerSetter set);
    void Set(short value) override { set_(*controller_, range_.Clamp(value)); }
    short Get() const override { return static_cast<short>(get_(controller_)); }

private:
    TGeFigureGetter<int> get_;
    TGeIntegerSetter set_;
};

// A part of the sketch's blink colour.
class TGeSketchBlinkIntegerProperty : public TGeRangedIntegerProperty
{
public:
    using TGetter = std::function<int(const TGeSketchContext&)>;

    TGeSketchBlinkIntegerProperty(TGeSketchController* controller, int id, TGetter get, TGeIntegerSetter set);
    void Set(short value) override { set_(*controller_, range_.Clamp(value)); }
    short Get() const override { return static_cast<short>(get_(Sketch())); }

private:
    TGetter get_;
    TGeIntegerSetter set_;
};

// A number of the figure. Setting it does nothing.
class TGeSketchFloatingProperty : public TGeControllerProperty<TFloatingPropertyBase>
{
public:
    TGeSketchFloatingProperty(TGeSketchController* controller, int id, TGeFigureGetter<double> get);
    void Set(double) override {}
    double Get() const override { return get_(controller_); }
    double Min() const override { return -DBL_MAX; }
    double Max() const override { return DBL_MAX; }

private:
    TGeFigureGetter<double> get_;
};

// A text of the figure. Setting it does nothing.
class TGeSketchStringProperty : public TGeControllerProperty<TStringPropertyBase>
{
public:
    TGeSketchStringProperty(TGeSketchController* controller, int id, TGeFigureGetter<string> get);
    void Set(const string&) override {}
    string Get() const override { return get_(controller_); }
    bool IsCorrect(const string&) const override { return true; }

private:
    TGeFigureGetter<string> get_;
};

// The figure's line in the form of "saving_mode". Setting it makes a new figure.
class TGeSketchFigureProperty : public TGeControllerProperty<TStringPropertyBase>
{
public:
    using TGeControllerProperty::TGeControllerProperty;
    void Set(const string& line) override { controller_->AddFigureFromText(line); }
    string Get() const override;
    bool IsCorrect(const string&) const override { return true; }
};

class TGeSketchModifyProperty : public TGeControllerProperty<TBoolProperty>
{
public:
    using TGeControllerProperty::TGeControllerProperty;
};

class TGeSketchModifiedByUserProperty : public TGeControllerProperty<TBoolPropertyBase>
{
public:
    using TGeControllerProperty::TGeControllerProperty;
    bool CanSet() const override { return false; }
    void Set(bool) override {}
    bool Get() const override { return controller_->IsModified(); }
};

// Setting one of these makes the instrument give up what is half done. The ends of the range are not correct.
class TGeViewProperty : public TGeControllerProperty<TFloatingPropertyBase>
{
public:
    using TGeControllerProperty::TGeControllerProperty;
    void Set(double value) override;
    bool IsCorrect(double value) const override { return value > Min() && value < Max(); }

protected:
    virtual void SetInSketch(double value) = 0;
};

class TGeSketchScaleProperty : public TGeViewProperty
{
public:
    using TGeViewProperty::TGeViewProperty;
    double Get() const override { return Sketch().GetFactoredScale(); }
    double Min() const override { return TGeSketchContext::leastFactoredScale; }
    double Max() const override { return TGeSketchContext::mostFactoredScale; }

protected:
    void SetInSketch(double scale) override { Sketch().SetFactoredScale(scale); }
};

class TGeScreenScaleProperty : public TGeViewProperty
{
public:
    using TGeViewProperty::TGeViewProperty;
    double Get() const override { return Sketch().GetScale(); }
    double Min() const override
    {
        return TGeSketchContext::leastFactoredScale * TGeSketchContext::usualScaleFactor;
    }
    double Max() const override
    {
        return TGeSketchContext::mostFactoredScale * TGeSketchContext::usualScaleFactor;
    }

protected:
    void SetInSketch(double scale) override { Sketch().SetScale(scale); }
};

class TGeZeroPointProperty : public TGeViewProperty
{
public:
    using TGeViewProperty::TGeViewProperty;
    double Min() const override { return -TGeSketchContext::zeroPointReach; }
    double Max() const override { return TGeSketchContext::zeroPointReach; }
};

class TGeSketchZeroXProperty : public TGeZeroPointProperty
{
public:
    using TGeZeroPointProperty::TGeZeroPointProperty;
    double Get() const override { return Sketch().GetZeroPoint().x; }

protected:
    void SetInSketch(double x) override { Sketch().SetZeroPoint({x, Sketch().GetZeroPoint().y}); }
};

class TGeSketchZeroYProperty : public TGeZeroPointProperty
{
public:
    using TGeZeroPointProperty::TGeZeroPointProperty;
    double Get() const override { return Sketch().GetZeroPoint().y; }

protected:
    void SetInSketch(double y) override { Sketch().SetZeroPoint({Sketch().GetZeroPoint().x, y}); }
};

// Where the zero point lies in the window.
class TGeScreenZeropProperty : public TGeControllerProperty<TPointProperty>
{
public:
    using TGeControllerProperty::TGeControllerProperty;
    bool CanSet() const override { return false; }
    void Set(const TPoint&) override {}
    TPoint Get() const override { return Sketch().GetAbsRefPoint(); }
};
