#pragma once

#include "winlib/modules/module.h"

// The library or plug-in that the calling code is compiled into. Being hidden, the function exists once in
// each of them; so a library calls it in a source, never in a header that others include.
[[gnu::visibility("hidden")]] inline TModule* ThisModule()
{
    static const std::unique_ptr<TModule> module = TModule::Containing(&__dso_handle);
    return module.get();
}
