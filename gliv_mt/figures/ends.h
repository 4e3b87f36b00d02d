#pragma once

// Which of the two ends of a figure are deleted: such an end doesn't belong to it, and has no dot.
struct TGeEnds {
    bool first = false;
    bool second = false;

    bool operator==(const TGeEnds&) const = default;
    bool IsDeleted(int n) const { return n == 1 ? first : second; }
    // How far a figure reaches beyond an end: by the whole tolerance, or not quite up to a deleted one.
    double Reach(int n, double tolerance) const { return IsDeleted(n) ? -0.1 * tolerance : tolerance; }
};
