#include "gliv/functions/nodes.h"

TTrivialFuncBase::~TTrivialFuncBase() = default;
TComposedFuncBase::~TComposedFuncBase() = default;

bool DefinedEverywhere(double)
{
    return true;
}

// Makes `reference` share what the operand of its own target refers to.
static bool CopyOperand(TFuncRefBase& reference, const TFuncBaseBase& target, int index)
{
    return reference.Copy(dynamic_cast<TFuncRefBase&>(*target.GetFuncPtr(index)));
}

void OptimizeComposedFuncImpl(TFuncBaseBase& function)
{
    if (auto* reference = dynamic_cast<TFuncRefBase*>(&function)) {
        const TFuncBaseBase* target = function.GetFuncPtr(0);
        if (dynamic_cast<const TComposedFuncBase*>(target) &&
            dynamic_cast<const TTrivialFuncBase*>(target->GetFuncPtr(1)->GetFuncPtr(0)) &&
            CopyOperand(*reference, *target, 0)) {
            OptimizeComposedFuncImpl(function);
            return;
        }
    }
    for (int i = 0; i < function.GetFuncPtrsNum(); ++i)
        OptimizeComposedFuncImpl(*function.GetFuncPtr(i));
}

void OptimizeConstFuncImpl(TFuncBaseBase& function)
{
    if (auto* reference = dynamic_cast<TFuncRefBase*>(&function)) {
        if (function.IsConst()) {
            reference->MakeConst();
            return;
        }
        const TFuncBaseBase* target = function.GetFuncPtr(0);
        const auto* choice = dynamic_cast<const TIfFuncBase*>(target);
        if (choice && target->GetFuncPtr(0)->IsConst() &&
            CopyOperand(*reference, *target, choice->GetConstCondition() ? 1 : 2)) {
            OptimizeConstFuncImpl(function);
            return;
        }
    }
    for (int i = 0; i < function.GetFuncPtrsNum(); ++i)
        OptimizeConstFuncImpl(*function.GetFuncPtr(i));
}
