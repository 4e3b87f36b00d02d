#include "gliv/controls/small_button_pictures.h"

void DrawPictures()
{
    constexpr int height = 12;
    SaveButtons("play", height, rightTriangle);
    SaveButtons("reverse", height, leftTriangle);
    SaveButtons("stop", height,
                {"kk..kk", //
                 "kk..kk", //
                 "kk..kk", //
                 "kk..kk", //
                 "kk..kk", //
                 "kk..kk"});
    SaveButtons("previous", height,
                {"...k.kk", //
                 "..kk.kk", //
                 ".kkk.kk", //
                 "kkkk.kk", //
                 ".kkk.kk", //
                 "..kk.kk", //
                 "...k.kk"});
    SaveButtons("next", height,
                {"kk.k...", //
                 "kk.kk..", //
                 "kk.kkk.", //
                 "kk.kkkk", //
                 "kk.kkk.", //
                 "kk.kk..", //
                 "kk.k..."});
}
