#include "artwork/pictures/canvas.h"

namespace
{

constexpr TColor ink = TColor::Black;
constexpr TColor glassRim(70, 110, 150);

// Sharp: through the middles of the pixels.
void DrawWire(TCanvas& canvas, TSpots pixels)
{
    for (TSpot& p : pixels)
        p = {p.x + 0.5, p.y + 0.5};
    canvas.Lines(pixels, ink);
}

void DrawMeter(TCanvas& canvas, TSpot centre)
{
    canvas.Circle(centre, 9, TColor(255, 250, 220));
    canvas.Ring(centre, 9, ink, 1.2);
}

// Its inside, from (45, 68) to (147, 91), stays white for the electrons.
void DrawTube(TCanvas& canvas)
{
    const TColor glass(195, 222, 245);
    canvas.Rect(29, 65, 163, 94, glass, 12);
    canvas.Rect(45, 68, 147, 91, TColor::White);
    canvas.Frame(29, 65, 163, 94, glassRim, 1.2, 12);
    canvas.Rect(42, 68, 45, 91, TColor(70, 70, 80));
    canvas.Rect(147, 68, 151, 91,
                TInk::Linear({147, 0}, TColor(235, 170, 60), {151, 0}, TColor(130, 75, 10)));
    canvas.Text({43, 61}, "анод", 11, ink, TFace::Sans, TAlign::Centre);
    canvas.Text({149, 61}, "катод", 11, ink, TFace::Sans, TAlign::Centre);
}

// The slider runs between the winding and its rail, from (86, 111) to (151, 126).
void DrawPotentiometer(TCanvas& canvas)
{
    canvas.Rect(86, 103, 151, 112, TColor(240, 225, 200));
    for (int x = 88; x < 150; x += 3)
        canvas.Rect(x, 104, x + 1, 112, TColor(170, 95, 40));
    canvas.Frame(86, 103, 151, 113, ink);
}

// The anode hangs on the left end of the potentiometer through the ammeter, the cathode on the slider, and
// the voltmeter between the two. The source stands in the gap of the lowest wire.
void DrawApparatus()
{
    TCanvas canvas(187, 163, TColor::White);
    DrawTube(canvas);
    DrawPotentiometer(canvas);

    DrawWire(canvas, {{42, 79}, {14, 79}, {14, 151}, {117, 151}});
    DrawWire(canvas, {{86, 107}, {77, 107}, {77, 151}});
    DrawWire(canvas, {{124, 151}, {161, 151}, {161, 107}, {151, 107}});
    DrawWire(canvas, {{151, 79}, {175, 79}, {175, 126}, {165, 126}});
    canvas.Arc({161.5, 126.5}, 4, 0, 180, ink);
    DrawWire(canvas, {{157, 126}, {86, 126}});
    DrawWire(canvas, {{175, 98}, {56, 98}, {56, 151}});
    for (const TSpot& joint : TSpots{{56.5, 151.5}, {77.5, 151.5}, {175.5, 98.5}})
        canvas.Circle(joint, 2, ink);
    DrawMeter(canvas, {14.5, 130.5});
    DrawMeter(canvas, {56.5, 113.5});
    canvas.SaveBmp("photocell.bmp");
}

// Light knocks an electron out of a plate.
void DrawIcon()
{
    const TColor light(255, 170, 0);
    const TColor electron(0, 150, 255);
    TCanvas icon(32, 32);
    icon.Rect(1, 24, 31, 31, TInk::Linear({0, 24}, TColor(215, 215, 225), {0, 31}, TColor(100, 100, 115)));
    icon.Frame(1, 24, 31, 31, TColor(70, 70, 80));
    icon.Arrow({2, 10}, {10, 24}, light, 2.8, 7);
    icon.Arrow({6, 2}, {17, 22}, light, 2.8, 7);
    icon.Line({20, 22}, {25, 11}, electron, 1.8);
    icon.Circle({26, 7.5}, 5.5, electron);
    icon.Line({23.5, 7.5}, {28.5, 7.5}, TColor::White, 2);
    icon.SaveIcon("lightemission.ico");
}

} // namespace

void DrawPictures()
{
    DrawApparatus();
    DrawIcon();
}
