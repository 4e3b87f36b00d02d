#include "gliv_ext/gliv_mh/mh_module.h"

#include "winlib/modules/this_module.h"

TModule* GetMHModule()
{
    return ThisModule();
}
