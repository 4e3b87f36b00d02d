#pragma once

#include "gliv/core/host_window.h"
#include "qlmislib/environment.h"
#include "qlmislib/simulation_frame_base.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

// Calls a reflector as an event with this value does.
template <class T, class C, class V>
void Tell(T& target, void (C::*reflector)(const TEvInfoBase*), const V& value)
{
    const TEvInfo<V> info(value);
    (target.*reflector)(&info);
}

// A simulation in its frame, for tests of what lies in it. Texts, names and pictures come from the test
// program's own resources.
//
//     struct TMyTest : TSimulationTest {
//         TRectRgn* region = new TRectRgn(host, 120, {0, 0, 20, 20});
//     };
//     TEST_F(TMyTest, …)
//     {
//         Open();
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

    ~TSimulationTest() override
    {
        if (frame)
            frame.reset(); // closing, it may still report
        else
            delete host;
    }

    // The frame owns the host window from here on.
    void Open()
    {
        host->hintDevice = this;
        host->eventDevice = this;
        frame = std::make_unique<TFrame>(host);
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
    THostWindow* host = new THostWindow(100, {300, 200}, &TModule::Program());
    TLines log;  // reports to the host, one line each
    string hint; // the last one
};
