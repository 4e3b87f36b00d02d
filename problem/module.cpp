#include "problem/module.h"

TModule* GetProblemModule()
{
    static const std::unique_ptr<TModule> module = TModule::Containing(&__dso_handle);
    return module.get();
}
