#include "artwork/pictures/canvas.h"
#include "winlib/values/angles.h"

#include <cmath>

static void DrawBall(TCanvas& canvas, TSpot centre, double radius)
{
    const TSpot highlight = centre - 0.35 * radius * TSpot{1, 1};
    canvas.Circle(centre, radius,
                  TInk::Radial(highlight, 1.3 * radius, TColor(255, 150, 120), TColor(190, 0, 0)));
}

// The ground has the colour of the rim, so that the mask leaves no fringe. The middle of the orbits is the
// pixel (11, 11).
static void DrawProton()
{
    const TSpot centre{11.5, 11.5};
    constexpr double radius = 7.5;
    TCanvas ball(25, 25);
    DrawBall(ball, centre, radius);
    ball.SaveMask("proton_mask.bmp");

    TCanvas proton(25, 25, TColor(190, 0, 0));
    proton.Put(ball, 0, 0);
    proton.Rect(8, 11, 15, 12, TColor::White);
    proton.Rect(11, 8, 12, 15, TColor::White);
    proton.SaveBmp("proton.bmp");
}

// Four waves that close round the proton.
static void DrawIcon()
{
    const TSpot centre{16, 16};
    TCanvas icon(32, 32);
    icon.Circle(centre, 15.5, TColor(130, 140, 150));
    icon.Circle(centre, 14.6, TColor::White);
    TSpots wave;
    for (int degrees = 0; degrees <= 360; degrees += 3) {
        const double angle = degrees * degree;
        wave.push_back(centre + (10 + 2.5 * std::cos(4 * angle)) * Towards(angle));
    }
    icon.Lines(wave, TColor(0, 140, 30), 2.2);
    DrawBall(icon, centre, 4);
    icon.SaveIcon("orbit.ico");
}

void DrawPictures()
{
    DrawProton();
    DrawIcon();
}
