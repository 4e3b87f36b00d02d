#pragma once

#include "winlib/host/host.h"

class TWindow;

// Asks the user for a file; empty when the user gave up. No question about overwriting.
string ChooseFile(TWindow* owner, const TFileQuestion& question);
