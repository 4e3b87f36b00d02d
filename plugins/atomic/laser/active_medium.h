#pragma once

#include "winlib/values/geometry.h"
#include "winlib/values/vector.h"

#include <array>

// Twenty atoms with two levels, and the photons that fly among them. Places are pixels, y points down; time
// counts in steps. Each process but the amplifier shows one kind of transition alone. Pumping lifts an atom
// straight to the upper level: the third level that real pumping needs is left out.
class TActiveMedium
{
public:
    enum TProcess { absorption, spontaneous, stimulated, amplifier };

    static constexpr int atomCount = 20;
    static constexpr int waveCount = 20;
    static constexpr int atomRadius = 8;

    struct TAtom {
        TPoint position;
        bool isExcited = false;
        bool hasJumped = false; // since the reset
        int lastWave = 0;       // its number: a wave gets one try
    };
    struct TWave {
        TPoint head;
        TVector direction{1, 0};
        int photons = 0; // none: the place is free
        int number = 0;
    };

    explicit TActiveMedium(const TSize& size);
    void Reset(TProcess process);
    void SetPumping(double level); // 10 to 100
    void Step();

    static bool IsWithinReach(const TPoint& fromAtom);

    TProcess Process() const { return process_; }
    const std::array<TAtom, atomCount>& Atoms() const { return atoms_; }
    const std::array<TWave, waveCount>& Waves() const { return waves_; }
    int UpperCount() const;
    int LowerCount() const { return atomCount - UpperCount(); }
    bool HaveAllJumped() const;

    // Since the reset
    struct TCounts {
        int photonsIn = 0;
        int photonsOut = 0;
        int pumpings = 0;
        int jumps = 0;
    };
    const TCounts& Counts() const { return counts_; }

private:
    bool Allows(TProcess process) const { return process_ == process || process_ == amplifier; }
    TAtom& RandomAtom();
    void Move(TWave& wave);
    void LetPhotonIn();
    bool Launch(const TPoint& head, const TVector& direction); // false while all waves are busy
    void Jump(TAtom& atom);
    void TryPumping(TAtom& atom);
    void TrySpontaneousEmission(TAtom& atom);
    void Meet(TAtom& atom, TWave& wave);

    TSize size_;
    TProcess process_ = absorption;
    int pumpingPeriod_ = 50;
    std::array<TAtom, atomCount> atoms_;
    std::array<TWave, waveCount> waves_;
    int launches_ = 0;
    TCounts counts_;
};
