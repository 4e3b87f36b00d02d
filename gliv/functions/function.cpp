#include "gliv/functions/function.h"

#include "gliv/functions/nodes.h"

TFuncBaseBase::~TFuncBaseBase() = default;

void TFuncBaseBase::Unchain() const
{
    for (int i = 0; i < GetFuncPtrsNum(); ++i)
        GetFuncPtr(i)->Unchain();
}

template <class R, class A>
TFuncRef<R, A>::TFuncRef(TFuncBase<R, A>* fresh)
    : TFuncPtrImpl<R, A, TCountingPtr<TFuncBase<R, A>>>(TCountingPtr<TFuncBase<R, A>>(fresh))
{
}

template <class R, class A>
void TFuncRef<R, A>::Unchain() const
{
    if (this->target_.IsShared()) {
        TFuncBase<R, A>* copy = this->target_->Clone();
        if (!copy)
            return; // it stays shared, and so does all below it
        this->target_ = TCountingPtr<TFuncBase<R, A>>(copy);
    }
    this->target_->Unchain();
}

template <class R, class A>
bool TFuncRef<R, A>::Copy(const TFuncRefBase& other)
{
    const auto* reference = dynamic_cast<const TFuncRef*>(&other);
    if (reference)
        this->target_ = reference->target_;
    return reference;
}

template <class R, class A>
void TFuncRef<R, A>::MakeConst()
{
    this->target_ = TCountingPtr<TFuncBase<R, A>>(new TConstFunc<R, A>((*this)(0)));
}

template <class R, class A>
TFunc<R, A>::TFunc(R (*function)(A), const string& name) : TFunc(function, DefinedEverywhere, name)
{
}

template <class R, class A>
TFunc<R, A>::TFunc(R (*function)(A), bool (*defined)(A), const string& name)
    : TFuncRef<R, A>(new TDirectFunc<R, A>(function, defined, name))
{
}

template class TFuncBase<double, double>;
template class TFuncBase<bool, double>;
template class TFuncRef<double, double>;
template class TFuncRef<bool, double>;
template class TFunc<double, double>;
template class TFuncPtr<double, double>;
