#include "qlmsmlib/simulation_class.h"

#include "winlib/values/files.h"
#include "winlib/window/desktop.h"

namespace
{

// The entry point of that name; null when the plug-in lacks it.
template <class F>
F* FindEntry(const TModule& plugin, const char* name)
{
    return reinterpret_cast<F*>(plugin.FindExport(name));
}

template <class F>
F* RequireEntry(const TModule& plugin, const char* name)
{
    if (F* const entry = FindEntry<F>(plugin, name))
        return entry;
    const string& path = plugin.GetFileName();
    throw TSimulationClass::TXInvalidSimulationModule(path.substr(DirectoryOf(path).size()) +
                                                      " has no entry point " + name);
}

} // namespace

using TXInvalidSimulationModule = TSimulationClass::TXInvalidSimulationModule;

TXInvalidSimulationModule::TXInvalidSimulationModule(const string& why) : TXInvalidModule(why) {}
TXInvalidSimulationModule::TXInvalidSimulationModule(const TXInvalidSimulationModule&) = default;
TXInvalidSimulationModule::~TXInvalidSimulationModule() = default;

TSimulationClass::TSimulationClass(const string& fileName, int index) : index_(index), fileName_(fileName)
{
    try {
        dllModule_ = std::make_unique<TModule>(fileName);
    } catch (const TXInvalidModule& failure) {
        MessageBox(GetActiveWindow(), failure.what(), "Can't run simulation", MB_OK | MB_ICONEXCLAMATION);
        throw TXInvalidSimulationModule(failure.why());
    }
}

TSimulationClass::~TSimulationClass() = default;

TSimulationWindow* TSimulationClass::CreateSimulationWindow(TModule* module, int index)
{
    const auto create = RequireEntry<TSimulationWindow*(int)>(*module, "CreateSimulationWindow");
    try {
        return create(index);
    } catch (const xmsg& failure) {
        const string text = "Can't create simulation due to xmsg thrown:\n" + failure.why() +
                            "\nPress OK to continue or CANCEL to rethrow.";
        if (MessageBox(GetActiveWindow(), text.c_str(), "Error", MB_OKCANCEL | MB_ICONEXCLAMATION) == IDOK)
            return nullptr;
        throw;
    }
}

int TSimulationClass::GetSimulationResId(TModule* module, int index)
{
    return RequireEntry<int(int)>(*module, "GetSimulationResId")(index);
}

int TSimulationClass::GetSimulationsNum(TModule* module)
{
    const auto count = FindEntry<int()>(*module, "GetSimulationsNum");
    return count ? count() : 0;
}
