#include "plugins/quantum/barrier/tunnelling.h"

namespace
{

constexpr std::complex<double> i{0, 1};
constexpr double massFactor = 1.8; // 2m/ħ²

} // namespace

// k = √(2mE) / ħ
double TTunnelling::WaveNumber() const
{
    return std::sqrt(massFactor * energy);
}

// The solution of ψ″ = −q²ψ, q = √(2m(E − U₀)) / ħ, that leaves the barrier as a running wave with ψ(L) = 1:
//   ψ = cos qs + ik sin(qs) / q,   s = x − L
// Under the barrier q is imaginary; at E = U₀ the solution is a straight line.
TTunnelling::TState TTunnelling::Inside(double x) const
{
    const TComplex q = std::sqrt(TComplex(massFactor * (energy - height)));
    const TComplex ik = i * WaveNumber();
    const double s = x - width;
    const TComplex cosine = std::cos(q * s);
    const TComplex sineByQ = q == 0.0 ? s : std::sin(q * s) / q;
    return {cosine + ik * sineByQ, ik * cosine - q * q * sineByQ};
}

// ψ(L). The wave and its slope are continuous at x = 0:  ψ = 1 + r,  ψ′ = ik (1 − r)
TTunnelling::TComplex TTunnelling::Transmitted() const
{
    const TState entrance = Inside(0);
    return 2.0 / (entrance.psi + entrance.slope / (i * WaveNumber()));
}

TTunnelling::TComplex TTunnelling::Reflected() const
{
    return Transmitted() * Inside(0).psi - 1.0;
}

double TTunnelling::Transmission() const
{
    return std::norm(Transmitted());
}

// Before the barrier ψ = exp(ikx) + r exp(−ikx), behind it ψ = ψ(L) exp(ik(x − L)).
TTunnelling::TComplex TTunnelling::Psi(double x) const
{
    const double k = WaveNumber();
    if (x < 0)
        return std::polar(1.0, k * x) + Reflected() * std::polar(1.0, -k * x);
    return Transmitted() * (x < width ? Inside(x).psi : std::polar(1.0, k * (x - width)));
}
