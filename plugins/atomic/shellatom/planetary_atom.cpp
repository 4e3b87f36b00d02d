#include "plugins/atomic/shellatom/planetary_atom.h"

#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

#include <cmath>

static constexpr int photonSpeed = 5;

TPlanetaryAtom::TPlanetaryAtom(const TOrbits& orbits, const TRect& field, int photonLength)
    : orbits_(orbits), field_(field), photonLength_(photonLength)
{
}

void TPlanetaryAtom::Clear()
{
    target_ = 0;
    angle_ = 0;
    EndTransition();
}

void TPlanetaryAtom::EndTransition()
{
    level_ = target_;
    photon_.reset();
}

void TPlanetaryAtom::BeginTransition(int level)
{
    target_ = level;
    if (level > level_) {
        stepsToMeeting_ = TruncInt(MeetingTime());
        photon_ = TPoint(field_.left, ElectronAfter(stepsToMeeting_).y);
    } else {
        photon_ = Electron().OffsetBy(photonLength_, 0);
        level_ = level;
    }
}

void TPlanetaryAtom::Step()
{
    if (photon_) {
        photon_->x += photonSpeed;
        const bool isAbsorbed = target_ > level_ && --stepsToMeeting_ < 0;
        if (isAbsorbed || !field_.Contains(*photon_))
            EndTransition();
    }
    angle_ = std::fmod(angle_ + orbits_[level_].angularSpeed, fullTurn);
}

TPoint TPlanetaryAtom::ElectronAfter(int steps) const
{
    const TOrbit& orbit = orbits_[level_];
    const double angle = angle_ + steps * orbit.angularSpeed;
    return {TruncInt(orbit.radius * std::cos(angle)), TruncInt(-orbit.radius * std::sin(angle))};
}

// The photon comes to the electron's column when
//   left + v·t = R·cos(ωt + φ)
// Repeated insertion finds t to about a step; on a fast orbit it may never settle.
double TPlanetaryAtom::MeetingTime() const
{
    constexpr int mostRounds = 1001;
    const TOrbit& orbit = orbits_[level_];
    double time = 0;
    for (int round = 0; round < mostRounds; ++round) {
        const double previous = time;
        time = (orbit.radius * std::cos(orbit.angularSpeed * time + angle_) - field_.left) / photonSpeed;
        if (std::abs(time - previous) <= 1)
            break;
    }
    return time;
}

int TPlanetaryAtom::LineOf(int oneLevel, int otherLevel)
{
    const auto [lower, upper] = std::minmax(oneLevel, otherLevel);
    int line = levelCount - 1 - upper;
    for (int series = 0; series < lower; ++series)
        line += levelCount - 1 - series;
    return line;
}
