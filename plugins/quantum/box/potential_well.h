#pragma once

// A particle between two walls that it can't enter, in one dimension. The constants are those of school.
struct TPotentialWell {
    static constexpr int shownStates = 5;

    double width = 1.5; // L, in ångströms
    double mass = 150;  // m, in proton masses

    double Level(int n) const; // eV, from n = 1 on

    // With the amplitude 1; `part` of the width lies between the left wall and the point.
    static double Psi(int n, double part);
};
