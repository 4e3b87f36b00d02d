#include "artwork/pictures/canvas.h"
#include "winlib/values/angles.h"

namespace
{

constexpr TColor cabinWall(204, 206, 210);
constexpr TColor steel(92, 96, 106);

// The wall jumps back by 36 rows as it scrolls, so it repeats exactly so. It must not repeat sooner: at 11
// rows a step the eye would see it run backwards.
void DrawShaft()
{
    const TColor bricks[] = {TColor(190, 70, 48), TColor(150, 44, 32), TColor(132, 38, 30),
                             TColor(172, 56, 38)};
    TCanvas period(110, 36, TColor(176, 160, 146));
    for (int row = 0; row < 6; ++row)
        for (int x = row % 2 * -6 - 2, i = 0; x < 110; x += 13, ++i)
            period.Rect(x, row * 6, x + 12, row * 6 + 5, bricks[(row * row / 3 + i) % 4]);
    period.Rect(16, 0, 94, 36, TColor::Black);
    for (const double x : {13.0, 90.0})
        period.Rect(x, 16, x + 7, 19, TColor(210, 214, 220)); // brackets of the guides

    TCanvas shaft(110, 250);
    for (int y = 0; y < shaft.Height(); y += period.Height())
        shaft.Put(period, 0, y);
    shaft.SaveBmp("shaft.bmp");
}

// Arrows in black, red, blue and cyan must be seen on it, also on the ceiling.
void DrawCabin()
{
    TCanvas cabin(70, 120, cabinWall);
    cabin.Rect(0, 0, 70, 10, TColor(226, 228, 232));
    cabin.Rect(0, 9, 70, 10, steel);
    cabin.Rect(0, 106, 70, 120,
               TInk::Linear({0, 106}, TColor(146, 148, 156), {0, 120}, TColor(116, 120, 130)));
    cabin.Rect(0, 106, 70, 107, TColor(60, 62, 70));
    cabin.Frame(0, 0, 70, 120, steel, 2);
    cabin.Rect(29, 0, 41, 4, TColor(60, 62, 70), 1); // holds the rope

    cabin.Rect(3, 42, 9, 66, TColor(178, 181, 188), 1); // pale: a label may stand on it;
    for (int i = 0; i < 4; ++i)
        cabin.Circle({6, 46.5 + 5 * i}, 1.6, i == 1 ? TColor(250, 226, 150) : TColor(226, 228, 232));
    cabin.SaveBmp("cabin.bmp");
}

// Angles are degrees from the vertical, positive forwards; the boy looks to the right.
struct TPose {
    double squat = 0;    // 0 to 1
    double upperArm = 0; // from hanging down
    double forearm = 6;
    double rise = 0; // above the floor, in pixels
};

TSpot Up(double length, double degrees)
{
    const double angle = degrees * degree;
    return length * TSpot{std::sin(angle), -std::cos(angle)};
}

TSpot Down(double length, double degrees)
{
    return Up(length, 180 - degrees);
}

void DrawHead(TCanvas& frame, TSpot centre, TColor skin)
{
    const TColor hair(92, 52, 24);
    frame.Circle(centre + TSpot{-0.6, -0.8}, 7.3, hair);
    frame.Ellipse(centre + TSpot{1.7, 1.5}, 5.4, 5.7, skin);
    frame.Circle(centre + TSpot{6.8, 1.6}, 1.2, skin);
    frame.Line(centre + TSpot{-1, -4}, centre + TSpot{5.5, -4.2}, hair, 3);
    frame.Circle(centre + TSpot{-2.8, 1.5}, 1.5, skin);
    frame.Circle(centre + TSpot{4, 0}, 0.9, TColor(30, 24, 20));
    frame.Line(centre + TSpot{3.2, 4.2}, centre + TSpot{5.2, 4.2}, TColor(190, 80, 70), 0.8);
}

TCanvas Boy(const TPose& pose)
{
    const TColor skin(240, 184, 140);
    const TColor shirt(240, 150, 40);
    const TColor trousers(84, 140, 92);
    const double bend = pose.squat + (pose.rise > 0 ? 0.14 : 0);
    // His trunk stays where the arrow of his weight starts.
    const TSpot ankle{(pose.rise > 0 ? 29 : 22) - 4 * pose.squat, 92 - pose.rise};
    const TSpot knee = ankle + Up(15, 36 * bend);
    const TSpot hip = knee + Up(17, -86 * bend);
    const TSpot shoulder = hip + Up(23, 42 * pose.squat);
    const TSpot head = shoulder + Up(12, 6 + 24 * pose.squat);

    TCanvas frame(50, 100);
    const auto leg = [&](TSpot shift, TColor cloth) {
        const TSpot heel = ankle + shift + TSpot{-1, 2};
        frame.Lines({hip, knee + shift, ankle + shift - TSpot{0, 1.5}}, cloth, 7);
        frame.Line(heel, heel + Down(7.5, pose.rise > 0 ? 55 : 90), TColor(84, 52, 36), 4);
    };
    const auto arm = [&](double spread, TColor sleeve) {
        const TSpot elbow = shoulder + Down(13, pose.upperArm + spread);
        const TSpot hand = elbow + Down(12, pose.forearm + spread / 2);
        frame.Line(elbow, hand, skin, 3.4);
        frame.Circle(hand, 2.3, skin);
        frame.Line(shoulder, elbow, sleeve, 5);
    };
    const bool areArmsUp = pose.upperArm > 90;
    arm(areArmsUp ? 100 : 6, TColor(196, 112, 24));
    leg({4, 0}, TColor(56, 104, 66));
    leg({-1, 0}, trousers);
    frame.Circle(hip, 6, trousers);
    frame.Line(shoulder, head, skin, 4);
    frame.Line(shoulder + 0.1 * (hip - shoulder), hip + 0.25 * (shoulder - hip), shirt, 13);
    DrawHead(frame, head, skin);
    arm(0, TColor(255, 182, 84));
    return frame;
}

// He squats deeper and deeper, stands, raises his arms, floats, and leans against the ceiling.
void DrawBoy()
{
    const TPose poses[] = {{}, {0.25, 16, 30}, {0.5, 20, 34},    {0.75, 22, 28},     {1, 16, 10},
                           {}, {0, 110, 150},  {0, 120, 165, 7}, {0, 128, 180, 14.5}};
    TCanvas film(50, 900);
    int y = 0;
    for (const TPose& pose : poses) {
        film.Put(Boy(pose), 0, y);
        y += 100;
    }
    film.SaveMasked("boy", cabinWall);
}

// A cabin on its rope, with a passenger.
void DrawIcon()
{
    TCanvas icon(32, 32);
    icon.Rect(11, 0, 15, 6, TColor(150, 150, 150));
    icon.Rect(2, 4, 24, 32, TColor(255, 244, 200));
    icon.Frame(2, 4, 24, 32, TColor(130, 134, 146), 2);
    icon.Circle({13, 11}, 3.2, TColor(150, 80, 30));
    icon.Rect(9, 14, 17, 22, TColor(240, 110, 20), 1.5);
    for (const double x : {9.5, 13.5})
        icon.Rect(x, 22, x + 3, 30, TColor(30, 110, 50));
    icon.Arrow({28, 7}, {28, 30}, TColor(240, 20, 10), 2.5, 7);
    icon.SaveIcon("lift.ico");
}

} // namespace

void DrawPictures()
{
    DrawShaft();
    DrawCabin();
    DrawBoy();
    DrawIcon();
}
