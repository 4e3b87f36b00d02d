#pragma once

#include "qlmislib/popup_child.h"
#include "qlmislib/simulation_window.h"
#include "winlib/draw/dc.h"
#include "winlib/frames/floating_frame.h"

// For the plug-ins of the tests: a ball that moves by a pixel a tick, and a panel. The host reads the ticks
// and steps so far by the names of two properties, and hears by a hint when the object goes.

inline TModule* ThisPlugin()
{
    static const std::unique_ptr<TModule> module = TModule::Containing(&__dso_handle);
    return module.get();
}

struct TTestPanel : TFloatingFrame, TPopupSWChild {
    explicit TTestPanel(TSimulationWindow* window)
        : TFloatingFrame(window, "", nullptr, false, 58), TPopupSWChild(window, TPoint(150, 20), 0, nullptr)
    {
        Attr.W = 80;
        Attr.H = 50;
    }
    bool Find(TEventInfo& e) override { return TPopupSWChild::Find(e) || TFloatingFrame::Find(e); }
};

class TCountingSimulation : public TSimulationWindow
{
public:
    explicit TCountingSimulation(int resId)
        : TSimulationWindow(resId, ThisPlugin()), ticks_(this, 10, ThisPlugin(), false),
          steps_(this, 11, ThisPlugin(), false)
    {
        Attr.W = Size().cx;
        Attr.H = Size().cy;
        SetBkgndColor(TColor::White);
        new TTestPanel(this);
    }
    ~TCountingSimulation() override { PrintHint("gone"); }

    void DoStep(int ticks) override
    {
        ticks_.Set(static_cast<short>(ticks_.Get() + ticks));
        steps_.Set(static_cast<short>(steps_.Get() + 1));
        TClientDC dc(*this);
        dc.FillRect(GetClientRect(), TBrush(TColor::White));
        const int x = ticks_.Get() % 200;
        dc.Ellipse(TRect(x, 60, x + 40, 100));
    }
    TSize Size() const override { return {240, 160}; }
    int GetPossibilities() const override { return 4; }

private:
    TIntegerProperty ticks_;
    TIntegerProperty steps_;
};

#define ENTRY_POINT extern "C" __attribute__((visibility("default")))
