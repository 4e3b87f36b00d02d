#pragma once

#include "winlib/modules/module.h"

// This library, whose texts, places and pictures its classes read.
TModule* GetMtModule();
string MtText(int id);
