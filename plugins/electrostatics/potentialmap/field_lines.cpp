#include "plugins/electrostatics/potentialmap/field_lines.h"

#include "winlib/values/vector.h"

#include <numbers>

namespace
{

constexpr double pi = std::numbers::pi;
constexpr double ballRadius = 5;

bool Reaches(const TVector& p, const TAxisCharge& charge)
{
    const TVector r = p - charge.Place();
    return Dot(r, r) <= ballRadius * ballRadius;
}

TFieldLine Trace(const TPointCharges& charges, const TRect& area, const TAxisCharge& from, double angle,
                 const TAxisCharge& other)
{
    constexpr size_t mostPoints =
        2000; // a line that meets a point without field head-on would swing about it
    TVector p = from.Place() + ballRadius * Towards(angle);
    TFieldLine line{{p}, from.value > 0};
    do {
        const TVector direction = charges.FieldSum(p).Direction();
        if (direction == TVector())
            break;
        p += line.alongField ? direction : -direction;
        line.points.push_back(p);
    } while (area.Contains(TPoint(int(p.x), int(p.y))) && !Reaches(p, other) &&
             line.points.size() < mostPoints);
    return line;
}

} // namespace

std::vector<double> LineAngles(double charge)
{
    const double count = 3 * std::abs(charge);
    std::vector<double> angles;
    for (double i = 0.5; i < count; ++i)
        angles.push_back(pi * i / count);
    return angles;
}

// Of opposite charges the greater one leads: it draws all its lines. The other begins on its far side, and
// leaves out as many as have arrived.
std::vector<TFieldLine> TraceFieldLines(const TPointCharges& charges, const TRect& area)
{
    const bool secondLeads = charges.first.value * charges.second.value < 0 &&
                             std::abs(charges.second.value) > std::abs(charges.first.value);
    const TAxisCharge& leader = secondLeads ? charges.second : charges.first;
    const TAxisCharge& follower = secondLeads ? charges.first : charges.second;

    std::vector<TFieldLine> lines;
    std::vector<double> free = LineAngles(follower.value);
    for (const double angle : LineAngles(leader.value)) {
        lines.push_back(Trace(charges, area, leader, angle, follower));
        if (Reaches(lines.back().points.back(), follower) && !free.empty())
            free.pop_back();
    }
    for (const double angle : free)
        lines.push_back(Trace(charges, area, follower, secondLeads ? pi - angle : angle, leader));
    return lines;
}
