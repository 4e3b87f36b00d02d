#include "plugins/atomic/laser/active_medium.h"

#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

namespace
{

constexpr int speed = 5; // pixels a step
constexpr int entranceX = 5;
constexpr int emissionDistance = 17; // from an atom to the head of its photon
constexpr int crowdedWaves = 7;      // no photon comes in while so many fly

// One try in so many
constexpr int entrancePeriod = 12;
constexpr int spontaneousPeriod = 200;

// The chances that a try succeeds
constexpr int inducedPercent = 80;
constexpr int ownPercent = 20;

bool OneIn(int period)
{
    return Rand() % period == 0;
}

bool Succeeds(int percent)
{
    return Rand() % 1000 < 10 * percent;
}

TPoint Moved(const TPoint& p, const TVector& by)
{
    return TruncPoint(AsVector(p) + by);
}

TVector RandomDirection()
{
    TVector v{Rand() % 20 - 10.0, Rand() % 20 - 10.0};
    if (Dot(v, v) < 2)
        v.x = 10;
    return v.Direction();
}

} // namespace

TActiveMedium::TActiveMedium(const TSize& size) : size_(size)
{
    Reset(absorption);
}

void TActiveMedium::Reset(TProcess process)
{
    static constexpr int rows[] = {15, 53, 91, 34, 72};
    process_ = process;
    for (int i = 0; i < atomCount; ++i)
        atoms_[i] = {{20 + 18 * i, rows[i % std::size(rows)]},
                     process == spontaneous || process == stimulated};
    waves_ = {};
    counts_ = {};
}

void TActiveMedium::SetPumping(double level)
{
    pumpingPeriod_ = std::max(TruncInt(1050 - 10 * level), 1);
}

bool TActiveMedium::IsWithinReach(const TPoint& fromAtom)
{
    constexpr int reach = 2 * atomRadius / 3;
    return TRect(-reach, -reach, reach, reach).Contains(fromAtom) &&
           fromAtom.x * fromAtom.x + fromAtom.y * fromAtom.y < reach * reach;
}

int TActiveMedium::UpperCount() const
{
    return static_cast<int>(std::ranges::count_if(atoms_, &TAtom::isExcited));
}

bool TActiveMedium::HaveAllJumped() const
{
    return std::ranges::all_of(atoms_, &TAtom::hasJumped);
}

TActiveMedium::TAtom& TActiveMedium::RandomAtom()
{
    return atoms_[Rand() % atomCount];
}

void TActiveMedium::Step()
{
    for (TWave& wave : waves_)
        if (wave.photons > 0)
            Move(wave);
    if (process_ == spontaneous)
        TrySpontaneousEmission(RandomAtom());
    else
        LetPhotonIn();
}

void TActiveMedium::Move(TWave& wave)
{
    wave.head = Moved(wave.head, speed * wave.direction);
    if (!TRect(1, 1, size_.cx, size_.cy).Contains(wave.head)) {
        counts_.photonsOut += wave.photons;
        wave.photons = 0;
        return;
    }
    for (TAtom& atom : atoms_) {
        if (process_ == amplifier && OneIn(pumpingPeriod_))
            TryPumping(RandomAtom());
        if (process_ == amplifier && OneIn(spontaneousPeriod))
            TrySpontaneousEmission(RandomAtom());
        if (wave.photons > 0 && IsWithinReach(atom.position - wave.head))
            Meet(atom, wave);
    }
}

void TActiveMedium::LetPhotonIn()
{
    const auto flying = waveCount - std::ranges::count(waves_, 0, &TWave::photons);
    if (flying < crowdedWaves && OneIn(entrancePeriod) &&
        Launch({entranceX, 1 + Rand() % (size_.cy - 1)}, {1, 0}))
        ++counts_.photonsIn;
}

bool TActiveMedium::Launch(const TPoint& head, const TVector& direction)
{
    const auto free = std::ranges::find(waves_, 0, &TWave::photons);
    if (free == waves_.end())
        return false;
    *free = {head, direction, 1, ++launches_};
    return true;
}

void TActiveMedium::Jump(TAtom& atom)
{
    atom.isExcited = !atom.isExcited;
    atom.hasJumped = true;
    ++counts_.jumps;
}

void TActiveMedium::TryPumping(TAtom& atom)
{
    if (atom.isExcited || !Succeeds(ownPercent))
        return;
    Jump(atom);
    ++counts_.pumpings;
}

// E₂ → E₁ + hν, in any direction
void TActiveMedium::TrySpontaneousEmission(TAtom& atom)
{
    if (!atom.isExcited || !Succeeds(ownPercent))
        return;
    Jump(atom);
    const TVector direction = RandomDirection();
    Launch(Moved(atom.position, emissionDistance * direction), direction);
}

// Absorption and stimulated emission are equally likely:
//   E₁ + hν → E₂      E₂ + hν → E₁ + 2hν, the new photon a copy of the old one
void TActiveMedium::Meet(TAtom& atom, TWave& wave)
{
    if (atom.lastWave == wave.number)
        return;
    atom.lastWave = wave.number;
    if (!Allows(atom.isExcited ? stimulated : absorption) || !Succeeds(inducedPercent))
        return;
    Jump(atom);
    if (atom.isExcited) {
        --wave.photons;
        return;
    }
    ++wave.photons;
    wave.head = Moved(wave.head, atomRadius / 2 * wave.direction);
}
