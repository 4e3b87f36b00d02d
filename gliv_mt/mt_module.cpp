#include "gliv_mt/mt_module.h"

#include "qlmislib/resources.h"
#include "winlib/modules/this_module.h"

#include <map>

TModule* GetMtModule()
{
    return ThisModule();
}

const string& MtText(int id)
{
    static std::map<int, string> loaded;
    const auto [entry, isNew] = loaded.try_emplace(id);
    if (isNew)
        entry->second = LoadStringA(id, GetMtModule());
    return entry->second;
}
