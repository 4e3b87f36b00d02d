#include "gliv_ext/gliv_td/gliv_td_module.h"

#include "winlib/modules/this_module.h"

TModule* GetTDModule()
{
    return ThisModule();
}
