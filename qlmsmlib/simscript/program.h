#pragma once

#include "qlmislib/exceptions.h"
#include "qlmislib/properties.h"

#include <chrono>
#include <cmath>
#include <functional>
#include <memory>
#include <vector>

// A compiled script: statements, whose leaves are operations on a stack of values. Each step performs one
// operation, so that the script can stop after any of them.

class TXSSRunTime : public TQLMException
{
public:
    explicit TXSSRunTime(const string& message);
    ~TXSSRunTime() override;
};

// What lies on the stack: values, and references to properties of the simulation.
class TSSObject
{
public:
    virtual ~TSSObject() = default;
};

template <class T>
class TSSValue : public TSSObject
{
public:
    virtual T Get() const = 0;
    virtual void Set(const T& value) = 0;
};

template <class T>
class TSSCell : public TSSValue<T>
{
public:
    explicit TSSCell(const T& value) : value_(value) {}
    T Get() const override { return value_; }
    void Set(const T& value) override { value_ = value; }

private:
    T value_;
};

bool Accepts(const TBoolPropertyBase&, bool);
bool Accepts(const TIntegerPropertyBase& property, double whole); // numbers too large for it are refused
template <class TProperty, class T>
bool Accepts(const TProperty& property, const T& value)
{
    return property.IsCorrect(value);
}

template <class T, class TProperty>
class TSSProperty : public TSSValue<T>
{
public:
    explicit TSSProperty(TProperty& property) : property_(property) {}
    T Get() const override { return property_.Get(); }
    void Set(const T& given) override
    {
        T value = given;
        if constexpr (std::is_same_v<TProperty, TIntegerPropertyBase>)
            value = std::floor(given);
        if (!property_.CanSet())
            throw TXSSRunTime("property can't be set");
        if (!Accepts(property_, value))
            throw TXSSRunTime("the assigned value is incorrect");
        property_.Set(static_cast<decltype(property_.Get())>(value));
    }

private:
    TProperty& property_;
};

class TSSStorage
{
public:
    void PushObject(std::unique_ptr<TSSObject> object) { objects_.push_back(std::move(object)); }
    template <class T>
    void Push(const T& value)
    {
        PushObject(std::make_unique<TSSCell<T>>(value));
    }
    template <class T>
    TSSValue<T>& Top() // to be changed in place
    {
        auto* value = objects_.empty() ? nullptr : dynamic_cast<TSSValue<T>*>(objects_.back().get());
        if (!value)
            throw TXSSRunTime("a value of this type is missing");
        return *value;
    }
    template <class T>
    T Pop()
    {
        const T value = Top<T>().Get();
        objects_.pop_back();
        return value;
    }
    void Drop(); // whatever it is

private:
    std::vector<std::unique_ptr<TSSObject>> objects_;
};

// What the statements share while they run.
struct TSSState {
    TSSStorage storage;
    int line = 1;                                // of the statement begun last
    bool yields = false;                         // the simulation is to take a step
    std::chrono::steady_clock::time_point begun; // this run of the script
};

// Begin() once, then DoStep() until it answers true.
class TSSStatement
{
public:
    TSSStatement(TSSState& state, int line) : state_(state), line_(line) {}
    virtual ~TSSStatement() = default;
    TSSStatement(const TSSStatement&) = delete;

    virtual void Begin() { state_.line = line_; }
    virtual bool DoStep() = 0;
    virtual string GetMnemonicCode() const = 0; // a listing of what was compiled

protected:
    TSSState& state_;
    const int line_;
};

class TSSBlockStatement : public TSSStatement
{
public:
    using TSSStatement::TSSStatement;
    void Add(std::unique_ptr<TSSStatement> statement) { statements_.push_back(std::move(statement)); }

    void Begin() override;
    bool DoStep() override;
    string GetMnemonicCode() const override;

private:
    std::vector<std::unique_ptr<TSSStatement>> statements_;
    size_t current_ = 0;
};

// The operations of one expression.
using TSSExpression = TSSBlockStatement;

// Takes the condition from the stack, where the expression before it has left it.
class TSSIfStatement : public TSSStatement
{
public:
    TSSIfStatement(TSSState& state, int line)
        : TSSStatement(state, line), Then(state, line), Else(state, line)
    {
    }
    void Begin() override;
    bool DoStep() override { return chosen_->DoStep(); }
    string GetMnemonicCode() const override;

    TSSBlockStatement Then;
    TSSBlockStatement Else;

private:
    TSSBlockStatement* chosen_ = nullptr;
};

// Never ends. A loop that runs without a pause lets the simulation take its step all the same.
class TSSLoopStatement : public TSSStatement
{
public:
    TSSLoopStatement(TSSState& state, int line) : TSSStatement(state, line), Body(state, line) {}
    void Begin() override { Body.Begin(); }
    bool DoStep() override;
    string GetMnemonicCode() const override { return "loop"; }

    TSSBlockStatement Body;
};

class TSSOp : public TSSStatement
{
public:
    using TEffect = std::function<void(TSSStorage&)>;
    TSSOp(TSSState& state, int line, const string& mnemonic, const TEffect& effect)
        : TSSStatement(state, line), mnemonic_(mnemonic), effect_(effect)
    {
    }
    bool DoStep() override
    {
        effect_(state_.storage);
        return true;
    }
    string GetMnemonicCode() const override { return mnemonic_; }

private:
    string mnemonic_;
    TEffect effect_;
};
