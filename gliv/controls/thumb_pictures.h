#pragma once

#include "gliv/controls/small_button_pictures.h"

// The thumbs of sliders, for the drawing code of this library and of those that add sliders.

inline constexpr TColor focusColor(0, 96, 255);

// Pictures with a mask are black where the mask lets the ground through.
inline void SaveMasked(const std::string& name, const TRows& rows, const std::map<char, TColor>& colors)
{
    TCanvas picture(static_cast<int>(rows[0].size()), static_cast<int>(rows.size()), TColor::Black);
    picture.Pixels(0, 0, rows, colors);
    picture.SaveBmp(name + ".bmp");
}

inline void SaveMask(const std::string& name, const TRows& rows)
{
    TCanvas mask(static_cast<int>(rows[0].size()), static_cast<int>(rows.size()));
    std::map<char, TColor> opaque;
    for (const char letter : std::string("kwfds"))
        opaque[letter] = TColor::Black;
    mask.Pixels(0, 0, rows, opaque);
    mask.SaveMask(name + "_mask.bmp");
}

// Its three looks and its mask. Letters: k edge, w light, f face, d and s shade.
inline void SaveThumbs(const std::string& name, const TRows& rows)
{
    const std::map<char, TColor> raised = {{'k', TColor::Black},
                                           {'w', TColor::White},
                                           {'f', TColor(224, 224, 224)},
                                           {'d', TColor::Gray},
                                           {'s', TColor::Gray}};
    std::map<char, TColor> focused = raised;
    focused['f'] = focusColor;
    focused['d'] = focused['s'] = TColor(0, 0, 160);
    SaveMasked(name, rows, raised);
    SaveMasked(name + "_focused", rows, focused);
    SaveMasked(name + "_disabled", rows,
               {{'k', TColor::Gray},
                {'w', TColor::LtGray},
                {'f', TColor::LtGray},
                {'d', TColor::LtGray},
                {'s', TColor::LtGray}});
    SaveMask(name, rows);
}
