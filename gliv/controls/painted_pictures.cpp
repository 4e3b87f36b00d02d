// The painted controls: slider thumb, tape pointer, step buttons and spin arrows. What has the focus is blue,
// and blinks; what is disabled is gray and flat.

#include "artwork/pictures/canvas.h"

namespace
{

using TRows = std::vector<std::string>;

constexpr TColor focus(0, 96, 255);

const TRows thumb = {"...k...", //
                     "..kwk..", //
                     ".kwfdk.", //
                     "kwfffdk", //
                     "kwfffdk", //
                     "kwfffdk", //
                     "kwfffdk", //
                     "kwfffdk", //
                     "kwfffdk", //
                     "kwfffdk", //
                     "kddddsk", //
                     "kkkkkkk"};

const TRows pointer = {"fffffff", //
                       "fffffff", //
                       ".fffff.", //
                       "..fff..", //
                       "...f..."};

// Pictures with a mask are black where the mask lets the ground through.
void SaveMasked(const std::string& name, const TRows& rows, const std::map<char, TColor>& colors)
{
    TCanvas picture(static_cast<int>(rows[0].size()), static_cast<int>(rows.size()), TColor::Black);
    picture.Pixels(0, 0, rows, colors);
    picture.SaveBmp(name + ".bmp");
}

void SaveMask(const std::string& name, const TRows& rows)
{
    TCanvas mask(static_cast<int>(rows[0].size()), static_cast<int>(rows.size()));
    std::map<char, TColor> opaque;
    for (const char letter : std::string("kwfds"))
        opaque[letter] = TColor::Black;
    mask.Pixels(0, 0, rows, opaque);
    mask.SaveMask(name + "_mask.bmp");
}

enum class TLook { Normal, Pressed, Disabled };

void SaveButton(const std::string& name, int height, const TRows& sign, TLook look)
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

void SaveButtons(const std::string& name, int height, const TRows& sign)
{
    SaveButton(name, height, sign, TLook::Normal);
    SaveButton(name + "_pressed", height, sign, TLook::Pressed);
    SaveButton(name + "_disabled", height, sign, TLook::Disabled);
}

} // namespace

void DrawPictures()
{
    const std::map<char, TColor> raised = {{'k', TColor::Black},
                                           {'w', TColor::White},
                                           {'f', TColor(224, 224, 224)},
                                           {'d', TColor::Gray},
                                           {'s', TColor::Gray}};
    std::map<char, TColor> focused = raised;
    focused['f'] = focus;
    focused['d'] = focused['s'] = TColor(0, 0, 160);
    SaveMasked("thumb", thumb, raised);
    SaveMasked("thumb_focused", thumb, focused);
    SaveMasked("thumb_disabled", thumb,
               {{'k', TColor::Gray},
                {'w', TColor::LtGray},
                {'f', TColor::LtGray},
                {'d', TColor::LtGray},
                {'s', TColor::LtGray}});
    SaveMask("thumb", thumb);

    SaveMasked("pointer", pointer, {{'f', TColor::LtRed}});
    SaveMasked("pointer_focused", pointer, {{'f', focus}});
    SaveMasked("pointer_disabled", pointer, {{'f', TColor::Gray}});
    SaveMask("pointer", pointer);

    SaveButtons("step_down", 12,
                {"...k", //
                 "..kk", //
                 ".kkk", //
                 "kkkk", //
                 ".kkk", //
                 "..kk", //
                 "...k"});
    SaveButtons("step_up", 12,
                {"k...", //
                 "kk..", //
                 "kkk.", //
                 "kkkk", //
                 "kkk.", //
                 "kk..", //
                 "k..."});
    SaveButtons("spin_up", 9,
                {"..k..", //
                 ".kkk.", //
                 "kkkkk"});
    SaveButtons("spin_down", 10,
                {"kkkkk", //
                 ".kkk.", //
                 "..k.."});
}
