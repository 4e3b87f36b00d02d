#include "plugin_frame/own_resources.h"

#include "winlib/modules/this_module.h"

TModule* PluginModule()
{
    return ThisModule();
}
