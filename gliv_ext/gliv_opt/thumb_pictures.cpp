// The thumb that points at a colour of the spectrum. With the focus it is blue, disabled it is gray and flat.

#include "artwork/pictures/canvas.h"

namespace
{

// Black where the mask lets the ground through.
TCanvas Thumb(TCanvas canvas, TColor edge, TColor light, TColor face, TColor shade)
{
    canvas.Pixels(0, 0,
                  {"....k....", //
                   "...kwk...", //
                   "...kwk...", //
                   "..kwfdk..", //
                   "..kwfdk..", //
                   ".kwfffdk.", //
                   ".kwfffdk.", //
                   "kwfffffdk", //
                   "kdddddddk", //
                   "kkkkkkkkk"},
                  {{'k', edge}, {'w', light}, {'f', face}, {'d', shade}});
    return canvas;
}

} // namespace

void DrawPictures()
{
    const TCanvas black(9, 10, TColor::Black);
    Thumb(black, TColor::Black, TColor::White, TColor(224, 224, 224), TColor::LtGray).SaveBmp("thumb.bmp");
    Thumb(black, TColor::Black, TColor::White, TColor(0, 96, 255), TColor::White)
        .SaveBmp("thumb_focused.bmp");
    Thumb(black, TColor(64, 64, 64), TColor::Gray, TColor::Gray, TColor::Gray).SaveBmp("thumb_disabled.bmp");
    Thumb(TCanvas(9, 10), TColor::Black, TColor::Black, TColor::Black, TColor::Black)
        .SaveMask("thumb_mask.bmp");
}
