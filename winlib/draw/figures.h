#pragma once

#include "winlib/values/geometry.h"

#include <cstdint>
#include <vector>

// Which pixels a figure consists of. Everything here is integer geometry on pixels, cut to a rectangle before
// any stepping, so that a figure far larger than the surface costs no more than what is seen of it. All
// coordinates lie within ±farthest.

constexpr int farthest = 1 << 29;

struct TSpan {
    int y;
    int left;
    int right; // the first column that is not in it
};

// A row of a closed figure: outline, inner pixels, outline. Counted from the corner of the figure's box.
struct TFigureRow {
    int y;
    int first;
    int innerFirst;
    int innerEnd;
    int end;
};

class TSpans
{
public:
    void Clear() { spans_.clear(); }
    void Add(int y, int left, int right)
    {
        if (left < right)
            spans_.push_back({y, left, right});
    }
    void Merge(); // every pixel once
    std::vector<TSpan>::const_iterator begin() const { return spans_.begin(); }
    std::vector<TSpan>::const_iterator end() const { return spans_.end(); }

private:
    std::vector<TSpan> spans_;
};

// The pixels of a line, one for each column, or for each row if it is steeper, nearest to the true line,
// halves towards larger coordinates. They always run towards larger coordinates of the longer axis.
struct TLineWalk {
    enum class TEnd { Excluded, Included };

    // The part inside the rectangle; false when there is none.
    bool Begin(const TPoint& from, const TPoint& to, TEnd end, const TRect& inside);

    void Next()
    {
        ++along;
        error += errorStep;
        if (error >= errorLimit) {
            error -= errorLimit;
            across += acrossStep;
        }
    }
    int X() const { return steep ? across : along; }
    int Y() const { return steep ? along : across; }

    bool steep = false;
    int along = 0;
    int across = 0;
    int acrossStep = 1;
    int count = 0;
    std::int64_t error = 0;
    std::int64_t errorStep = 0;
    std::int64_t errorLimit = 1;
};

// The disc that a wide pen puts at every pixel of a line.
class TDisc
{
public:
    explicit TDisc(int width);

    int Width() const { return static_cast<int>(rows_.size()); }
    int Before() const { return Before(Width()); }           // rows above and columns left of the pixel
    int Behind() const { return Width() - 1 - Width() / 2; } // below and right of it

    void AddLine(const TPoint& from, const TPoint& to, const TRect& inside, TSpans& spans) const;
    void AddRun(const TSpan& run, TSpans& spans) const;

private:
    static int Before(int width) { return width / 2; }

    struct TRow {
        int first; // relative to the pixel
        int last;
    };
    std::vector<TRow> rows_;
};

// Directions between two rays from a centre, counter-clockwise as seen. The first ray belongs to the sector,
// the second doesn't, so that neighbours share no pixel and leave none out. Equal rays: all directions.
class TSector
{
public:
    TSector() = default; // all directions
    TSector(const TPoint& from, const TPoint& to);

    bool IsFull() const { return full_; }
    bool Contains(std::int64_t x, std::int64_t y) const;

private:
    bool full_ = true;
    TPoint from_;
    TPoint to_;
};

enum class TShape { Rectangle, Ellipse };

// A closed figure split into outline (the pixels with a horizontal or vertical neighbour outside) and inner
// pixels. An ellipse has the pixels whose centres lie in the one inscribed in the box. The rows within
// `inside`, uncut; valid until the next call.
const std::vector<TFigureRow>& FigureRows(TShape shape, const TRect& box, const TRect& inside);

// The pixels of a small figure as distances from the corner of its box. Balls and dots are drawn many times a
// second, and known pixels, four at once where a row has them, are the quickest way.
struct TStamp {
    static constexpr int largest = 16; // width and height
    struct TPixels {
        std::vector<int> places;
        std::size_t fours = 0; // places that stand for four pixels in a row; the others follow
    };
    TPixels outline;
    TPixels inner;
};
const TStamp& StampOf(TShape shape, TSize size, int stride); // valid until the next call

// The same as runs, of a part of the ellipse. Either list may be null.
void AddEllipse(const TRect& box, const TSector& sector, const TRect& inside, TSpans* outline, TSpans* inner);

// Left and top edges belong to the polygon, right and bottom ones don't.
void AddPolygon(const std::vector<TPoint>& points, bool winding, const TRect& inside, TSpans& spans);
