#pragma once

#include "winlib/values/text.h"

// Notes a request to the desktop and answers true when it shall go no further.
bool NoteRequest(const string& request);
