#include "plugins/shared/electrostatics/charge_icon.h"

namespace
{

void SaveSprite(const std::string& name, const std::vector<std::string>& rows,
                const std::map<char, TColor>& colors)
{
    TCanvas picture(10, 10);
    picture.Pixels(0, 0, rows, colors);
    picture.SaveMasked(name, TColor::White);
}

// clang-format off
void DrawBallAndSigns()
{
    SaveSprite("ball", {"...----...",
                        ".--ooo+--.",
                        ".-ooo+++-.",
                        "-ooo+++++#",
                        "-oo++++++#",
                        "-o+++++++#",
                        "-++++++++#",
                        ".-++++++#.",
                        ".--++++##.",
                        "...####..."},
               {{'o', TColor::White}, {'+', TColor(214, 214, 214)}, {'-', TColor(150, 150, 150)},
                {'#', TColor(104, 104, 104)}});
    SaveSprite("plus", {"..........",
                        "....oo....",
                        "....oo....",
                        "....oo....",
                        ".oooooooo.",
                        ".ooooooo#.",
                        "....o#....",
                        "....o#....",
                        "....##....",
                        ".........."},
               {{'o', TColor::LtRed}, {'#', TColor(170, 0, 0)}});
    SaveSprite("minus", {"..........",
                         "..........",
                         "..........",
                         "..........",
                         ".oooooooo.",
                         ".o#######.",
                         "..........",
                         "..........",
                         "..........",
                         ".........."},
               {{'o', TColor::LtBlue}, {'#', TColor(0, 0, 160)}});
}
// clang-format on

// A charge with its rays and a contour
void DrawIcon()
{
    TCanvas icon(32, 32);
    icon.Ring({16, 16}, 11.5, TColor(215, 170, 0), 2);
    for (const TSpot& ray : TSpots{{15, 0}, {0, 15}, {12.5, 12.5}, {12.5, -12.5}})
        icon.Line({16 - ray.x, 16 - ray.y}, {16 + ray.x, 16 + ray.y}, TColor(0, 165, 50), 2);
    DrawChargeBall(icon, {16, 16}, 6.5, TChargeSign::plus);
    icon.SaveIcon("potentialmap.ico");
}

} // namespace

void DrawPictures()
{
    DrawBallAndSigns();
    DrawIcon();
}
