#pragma once

#include "artwork/pictures/canvas.h"

#include <algorithm>

// A steel cylinder in a bath of water, on a light plate that bears the caption.
inline void SaveJacket()
{
    const TColor edge(64, 72, 84);
    const TColor steel(150, 158, 170);
    const TColor shine(240, 243, 247);
    TCanvas jacket(157, 239, TColor::LtGray);
    jacket.Rect(0, 0, 156, 230, edge, 7);
    jacket.Rect(1, 1, 155, 229, TInk::Linear({0, 0}, shine, {156, 0}, steel), 6);
    jacket.Rect(3, 3, 153, 227, TInk::Linear({0, 0}, TColor(176, 220, 250), {0, 215}, TColor(70, 135, 210)),
                4);
    for (int y = 24; y < 210; y += 23) { // bubbles
        jacket.Circle({5.5 + y % 2, y + 0.0}, 1.1, TInk(TColor::White, 0.7));
        jacket.Circle({150.5 - y % 2, y - 10.0}, 1.1, TInk(TColor::White, 0.7));
    }
    jacket.Rect(9, 11, 147, 218, edge, 2);
    jacket.Rect(10, 12, 146, 217, TInk::Linear({10, 0}, shine, {146, 0}, steel), 1);
    jacket.Rect(0, 215, 156, 239, edge, 2);
    jacket.Rect(1, 216, 155, 238, TInk::Linear({0, 216}, shine, {0, 238}, TColor(208, 214, 222)), 1);
    jacket.Rect(13, 15, 143, 215, TColor::Black);
    jacket.SaveBmp("jacket.bmp");
}

// Heat comes up into the gas, or goes down out of it.
inline void SaveHeatArrows()
{
    std::vector<std::string> rows = {"......k......", //
                                     ".....krk.....", //
                                     ".....krk.....", //
                                     "....klrrk....", //
                                     "...klrrrrk...", //
                                     "...klrrrrk...", //
                                     "..klrrrrrrk..", //
                                     ".klrrrrrrrrk.", //
                                     "kkkklrrrrkkkk"};
    rows.resize(18, "...klrrrrk...");
    rows.push_back("...kkkkkkk...");
    for (const std::string name : {"heat_in", "heat_out"}) {
        TCanvas arrow(13, 19);
        arrow.Pixels(0, 0, rows,
                     {{'k', TColor(128, 0, 0)}, {'l', TColor(255, 140, 120)}, {'r', TColor::LtRed}});
        arrow.SaveMasked(name, TColor::Black);
        std::ranges::reverse(rows);
    }
}

inline void SaveCompressionPictures()
{
    SaveJacket();
    SaveHeatArrows();
}
