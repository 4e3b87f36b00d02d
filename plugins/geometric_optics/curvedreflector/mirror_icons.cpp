#include "plugins/shared/rays/icon_optics.h"

// A mirror whose pole is at x and whose rim at rimX, with its back to the right.
static void DrawMirror(TCanvas& icon, double x, double rimX)
{
    TSpots face, back;
    for (int i = -8; i <= 8; ++i) {
        face.push_back({x + (rimX - x) * i * i / 64, 16 + 13.5 * i / 8});
        back.push_back({face.back().x + 2.5, face.back().y});
    }
    icon.Lines(back, iconRim, 3.5);
    icon.Lines(face, iconGlass, 3);
}

void DrawPictures()
{
    TCanvas spherical(32, 32); // an object and its image
    spherical.Line({1, 17}, {26, 17}, iconMetal, 2);
    spherical.Arrow({5, 16}, {5, 1}, iconObject, 3.5, 8);
    spherical.Arrow({14, 16}, {14, 28}, iconLight, 3, 7);
    DrawMirror(spherical, 27, 21);
    spherical.SaveIcon("spherical.ico");

    TCanvas convex(32, 32); // it scatters a parallel beam
    convex.Lines({{1, 11}, {19, 11}, {8, 1}}, iconLight, 2);
    convex.Lines({{1, 21}, {19, 21}, {8, 31}}, iconLight, 2);
    DrawMirror(convex, 19, 27);
    convex.SaveIcon("convex.ico");

    TCanvas concave(32, 32); // it gathers it
    concave.Lines({{1, 7}, {23, 7}, {9, 16}}, iconLight, 2);
    concave.Lines({{1, 25}, {23, 25}, {9, 16}}, iconLight, 2);
    concave.Circle({9, 16}, 3, iconObject);
    DrawMirror(concave, 27, 19);
    concave.SaveIcon("concave.ico");
}
