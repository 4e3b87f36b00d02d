#include "winlib/draw/figures.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <numeric>

namespace
{

__extension__ using TWide = __int128;

std::int64_t FloorDiv(std::int64_t a, std::int64_t b) // b > 0
{
    const std::int64_t q = a / b;
    return q - (a % b < 0);
}

std::int64_t CeilDiv(std::int64_t a, std::int64_t b)
{
    return -FloorDiv(-a, b);
}

// One row of an ellipse: the columns first … last; none when last < first.
struct TRow {
    int first = 0;
    int last = -1;
};

// How far the rows of an ellipse keep from the sides of its box.
//
// With the pixel centre at (u, v) / 2 from the middle of the box, it is inside when
//   (u / width)² + (v / height)² ≤ 1
int MarginOf(std::int64_t width, std::int64_t height, std::int64_t row)
{
    const std::int64_t v = 2 * row + 1 - height;
    const std::int64_t rest = height * height - v * v;
    const auto isInside = [=](std::int64_t u) {
        return static_cast<TWide>(u) * u * height * height <= static_cast<TWide>(width) * width * rest;
    };
    auto u = static_cast<std::int64_t>(static_cast<double>(width) * std::sqrt(static_cast<double>(rest)) /
                                       static_cast<double>(height));
    while (!isInside(u))
        --u;
    while (isInside(u + 1))
        ++u;
    return static_cast<int>((width - u) / 2); // the first column with 2·column + 1 − width ≥ −u
}

// Outline and inner pixels of the rows `top` to `bottom` of an ellipse, from the corner of its box.
void FindEllipseRows(const TSize& size, int top, int bottom, std::vector<TFigureRow>& rows)
{
    const auto rowAt = [&](int y) {
        if (y < 0 || y >= size.cy)
            return TRow();
        const int margin = MarginOf(size.cx, size.cy, y);
        return TRow{margin, size.cx - 1 - margin};
    };
    rows.clear();
    TRow above = rowAt(top - 1);
    TRow row = rowAt(top);
    for (int y = top; y < bottom; ++y) {
        const TRow below = rowAt(y + 1);
        int innerFirst = std::max({row.first + 1, above.first, below.first});
        int innerEnd = std::min({row.last - 1, above.last, below.last}) + 1;
        if (above.last < above.first || below.last < below.first || innerFirst >= innerEnd)
            innerFirst = innerEnd = row.last + 1;
        rows.push_back({y, row.first, innerFirst, innerEnd, row.last + 1});
        above = row;
        row = below;
    }
}

// Balls and dots are drawn many times a second: their rows are remembered.
const std::vector<TFigureRow>& KnownEllipseRows(const TSize& size)
{
    struct TKnown {
        TSize size;
        std::vector<TFigureRow> rows;
    };
    constexpr std::size_t places = 64;
    thread_local std::vector<TKnown> known(places);
    TKnown& ellipse = known[(static_cast<std::size_t>(size.cx) * 7 + size.cy) % places];
    if (ellipse.size != size) {
        ellipse.size = size;
        FindEllipseRows(size, 0, size.cy, ellipse.rows);
    }
    return ellipse.rows;
}

} // namespace

void TSpans::Merge()
{
    std::sort(spans_.begin(), spans_.end(),
              [](const TSpan& a, const TSpan& b) { return a.y != b.y ? a.y < b.y : a.left < b.left; });
    std::size_t kept = 0;
    for (const TSpan& span : spans_) {
        if (kept > 0 && spans_[kept - 1].y == span.y && span.left <= spans_[kept - 1].right)
            spans_[kept - 1].right = std::max(spans_[kept - 1].right, span.right);
        else
            spans_[kept++] = span;
    }
    spans_.resize(kept);
}

// With the longer axis x and the start at the smaller x, the pixel of column x0 + k lies in row
//   y0 + floor((2·dy·k + dx) / (2·dx))
bool TLineWalk::Begin(const TPoint& from, const TPoint& to, TEnd end, const TRect& inside)
{
    steep = std::abs(to.y - from.y) > std::abs(to.x - from.x);
    TPoint low = steep ? TPoint(from.y, from.x) : from;
    TPoint high = steep ? TPoint(to.y, to.x) : to;
    const TRect clip =
        steep ? TRect(inside.top, inside.left, inside.bottom, inside.right) : inside; // x is the longer axis
    const bool backwards = high.x < low.x;
    if (backwards)
        std::swap(low, high);

    const std::int64_t dx = high.x - low.x;
    const std::int64_t dy = high.y - low.y;
    std::int64_t first = 0;
    std::int64_t last = dx;
    if (end == TEnd::Excluded)
        backwards ? ++first : --last;
    first = std::max<std::int64_t>(first, static_cast<std::int64_t>(clip.left) - low.x);
    last = std::min<std::int64_t>(last, static_cast<std::int64_t>(clip.right) - 1 - low.x);

    // The rows of the clip, as steps of the longer axis.
    const std::int64_t limit = 2 * dx;
    const std::int64_t top = static_cast<std::int64_t>(clip.top) - low.y;
    const std::int64_t bottom = static_cast<std::int64_t>(clip.bottom) - low.y;
    if (dy == 0) {
        if (top > 0 || bottom <= 0)
            return false;
    } else if (dy > 0) {
        if (top > 0)
            first = std::max(first, CeilDiv(top * limit - dx, 2 * dy));
        if (dy >= bottom)
            last = std::min(last, CeilDiv(bottom * limit - dx, 2 * dy) - 1);
    } else {
        if (bottom <= 0)
            first = std::max(first, FloorDiv(dx - bottom * limit, -2 * dy) + 1);
        if (dy < top)
            last = std::min(last, FloorDiv(dx - top * limit, -2 * dy));
    }
    if (first > last)
        return false;

    errorLimit = std::max<std::int64_t>(limit, 1);
    errorStep = 2 * std::abs(dy);
    acrossStep = dy < 0 ? -1 : 1;
    std::int64_t risen = 0;
    std::int64_t rest = dx;
    if (first > 0) {
        const std::int64_t reached = 2 * dy * first + dx;
        risen = FloorDiv(reached, errorLimit);
        rest = reached - risen * errorLimit;
    }
    error = dy < 0 ? errorLimit - 1 - rest : rest;
    along = static_cast<int>(low.x + first);
    across = static_cast<int>(low.y + risen);
    count = static_cast<int>(last - first + 1);
    return true;
}

TDisc::TDisc(int width)
{
    rows_.reserve(width);
    for (const TFigureRow& row :
         FigureRows(TShape::Ellipse, TRect(0, 0, width, width), TRect(0, 0, width, width)))
        rows_.push_back({row.first - Before(width), row.end - 1 - Before(width)});
}

// The discs of neighbouring pixels overlap in every row that both reach, so each row gets one run.
void TDisc::AddLine(const TPoint& from, const TPoint& to, const TRect& inside, TSpans& spans) const
{
    TLineWalk walk;
    const TRect reach(inside.left - Behind(), inside.top - Behind(), inside.right + Before(),
                      inside.bottom + Before());
    if (!walk.Begin(from, to, TLineWalk::TEnd::Included, reach))
        return;
    thread_local std::vector<TRow> runs;
    const int top = std::max(inside.top, std::min(from.y, to.y) - Before());
    const int bottom = std::min(inside.bottom, std::max(from.y, to.y) + Behind() + 1);
    if (top >= bottom)
        return;
    runs.assign(bottom - top, {farthest * 2 - 1, -farthest * 2});
    while (walk.count > 0) {
        // Neighbours in one row are stamped together.
        const int row = walk.Y();
        int first = walk.X();
        int last = first;
        do {
            first = std::min(first, walk.X());
            last = std::max(last, walk.X());
            walk.Next();
        } while (--walk.count > 0 && walk.Y() == row);
        const int highest = row - Before();
        const int endRow = std::min(Width(), bottom - highest);
        for (int i = std::max(0, top - highest); i < endRow; ++i) {
            TRow& run = runs[highest + i - top];
            run.first = std::min(run.first, first + rows_[i].first);
            run.last = std::max(run.last, last + rows_[i].last);
        }
    }
    for (int y = top; y < bottom; ++y)
        spans.Add(y, runs[y - top].first, runs[y - top].last + 1);
}

void TDisc::AddRun(const TSpan& run, TSpans& spans) const
{
    int y = run.y - Before();
    for (const TRow& row : rows_)
        spans.Add(y++, run.left + row.first, run.right + row.last);
}

namespace
{

// Twice the area between two directions; positive when the second lies counter-clockwise as seen (y grows
// downwards).
std::int64_t Turn(std::int64_t ax, std::int64_t ay, std::int64_t bx, std::int64_t by)
{
    return ay * bx - ax * by;
}

bool IsBetween(const TPoint& from, const TPoint& to, std::int64_t x, std::int64_t y) // less than half a turn
{
    return Turn(from.x, from.y, x, y) >= 0 && Turn(x, y, to.x, to.y) > 0;
}

} // namespace

TSector::TSector(const TPoint& from, const TPoint& to) : from_(from), to_(to)
{
    if (from_ == TPoint())
        from_ = {1, 0};
    if (to_ == TPoint())
        to_ = {1, 0};
    const bool sameWay =
        static_cast<std::int64_t>(from_.x) * to_.x + static_cast<std::int64_t>(from_.y) * to_.y > 0;
    full_ = sameWay && Turn(from_.x, from_.y, to_.x, to_.y) == 0;
}

bool TSector::Contains(std::int64_t x, std::int64_t y) const
{
    if (full_)
        return true;
    const std::int64_t turn = Turn(from_.x, from_.y, to_.x, to_.y);
    if (turn > 0)
        return IsBetween(from_, to_, x, y);
    if (turn < 0)
        return !IsBetween(to_, from_, x, y);
    const std::int64_t side = Turn(from_.x, from_.y, x, y);
    return side > 0 || (side == 0 && x * from_.x + y * from_.y > 0);
}

namespace
{

// The pixels of a run that lie in the sector, as runs.
void AddPart(const TSector& sector, const TRect& box, int y, int left, int right, TSpans& spans)
{
    const std::int64_t v = 2 * static_cast<std::int64_t>(y) + 1 - box.top - box.bottom;
    const auto contains = [&](int x) {
        return sector.Contains(2 * static_cast<std::int64_t>(x) + 1 - box.left - box.right, v);
    };
    for (int x = left; x < right;) {
        const bool in = contains(x);
        const int start = x;
        while (++x < right && contains(x) == in)
            ;
        if (in)
            spans.Add(y, start, x);
    }
}

const std::vector<TFigureRow>& EllipseRows(const TRect& box, const TRect& inside)
{
    constexpr int small = 128;
    if (box.Width() <= small && box.Height() <= small)
        return KnownEllipseRows(box.Size());
    thread_local std::vector<TFigureRow> rows;
    FindEllipseRows(box.Size(), std::max(box.top, inside.top) - box.top,
                    std::min(box.bottom, inside.bottom) - box.top, rows);
    return rows;
}

const std::vector<TFigureRow>& RectangleRows(const TRect& box, const TRect& inside)
{
    thread_local std::vector<TFigureRow> rows;
    rows.clear();
    const int width = box.Width();
    const int last = std::min(box.bottom, inside.bottom) - 1 - box.top;
    for (int y = std::max(box.top, inside.top) - box.top; y <= last; ++y) {
        const bool isSide = y == 0 || y == box.Height() - 1 || width < 3;
        rows.push_back({y, 0, isSide ? width : 1, isSide ? width : width - 1, width});
    }
    return rows;
}

// Runs of pixels as a stamp has them. Fours of one run may overlap.
void AddToStamp(const std::vector<std::pair<int, int>>& runs, TStamp::TPixels& pixels)
{
    pixels.places.clear();
    for (const auto& [first, end] : runs)
        for (int at = first; end - first >= 4 && at < end; at += 4)
            pixels.places.push_back(std::min(at, end - 4));
    pixels.fours = pixels.places.size();
    for (const auto& [first, end] : runs)
        for (int at = first; end - first < 4 && at < end; ++at)
            pixels.places.push_back(at);
}

void MakeStamp(const std::vector<TFigureRow>& rows, int stride, TStamp& stamp)
{
    std::vector<std::pair<int, int>> outline;
    std::vector<std::pair<int, int>> inner;
    for (const TFigureRow& row : rows) {
        const int start = row.y * stride;
        if (row.innerFirst == row.innerEnd) {
            outline.emplace_back(start + row.first, start + row.end);
            continue;
        }
        outline.emplace_back(start + row.first, start + row.innerFirst);
        inner.emplace_back(start + row.innerFirst, start + row.innerEnd);
        outline.emplace_back(start + row.innerEnd, start + row.end);
    }
    AddToStamp(outline, stamp.outline);
    AddToStamp(inner, stamp.inner);
}

} // namespace

const std::vector<TFigureRow>& FigureRows(TShape shape, const TRect& box, const TRect& inside)
{
    return shape == TShape::Ellipse ? EllipseRows(box, inside) : RectangleRows(box, inside);
}

const TStamp& StampOf(TShape shape, TSize size, int stride)
{
    struct TKnown {
        TShape shape = TShape::Rectangle;
        TSize size;
        int stride = 0;
        TStamp stamp;
    };
    constexpr std::size_t places = 64;
    thread_local TKnown allKnown[places];
    const auto place =
        static_cast<std::size_t>(size.cx * 5 + size.cy + stride / 16 + (shape == TShape::Ellipse) * 32);
    TKnown& known = allKnown[place % places];
    if (known.size != size || known.stride != stride || known.shape != shape) {
        known.shape = shape;
        known.size = size;
        known.stride = stride;
        const TRect box(TPoint(), size);
        MakeStamp(FigureRows(shape, box, box), stride, known.stamp);
    }
    return known.stamp;
}

void AddEllipse(const TRect& box, const TSector& sector, const TRect& inside, TSpans* outline, TSpans* inner)
{
    if (!box.Touches(inside))
        return;
    const auto add = [&, full = sector.IsFull()](int y, int left, int right, TSpans& spans) {
        left = std::max(left + box.left, inside.left);
        right = std::min(right + box.left, inside.right);
        if (full)
            spans.Add(y, left, right);
        else
            AddPart(sector, box, y, left, right, spans);
    };
    for (const TFigureRow& row : FigureRows(TShape::Ellipse, box, inside)) {
        const int y = box.top + row.y;
        if (y < inside.top || y >= inside.bottom)
            continue;
        if (outline) {
            add(y, row.first, row.innerFirst, *outline);
            add(y, row.innerEnd, row.end, *outline);
        }
        if (inner)
            add(y, row.innerFirst, row.innerEnd, *inner);
    }
}

void AddPolygon(const std::vector<TPoint>& points, bool winding, const TRect& inside, TSpans& spans)
{
    struct TCrossing {
        int x; // the first column right of the edge
        int direction;
    };
    const auto eachEdge = [&](auto take) { // take(upper end, lower end, direction)
        TPoint a = points.back();
        for (const TPoint& b : points) {
            if (a.y < b.y)
                take(a, b, 1);
            else if (b.y < a.y)
                take(b, a, -1);
            a = b;
        }
    };
    const auto [highest, lowest] = std::minmax_element(
        points.begin(), points.end(), [](const TPoint& a, const TPoint& b) { return a.y < b.y; });
    const int top = std::max(highest->y, inside.top);
    const int bottom = std::min(lowest->y, inside.bottom);
    if (top >= bottom)
        return;

    // The crossings of all edges, row by row: counted, placed, sorted.
    thread_local std::vector<std::size_t> ends;
    ends.assign(bottom - top + 1, 0);
    eachEdge([&](const TPoint& a, const TPoint& b, int) {
        for (int y = std::max(a.y, top); y < std::min(b.y, bottom); ++y)
            ++ends[y - top + 1];
    });
    std::partial_sum(ends.begin(), ends.end(), ends.begin());
    thread_local std::vector<TCrossing> crossings;
    crossings.resize(ends.back());
    eachEdge([&](const TPoint& a, const TPoint& b, int direction) {
        const std::int64_t dx = b.x - a.x;
        const std::int64_t dy = b.y - a.y;
        const int first = std::max(a.y, top);
        std::int64_t down = first - a.y;
        for (int y = first; y < std::min(b.y, bottom); ++y, ++down)
            crossings[ends[y - top]++] = {static_cast<int>(a.x + CeilDiv(down * dx, dy)), direction};
    });
    auto begin = crossings.begin();
    for (int y = top; y < bottom; ++y) {
        const auto end = crossings.begin() + static_cast<std::ptrdiff_t>(ends[y - top]);
        std::sort(begin, end, [](const TCrossing& a, const TCrossing& b) { return a.x < b.x; });
        int turns = 0;
        for (; begin + 1 < end; ++begin) {
            turns += winding ? begin->direction : 1;
            if (winding ? turns != 0 : turns % 2 != 0)
                spans.Add(y, std::max(begin->x, inside.left), std::min(begin[1].x, inside.right));
        }
        begin = end;
    }
}
