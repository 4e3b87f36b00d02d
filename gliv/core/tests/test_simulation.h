#pragma once

#include "gliv/core/host_window.h"
#include "qlmislib/environment.h"
#include "qlmislib/simulation_frame_base.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

// A simulation in its frame. The host window's texts, names and pictures come from the test program's own
// resources.
//
//     struct TMyTest : TSimulationTest {
//         THostWindow* host = new THostWindow(simId, {300, 200}, &TModule::Program());
//         TRectRgn* region = …;
//     };
//     TEST_F(TMyTest, …)
//     {
//         Open(host);
//         host->DoStep(1);
//     }
class TSimulationTest : public testing::Test, public TEventDeviceBase, public THintDeviceBase
{
protected:
    class TFrame : public TSimulationFrameBase
    {
    public:
        explicit TFrame(TSimulationWindow* window)
        {
            TWindow::Init(nullptr, "Test", nullptr);
            TFrameWindow::Init(window, true);
            EnableKeyboardHandling();
            simulationWindow_ = window;
            window->frame = this;
        }
        bool IsOrdinaryFrame() const override { return false; }
    };

    // The frame owns the window from here on. What the objects did is in `log`, one line each.
    void Open(THostWindow* window)
    {
        window->hintDevice = this;
        window->eventDevice = this;
        frame = std::make_unique<TFrame>(window);
        ASSERT_TRUE(frame->Create());
        ::SetActiveWindow(frame->GetHandle());
        desk.Pump();
        log.clear();
    }

    void PrintHint(const string& text) override { hint = text; }
    void ActivateExtendedHint(int id, TSimulationWindow*) override
    {
        log.push_back(Format("more on %d", id));
    }
    void CompleteProcess(TSimulationWindow*, const string& text) override
    {
        log.push_back("complete " + text);
    }
    void FPChanged(TSimulationWindow*, int id, double v, bool final) override
    {
        Report(id, Format("%g", v), final);
    }
    void IPChanged(TSimulationWindow*, int id, short v, bool final) override
    {
        Report(id, Format("%d", v), final);
    }
    void PPChanged(TSimulationWindow*, int id, const TPoint& v, bool final) override
    {
        Report(id, Format("(%d, %d)", v.x, v.y), final);
    }
    void BPChanged(TSimulationWindow*, int id, bool v, bool final) override
    {
        Report(id, v ? "yes" : "no", final);
    }
    void SPChanged(TSimulationWindow*, int id, const string& v, bool final) override { Report(id, v, final); }

    void Report(int id, const string& value, bool final)
    {
        log.push_back(Format("%d = %s%s", id, value.c_str(), final ? "" : " …"));
    }

    using TLines = std::vector<string>;
    TLines Take() { return std::exchange(log, {}); }

    TTestDesk desk;
    TEnvironment environment{(desk.Directory() + "/program").c_str()};
    std::unique_ptr<TFrame> frame;
    TLines log;
    string hint; // the last one
};
