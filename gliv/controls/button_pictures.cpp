// The marks of check boxes and radio buttons, in two looks: drawn with one line, and sunk into the ground.
// The second look has no pictures of its own for disabled marks: its pressed ones must look right for both.

#include "artwork/pictures/canvas.h"

namespace
{

using TRows = std::vector<std::string>;

const TRows checkFlat = {"kkkkkkkkkkkkk", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kkkkkkkkkkkkk"};

const TRows checkDeep = {"ddddddddddddw", //
                         "dkkkkkkkkkklw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dlllllllllllw", //
                         "wwwwwwwwwwwww"};

const TRows tick = {"......m", //
                    ".....mm", //
                    "m...mmm", //
                    "mm.mmm.", //
                    "mmmmm..", //
                    ".mmm...", //
                    "..m...."};

const TRows radioFlat = {"....kkkkk....", //
                         "..kkiiiiikk..", //
                         ".kiiiiiiiiik.", //
                         ".kiiiiiiiiik.", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         "kiiiiiiiiiiik", //
                         ".kiiiiiiiiik.", //
                         ".kiiiiiiiiik.", //
                         "..kkiiiiikk..", //
                         "....kkkkk...."};

const TRows radioDeep = {"....ddddd....", //
                         "..ddkkkkkdd..", //
                         ".dkkiiiiikkw.", //
                         ".dkiiiiiiilw.", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         "dkiiiiiiiiilw", //
                         ".dkiiiiiiilw.", //
                         ".dlliiiiillw.", //
                         "..wwlllllww..", //
                         "....wwwww...."};

const TRows dot = {".mmm.", //
                   "mmmmm", //
                   "mmmmm", //
                   "mmmmm", //
                   ".mmm."};

void SaveMarks(const std::string& name, const TRows& box, const TRows& mark, TColor pressedMark)
{
    for (const bool pressed : {false, true})
        for (const bool on : {false, true}) {
            const TColor inside = pressed ? TColor::LtGray : TColor::White;
            TCanvas picture(13, 13, TColor::LtGray);
            picture.Pixels(0, 0, box,
                           {{'k', TColor::Black},
                            {'d', TColor::Gray},
                            {'l', TColor::LtGray},
                            {'w', TColor::White},
                            {'i', inside}});
            const int margin = (13 - static_cast<int>(mark.size())) / 2;
            if (on)
                picture.Pixels(margin, margin, mark, {{'m', pressed ? pressedMark : TColor::Black}});
            picture.SaveBmp(name + (on ? "_on" : "_off") + (pressed ? "_pressed" : "") + ".bmp");
        }
}

} // namespace

void DrawPictures()
{
    SaveMarks("check_flat", checkFlat, tick, TColor::Black);
    SaveMarks("check_deep", checkDeep, tick, TColor::Gray);
    SaveMarks("radio_flat", radioFlat, dot, TColor::Black);
    SaveMarks("radio_deep", radioDeep, dot, TColor::Gray);

    TCanvas(1, 1, TColor::LtGray).SaveBmp("button_face.bmp"); // the standard buttons show their caption alone
}
