#pragma once

#include "winlib/modules/module.h"

#include <memory>

class TSimulationWindow;

// One simulation of one plug-in, which stays loaded as long as this lives. The entry points are bound by name
// at every call.
class TSimulationClass
{
public:
    class TXInvalidSimulationModule : public TXInvalidModule
    {
    public:
        explicit TXInvalidSimulationModule(const string& why);
        TXInvalidSimulationModule(const TXInvalidSimulationModule&);
        ~TXInvalidSimulationModule() override;
    };

    // A plug-in that can't be loaded is told in a box; then TXInvalidSimulationModule is thrown.
    TSimulationClass(const string& fileName, int index);
    ~TSimulationClass();
    TSimulationClass(const TSimulationClass&) = delete;

    static TSimulationWindow* CreateSimulationWindow(TModule* module,
                                                     int index); // null: the user chose to go on
    static int GetSimulationResId(TModule* module, int index);
    static int GetSimulationsNum(TModule* module); // 0 without that entry point

    int GetSimulationIndex() const { return index_; }
    const string& GetDLLFileName() const { return fileName_; }
    TModule* GetDLLModule() const { return dllModule_.get(); }
    int GetResId() const { return GetSimulationResId(dllModule_.get(), index_); }

private:
    int index_;
    string fileName_;
    std::unique_ptr<TModule> dllModule_;
};
