#include "plugins/electrostatics/potentialmap/contours.h"

#include "winlib/values/vector.h"

#include <optional>

namespace
{

constexpr double potentialStep = 0.04; // µC/px
constexpr int clearance = 12;

// Looks for the contours along the axis and follows them.
class TContourTracer
{
public:
    TContourTracer(const TPointCharges& charges, const TRect& area)
        : charges_(charges), area_(area), fall_(std::copysign(potentialStep, -charges.first.value))
    {
    }
    void TraceOpposite();
    void TraceAlike();

    std::vector<TContour> contours;

private:
    enum TSide { leftwards = -1, rightwards = 1 };

    double PotentialAt(const TPoint& p) const { return charges_.PotentialSum(AsVector(p)); }
    int Scan(int x, TSide side, double level) const;
    std::optional<int> Trace(int x);
    void TraceUpTo(int limit, int x, TSide side, double level, double step);
    template <class F>
    void TraceOutwards(int x, TSide side, F closed);

    const TPointCharges& charges_;
    const TRect area_;
    const double fall_; // the step of the potential on the way from the first charge
};

// The next pixel of the axis at which the potential has reached the level; else the first one beyond the
// area.
int TContourTracer::Scan(int x, TSide side, double level) const
{
    const bool isAbove = PotentialAt({x, 0}) >= level;
    const auto isShort = [&](double potential) { return isAbove ? potential > level : potential < level; };
    do
        x += side;
    while (area_.Contains(TPoint(x, 0)) && isShort(PotentialAt({x, 0})));
    return x;
}

// Goes on to the best of the three pixels ahead. Answers where the contour has come back to the axis.
std::optional<int> TContourTracer::Trace(int x)
{
    constexpr TPoint ring[] = {{0, -1}, {1, -1}, {1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}};
    constexpr size_t mostPoints = 4000; // more than the way round the area
    TPoint p(x, 0);
    const double level = PotentialAt(p);
    TContour& contour = contours.emplace_back(1, p);
    for (int heading = 0; p.y <= 0; contour.push_back(p)) {
        if (!area_.Contains(p) || contour.size() > mostPoints)
            return std::nullopt;
        double least = INFINITY;
        for (const int turned : {heading, (heading + 1) % 8, (heading + 7) % 8}) {
            const double miss = std::abs(PotentialAt(p + ring[turned]) - level);
            if (miss < least) {
                least = miss;
                heading = turned;
            }
        }
        p += ring[heading];
    }
    return p.x;
}

// Level by level from x towards a charge.
void TContourTracer::TraceUpTo(int limit, int x, TSide side, double level, double step)
{
    for (x = Scan(x, side, level); (limit - x) * side > 0; x = Scan(x, side, level += step))
        Trace(x);
}

// Level by level from x away from both charges, as long as the potential has a step left to fall.
template <class F>
void TContourTracer::TraceOutwards(int x, TSide side, F closed)
{
    for (double level = PotentialAt({x, 0}); area_.Contains(TPoint(x, 0)); x = Scan(x, side, level)) {
        if (const std::optional<int> end = Trace(x))
            closed(*end, level);
        level += fall_;
        if (level * fall_ >= 0)
            return;
    }
}

// From the contour of zero towards each charge.
//   q₁ / (x − x₁) + q₂ / (x₂ − x) = 0
void TContourTracer::TraceOpposite()
{
    const auto& [x1, q1] = charges_.first;
    const auto& [x2, q2] = charges_.second;
    const int zero = std::clamp(int((q1 * x2 - q2 * x1) / (q1 - q2)), x1 + 1, x2 - 1);
    Trace(zero);
    TraceUpTo(x2 - clearance, zero, rightwards, fall_, fall_);
    TraceUpTo(x1 + clearance, zero, leftwards, -fall_, -fall_);
}

// Outwards from the first charge. If a contour goes round both, those of the second charge lie inside it.
void TContourTracer::TraceAlike()
{
    const int nearSecond = charges_.second.x + clearance;
    std::optional<int> aroundBoth;
    double innerLevel = 0;
    TraceOutwards(charges_.first.x - clearance, leftwards, [&](int end, double level) {
        if (aroundBoth || end <= nearSecond)
            return;
        aroundBoth = end;
        innerLevel = level - fall_;
    });
    if (!aroundBoth)
        return TraceOutwards(nearSecond, rightwards, [](int, double) {});
    TraceUpTo(nearSecond, *aroundBoth, leftwards, innerLevel, -fall_);
    Trace(nearSecond);
}

} // namespace

// r = q / φ
std::vector<double> ContourRadii(double charge, double reach)
{
    const double q = std::abs(charge);
    std::vector<double> radii;
    for (double level = q / clearance; level > 0 && q / level < reach; level -= potentialStep)
        radii.push_back(q / level);
    return radii;
}

std::vector<TContour> TraceContours(const TPointCharges& charges, const TRect& area)
{
    TContourTracer tracer(charges, area);
    if ((charges.first.value > 0) == (charges.second.value > 0))
        tracer.TraceAlike();
    else
        tracer.TraceOpposite();
    return std::move(tracer.contours);
}
