#pragma once

#include "winlib/modules/module.h"

// This library, whose texts, places and pictures its classes read.
TModule* GetMtModule();
const string& MtText(int id); // stays as long as the library
