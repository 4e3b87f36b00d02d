#pragma once

#include "winlib/values/text.h"

// Requests to the desktop stop here while a test desk stands there: it notes them. True: go no further.
bool IsOnlyNoted(const string& request);
