#pragma once

#include "artwork/pictures/outlines.h"
#include "artwork/pictures/picture_files.h"
#include "winlib/values/color.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

// What a shape is painted with: one colour, or a change from one to another. Opacity 1 covers.
class TInk
{
public:
    TInk(TColor color, double opacity = 1) : from_(color), to_(color), opacity_(opacity) {}
    static TInk Linear(TSpot from, TColor fromColor, TSpot to, TColor toColor, double opacity = 1);
    static TInk Radial(TSpot centre, double radius, TColor inside, TColor outside, double opacity = 1);

    TColor At(TSpot spot) const;
    double Opacity() const { return opacity_; }

private:
    enum class TKind { Plain, Linear, Radial };
    TKind kind_ = TKind::Plain;
    TSpot start_;
    TSpot end_;
    double radius_ = 0;
    TColor from_;
    TColor to_;
    double opacity_;
};

enum class TAlign { Left, Centre, Right };

// A picture in the making, transparent at first or on a ground. Edges are smoothed, pixels set by Pixels are
// hard.
class TCanvas
{
public:
    TCanvas(int width, int height);
    TCanvas(int width, int height, const TInk& ground);

    int Width() const { return width_; }
    int Height() const { return height_; }

    // Filled shapes
    void Rect(double left, double top, double right, double bottom, const TInk& ink, double corner = 0);
    void Circle(TSpot centre, double radius, const TInk& ink) { Ellipse(centre, radius, radius, ink); }
    void Ellipse(TSpot centre, double radiusX, double radiusY, const TInk& ink);
    void Polygon(const TSpots& corners, const TInk& ink);

    // Lines, with round ends and joints
    void Line(TSpot from, TSpot to, const TInk& ink, double width = 1);
    void Lines(const TSpots& spots, const TInk& ink, double width = 1);
    void Curve(const TSpots& spots, const TInk& ink, double width = 1); // smooth, through all spots
    void Graph(double fromX, double toX, const std::function<double(double)>& y, const TInk& ink,
               double width = 1);
    void Frame(double left, double top, double right, double bottom, const TInk& ink, double width = 1,
               double corner = 0); // inside the rectangle
    void Ring(TSpot centre, double radius, const TInk& ink, double width = 1);
    // Degrees, counter-clockwise from the right
    void Arc(TSpot centre, double radius, double from, double to, const TInk& ink, double width = 1);
    void Arrow(TSpot from, TSpot to, const TInk& ink, double width = 1, double head = 5);

    // `spot` lies on the baseline, `size` is the font's height in pixels.
    void Text(TSpot spot, const std::string& text, double size, const TInk& ink, TFace face = TFace::Sans,
              TAlign align = TAlign::Left);
    static double TextWidth(const std::string& text, double size, TFace face = TFace::Sans);

    // Hard pixels from rows of letters. A letter without a colour leaves its pixel alone.
    void Pixels(int x, int y, const std::vector<std::string>& rows, const std::map<char, TColor>& colors);

    void Put(const TCanvas& other, int x, int y);

    // The files go to the current directory. What is still transparent becomes white in a bitmap.
    void SaveBmp(const std::string& name) const;
    // Two colours: white where the canvas is transparent, black where it isn't.
    void SaveMask(const std::string& name) const;
    // NAME.bmp and NAME_mask.bmp. Smoothed edges fade into `ground`, the colour that it will stand on.
    void SaveMasked(const std::string& name, TColor ground) const;
    // The picture and one half its size; or the halves drawn by hand.
    void SaveIcon(const std::string& name) const;
    void SaveIcon(const std::string& name, const TCanvas& small) const;
    // 32 × 32, black and white; smaller canvases stand in the upper left corner.
    void SaveCursor(const std::string& name, int hotX, int hotY) const;

private:
    // Every pixel is made of fine × fine dots, and in the end of their mean.
    static constexpr int fine = 8;

    void Fill(const TContours& contours, const TInk& ink);
    TImage Finished(int dotsPerPixel = fine) const;

    int width_;
    int height_;
    std::vector<TPixel> dots_;
};

// The start of an icon: a plate with round corners and a rim.
TCanvas IconTile(const TInk& ground, TColor rim, double corner = 5);

// Each module's drawing code defines this.
void DrawPictures();
