#pragma once

#include "winlib/values/types.h"

class TGeToolManager;

class TToolLibrary
{
public:
    // Those that end in 2 take typed numbers too; the second marker ticks any part of a line.
    enum TToolFlag : uint {
        tfCompass = 0x2,
        tfRuler = 0x4,
        tfPen = 0x8,
        tfEraser = 0x10,
        tfZoom = 0x20,
        tfCompass2 = 0x200,
        tfRuler2 = 0x400,
        tfPen2 = 0x800,
        tfMarker = 0x1000,
        tfMarker2 = 0x2000,
        tfTSquare = 0x4000,
        tfText = 0x8000
    };

    // `keyboard` makes pen, ruler and compass in their second form. False when both forms of an instrument
    // are asked for: only the first is added.
    static bool CreateTool(TGeToolManager* manager, uint flags, bool keyboard);
};
