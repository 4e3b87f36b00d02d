#pragma once

#include <vector>

// A kind of nucleus. "Stable" are those that are found in nature, uranium and thorium among them.
struct TNuclide {
    int z = 0;
    int n = 0;
    double bindingEnergy = 0; // MeV, of the whole nucleus
    const char* symbol = "";
    bool stable = false;

    int MassNumber() const { return z + n; }
    double EnergyPerNucleon() const { return bindingEnergy / MassNumber(); }
};

const std::vector<TNuclide>& KnownNuclides(); // by Z, then by A

// One that is not known is unstable, and only its symbol means anything.
TNuclide FindNuclide(int z, int n);
