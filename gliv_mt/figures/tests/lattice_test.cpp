// The algebra against brute force. Shapes stand on a small lattice, where they often touch, overlap and share
// ends, and are judged there by plain coordinate geometry. The kit gets them turned, stretched and moved.

#include "gliv_mt/figures/arc.h"
#include "gliv_mt/figures/intersection.h"
#include "gliv_mt/figures/line.h"
#include "gliv_mt/figures/point.h"

#include <gtest/gtest.h>

#include <complex>
#include <functional>
#include <random>

namespace
{

using TReal = long double;
using TPlace = std::complex<TReal>;
using TCondition = std::function<bool(TPlace)>;

constexpr TReal same = 1e-7;
constexpr TReal turn = 2 * std::numbers::pi_v<TReal>;

struct TShape {
    enum TKind { line, ray, segment, circle, arc, point } kind;
    TPlace a; // the first point, or the centre
    TPlace b; // the second point, or where the round begins
    TPlace c; // towards the end of an arc
    bool firstOpen, secondOpen;

    bool IsRound() const { return kind == circle || kind == arc; }
    // Along a line 0 is at a and 1 at b; a round counts its angle from b.
    TPlace At(TReal t) const { return a + (b - a) * (IsRound() ? std::polar(1.0L, t) : t); }
    TReal Along(TPlace p) const
    {
        const TPlace own = (p - a) / (b - a);
        return IsRound() ? std::fmod(std::arg(own) + turn + same, turn) - same : own.real();
    }
    TReal End() const { return kind == arc ? Along(c) : 1; }

    bool Has(TPlace p) const
    {
        if (kind == point)
            return std::abs(p - a) < same;
        const TReal t = Along(p);
        const bool afterStart = kind == line || kind == circle || t > (firstOpen ? same : -same);
        const bool beforeEnd = (kind != segment && kind != arc) || t < End() + (secondOpen ? -same : same);
        return std::abs(At(t) - p) < same && afterStart && beforeEnd;
    }

    // The carrier is  q·|p|² + n·p + k = 0.
    TReal Q() const { return IsRound(); }
    TPlace N() const { return IsRound() ? -2.0L * a : (b - a) * TPlace(0, 1); }
    TReal K() const { return IsRound() ? std::norm(a) - std::norm(b - a) : -Dot(N(), a); }
    static TReal Dot(TPlace u, TPlace v) { return (u * std::conj(v)).real(); }
};

// Where two carriers meet. All coefficients are whole numbers, so a touch is told exactly.
std::vector<TPlace> Meetings(const TShape& s, const TShape& t)
{
    if (s.IsRound() && !t.IsRound())
        return Meetings(t, s);
    const TPlace n = s.N() - s.Q() * t.N(); // of the first line, or of the radical axis
    const TReal k = s.K() - s.Q() * t.K();
    const TReal nn = std::norm(n);
    if (nn == 0)
        return {};
    const TPlace foot = -k * n / nn, way = n * TPlace(0, 1);
    const TReal linear = TShape::Dot(t.N(), way);
    const TReal constant = t.Q() * k * k - k * TShape::Dot(t.N(), n) + t.K() * nn; // times nn
    if (!t.IsRound())
        return linear == 0 ? std::vector<TPlace>() : std::vector{foot - way * (constant / nn / linear)};
    const TReal discriminant = linear * linear - 4 * constant;
    if (discriminant < 0)
        return {};
    const TReal root = std::sqrt(discriminant);
    return {foot + way * ((root - linear) / (2 * nn)), foot - way * ((root + linear) / (2 * nn))};
}

// Every place on the base where something may begin or end, and one in each stretch between, in their order.
std::vector<TPlace> Probes(const std::vector<TShape>& shapes)
{
    const TShape& base = shapes[0];
    if (base.kind == TShape::point)
        return {base.a};
    std::vector<TReal> marks;
    for (const TShape& shape : shapes) {
        for (const TPlace p : {shape.a, shape.b, shape.At(shape.End())})
            marks.push_back(base.Along(p));
        for (const TPlace p : Meetings(base, shape))
            marks.push_back(base.Along(p));
    }
    std::ranges::sort(marks);
    marks.erase(std::unique(marks.begin(), marks.end(), [](TReal s, TReal t) { return t - s < same; }),
                marks.end());
    std::vector<TPlace> probes;
    if (!base.IsRound())
        probes.push_back(base.At(marks.front() - 1));
    marks.push_back(base.IsRound() ? turn : marks.back() + 2);
    for (size_t i = 0; i + 1 < marks.size(); ++i)
        probes.insert(probes.end(), {base.At(marks[i]), base.At((marks[i] + marks[i + 1]) / 2)});
    return probes;
}

class TLattice
{
public:
    // Every other time the lattice keeps to the axes, where directions and start angles have their seams.
    void Place()
    {
        std::uniform_real_distribution<double> any(-1, 1);
        const bool isSquare = Below(2);
        factor_ =
            std::polar<TReal>(std::pow(10, any(random_)), turn * (isSquare ? Below(8) / 8.0 : any(random_)));
        shift_ = TPlace(any(random_), any(random_)) * TReal(Below(3) * 125);
    }
    TDAPoint ToPlane(TPlace p) const
    {
        const std::complex<double> moved(p * factor_ + shift_);
        return {moved.real(), moved.imag()};
    }

    // Often on the carrier of the first one.
    TShape NextShape(const std::vector<TShape>& earlier)
    {
        for (;;) {
            TShape shape{TShape::TKind(Below(6)), Node(), Node(), Node(), Below(2) == 0, Below(2) == 0};
            if (!earlier.empty() && Below(2))
                MoveOnto(shape, earlier[0]);
            if (shape.a != shape.b &&
                (shape.kind != TShape::arc || (shape.a != shape.c && shape.End() > same)))
                return shape;
        }
    }

    std::unique_ptr<TGeGeomFigureBase> MakeFigure(const TShape& s) const
    {
        const auto& style = TGeGeomFigureStyle::defStyle;
        const TDAPoint a = ToPlane(s.a), b = ToPlane(s.b);
        if (s.kind == TShape::point)
            return std::make_unique<TGePoint>(a);
        if (s.kind == TShape::circle)
            return std::make_unique<TGeCircle>(a, LengthOf(b - a), style, DirectionOf(b - a));
        if (s.kind == TShape::arc)
            return std::make_unique<TGeArc>(a, LengthOf(b - a), DirectionOf(b - a),
                                            DirectionOf(ToPlane(s.c) - a), style, s.firstOpen, s.secondOpen);
        return std::make_unique<TGeLine>(a, b, TGeLine::TLineType(s.kind), style, s.firstOpen, s.secondOpen);
    }

private:
    int Below(int count) { return static_cast<int>(random_() % count); }
    TPlace Node() { return {TReal(Below(5) - 2), TReal(Below(5) - 2)}; }
    void MoveOnto(TShape& shape, const TShape& other)
    {
        const TPlace step = other.b - other.a;
        if (shape.IsRound()) {
            const TPlace steps[] = {step, -step, std::conj(step), step * TPlace(0, 1)};
            shape.a = other.a;
            shape.b = other.a + steps[Below(4)];
        } else {
            shape.a = other.a + step * TReal(Below(4) - 1);
            shape.b = other.a + step * TReal(Below(4) - 1);
        }
    }

    std::mt19937 random_{1};
    TPlace factor_, shift_;
};

size_t CountRuns(const std::vector<TPlace>& probes, const TCondition& holds, bool isRing)
{
    size_t runs = 0;
    bool before = isRing && holds(probes.back());
    for (const TPlace p : probes)
        runs += !std::exchange(before, holds(p)) && before;
    return runs == 0 && before ? 1 : runs;
}

} // namespace

// LAB_INPUTS asks for a longer run.
TEST(Intersection, AgreesWithCoordinateGeometry)
{
    const char* const asked = std::getenv("LAB_INPUTS");
    TLattice lattice;
    for (int i = 0; i < (asked ? std::atoi(asked) : 3000); ++i) {
        lattice.Place();
        std::vector<TShape> s;
        while (s.size() < 4)
            s.push_back(lattice.NextShape(s));
        const auto a = lattice.MakeFigure(s[0]), b = lattice.MakeFigure(s[1]), c = lattice.MakeFigure(s[2]),
                   d = lattice.MakeFigure(s[3]);
        const std::pair<TGeIntersection, TCondition> cases[] = {
            {*a * *b, [&](TPlace p) { return s[1].Has(p); }},
            {*a - *b, [&](TPlace p) { return !s[1].Has(p); }},
            {*a - *b - *c - *d, [&](TPlace p) { return !s[1].Has(p) && !s[2].Has(p) && !s[3].Has(p); }},
            {*a * (*b - *c - *d), [&](TPlace p) { return s[1].Has(p) && !s[2].Has(p) && !s[3].Has(p); }},
            {!(*a * *b) - (*c - *d), [&](TPlace p) { return !s[1].Has(p) && (!s[2].Has(p) || s[3].Has(p)); }},
            {*a * *b + *c + *d, [&](TPlace p) { return s[1].Has(p) || s[2].Has(p) || s[3].Has(p); }},
            {*a - *b + *c * *d, [&](TPlace p) { return !s[1].Has(p) || (s[2].Has(p) && s[3].Has(p)); }}};
        constexpr size_t firstSum = 5; // a sum leaves pieces apart that only touch
        const std::vector<TPlace> probes = Probes(s);
        for (size_t k = 0; k < std::size(cases); ++k) {
            SCOPED_TRACE(testing::Message() << "shapes " << i << ", case " << k);
            const TGeIntersection& set = cases[k].first;
            const TCondition holds = [&](TPlace p) { return s[0].Has(p) && cases[k].second(p); };
            const auto pieces = set.GetPieces();
            if (k < firstSum) {
                ASSERT_EQ(pieces.size(), CountRuns(probes, holds, s[0].IsRound()));
            }
            ASSERT_EQ(set.GetSet().IsFull(),
                      std::ranges::all_of(probes, [&](TPlace p) { return holds(p) == s[0].Has(p); }));
            const bool isPiercedCircle =
                !std::ranges::all_of(pieces, [](auto& piece) { return piece->IsValid(); });
            for (const TPlace p : probes) {
                const TDAPoint at = lattice.ToPlane(p);
                ASSERT_EQ(set.Contains(at), holds(p)) << p;
                const auto holders =
                    std::ranges::count_if(pieces, [&](auto& piece) { return piece->Contains(at); });
                ASSERT_EQ(isPiercedCircle || holders == holds(p), true) << p;
            }
        }
        const bool liesOnB =
            std::ranges::all_of(probes, [&](TPlace p) { return !s[0].Has(p) || s[1].Has(p); });
        ASSERT_EQ(PointsOf(*b).Contains(*a), liesOnB) << i;
        ASSERT_EQ(b->Contains(*a), liesOnB) << i;
    }
}
