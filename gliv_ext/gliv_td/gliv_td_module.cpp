#include "gliv_ext/gliv_td/gliv_td_module.h"

extern "C" void* __dso_handle; // its address lies inside this very library

TModule* GetTDModule()
{
    static const std::unique_ptr<TModule> module = TModule::Containing(&__dso_handle);
    return module.get();
}
