#pragma once

#include "winlib/modules/module.h"

// This library, whose pictures, names and hint its classes read.
TModule* GetMHModule();
