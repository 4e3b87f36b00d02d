#pragma once

#include "winlib/values/geometry.h"
#include "winlib/values/text.h"

#include <climits>
#include <vector>

class TModule;
class TSimulationWindow;

// The adjustable quantities of a simulation, by name. Every control, property object and panel is one at the
// same time, registered with its simulation window in the list of its kind.

// A named item that can show or hide its data.
class TShowHideBase
{
public:
    TShowHideBase(TSimulationWindow* window, int id, TModule* module, bool builtIn); // a plain show/hide item
    virtual ~TShowHideBase();
    TShowHideBase(const TShowHideBase&) = delete;

    virtual bool AreDataShown() const { return dataShown_; }
    virtual void ShowData(bool show);
    virtual void ChangeState() {} // redraw or show anew

    int GetPropertyId() const { return propertyId_; } // of the name, and in change reports
    const string& GetPropertyName() const { return propertyName_; }
    void SetName(const string& name); // an empty one becomes defaultName
    TSimulationWindow* GetSimulation() const { return simulation_; }

    static bool IsNameLegal(const string& name);
    static const string defaultName; // "?name"

protected:
    // For the typed kinds, which register themselves.
    TShowHideBase(int id, TModule* module, TSimulationWindow* window, bool builtIn);

private:
    bool dataShown_ = true;
    int propertyId_;
    string propertyName_;
    TSimulationWindow* simulation_;
};

class TFloatingPropertyBase : public TShowHideBase
{
public:
    TFloatingPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn);
    ~TFloatingPropertyBase() override;
    virtual bool CanSet() const { return true; }
    virtual void Set(double value) = 0;
    virtual double Get() const = 0;
    virtual double Min() const = 0;
    virtual double Max() const = 0;
    virtual bool IsCorrect(double value) const; // in the range, or off it by no more than rounding
};

class TIntegerPropertyBase : public TShowHideBase
{
public:
    TIntegerPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn);
    ~TIntegerPropertyBase() override;
    virtual bool CanSet() const { return true; }
    virtual void Set(short value) = 0;
    virtual short Get() const = 0;
    virtual short Min() const = 0;
    virtual short Max() const = 0;
    virtual bool IsCorrect(short value) const = 0;
};

class TPointPropertyBase : public TShowHideBase
{
public:
    TPointPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn);
    ~TPointPropertyBase() override;
    virtual bool CanSet() const { return true; }
    virtual void Set(const TPoint& value) = 0;
    virtual TPoint Get() const = 0;
    virtual bool IsCorrect(const TPoint& value) const = 0;
};

class TBoolPropertyBase : public TShowHideBase
{
public:
    TBoolPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn);
    ~TBoolPropertyBase() override;
    virtual bool CanSet() const { return true; }
    virtual void Set(bool value) = 0;
    virtual bool Get() const = 0;
};

class TStringPropertyBase : public TShowHideBase
{
public:
    TStringPropertyBase(TSimulationWindow* window, int id, TModule* module, bool builtIn);
    ~TStringPropertyBase() override;
    virtual bool CanSet() const { return true; }
    virtual void Set(const string& value) = 0;
    virtual string Get() const = 0;
    virtual bool IsCorrect(const string& value) const = 0;
};

// Kinds that keep their value. Set stores it and reports what the virtual Get() now answers.
class TFloatingProperty : public TFloatingPropertyBase
{
public:
    TFloatingProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn, double value = 0);
    void Set(double value) override;
    double Get() const override { return floatingValue_; }
    double Min() const override;
    double Max() const override;
    bool IsCorrect(double) const override { return true; }

private:
    double floatingValue_;
};

class TIntegerProperty : public TIntegerPropertyBase
{
public:
    TIntegerProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn, short value = 0);
    void Set(short value) override;
    short Get() const override { return integerValue_; }
    short Min() const override { return SHRT_MIN; }
    short Max() const override { return SHRT_MAX; }
    bool IsCorrect(short) const override { return true; }

private:
    short integerValue_;
};

class TPointProperty : public TPointPropertyBase
{
public:
    TPointProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn,
                   const TPoint& value = {});
    void Set(const TPoint& value) override;
    TPoint Get() const override { return pointValue_; }
    bool IsCorrect(const TPoint&) const override { return true; }

private:
    TPoint pointValue_;
};

class TBoolProperty : public TBoolPropertyBase
{
public:
    TBoolProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn, bool value = false);
    void Set(bool value) override;
    bool Get() const override { return boolValue_; }

private:
    bool boolValue_;
};

class TStringProperty : public TStringPropertyBase
{
public:
    TStringProperty(TSimulationWindow* window, int id, TModule* module, bool builtIn,
                    const string& value = "");
    void Set(const string& value) override;
    string Get() const override { return stringValue_; }
    bool IsCorrect(const string&) const override { return true; }

private:
    string stringValue_;
};

// The items of one kind of one window. Refers to them, never owns them.
class TPropertyRegistrarImpl
{
public:
    void Register(TShowHideBase* item) { items_.push_back(item); }
    void Unregister(TShowHideBase* item);
    TShowHideBase* operator[](int index) const; // null outside the range
    int GetPropertiesNum() const { return static_cast<int>(items_.size()); }
    int Find(const string& name) const; // INT_MAX when there is none

private:
    std::vector<TShowHideBase*> items_;
};

template <class T>
class TPropertyRegistrar : public TPropertyRegistrarImpl
{
public:
    T* operator[](int index) const { return static_cast<T*>(TPropertyRegistrarImpl::operator[](index)); }
};
