#pragma once

// A stretch of the parameter that runs along a figure: the angle on a circle, and on a line a measure that
// brings all of it into (−π, π). An open end is left out. Empty at first.
struct TGeAngularIntercept {
    double start = 0;
    double end = 0;
    bool startOpen = true;
    bool endOpen = true;

    static TGeAngularIntercept At(double value) { return {value, value, false, false}; } // one point

    bool IsEmpty() const;
    bool Holds(double value) const;
    bool Holds(const TGeAngularIntercept& other) const;
    bool HoldsWellInside(const TGeAngularIntercept& other) const; // something is left on both sides of it
    bool EndsBefore(const TGeAngularIntercept& other) const;      // they have nothing in common

    TGeAngularIntercept operator*(const TGeAngularIntercept& other) const; // the overlap
    TGeAngularIntercept operator+(const TGeAngularIntercept& other) const; // the hull
    // Where two pieces would be left, the first one.
    TGeAngularIntercept operator-(const TGeAngularIntercept& other) const;
    TGeAngularIntercept Before(const TGeAngularIntercept& other) const;
    TGeAngularIntercept Behind(const TGeAngularIntercept& other) const;

private:
    // The first and the last value that belong to it for certain.
    double First() const;
    double Last() const;
};
