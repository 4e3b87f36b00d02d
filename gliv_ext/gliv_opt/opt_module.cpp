#include "gliv_ext/gliv_opt/opt_module.h"

#include "winlib/modules/this_module.h"

TModule* GetOptModule()
{
    return ThisModule();
}
