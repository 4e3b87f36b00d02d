#pragma once

#include "winlib/values/text.h"

#include <dlfcn.h>

// Whether a module's code is loaded now, by whomever.
inline bool IsInMemory(const string& path)
{
    void* const code = dlopen(path.c_str(), RTLD_LAZY | RTLD_NOLOAD);
    if (code)
        dlclose(code);
    return code != nullptr;
}
