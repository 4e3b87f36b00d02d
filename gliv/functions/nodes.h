#pragma once

#include "gliv/functions/function.h"

#include <functional>

// The functions that formulas are built of. Leaves stand by themselves; nodes hold counted references to
// their operands, and their clones share them. Below, f is the first operand and g the second.

template <class R, class A>
class TConstFunc : public TFuncBase<R, A>
{
public:
    explicit TConstFunc(R value) : value_(value) {}
    bool IsConst() const override { return true; }
    R operator()(A) const override { return value_; }
    TConstFunc* Clone() const override { return new TConstFunc(*this); }

private:
    R value_;
};

// By these faces the rewriting of trees knows some functions.
class TTrivialFuncBase
{
public:
    virtual ~TTrivialFuncBase();
};

class TComposedFuncBase
{
public:
    virtual ~TComposedFuncBase();
};

class TIfFuncBase
{
public:
    virtual bool GetConstCondition() const = 0; // the condition's value at 0

protected:
    ~TIfFuncBase() = default;
};

// x itself.
template <class R, class A>
class TTrivialFunc : public TFuncBase<R, A>, public TTrivialFuncBase
{
public:
    R operator()(A x) const override { return x; }
    TTrivialFunc* Clone() const override { return new TTrivialFunc; }
};

bool DefinedEverywhere(double);

// A plain function with its domain. Outside it throws TXDirectFunc and does not call the function.
template <class R, class A>
class TDirectFunc : public TFuncBase<R, A>
{
public:
    TDirectFunc(R (*function)(A), bool (*defined)(A), const string& name)
        : function_(function), defined_(defined), name_(name)
    {
    }
    R operator()(A x) const override
    {
        if (!defined_(x))
            throw TXDirectFunc();
        return function_(x);
    }
    TDirectFunc* Clone() const override { return new TDirectFunc(*this); }
    const string& GetName() const { return name_; }

private:
    R (*function_)(A);
    bool (*defined_)(A);
    string name_;
};

template <class R, class A, class R1, class A1>
class TFuncRef1 : public TFuncBase<R, A>
{
public:
    explicit TFuncRef1(const TFuncRef<R1, A1>& f) : f_(f) {}
    bool IsConst() const override { return f_.IsConst(); }
    bool IsParametrized() const override { return f_.IsParametrized(); }
    int GetFuncPtrsNum() const override { return 1; }
    TFuncRef<R1, A1>* GetFuncPtr(int) const override { return &f_; }

protected:
    mutable TFuncRef<R1, A1> f_; // tree walks rewrite it
};

template <class R, class A, class R1, class A1, class R2, class A2>
class TFuncRef2 : public TFuncBase<R, A>
{
public:
    TFuncRef2(const TFuncRef<R1, A1>& f, const TFuncRef<R2, A2>& g) : f_(f), g_(g) {}
    bool IsConst() const override { return f_.IsConst() && g_.IsConst(); }
    bool IsParametrized() const override { return f_.IsParametrized() || g_.IsParametrized(); }
    int GetFuncPtrsNum() const override { return 2; }
    TFuncBaseBase* GetFuncPtr(int index) const override
    {
        return index == 0 ? static_cast<TFuncBaseBase*>(&f_) : &g_;
    }

protected:
    mutable TFuncRef<R1, A1> f_;
    mutable TFuncRef<R2, A2> g_;
};

// A node whose value is an operation on the values of its operands, f's taken first.
template <class R, class A, class R1, class TOperation>
class TOperationFunc1 : public TFuncRef1<R, A, R1, A>
{
public:
    using TFuncRef1<R, A, R1, A>::TFuncRef1;
    R operator()(A x) const override { return TOperation()(this->f_(x)); }
    TOperationFunc1* Clone() const override { return new TOperationFunc1(*this); }
};

template <class R, class A, class R1, class TOperation>
class TOperationFunc2 : public TFuncRef2<R, A, R1, A, R1, A>
{
public:
    using TFuncRef2<R, A, R1, A, R1, A>::TFuncRef2;
    R operator()(A x) const override
    {
        const R1 first = this->f_(x);
        return TOperation()(first, this->g_(x));
    }
    TOperationFunc2* Clone() const override { return new TOperationFunc2(*this); }
};

struct TSecondOf {
    double operator()(double, double second) const { return second; }
};

template <class R, class A>
using TMinusFunc = TOperationFunc1<R, A, R, std::negate<>>;
template <class R, class A>
using TAddFunc = TOperationFunc2<R, A, R, std::plus<>>;
template <class R, class A>
using TSubFunc = TOperationFunc2<R, A, R, std::minus<>>;
template <class R, class A>
using TMulFunc = TOperationFunc2<R, A, R, std::multiplies<>>;
template <class R, class A, class R1>
using TCommaFunc = TOperationFunc2<R, A, R1, TSecondOf>;

template <class A, class R1>
using TEqualFunc = TOperationFunc2<bool, A, R1, std::equal_to<>>;
template <class A, class R1>
using TNotEqualFunc = TOperationFunc2<bool, A, R1, std::not_equal_to<>>;
template <class A, class R1>
using TLessFunc = TOperationFunc2<bool, A, R1, std::less<>>;
template <class A, class R1>
using TLessOrEqualFunc = TOperationFunc2<bool, A, R1, std::less_equal<>>;
template <class A, class R1>
using TGreaterFunc = TOperationFunc2<bool, A, R1, std::greater<>>;
template <class A, class R1>
using TGreaterOrEqualFunc = TOperationFunc2<bool, A, R1, std::greater_equal<>>;

template <class A>
using TNotFunc = TOperationFunc1<bool, A, bool, std::logical_not<>>;

// f and g, f or g: when f alone decides, g is not evaluated.
template <class A, bool decisive>
class TLogicFunc : public TFuncRef2<bool, A, bool, A, bool, A>
{
public:
    using TFuncRef2<bool, A, bool, A, bool, A>::TFuncRef2;
    bool IsConst() const override
    {
        const bool constF = this->f_.IsConst();
        if (constF && this->f_(0) == decisive)
            return true;
        return this->g_.IsConst() && (constF || this->g_(0) == decisive);
    }
    bool operator()(A x) const override { return this->f_(x) == decisive ? decisive : this->g_(x); }
    TLogicFunc* Clone() const override { return new TLogicFunc(*this); }
};
template <class A>
using TAndFunc = TLogicFunc<A, false>;
template <class A>
using TOrFunc = TLogicFunc<A, true>;

// f / g. The divisor is taken first; zero, or no number, throws TXDivFunc.
template <class R, class A>
class TDivFunc : public TFuncRef2<R, A, R, A, R, A>
{
public:
    using TFuncRef2<R, A, R, A, R, A>::TFuncRef2;
    R operator()(A x) const override
    {
        const R divisor = this->g_(x);
        if (!(divisor < 0 || divisor > 0))
            throw TXDivFunc();
        return this->f_(x) / divisor;
    }
    TDivFunc* Clone() const override { return new TDivFunc(*this); }
};

// A plain function of two operands with its domain.
template <class R, class A, class R1>
class TDirectFunc2 : public TFuncRef2<R, A, R1, A, R1, A>
{
public:
    TDirectFunc2(const TFuncRef<R1, A>& f, const TFuncRef<R1, A>& g, R (*function)(R1, R1),
                 bool (*defined)(R1, R1), const string& name)
        : TFuncRef2<R, A, R1, A, R1, A>(f, g), function_(function), defined_(defined), name_(name)
    {
    }
    R operator()(A x) const override
    {
        const R1 first = this->f_(x);
        const R1 second = this->g_(x);
        if (!defined_(first, second))
            throw TXDirectFunc();
        return function_(first, second);
    }
    TDirectFunc2* Clone() const override { return new TDirectFunc2(*this); }
    const string& GetName() const { return name_; }

private:
    R (*function_)(R1, R1);
    bool (*defined_)(R1, R1);
    string name_;
};

// f(g(x)). A parametrized f may change even where g stands still.
template <class R, class A, class R1>
class TComposedFunc : public TFuncRef2<R, A, R, R1, R1, A>, public TComposedFuncBase
{
public:
    using TFuncRef2<R, A, R, R1, R1, A>::TFuncRef2;
    bool IsConst() const override
    {
        return !this->f_.IsParametrized() && (this->g_.IsConst() || this->f_.IsConst());
    }
    bool IsParametrized() const override
    {
        return this->f_.IsParametrized() || (!this->f_.IsConst() && this->g_.IsParametrized());
    }
    R operator()(A x) const override { return this->f_(this->g_(x)); }
    TComposedFunc* Clone() const override { return new TComposedFunc(*this); }
};

// if condition then f else g: only the chosen branch is evaluated.
template <class R, class A>
class TIfFunc : public TFuncRef2<R, A, R, A, R, A>, public TIfFuncBase
{
public:
    TIfFunc(const TFuncRef<bool, A>& condition, const TFuncRef<R, A>& f, const TFuncRef<R, A>& g)
        : TFuncRef2<R, A, R, A, R, A>(f, g), condition_(condition)
    {
    }
    bool GetConstCondition() const override { return condition_(0); }
    bool IsConst() const override { return condition_.IsConst() && Branch(0).IsConst(); }
    bool IsParametrized() const override
    {
        if (condition_.IsConst())
            return Branch(0).IsParametrized();
        return this->f_.IsParametrized() || this->g_.IsParametrized();
    }
    int GetFuncPtrsNum() const override { return 3; }
    TFuncBaseBase* GetFuncPtr(int index) const override
    {
        return index == 0 ? &condition_ : TFuncRef2<R, A, R, A, R, A>::GetFuncPtr(index - 1);
    }
    R operator()(A x) const override { return Branch(x)(x); }
    TIfFunc* Clone() const override { return new TIfFunc(*this); }

private:
    const TFuncRef<R, A>& Branch(A x) const { return condition_(x) ? this->f_ : this->g_; }

    mutable TFuncRef<bool, A> condition_;
};

// Rewriting of trees, in place: a node shared with another tree changes for both, so Unchain() comes first.
// Every function applied to the bare x becomes the function itself.
void OptimizeComposedFuncImpl(TFuncBaseBase& function);
// What is constant is evaluated once. An error there leaves the rest as it is and passes on.
void OptimizeConstFuncImpl(TFuncBaseBase& function);
