#include "gliv/gliv_module.h"

#include "winlib/modules/this_module.h"

TModule* GetGLIVModule()
{
    return ThisModule();
}
