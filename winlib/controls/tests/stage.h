#pragma once

#include "winlib/frames/frame_window.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

// A frame that notes what its controls tell it.
class TStage : public TFrameWindow
{
public:
    TStage() : TFrameWindow(nullptr, "Stage")
    {
        Attr.X = Attr.Y = 0;
        Attr.W = 400;
        Attr.H = 300;
        EnableKeyboardHandling();
    }

    LRESULT EvCommand(uint id, HWND control, uint notification) override
    {
        Told.push_back(std::to_string(id) + ":" + std::to_string(notification));
        return TFrameWindow::EvCommand(id, control, notification);
    }

    // What came since the last call.
    std::vector<string> TakeTold() { return std::exchange(Told, {}); }

private:
    std::vector<string> Told;
};

using TLines = std::vector<string>;
