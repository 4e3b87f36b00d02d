#pragma once

#include "artwork/pictures/canvas.h"

// The faces of bitmap buttons, 14 pixels wide, for the drawing code of gliv and its extensions.

using TRows = std::vector<std::string>;

enum class TLook { Normal, Pressed, Disabled };

inline void SaveButton(const std::string& name, int height, const TRows& sign, TLook look)
{
    const bool isPressed = look == TLook::Pressed;
    constexpr int width = 14;
    TCanvas button(width, height, TColor::LtGray);
    button.Frame(0, 0, width, height, look == TLook::Disabled ? TColor::Gray : TColor::Black);
    if (look != TLook::Disabled) {
        const TColor topLeft = isPressed ? TColor::Gray : TColor::White;
        button.Rect(1, 1, width - 1, 2, topLeft);
        button.Rect(1, 1, 2, height - 1, topLeft);
    }
    if (look == TLook::Normal) {
        button.Rect(2, height - 2, width - 1, height - 1, TColor::Gray);
        button.Rect(width - 2, 2, width - 1, height - 1, TColor::Gray);
    }
    const int x = (width - static_cast<int>(sign[0].size())) / 2 + isPressed;
    const int y = (height - static_cast<int>(sign.size())) / 2 + isPressed;
    button.Pixels(x, y, sign, {{'k', look == TLook::Disabled ? TColor::Gray : TColor::Black}});
    button.SaveBmp(name + ".bmp");
}

// NAME.bmp, NAME_pressed.bmp and NAME_disabled.bmp; the sign is made of the letter k.
inline void SaveButtons(const std::string& name, int height, const TRows& sign)
{
    SaveButton(name, height, sign, TLook::Normal);
    SaveButton(name + "_pressed", height, sign, TLook::Pressed);
    SaveButton(name + "_disabled", height, sign, TLook::Disabled);
}

inline const TRows leftTriangle = {"...k", //
                                   "..kk", //
                                   ".kkk", //
                                   "kkkk", //
                                   ".kkk", //
                                   "..kk", //
                                   "...k"};
inline const TRows rightTriangle = {"k...", //
                                    "kk..", //
                                    "kkk.", //
                                    "kkkk", //
                                    "kkk.", //
                                    "kk..", //
                                    "k..."};
