#pragma once

#include "winlib/modules/module.h"

// This library, which holds the pictures and places of all exercises.
TModule* GetProblemModule();
