// The painted controls: slider thumb, tape pointer, step buttons and spin arrows. What has the focus is blue,
// and blinks; what is disabled is gray and flat.

#include "gliv/controls/thumb_pictures.h"

namespace
{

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

} // namespace

void DrawPictures()
{
    SaveThumbs("thumb", thumb);

    SaveMasked("pointer", pointer, {{'f', TColor::LtRed}});
    SaveMasked("pointer_focused", pointer, {{'f', focusColor}});
    SaveMasked("pointer_disabled", pointer, {{'f', TColor::Gray}});
    SaveMask("pointer", pointer);

    SaveButtons("step_down", 12, leftTriangle);
    SaveButtons("step_up", 12, rightTriangle);
    SaveButtons("spin_up", 9,
                {"..k..", //
                 ".kkk.", //
                 "kkkkk"});
    SaveButtons("spin_down", 10,
                {"kkkkk", //
                 ".kkk.", //
                 "..k.."});
}
