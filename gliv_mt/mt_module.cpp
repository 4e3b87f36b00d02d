#include "gliv_mt/mt_module.h"

#include "qlmislib/resources.h"

extern "C" void* __dso_handle; // its address lies inside this very library

TModule* GetMtModule()
{
    static const std::unique_ptr<TModule> module = TModule::Containing(&__dso_handle);
    return module.get();
}

string MtText(int id)
{
    return LoadStringA(id, GetMtModule());
}
