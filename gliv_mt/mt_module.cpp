#include "gliv_mt/mt_module.h"

#include "qlmislib/resources.h"

#include <map>

extern "C" void* __dso_handle; // its address lies inside this very library

TModule* GetMtModule()
{
    static const std::unique_ptr<TModule> module = TModule::Containing(&__dso_handle);
    return module.get();
}

const string& MtText(int id)
{
    static std::map<int, string> loaded;
    const auto [entry, isNew] = loaded.try_emplace(id);
    if (isNew)
        entry->second = LoadStringA(id, GetMtModule());
    return entry->second;
}
