#pragma once

// A stationary state of hydrogen's electron up to n = 4: ψ = R(r) Y(θ, φ), without normalising factors.
// Distances are in Bohr radii, θ counts from the z axis; |ψ| does not depend on φ.
class TOrbital
{
public:
    TOrbital(int n, int l, int m); // numbers that are not allowed give way to the nearest ones that are

    int N() const { return n_; }
    int L() const { return l_; }

    // Places among the ten functions of either kind, from 0 on: 1s, 2s, 2p, 3s …; by l and then by |m|.
    int RadialIndex() const { return n_ * (n_ - 1) / 2 + l_; }
    int AngularIndex() const { return l_ * (l_ + 1) / 2 + absM_; }

    double Radial(double r) const;
    double Angular(double theta) const;

private:
    int n_;
    int l_;
    int absM_;
};

// The densities of an orbital, each relative to its greatest value within the reach of a picture.
class TOrbitalDensity
{
public:
    enum TKind {
        inPoint, // |ψ|²
        inShell  // |ψ|² r²
    };
    TOrbitalDensity(const TOrbital& orbital, TKind kind);

    const TOrbital& Orbital() const { return orbital_; }
    TKind Kind() const { return kind_; }
    int Reach() const; // the radius up to which there is something to see

    // The greatest values are those of a few samples: a density may slightly exceed 1.
    double Radial(double r) const;
    double Angular(double theta) const;

private:
    TOrbital orbital_;
    TKind kind_;
    double greatestRadial_ = 1;
    double greatestAngular_ = 1;
};
