#pragma once

#include "winlib/values/text.h"

// The default value under a key of the system's registry. This desktop has none, so there is no such text.
inline string GetStringFromRegistry(const char* /*key*/, const char* /*valueName*/)
{
    return {};
}
