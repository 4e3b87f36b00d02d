#pragma once

#include "winlib/modules/module.h"

// This library, whose texts and pictures its classes read.
TModule* GetTDModule();
