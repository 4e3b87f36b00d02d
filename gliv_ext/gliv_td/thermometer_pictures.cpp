// The thermometer: its thumb, both ends of its glass, and its buttons.

#include "gliv/controls/thumb_pictures.h"

namespace
{

// On the gray of the thermometer's plate.
void SaveGlass(const std::string& name, const TRows& rows, TColor metal, TColor shade)
{
    TCanvas glass(static_cast<int>(rows[0].size()), static_cast<int>(rows.size()), TColor::LtGray);
    glass.Pixels(0, 0, rows, {{'k', TColor::Black}, {'w', TColor::White}, {'m', metal}, {'s', shade}});
    glass.SaveBmp(name + ".bmp");
}

} // namespace

void DrawPictures()
{
    SaveThumbs("thumb", {"kkk....", //
                         "kwwk...", //
                         "kwffk..", //
                         "kwfffk.", //
                         "kwfffdk", //
                         "kwffdk.", //
                         "kwfdk..", //
                         "kddk...", //
                         "kkk...."});

    SaveGlass("tube_top",
              {"..kk..", //
               ".kwwk.", //
               "kwwwwk", //
               "kwwwwk"},
              TColor::White, TColor::White);
    const TRows bulb = {"..kmwmsk..", //
                        "..kmwmsk..", //
                        ".kmmwmssk.", //
                        "kmmwmmmssk", //
                        "kmwwmmmssk", //
                        "kmwmmmmssk", //
                        "kmwmmmmssk", //
                        "kmmmmmmssk", //
                        "kmmmmmsssk", //
                        "ksmmmssssk", //
                        ".kssssssk.", //
                        "..kssssk..", //
                        "...kkkk..."};
    SaveGlass("bulb", bulb, TColor(176, 176, 184), TColor::Gray);
    SaveGlass("bulb_empty", bulb, TColor::White, TColor::White);

    SaveButtons("colder", 12,
                {"kkkkkkk", //
                 ".kkkkk.", //
                 "..kkk..", //
                 "...k..."});
    SaveButtons("warmer", 12,
                {"...k...", //
                 "..kkk..", //
                 ".kkkkk.", //
                 "kkkkkkk"});
}
