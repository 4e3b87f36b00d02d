#include "plugin_frame/own_resources.h"

TModule* PluginModule()
{
    static const std::unique_ptr<TModule> module = TModule::Containing(&__dso_handle);
    return module.get();
}
