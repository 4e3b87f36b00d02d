#pragma once

#include "gliv/functions/errors.h"
#include "qlmislib/pointers.h"

// A real function of a real argument is an object: it can be evaluated, walked as a tree of sub-functions,
// copied, and shared by counted references. R is the result, double or, for conditions, bool; A is the
// argument, always double.

class TFuncBaseBase
{
public:
    virtual ~TFuncBaseBase();
    virtual bool IsConst() const { return false; }        // the value does not depend on the argument
    virtual bool IsParametrized() const { return false; } // it depends on something else that may change
    virtual void Unchain() const;                         // shares nothing below with other trees any more
    virtual int GetFuncPtrsNum() const { return 0; }      // the sub-functions
    virtual TFuncBaseBase* GetFuncPtr(int) const { return nullptr; }
};

template <class R, class A>
class TFuncBase : public TFuncBaseBase
{
public:
    virtual R operator()(A x) const = 0; // may throw a TXFuncBase

    // A new copy that the caller owns, or null: this object can't be copied.
    virtual TFuncBase* Clone() const { return nullptr; }

    bool IsDefinedAt(A x) const;
};

template <class R, class A>
bool TFuncBase<R, A>::IsDefinedAt(A x) const
{
    try {
        (*this)(x);
        return true;
    } catch (const TXFuncBase&) {
        return false;
    }
}

// A plain pointer as a way to hold a target.
template <class T>
using TCPtr = T*;

// A function that stands for another one. P is how it holds its target.
template <class R, class A, class P>
class TFuncPtrImpl : public TFuncBase<R, A>
{
public:
    explicit TFuncPtrImpl(P target) : target_(target) {}
    R operator()(A x) const override { return (*target_)(x); }
    TFuncBase<R, A>* Clone() const override = 0;
    virtual bool IsBound() const { return true; }

protected:
    mutable P target_; // walks over a constant tree may replace it
};

// What tree walks do with counted references of either result.
class TFuncRefBase
{
public:
    virtual bool Copy(const TFuncRefBase& other) = 0; // false when the other has another result
    virtual void MakeConst() = 0;

protected:
    ~TFuncRefBase() = default;
};

// A share in a function. The last share deletes it.
template <class R, class A>
class TFuncRef : public TFuncPtrImpl<R, A, TCountingPtr<TFuncBase<R, A>>>, public TFuncRefBase
{
public:
    explicit TFuncRef(TFuncBase<R, A>* fresh); // takes over a new object

    bool IsConst() const override { return this->target_->IsConst(); }
    bool IsParametrized() const override { return this->target_->IsParametrized(); }
    void Unchain() const override;
    int GetFuncPtrsNum() const override { return 1; }
    TFuncBase<R, A>* GetFuncPtr(int) const override { return this->target_.Get(); }
    TFuncRef* Clone() const override { return new TFuncRef(*this); } // shares the target

    bool Copy(const TFuncRefBase& other) override; // shares the other's target from now on
    void MakeConst() override;                     // becomes a constant, the value at 0
};

// A counted reference that can be made of a plain function.
template <class R, class A>
class TFunc : public TFuncRef<R, A>
{
public:
    using TFuncRef<R, A>::TFuncRef;
    TFunc(const TFuncRef<R, A>& other) : TFuncRef<R, A>(other) {}
    TFunc(R (*function)(A), const string& name);
    TFunc(R (*function)(A), bool (*defined)(A), const string& name);
};

// A reference that owns nothing. Tree walks stop at it.
template <class R, class A>
class TFuncPtr : public TFuncPtrImpl<R, A, TCPtr<TFuncBase<R, A>>>
{
public:
    explicit TFuncPtr(TFuncBase<R, A>* target) : TFuncPtrImpl<R, A, TCPtr<TFuncBase<R, A>>>(target) {}
    TFuncPtr* Clone() const override { return new TFuncPtr(*this); }
};

// They stand in this library, once for all modules.
extern template class TFuncBase<double, double>;
extern template class TFuncBase<bool, double>;
extern template class TFuncRef<double, double>;
extern template class TFuncRef<bool, double>;
extern template class TFunc<double, double>;
extern template class TFuncPtr<double, double>;
