#pragma once

#include "plugins/atomic/nuclei/nuclides.h"
#include "winlib/values/geometry.h"
#include "winlib/values/vector.h"

struct TNucleon {
    TPoint position; // pixels from the middle of the nucleus
    bool isProton = true;
    TVector direction{1, 0};
};

// The life of a nucleus, as a cartoon: at most ten protons and ten neutrons stand for all. A stable nucleus
// stays together; flying apart stands for any decay.
class TNucleus
{
public:
    void Assemble(const TNuclide& nuclide);
    // False at the end: a stable nucleus has been shown long enough, or all nucleons have left the field.
    bool Step(const TRect& field);

    const TNuclide& Nuclide() const { return nuclide_; }
    const std::vector<TNucleon>& Nucleons() const { return nucleons_; }

private:
    void Place(bool isProton);
    void ChooseDirections();

    TNuclide nuclide_ = FindNuclide(1, 0);
    std::vector<TNucleon> nucleons_;
    int ticks_ = 0;
};
