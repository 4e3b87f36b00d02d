#include "artwork/pictures/canvas.h"

static TInk Shine(TSpot centre, double radius, TColor light, TColor dark)
{
    return TInk::Radial(centre - TSpot{0.35, 0.4} * radius, 1.35 * radius, light, dark);
}

// The colour fills the whole square and the mask cuts the ball out: its rim suits any ground.
static void DrawBall(const char* file, const char* digit, TColor light, TColor dark)
{
    TCanvas ball(28, 28, Shine({14, 14}, 14, light, dark));
    ball.Text({14, 19.5}, digit, 16, TColor::LtYellow, TFace::SansBold, TAlign::Centre);
    ball.SaveBmp(file);
}

// Two balls that touch, and the ways on which they part.
static void DrawIcon()
{
    TCanvas icon(32, 32);
    icon.Arrow({10, 12}, {22, 1}, TColor(0, 150, 0), 2, 6);
    icon.Arrow({20, 21}, {31, 31}, TColor(0, 150, 0), 2, 6);
    icon.Circle({8, 13}, 7.5, Shine({8, 13}, 7.5, TColor(255, 170, 150), TColor(200, 0, 0)));
    icon.Circle({19, 22}, 7.5, Shine({19, 22}, 7.5, TColor(190, 220, 255), TColor(30, 90, 240)));
    icon.SaveIcon("impactlab.ico");
}

void DrawPictures()
{
    DrawBall("red_ball.bmp", "1", TColor(255, 96, 80), TColor(168, 0, 0));
    DrawBall("blue_ball.bmp", "2", TColor(90, 130, 255), TColor(0, 16, 176));
    TCanvas mask(28, 28);
    mask.Circle({14, 14}, 14, TColor::Black);
    mask.SaveMask("ball_mask.bmp");
    DrawIcon();
}
