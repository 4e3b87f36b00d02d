#include "artwork/pictures/canvas.h"

namespace
{

const TColor suit(60, 110, 255);
const TColor farSuit(35, 65, 175);
const TColor skin(255, 205, 165);
const TColor felt(175, 175, 185);
const TColor leather(190, 125, 65);

// Spots count forward from the middle of the body, and down from the top of the hat.
struct TLimbs {
    TSpot knee, ankle, elbow, wrist;
};
struct TPose {
    int width;
    TLimbs nearSide, farSide;
};

const TLimbs ahead{{3.5, 44}, {5, 55.5}, {-4.5, 25}, {-6, 32}};
const TLimbs behind{{-1.5, 45}, {-7, 54.5}, {2.5, 26}, {7, 31}};
const TLimbs standing{{0.5, 45}, {-0.5, 55.5}, {-1, 26}, {1, 33}};
const TLimbs swinging{{3.5, 44}, {-3, 52.5}, {-1, 26}, {0, 33}};
const TPose poses[] = {
    {20, ahead, behind}, {20, standing, swinging}, {23, behind, ahead}, {20, swinging, standing}};

class TWalker
{
public:
    TWalker(const TPose& pose, int direction) : canvas_(pose.width, 59, TColor::Black), direction_(direction)
    {
        DrawArm(pose.farSide, farSuit);
        DrawLeg(pose.farSide, farSuit);
        DrawLeg(pose.nearSide, suit);
        DrawHead();
        canvas_.Polygon(Place({{-3, 15}, {2, 15}, {4.2, 20}, {4, 37}, {-4.5, 37}, {-4.5, 19}}), suit);
        canvas_.Polygon(Place({{0.5, 14.5}, {2.8, 15}, {4, 21}}), TColor::White);
        DrawArm(pose.nearSide, TColor(115, 160, 255));
    }
    void Save(const std::string& name) const { canvas_.SaveBmp(name); }

private:
    TSpot At(TSpot spot) const { return {10 + direction_ * spot.x, spot.y}; }
    TSpots Place(TSpots spots) const
    {
        for (TSpot& spot : spots)
            spot = At(spot);
        return spots;
    }
    void DrawLeg(const TLimbs& limbs, TColor color)
    {
        canvas_.Lines(Place({{0, 35}, limbs.knee, limbs.ankle - TSpot{0, 1}}), color, 4.2);
        canvas_.Lines(Place({limbs.ankle + TSpot{-1, 1.7}, limbs.ankle + TSpot{3.5, 2.2}}), leather, 2.6);
    }
    void DrawArm(const TLimbs& limbs, TColor color)
    {
        canvas_.Circle(At(limbs.wrist + 0.25 * (limbs.wrist - limbs.elbow)), 1.7, skin);
        canvas_.Lines(Place({{-0.7, 18.5}, limbs.elbow, limbs.wrist}), color, 3);
    }
    void DrawHead()
    {
        canvas_.Line(At({0, 12}), At({0, 16}), skin, 3);
        canvas_.Ellipse(At({0.5, 9.5}), 3.8, 4.5, skin);
        canvas_.Polygon(Place({{3.5, 8}, {5.8, 11}, {3.5, 11.5}}), skin);
        canvas_.Line(At({-2.6, 6.5}), At({-2.4, 10}), TColor(130, 80, 40), 2);
        canvas_.Circle(At({2.5, 8.5}), 0.7, TColor(40, 20, 10));
        canvas_.Polygon(Place({{-2.8, 0.3}, {3.3, 0.3}, {4.2, 5}, {-3.7, 5}}), felt);
        canvas_.Line(At({-3, 3.7}), At({3.5, 3.7}), TColor(80, 80, 95), 1.2);
        canvas_.Line(At({-5.5, 5.3}), At({6.5, 5.3}), felt, 1.4);
    }

    TCanvas canvas_;
    int direction_;
};

// A horn whose mouth opens and narrows.
void DrawSource(const char* name, double mouth)
{
    const TColor yellow(255, 235, 0);
    const TColor shade(190, 150, 0);
    TCanvas horn(17, 10, TColor::Black);
    horn.Rect(11, 2, 17, 8, TInk::Linear({0, 3}, yellow, {0, 8}, shade), 1);
    horn.Polygon({{11, 3.5}, {7, 2.8}, {2.5, 5 - mouth}, {2.5, 5 + mouth}, {7, 7.2}, {11, 6.5}}, yellow);
    horn.Ellipse({2.5, 5}, 2.3, mouth, yellow);
    horn.Ellipse({2.3, 5}, 1.2, mouth - 1.2, TColor(120, 90, 0));
    horn.SaveBmp(name);
}

// Wavefronts crowd ahead of their source.
void DrawIcon()
{
    TCanvas icon(32, 32);
    icon.Rect(0, 0, 32, 32, TColor::Black, 5);
    icon.Frame(0, 0, 32, 32, TColor(170, 170, 170), 1, 5);
    icon.Ring({16, 16}, 12.5, TColor(0, 235, 0), 2);
    icon.Ring({18.5, 16}, 7, TColor(0, 235, 0), 2);
    icon.Circle({20, 16}, 3, TColor(255, 235, 0));
    icon.SaveIcon("pitchshift.ico");
}

} // namespace

void DrawPictures()
{
    for (size_t frame = 0; frame < std::size(poses); ++frame) {
        TWalker(poses[frame], 1).Save("right" + std::to_string(frame) + ".bmp");
        TWalker(poses[frame], -1).Save("left" + std::to_string(frame) + ".bmp");
    }
    DrawSource("source0.bmp", 5);
    DrawSource("source1.bmp", 4);
    DrawIcon();
}
