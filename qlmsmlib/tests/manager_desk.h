#pragma once

#include "qlmislib/environment.h"
#include "qlmislib/simulation_window.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/simulation_frame.h"
#include "winlib/modules/module.h"
#include "winlib/testing.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

// A main window with a manager, whose clock ticks every 50 ms.
struct TManagerDesk : testing::Test {
    TTestDesk desk;
    const TEnvironment environment{(DirectoryOf(TModule::Program().GetFileName()) + "program").c_str()};
    TMDISimulationManager& manager = *new TMDISimulationManager;
    std::unique_ptr<TMDIFrameSM> main = std::make_unique<TMDIFrameSM>("Лаборатория", 0, &manager);

    TManagerDesk()
    {
        main->Attr.W = 800;
        main->Attr.H = 560;
        main->Create();
        ::SetActiveWindow(main->GetHandle());
        desk.Pump();
    }
    TMDISimulationFrame* Open(const string& plugin, int index, TScriptReaderBase* reader = nullptr)
    {
        auto* const frame = new TMDISimulationFrame(&manager, plugin, index, reader);
        frame->Create();
        desk.Pump();
        return frame;
    }
    static int Count(const TSimulationFrame* frame, const char* property) // "ticks" or "steps"
    {
        const auto& properties = frame->GetSimulationWindow()->integerProperties;
        return properties[properties.Find(property)]->Get();
    }
    void Command(uint id)
    {
        manager.PostMessage(WM_COMMAND, id);
        desk.Pump();
    }
};
