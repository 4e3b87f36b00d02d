#include "artwork/pictures/canvas.h"

// A ball that rolls: three frames of 40 × 30 below each other, each on its own ground.
void DrawPictures()
{
    const TColor colors[] = {TColor::LtRed, TColor::LtGreen, TColor::LtBlue};
    TCanvas film(40, 90);
    for (int frame = 0; frame < 3; ++frame) {
        const double top = 30 * frame;
        film.Rect(0, top + 26, 40, top + 30, TColor::Black);
        film.Circle({12 + 4.0 * frame, top + 16}, 10, colors[frame]);
        film.Text({12 + 4.0 * frame, top + 21}, std::to_string(frame + 1), 16, TColor::Black, TFace::SansBold,
                  TAlign::Centre);
    }
    film.SaveBmp("film.bmp");
    film.SaveMask("film_mask.bmp");
}
