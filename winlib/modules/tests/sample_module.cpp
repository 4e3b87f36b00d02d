#include "winlib/modules/module.h"

static TModule& ThisModule()
{
    static const auto module = TModule::Containing(&__dso_handle);
    return *module;
}

extern "C" const char* OwnText(int id)
{
    static string text;
    text = ThisModule().LoadText(id);
    return text.c_str();
}
