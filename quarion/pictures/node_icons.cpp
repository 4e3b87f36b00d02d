#include "quarion/pictures/shapes.h"

#include <cmath>

namespace
{

// A ball that rolls down an inclined plane
void DrawProgramIcon()
{
    TCanvas icon(32, 32);
    icon.Polygon({{2, 29}, {30, 29}, {30, 13}},
                 TInk::Linear({2, 13}, TColor(150, 190, 230), {30, 29}, TColor(40, 90, 160)));
    icon.Lines({{2, 29}, {30, 29}, {30, 13}, {2, 29}}, TColor(0, 0, 80), 1.2);
    icon.Circle({14, 14.5}, 6.5, TInk::Radial({11.5, 12}, 8.5, TColor(255, 220, 160), TColor(210, 60, 0)));
    icon.Arrow({20, 8}, {28, 3.5}, TColor(0, 110, 0), 1.8, 5);
    icon.SaveIcon("program.ico");
}

void DrawContentsIcon()
{
    TCanvas icon(32, 32);
    DrawBook(icon, {0, -1}, 32);
    icon.SaveIcon("contents.ico");
}

void DrawExpander(bool expanded, const char* name)
{
    TCanvas icon(32, 32);
    icon.Rect(8, 8, 25, 25, TInk::Linear({8, 8}, TColor::White, {25, 25}, TColor(200, 212, 235)), 3);
    icon.Frame(8, 8, 25, 25, TColor(90, 110, 150), 1, 3);
    icon.Rect(12, 15.5, 21, 17.5, darkBlue);
    if (!expanded)
        icon.Rect(15.5, 12, 17.5, 21, darkBlue);
    icon.SaveIcon(name);
}

// A window in which something swings
void DrawSimulationIcon()
{
    TCanvas icon(32, 32);
    icon.Rect(2, 4, 30, 28, TColor::White);
    icon.Rect(2, 4, 30, 9, TInk::Linear({2, 4}, darkBlue, {30, 4}, TColor(90, 150, 230)));
    icon.Line({5, 19}, {27, 19}, TColor(150, 160, 180), 1);
    icon.Graph(
        5, 27, [](double x) { return 19 - 6 * std::sin((x - 5) * 0.57); }, red, 1.8);
    icon.Frame(2, 4, 30, 28, darkBlue, 1);
    icon.SaveIcon("simulation.ico");
}

void DrawSectionIcon()
{
    TCanvas icon(32, 32);
    const TColor edge(150, 95, 0);
    icon.Polygon({{3, 7}, {12, 7}, {15, 10}, {28, 10}, {28, 26}, {3, 26}}, TColor(225, 165, 40));
    icon.Lines({{3, 26}, {3, 7}, {12, 7}, {15, 10}, {28, 10}, {28, 14}}, edge, 1);
    const TSpots front{{3, 26}, {6.5, 14}, {31, 14}, {28, 26}, {3, 26}};
    icon.Polygon(front, TInk::Linear({5, 14}, TColor(255, 236, 150), {5, 26}, TColor(250, 190, 60)));
    icon.Lines(front, edge, 1);
    icon.SaveIcon("section.ico");
}

void DrawMovieIcon()
{
    TCanvas icon(32, 32);
    icon.Rect(3, 5, 29, 27, TColor(45, 45, 55), 1);
    for (double x = 5; x < 28; x += 4) {
        icon.Rect(x, 6.5, x + 2, 9, TColor::White);
        icon.Rect(x, 23, x + 2, 25.5, TColor::White);
    }
    icon.Rect(5, 11, 27, 21, TInk::Linear({5, 11}, TColor(170, 215, 255), {5, 21}, TColor(60, 120, 210)));
    icon.Polygon({{13, 12.5}, {13, 19.5}, {20, 16}}, TColor::White);
    icon.SaveIcon("movie.ico");
}

void DrawExplanationIcon()
{
    TCanvas icon(32, 32);
    DrawSheet(icon, {4.5, 2.5}, 20, 27, 6);
    DrawInfo(icon, {22.5, 21.5}, 8);
    icon.SaveIcon("explanation.ico");
}

void DrawExerciseIcon()
{
    TCanvas icon(32, 32);
    DrawSheet(icon, {4.5, 2.5}, 20, 27, 0);
    icon.Text({13.5, 23}, "?", 19, red, TFace::SansBold, TAlign::Centre);
    DrawPencil(icon, {17, 28}, 18);
    icon.SaveIcon("exercise.ico");
}

void DrawSoundIcon()
{
    TCanvas icon(32, 32);
    DrawLoudspeaker(icon, {1, 1}, 30);
    DrawSoundWaves(icon, {1, 1}, 30);
    icon.SaveIcon("sound.ico");
}

} // namespace

void DrawNodeIcons()
{
    DrawProgramIcon();
    DrawContentsIcon();
    DrawExpander(true, "expanded.ico");
    DrawExpander(false, "collapsed.ico");
    DrawSimulationIcon();
    DrawSectionIcon();
    DrawMovieIcon();
    DrawExplanationIcon();
    DrawExerciseIcon();
    DrawSoundIcon();
}
