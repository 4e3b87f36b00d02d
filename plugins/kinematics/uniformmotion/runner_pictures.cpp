#include "artwork/pictures/canvas.h"
#include "plugins/kinematics/uniformmotion/resources.h"
#include "winlib/values/angles.h"

#include <algorithm>
#include <numbers>

// A runner seen from the side, as a puppet with joints. He faces right and his hip is the origin; lengths are
// pixels of the film, angles degrees from straight down towards ahead.
namespace
{

constexpr int frameWidth = 80;
constexpr int frameHeight = 100;
constexpr int strideFrames = MAN_FRAMES - FIRST_STRIDE_FRAME;

constexpr TColor skin(244, 190, 148);
constexpr TColor hair(150, 88, 40);
constexpr TColor shirt(255, 208, 40);
constexpr TColor shorts(50, 120, 240);
constexpr TColor shoe(245, 245, 245);
constexpr TColor sole(230, 70, 50);

TColor Shaded(TColor color, double light)
{
    return {int(color.Red() * light), int(color.Green() * light), int(color.Blue() * light)};
}

TSpot Along(double degrees)
{
    const double angle = degrees * degree;
    return {std::sin(angle), std::cos(angle)};
}

// The coordinates of a part of the body: `ahead` and `down` as they are while he stands.
struct TPart {
    TSpot origin;
    double turn = 0;
    TSpot operator()(double ahead, double down) const
    {
        return origin + ahead * Along(turn + 90) + down * Along(turn);
    }
};

struct TLegAngles {
    double thigh;
    double knee;  // bent backwards
    double ankle; // toes up
};

// One leg through a stride, from 0 to 1: it lands, carries, pushes off, folds and swings ahead.
TLegAngles LegAt(double phase)
{
    static constexpr TLegAngles keys[] = {{30, 16, -2},   {19, 38, 19},   {-4, 28, 20},
                                          {-25, 22, -12}, {-24, 62, -20}, {2, 108, -14},
                                          {36, 104, -4},  {48, 62, 0},    {30, 16, -2}};
    const double place = (phase - std::floor(phase)) * (std::size(keys) - 1);
    const TLegAngles& from = keys[int(place)];
    const TLegAngles& to = keys[std::min<size_t>(int(place) + 1, std::size(keys) - 1)];
    const double part = place - int(place);
    return {std::lerp(from.thigh, to.thigh, part), std::lerp(from.knee, to.knee, part),
            std::lerp(from.ankle, to.ankle, part)};
}

// The leg and the arm of one side. `effort` goes from 0, standing, to 1, running.
struct TSide {
    TSide(double phase, double effort, const TPart& trunk)
    {
        const TLegAngles leg = LegAt(phase);
        thigh = {{}, effort * leg.thigh};
        shin = {thigh(0, 20), thigh.turn - effort * leg.knee};
        foot = {shin(0, 19), shin.turn + effort * leg.ankle};
        const double swing = -std::cos(2 * std::numbers::pi * (phase + 0.1)); // against the leg
        arm = {trunk(-0.3, -23.5), effort * (42 * swing - 14) - 2};
        forearm = {arm(0, 13.5), arm.turn + 12 + effort * (76 + 12 * swing)};
    }
    double Lowest() const { return std::max(foot(-2.6, 3.6).y, foot(8, 3.6).y); }

    TPart thigh, shin, foot, arm, forearm;
};

class TRunner
{
public:
    TRunner(double phase, double effort)
        : trunk_{{}, -11 * effort}, near_(phase, effort, trunk_), far_(phase + 0.5, effort, trunk_)
    {
    }

    // `ground` is the spot below his hip; a negative `facing` turns him to the left.
    void Draw(TCanvas& canvas, TSpot ground, int facing)
    {
        constexpr double shadow = 0.68;
        canvas_ = &canvas;
        facing_ = facing;
        hip_ = ground - TSpot{0, std::max(near_.Lowest(), far_.Lowest())};
        DrawArm(far_, shadow);
        DrawLeg(far_, shadow);
        DrawLeg(near_, 1);
        DrawHead();
        DrawTrunk();
        DrawArm(near_, 1);
    }

private:
    TSpot Placed(TSpot spot) const { return hip_ + TSpot{spot.x * facing_, spot.y}; }

    void Shape(const TPart& part, TSpots outline, const TInk& ink) const
    {
        outline.push_back(outline.front());
        for (TSpot& spot : outline)
            spot = Placed(part(spot.x, spot.y));
        canvas_->Polygon(SmoothSpots(outline), ink);
    }
    void Dot(TSpot spot, double radius, TColor color) const { canvas_->Circle(Placed(spot), radius, color); }
    // Lit from ahead.
    TInk Rounded(const TPart& part, double halfWidth, TColor color) const
    {
        return TInk::Linear(Placed(part(-halfWidth, 0)), Shaded(color, 0.74), Placed(part(halfWidth / 2, 0)),
                            color);
    }

    void DrawLeg(const TSide& side, double light) const
    {
        const TColor bare = Shaded(skin, light);
        Dot(side.shin.origin, 2.8, Shaded(bare, 0.94));
        Shape(side.shin,
              {{0, -1}, {2.7, 1}, {2.2, 9}, {1.6, 19}, {0, 20}, {-1.7, 19}, {-2.4, 12}, {-3.7, 6}, {-2.7, 1}},
              Rounded(side.shin, 3.5, bare));
        Shape(side.thigh, {{0, 0}, {4.2, 3}, {4, 12}, {2.8, 20}, {0, 22}, {-2.7, 20}, {-3.7, 11}, {-4.2, 3}},
              Rounded(side.thigh, 4, bare));
        Shape(side.shin, {{-2, 16}, {2, 16}, {2, 20}, {-2, 20}}, Shaded(shoe, light * 0.9));
        Shape(side.foot, {{-2.2, -0.6}, {2, -0.8}, {5, 0.8}, {8.2, 1.8}, {8, 3.2}, {3, 3.3}, {-2.6, 3.1}},
              Shaded(shoe, light));
        canvas_->Line(Placed(side.foot(-2.3, 3.1)), Placed(side.foot(7.8, 3.1)), Shaded(sole, light), 1.2);
        Shape(side.thigh,
              {{0, -5}, {4.8, -1}, {5, 6}, {4.8, 11}, {0, 11.6}, {-4.8, 11}, {-5.2, 5}, {-5.4, -1}},
              Rounded(side.thigh, 5, Shaded(shorts, light)));
    }

    void DrawArm(const TSide& side, double light) const
    {
        const TColor bare = Shaded(skin, light);
        Dot(side.forearm.origin, 2, Shaded(bare, 0.92));
        Shape(side.arm, {{0, 0}, {2.5, 2}, {2.5, 8}, {1.9, 13}, {0, 14.5}, {-1.9, 13}, {-2.5, 7}, {-2.5, 2}},
              Rounded(side.arm, 2.5, bare));
        Shape(side.forearm, {{0, -1}, {2.1, 1}, {2, 5}, {1.3, 11.5}, {-1.3, 11.5}, {-2, 5}, {-2, 1}},
              Rounded(side.forearm, 2, bare));
        Dot(side.forearm(0.2, 13), 2.2, bare);
        Shape(side.arm,
              {{0, -3}, {3, -0.8}, {3.2, 3}, {3.1, 6.2}, {0, 6.5}, {-3.1, 6.2}, {-3.2, 3}, {-3, -0.8}},
              Rounded(side.arm, 3, Shaded(TColor(255, 150, 30), light)));
    }

    void DrawTrunk() const
    {
        Shape(trunk_,
              {{-2.6, -28.2},
               {2.2, -27.2},
               {5.4, -23},
               {6.2, -18},
               {5.2, -10},
               {5.4, -3.2},
               {0, -2.4},
               {-5.6, -3.2},
               {-4.6, -10},
               {-5.6, -19},
               {-5.2, -25}},
              Rounded(trunk_, 6, shirt));
    }

    void DrawHead() const
    {
        const TPart head{trunk_(0.6, -34.5), trunk_.turn / 3};
        canvas_->Line(Placed(trunk_(-0.3, -26)), Placed(head(-0.6, 2)), Shaded(skin, 0.82), 4.2);
        Shape(head,
              {{0, -5.8},
               {4, -4.4},
               {5, -1.4},
               {5.2, 0},
               {6.3, 1.7},
               {5, 2.6},
               {4.7, 4.4},
               {3.2, 6},
               {-0.6, 4.8},
               {-4.2, 2},
               {-4.6, -3}},
              Rounded(head, 5, skin));
        Shape(head,
              {{0, -6.7},
               {4, -5.9},
               {5.5, -3.6},
               {2.6, -3.2},
               {0.8, -1.4},
               {-1.4, -0.8},
               {-2.6, 2.6},
               {-4.6, 2.2},
               {-5.5, -1.6},
               {-4, -5.2}},
              Rounded(head, 5, hair));
        Dot(head(-0.7, 0.6), 1.2, Shaded(skin, 0.86));
        Dot(head(3.2, -0.7), 0.75, TColor(50, 30, 20));
    }

    TPart trunk_;
    TSide near_;
    TSide far_;
    TCanvas* canvas_ = nullptr;
    TSpot hip_;
    int facing_ = 1;
};

void DrawFilm(TCanvas& film, int facing)
{
    for (int frame = 0; frame < MAN_FRAMES; ++frame) {
        const double phase = double(frame - FIRST_STRIDE_FRAME) / strideFrames;
        const double effort =
            std::sin(std::min(double(frame) / FIRST_STRIDE_FRAME, 1.0) * std::numbers::pi / 2);
        TRunner(phase, effort).Draw(film, {frameWidth / 2, (frame + 1) * frameHeight - 0.1}, facing);
    }
}

// The edges fade into the black of the window that he runs in.
void SaveFilm(const std::string& name, int facing)
{
    TCanvas figures(frameWidth, MAN_FRAMES * frameHeight);
    DrawFilm(figures, facing);
    figures.SaveMasked(name, TColor::Black);
}

// A sign of a runner: thick strokes that last at half the size.
void SaveIcon()
{
    const TColor ink(20, 40, 110);
    TCanvas icon = IconTile(TInk::Linear({1, 0}, TColor(255, 245, 200), {31, 0}, TColor(255, 190, 70)),
                            TColor(170, 115, 30));
    icon.Circle({21, 6.5}, 3.1, ink);
    icon.Line({19, 12}, {16, 18.5}, ink, 4.4);
    icon.Lines({{11, 14.5}, {14, 10.8}, {19, 11.5}, {22.5, 15.5}, {27, 13.5}}, ink, 2.4);
    icon.Lines({{7, 24}, {13, 24}, {16, 18.5}, {21.5, 22}, {20.5, 28}}, ink, 3);
    icon.Line({4, 10}, {8, 10}, TColor(220, 40, 0), 2);
    icon.Line({4, 19}, {10, 19}, TColor(220, 40, 0), 2);
    icon.SaveIcon("uniformmotion.ico");
}

} // namespace

void DrawPictures()
{
    SaveFilm("man_right", 1);
    SaveFilm("man_left", -1);
    SaveIcon();
}
