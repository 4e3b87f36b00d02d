#include "problem/module.h"

#include "winlib/modules/this_module.h"

TModule* GetProblemModule()
{
    return ThisModule();
}
