// The painted controls: slider thumb, tape pointer, step buttons and spin arrows. What has the focus is blue,
// and blinks; what is disabled is gray and flat.

#include "gliv/controls/small_button_pictures.h"

namespace
{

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
